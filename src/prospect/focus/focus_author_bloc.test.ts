/*
 * Tests how `FocusAuthorBloc` merges pages from the server with follow and push changes that
 * arrive in between. The follow and push services are real, and only the remote service is faked,
 * so a test steers the bloc by queuing pages and by setting follows.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { FollowUserService } from '#/core/service/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { Paging } from '#/framework/vq/paging.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import { FocusAuthorBloc } from '#/prospect/focus/focus_author_bloc.ts'
import type { AuthorModel } from '#/prospect/model/author_models.ts'
import type { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { PushAuthorService } from '#/prospect/service/push_author_service.ts'

type Page = Result<Paging<AuthorModel>>

/**
 * Both services are shared by all tests here, while `start` makes a new bloc for each and disposes
 * of it when the test ends.
 */
const follows = new FollowUserService()
const pushes = new PushAuthorService()
const fetchFocusAuthorList = vi.fn<(pageIndex?: number) => Promise<Page>>()
const pageOf = (ids: number[], next?: number): Page =>
  new Success(
    new Paging(
      ids.map((id) => ({ id, name: `${id}`, isPush: false, isFocus: true })),
      next,
    ),
  )
const setFollow = (userId: number, isFollowed: boolean, kind = FollowedUserType.prospect) =>
  follows.setFollowUser({ userId, isFollowed, kind })
/** Subjects call their listeners in a microtask. This waits for them. */
const settle = () => new Promise((resolve) => setTimeout(resolve))

/**
 * The fake service has just the two methods that the bloc itself calls. `followed` has to filter,
 * because an unfollowed author stays in `currentListItems` with `isFollowed` false.
 */
function start() {
  const service = { fetchFocusAuthorList, dispose() {} } as Partial<IProspectRemoteService>
  const bloc = new FocusAuthorBloc(service as IProspectRemoteService, follows, pushes)
  onTestFinished(() => bloc.dispose())
  const followed = () => bloc.currentListItems.filter(({ isFollowed }) => isFollowed).map(({ id }) => id)
  return { bloc, followed }
}

// Also clears the call count, on which the last test relies.
beforeEach(() => fetchFocusAuthorList.mockReset())

test('changes that happen during a request count more than its answer', async () => {
  const { bloc, followed } = start()
  let answer: (page: Page) => void = () => {}
  fetchFocusAuthorList.mockReturnValueOnce(
    new Promise((resolve) => {
      // Keeps the request open, so that the changes below fall between the question and its
      // answer.
      answer = resolve
    }),
  )
  const load = bloc.reload()
  setFollow(1, false)
  // This is user 2 of the forum, not author 2, who must therefore stay followed.
  setFollow(2, false, FollowedUserType.forum)
  pushes.setPushAuthor({ authorTagId: 2, isPush: true })
  await settle()
  // The answer claims that both are followed and neither has push. The newer changes win: 1 ends
  // up unfollowed, and 2 has push.
  answer(pageOf([1, 2]))
  await load
  expect(followed()).toEqual([2])
  expect(bloc.currentListItems.map(({ isPush }) => isPush)).toEqual([false, true])
})

test('after an author is unfollowed, the next page skips none of those who moved up on the server', async () => {
  const { bloc, followed } = start()
  fetchFocusAuthorList.mockResolvedValueOnce(pageOf([1, 2], 2))
  await bloc.reload()
  setFollow(1, false)
  await settle()
  // The server's list is now 2, 3, 4, so with two to a page, author 3 has moved to the first page.
  // The answer repeats author 2, whom the result must hold only once.
  fetchFocusAuthorList.mockResolvedValueOnce(pageOf([2, 3], 2)).mockResolvedValueOnce(pageOf([4]))
  await bloc.loadNext()
  await bloc.loadNext()
  expect(followed()).toEqual([2, 3, 4])
})

test('the list loads again only if the user has followed an author that it lacks', async () => {
  const { bloc } = start()
  fetchFocusAuthorList.mockImplementation(async () => pageOf([1]))
  await bloc.reload()
  setFollow(1, true)
  await settle()
  bloc.renew()
  expect(fetchFocusAuthorList).toHaveBeenCalledTimes(1)
  // Author 2 is missing from the list, so the first `renew` loads. The second comes before that
  // load has answered and adds no request, which makes two in all.
  setFollow(2, true)
  await settle()
  bloc.renew()
  bloc.renew()
  expect(fetchFocusAuthorList).toHaveBeenCalledTimes(2)
})
