import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { userJson } from '#/account/test_account.ts'
import { FollowButton } from '#/account/view/follow_button.tsx'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { LoginEndedException } from '#/core/http/http_errors.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'

const user = new ValueSubject<User | undefined>(undefined)
const request = vi.fn<(isFollowed: boolean) => Promise<Result>>()
const setFollowUser = vi.fn()
const toast = vi.fn()
/**
 * The `error` sets this apart from `refused`: after this answer the button asks again, after the
 * other it doesn't.
 */
const lost = new Failure({ message: 'offline', error: new Error('connection lost') })
const refused = new Failure({ message: 'too many' })
const done = new Success(undefined, 'done')

beforeEach(() => {
  vi.resetAllMocks()
  user.next(User.fromJson(userJson))
})

function show(userId = 12, kind = FollowedUserType.forum) {
  const titles = { follow: 'follow', followed: 'followed' }
  mount(<FollowButton userId={userId} kind={kind} isFollowed={false} request={request} titles={titles} />, {
    services: servicesOf(
      [IUserLoginManager, { user }],
      [IFollowUserService, { setFollowUser }],
      [IToastService, { show: toast }],
    ),
  })
}

const tap = () => userEvent.click(page.getByRole('button'))

test.each([
  ['an answer that is lost once', [lost, done], 'done', true],
  ['a dead network', [lost, lost], 'offline', false],
  ['a refusal', [refused], 'too many', false],
])('%s', async (_, answers, message, isFollowed) => {
  show()
  for (const answer of answers) request.mockResolvedValueOnce(answer)
  await tap()
  await expect.poll(() => toast.mock.lastCall?.[0]).toBe(message)
  // The second request repeats the same wish, `true`, instead of toggling it.
  expect(request.mock.calls).toEqual(answers.map(() => [true]))
  expect(setFollowUser).toHaveBeenCalledTimes(isFollowed ? 1 : 0)
})

test('a user whose login has just ended reads nothing else', async () => {
  show()
  let answer = (_: Result) => {}
  request.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)))
  await tap()
  answer(new Failure({ message: 'refused', error: new LoginEndedException({ title: 'refused' }) }))
  // `change` clears `isBusy` after it has handed over the result, so by then a message would have
  // been shown.
  await expect.element(page.getByRole('button')).toBeEnabled()
  expect(toast).not.toHaveBeenCalled()
})

test('a follow isn’t shown to another user who has logged in meanwhile', async () => {
  show()
  request.mockImplementationOnce(async () => {
    // The id differs from the one that `change` noted before the request, so the success is shown
    // but not announced.
    user.next(Object.assign(User.fromJson(userJson), { userId: 99 }))
    return done
  })
  await tap()
  await expect.poll(() => toast.mock.lastCall?.[0]).toBe('done')
  expect(setFollowUser).not.toHaveBeenCalled()
})

test.each([
  ['another user', 12, FollowedUserType.guess, 1],
  ['the user themselves', undefined, FollowedUserType.guess, 0],
  ['an expert, whose tag is no user id', undefined, FollowedUserType.prospect, 1],
])('whether a login leaves the button to follow %s', async (_, userId, kind, count) => {
  const self = user.value!
  user.next(undefined)
  show(userId ?? self.userId, kind)
  await expect.element(page.getByRole('button')).toBeVisible()
  user.next(self)
  // A count of 1 holds before the login too, so polling would pass at once. The pause lets React
  // render the login first.
  await new Promise((resolve) => setTimeout(resolve, 100))
  expect(page.getByRole('button').elements()).toHaveLength(count)
})
