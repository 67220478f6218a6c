/*
 * Runs the offer of authors from the stored flag to the announced follows, in one mounted tree
 * with in-memory services. The author list is held back by a promise that the test resolves
 * itself, so the reply can arrive while the page is hidden. The steps build on each other: the
 * hidden phase must leave the flag at true, because the second visit depends on it to open the
 * sheet.
 */
import { useEffect } from 'react'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { type CurrentUser, ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { type FollowUserModel, IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { IVisibleService } from '#/core/contract/visible_service.ts'
import { HomePageChannel } from '#/core/type/home_page_channel.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { useIsPageVisible, VisibleContext } from '#/framework/vq_router2/use_router.ts'
import { useRecommendedUsers } from '#/prospect/main/use_recommended_users.tsx'
import type { AuthorModel } from '#/prospect/model/author_models.ts'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'

/**
 * More than the 12 authors that one batch holds, so the count checked below shows the limit and
 * not the length of the list.
 */
const authors: AuthorModel[] = Array.from({ length: 30 }, (_, id) => ({
  id,
  name: `author ${id}`,
  isPush: false,
  isFocus: false,
}))

const onVisible = vi.fn()

function Offer() {
  useRecommendedUsers()
  const isVisible = useIsPageVisible()
  useEffect(() => onVisible(isVisible), [isVisible])
  return null
}

test('a new user is offered authors once, while the page is visible, and all pages learn whom they follow', async () => {
  // The hook compares the whole text with the user's id, so the 7 must match the userId of the
  // current user below.
  const stored = new Map([['currentUserIsNew', '7-true']])
  const followed: FollowUserModel[] = []
  const followUsers = vi.fn<() => Promise<Result>>(async () => new Success())
  let answer = () => {}
  const answered = new Promise<void>((resolve) => (answer = resolve))
  // Each call waits for the same promise. Once it is resolved, the call made on the second visit
  // gets its reply without another answer().
  const getAllAuthorList = vi.fn(() => answered.then(() => new Success(authors)))
  const services = servicesOf(
    [IProspectRemoteService, { followUsers, getAllAuthorList, dispose() {} }],
    [
      IStorage,
      {
        getString: (key: string) => stored.get(key),
        putString: async (key: string, value: string) => Boolean(stored.set(key, value)),
      },
    ],
    [ICurrentUserService, { user: new ValueSubject<CurrentUser | undefined>({ userId: 7 } as CurrentUser) }],
    [IVisibleService, { currentHomePageChannel: new ValueSubject(HomePageChannel.prospect) }],
    [IFollowUserService, { setFollowUser: (model) => followed.push(model) }],
    [IToastService, { show: () => () => {} }],
  )
  const view = (isVisible: boolean) => (
    <>
      <RouterHost isLoggedIn loginPage={() => null} homeLocation="/" failure={() => null} />
      <VisibleContext value={isVisible}>
        <Offer />
      </VisibleContext>
    </>
  )
  const { show } = mount(view(true), { services })
  await expect.poll(() => getAllAuthorList.mock.calls.length).toBeGreaterThan(0)
  show(view(false))
  // React runs the cleanups of a commit before its new effects. When onVisible has received false,
  // the hook has therefore already dropped its pending request, and answer() can't come too early.
  await expect.poll(() => onVisible.mock.lastCall).toEqual([false])
  answer()
  // The sheet is absent at this moment anyway, so the next check would pass at once. The pause
  // gives a wrongly opened sheet time to appear.
  await wait(100)
  const sheet = page.getByRole('dialog')
  await expect.element(sheet).not.toBeInTheDocument()
  expect(stored.get('currentUserIsNew')).toBe('7-true')

  show(view(true))
  // The locator is evaluated anew on each use. It matches 12 buttons now, and 11 after the click
  // that releases the first.
  const chosen = sheet.getByRole('button', { pressed: true })
  await expect.poll(() => chosen.elements().length).toBe(12)
  expect(stored.get('currentUserIsNew')).toBe('7-false')
  await chosen.first().click()

  // Only the first request fails; the next one falls back to the success set above. After the
  // failure the sheet must stay open, since the second click needs it.
  followUsers.mockResolvedValueOnce(new Failure())
  const follow = sheet.getByRole('button', { name: '关注' })
  await follow.click()
  await expect.element(follow).toHaveAttribute('aria-busy', 'false')
  expect(followed).toEqual([])
  await follow.click()
  await expect.element(sheet).not.toBeInTheDocument()
  // 12 authors were chosen at the start and one was released, so 11 are announced.
  expect(followed).toHaveLength(11)
})
