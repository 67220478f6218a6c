/*
 * Checks that follows made elsewhere reach the list, even while its pages are being fetched. The
 * test settles each page request by hand, so it decides whether a follow comes before or after an
 * answer.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { FollowUserService } from '#/core/service/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { Paging } from '#/framework/vq/paging.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import type { DataUserModel } from '#/guess/model/predictor_models.ts'
import { PredictorsBloc } from '#/guess/view/predictors_bloc.ts'

type Page = Result<Paging<DataUserModel>>

const pageOf = (ids: readonly number[], nextPageIndex?: number): Page =>
  new Success(
    new Paging(
      ids.map((userId) => ({ userId, userName: `${userId}`, todayJoin: 0, isFollowed: false })),
      nextPageIndex,
    ),
  )

test('a predictor followed on another page is followed here too, even if an older answer comes later', async () => {
  const follows = new FollowUserService()
  // Holds one resolver for each request in order: 0 is the first load, 1 the next page, 2 and 3
  // the reload of both pages.
  const answers: ((page: Page) => void)[] = []
  const bloc = new PredictorsBloc(follows, () => new Promise((resolve) => answers.push(resolve)))
  onTestFinished(() => bloc.dispose())
  const tell = async (userId: number, kind?: FollowedUserType) => {
    follows.setFollowUser({ userId, isFollowed: true, kind })
    await Promise.resolve()
  }
  const followed = () => bloc.currentListItems.filter(({ isFollowed }) => isFollowed).map((it) => it.userId)

  const load = bloc.reload()
  await tell(1, FollowedUserType.guess)
  await tell(2, FollowedUserType.forum)
  answers[0]!(pageOf([1, 2, 3], 2))
  await load
  // User 2 was followed as a forum user, which doesn't count here.
  expect(followed()).toEqual([1])
  await tell(3)
  expect(followed()).toEqual([1, 3])

  const next = bloc.loadNext()
  answers[1]!(pageOf([4]))
  await next
  const reload = bloc.reloadPages()
  answers[2]!(pageOf([1, 2, 3], 2))
  // The second page is requested only after the first has been answered.
  await vi.waitFor(() => expect(answers).toHaveLength(4))
  await tell(2)
  answers[3]!(pageOf([4]))
  await reload
  // The reload clears 1 and 3, followed before it began, but keeps 2, followed during it.
  expect(followed(), 'a newer answer counts, but not against a later change').toEqual([2])
})
