/*
 * Checks how `UserPredictionsBloc` combines the list with the ranks, using mocked fetch functions
 * and a real `ContentBloc`. A single test runs two rounds on the same blocs: first the pages
 * succeed while the ranks stay pending, then the ranks arrive while the page fails.
 */
import { expect, test, vi } from 'vitest'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { UserGuessInfoPaging } from '#/guess/model/prediction_models.ts'
import type { UserHomeModel } from '#/guess/model/predictor_models.ts'
import { UserPredictionsBloc } from '#/guess/user_home/user_predictions_bloc.ts'

const home: UserHomeModel = {
  userId: 12,
  userName: '甲',
  fans: 5,
  isExpert: true,
  isFollowed: false,
  week: {},
  month: {},
  season: {},
}

/**
 * Builds a page with one row. The total also serves as the row's key, so `page(1, 2)` and
 * `page(2)` have different rows, and the record shows which page came last.
 */
const page = (totalJoin: number, nextPageIndex?: number) =>
  new Success(
    new UserGuessInfoPaging([{ key: `${totalJoin}`, plays: [] }], nextPageIndex, {
      totalJoin,
      straightWin: 0,
      topTenWin: 0,
      topTenDraw: 0,
    }),
  )

test('the rows don’t wait for the ranks, which are requested again with each first page', async () => {
  const fetchHome = vi.fn<() => Promise<Result<UserHomeModel>>>()
  const fetchPage = vi.fn<() => Promise<Result<UserGuessInfoPaging>>>()
  const info = new ContentBloc(fetchHome)
  const bloc = new UserPredictionsBloc(info, fetchPage)
  // This promise never settles. If the first page waited for the ranks, `reload` below would never
  // finish.
  fetchHome.mockReturnValueOnce(new Promise(() => {}))
  fetchPage.mockResolvedValueOnce(page(1, 2)).mockResolvedValueOnce(page(2))
  await bloc.reload()
  await bloc.loadNext()
  await vi.waitFor(() => expect(bloc.record.value?.totalJoin).toBe(2))
  expect(bloc.currentListItems).toHaveLength(2)

  // The first request for the ranks is still pending, so the content can only come from a second
  // one, sent by the second `reload`.
  fetchHome.mockResolvedValueOnce(new Success(home))
  fetchPage.mockResolvedValueOnce(new Failure())
  await bloc.reload()
  await vi.waitFor(() => expect(info.content.value).toBe(home))
  // A failed page leaves the record alone, so it still has the total from the second page.
  expect(bloc.record.value?.totalJoin).toBe(2)
})
