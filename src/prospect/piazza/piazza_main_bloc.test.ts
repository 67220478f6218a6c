/*
 * Checks how `PiazzaMainBloc` reacts to changes of the filter, the user and the followed authors.
 * Each test gets a bloc of its own from `start`, with a fake service, and compares the ids of the
 * articles that count as followed. The setters return no promise, so the tests poll until the list
 * has the expected ids.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import type { CurrentUser } from '#/core/contract/current_user_service.ts'
import { FollowUserService } from '#/core/service/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { Paging } from '#/framework/vq/paging.ts'
import { Complete } from '#/framework/vq/progress.ts'
import { Failure, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import type { ArticleSimpleDetailModel } from '#/prospect/model/article_models.ts'
import { PiazzaMainBloc } from '#/prospect/piazza/piazza_main_bloc.ts'
import type { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { ArticleFilterType } from '#/prospect/type/article_filter_type.ts'

const { following, recommended } = ArticleFilterType

const userOf = (userId: number) => ({ userId }) as CurrentUser
/** One article by each of three authors. An article's id combines the filter and the author's id. */
const articlesOf = (filter: ArticleFilterType) =>
  [1, 2, 3].map((id) => ({ author: { id }, content: { id: filter * 10 + id } }) as ArticleSimpleDetailModel)

/**
 * User 1 is logged in at the start. `ids` leaves out articles that are in the list but no longer
 * count as followed. The ids show which filter an answer belongs to: 1, 2, 3 come from `following`
 * (0 * 10 + id) and 11, 12, 13 from `recommended` (1 * 10 + id).
 */
function start() {
  const user = new ValueSubject<CurrentUser | undefined>(userOf(1))
  const follows = new FollowUserService()
  const service = {
    getPiazzaItemEntranceList: vi.fn<IProspectRemoteService['getPiazzaItemEntranceList']>(
      async () => new Success([]),
    ),
    getPiazzaArticleList: vi.fn(
      async (filter: ArticleFilterType, _sport?: SportsType, _pageIndex?: number) =>
        new Success(new Paging(articlesOf(filter))),
    ),
    dispose() {},
  }
  const bloc = new PiazzaMainBloc(service as unknown as IProspectRemoteService, { user }, follows)
  onTestFinished(() => bloc.dispose())
  const ids = () =>
    bloc.currentListItems.filter(({ isFollowed }) => isFollowed).map(({ content }) => content.id)
  return { bloc, service, user, follows, ids }
}

test('the articles don’t wait for the entrances, which are requested until they are known', async () => {
  const { bloc, service, ids } = start()
  const { getPiazzaItemEntranceList } = service
  // A promise runs its executor at once, so `answer` is the real resolver as soon as the next line
  // is done. Until it is called, the request for the entrances stays open.
  let answer = (_: Failure) => {}
  getPiazzaItemEntranceList.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)))
  await bloc.reload()
  expect(ids()).toEqual([11, 12, 13])
  await bloc.reload()
  // The second reload finds the first request still in progress and doesn't send another.
  expect(getPiazzaItemEntranceList).toHaveBeenCalledTimes(1)

  answer(new Failure({}))
  await expect.poll(() => bloc.entrances.contentProgress.value).toBeInstanceOf(Complete)
  // The first round asks again because the failure left no content. It gets an empty list, which
  // counts as content, so the second round leaves the number at 2.
  for (const times of [2, 2]) {
    await bloc.reload()
    expect(getPiazzaItemEntranceList).toHaveBeenCalledTimes(times)
  }
})

test('articles of followed authors disappear when their user logs out', async () => {
  const { bloc, service, user, ids } = start()
  await bloc.reload()
  bloc.setSelectedFilterType(following)
  await expect.poll(ids).toEqual([1, 2, 3])

  // This request never gets an answer. The list can therefore only become empty because the change
  // of user clears it, not because new articles replace the old ones.
  service.getPiazzaArticleList.mockReturnValueOnce(new Promise(() => {}))
  user.next(userOf(2))
  await expect.poll(ids).toEqual([])
  // Logging out selects the recommended articles, whose request is answered as usual.
  user.next(undefined)
  await expect.poll(ids).toEqual([11, 12, 13])
  expect(bloc.selectedFilterType.value).toBe(recommended)
})

test('the followed articles keep up with whom the user follows', async () => {
  const { bloc, service, follows, ids } = start()
  bloc.setSelectedFilterType(following)
  await expect.poll(ids).toEqual([1, 2, 3])
  // Returns how many article requests `renew` sends after the news. The calls are cleared just
  // before it, and `mockClear` keeps the fake answers. The count is read without waiting, so it
  // covers only requests that `renew` sends at once.
  const tell = async (userId: number, isFollowed: boolean, kind = FollowedUserType.prospect) => {
    follows.setFollowUser({ userId, isFollowed, kind })
    await Promise.resolve()
    service.getPiazzaArticleList.mockClear()
    bloc.renew()
    return service.getPiazzaArticleList.mock.calls.length
  }
  // Only a newly followed author calls for a request, since the list lacks their articles. Author
  // 1 is already in it, author 9 has nothing to remove, and news about a forum user doesn't
  // concern these articles.
  expect(await tell(1, true)).toBe(0)
  expect(await tell(9, false)).toBe(0)
  expect(await tell(2, false, FollowedUserType.forum)).toBe(0)
  expect(await tell(9, true)).toBe(1)
  await bloc.reload()
  // Unfollowing takes the author's article out of `ids` without a request.
  expect(await tell(2, false)).toBe(0)
  expect(ids()).toEqual([1, 3])

  // The user unfollows an author while a request is on its way. Its answer may be older than that.
  bloc.setSelectedFilterType(recommended)
  bloc.setSelectedFilterType(following)
  // The fake answer still contains all three authors. Author 3 was unfollowed after the request
  // was sent, so that news wins over the answer. Author 2 was unfollowed before it, so the answer
  // wins and article 2 is back.
  await tell(3, false)
  await expect.poll(ids).toEqual([1, 2])
  bloc.setSelectedFilterType(recommended)
  // The recommended articles ignore such news, so article 11 stays although its author is
  // unfollowed.
  await tell(1, false)
  await expect.poll(ids).toEqual([11, 12, 13])
})

test('no followed article is skipped after others have gone', async () => {
  const { bloc, service, follows, ids } = start()
  const { getPiazzaArticleList } = service
  // Gives a page with the single article at `index`. Without `next` it is the last page, which
  // ends the loop below.
  const page = (index: number, next?: number) =>
    new Success(new Paging(articlesOf(following).slice(index, index + 1), next))
  getPiazzaArticleList.mockResolvedValueOnce(page(0, 2))
  bloc.setSelectedFilterType(following)
  await expect.poll(ids).toEqual([1])
  follows.setFollowUser({ userId: 1, isFollowed: false, kind: FollowedUserType.prospect })
  await expect.poll(ids).toEqual([])
  getPiazzaArticleList.mockResolvedValueOnce(page(1, 2))
  getPiazzaArticleList.mockResolvedValueOnce(page(2))
  while (bloc.isHasNext.value) await bloc.loadNext()
  expect(ids()).toEqual([2, 3])
  // The first page named 2 as the next one, but page 1 is requested again. Once author 1 is gone,
  // the later articles move forward on the server, and going straight to page 2 would skip article
  // 2.
  expect(getPiazzaArticleList.mock.calls.map(([, , pageIndex]) => pageIndex)).toEqual([undefined, 1, 2])
})
