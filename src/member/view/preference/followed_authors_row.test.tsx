import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { userJson } from '#/account/test_account.ts'
import { IPushService } from '#/core/contract/push_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { IMemberRemoteService } from '#/member/service/member_remote_service.ts'
import { FollowedAuthorsRow } from '#/member/view/preference/followed_authors_row.tsx'

// The row isn't a page of its own, so a small one is declared here for `mountAt` to open.
PageRouter.register(route(declarePage()('Preferences'), () => <FollowedAuthorsRow />))

const somebody = User.fromJson(userJson)
const getIsEnablePersonalizedRecommendation = vi.fn<() => Promise<Result<boolean>>>()
const setPersonalizedRecommendation = vi.fn<(isEnabled: boolean) => Promise<Result>>()
const show = vi.fn()
let pushTokenController: ValueSubject<string>

beforeEach(() => {
  // The reset also removes the mocks' answers, so the default ones have to be set after it.
  vi.resetAllMocks()
  // Starts without a value, so a push id from one test can't reach the next.
  pushTokenController = new ValueSubject<string>()
  getIsEnablePersonalizedRecommendation.mockResolvedValue(new Success(true))
  setPersonalizedRecommendation.mockResolvedValue(new Success())
})

async function open(user?: User) {
  const remote = { getIsEnablePersonalizedRecommendation, setPersonalizedRecommendation, dispose() {} }
  const services = servicesOf(
    [IUserLoginManager, { user: new ValueSubject<User | undefined>(user) }],
    [IPushService, { pushTokenController }],
    [IMemberRemoteService, remote],
    [IToastService, { show }],
  )
  mountAt('/preferences', {
    services,
  })
  await expect.element(control).toBeVisible()
}
/**
 * A locator looks for its element when it is used, so it can be created before anything is
 * mounted.
 */
const control = page.getByRole('switch')
const answer = (name: string) => userEvent.click(page.getByRole('button', { name }))

test('the setting can’t be changed until it is known; the push id brings the answer', async () => {
  // Must be set before `open`, as the row asks for the setting when it mounts. The failure leaves
  // the value unknown, which keeps the switch disabled for a user.
  getIsEnablePersonalizedRecommendation.mockResolvedValue(new Failure())
  await open(somebody)
  await expect.element(control).toBeDisabled()
  // The good answer has to be ready before the push id arrives, because the new id makes the row
  // ask again.
  getIsEnablePersonalizedRecommendation.mockResolvedValue(new Success(true))
  pushTokenController.next('G1')
  await expect.element(control).toBeEnabled()
  await expect.element(control).toBeChecked()
})

test('it is switched off after a question, and on without one', async () => {
  await open(somebody)
  await control.click()
  await answer('取消')
  await expect.element(control).toBeEnabled()
  await expect.element(control).toBeChecked()
  // Cancelling the question must leave the switch on and send nothing.
  expect(setPersonalizedRecommendation).not.toHaveBeenCalled()

  await control.click()
  await answer('确认')
  await expect.element(control).not.toBeChecked()
  await control.click()
  await expect.element(control).toBeChecked()
  // Three clicks lead to two calls: the cancelled one sent nothing, the confirmed one sent
  // `false`, and switching on sent `true` without a question.
  expect(setPersonalizedRecommendation.mock.calls).toEqual([[false], [true]])
})

// Both cases start switched off, and the service would report `true` if asked again. A plain
// refusal must leave the switch off. A failure that carries an `error` leaves open whether the
// change was made, so the switch must end up at what the service reports, which is on.
test.each([
  ['refused', new Failure({ message: '设置失败' }), false],
  ['without an answer, but done', new Failure({ message: '设置失败', error: new Error('offline') }), true],
])('a change that was %s', async (_, outcome, isOn) => {
  getIsEnablePersonalizedRecommendation.mockResolvedValue(new Success(false))
  await open(somebody)
  // Waits until the first answer, `false`, has been taken in. Changing the mock earlier could let
  // the row load `true` from the start.
  await expect.element(control).toBeEnabled()
  getIsEnablePersonalizedRecommendation.mockResolvedValue(new Success(true))
  setPersonalizedRecommendation.mockResolvedValue(outcome)
  await control.click()
  // The message marks the end of the request. Without this wait the refused case could pass too
  // early, as the switch is off to begin with.
  await vi.waitFor(() => expect(show).toHaveBeenCalledWith('设置失败', expect.anything()))
  await expect.poll(() => (control.element() as HTMLInputElement).checked).toBe(isOn)
})

test('a user who is logged out can switch it on, though it isn’t known', async () => {
  // Without a user the row never loads the setting, so its value stays unknown. The switch shows
  // that as off but remains usable.
  await open()
  await expect.element(control).not.toBeChecked()
  await control.click()
  await expect.element(control).toBeChecked()
  expect(getIsEnablePersonalizedRecommendation).not.toHaveBeenCalled()
})
