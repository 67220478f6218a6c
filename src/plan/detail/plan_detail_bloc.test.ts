/*
 * Runs the bloc against a plan service that answers from a queue, a mocked payment and a user that
 * the tests change by hand. An entry of the queue can be a promise that stays open, so that a test
 * can look at the moment between a request and its answer. Before each test a new bloc for plan 3
 * and user 5 is loaded once, which leaves a locked plan and an empty queue. The follow service is
 * a real one and stays the same for all tests.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { IAppService } from '#/core/contract/app_service.ts'
import type { CurrentUser, ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { PayOutcome } from '#/core/contract/payment_service.ts'
import { HttpResult } from '#/core/http/http_result.ts'
import { FollowUserService } from '#/core/service/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { EmptyLoading } from '#/framework/vq/empty_state.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { PlanDetailBloc } from '#/plan/detail/plan_detail_bloc.ts'
import type { PlanDetailModel } from '#/plan/model/plan_detail_model.ts'
import type { IPlanRemoteService } from '#/plan/service/plan_remote_service.ts'
import { PlanStatusType } from '#/plan/type/plan_status_type.ts'

const { locked, unlocked, ended } = PlanStatusType
/**
 * `values` is spread last, so it wins over these defaults, such as the price of 15 and the author
 * who isn't followed.
 */
const planWith = (values: Partial<PlanDetailModel> = {}): PlanDetailModel => ({
  periodNum: 7,
  author: { id: 9, name: 'Lin', records: [], isFocus: false },
  payYuanbao: 15,
  status: locked,
  browseNum: 0,
  userPics: [],
  items: [],
  ...values,
})
const offline = new Failure({ message: 'offline' })

/** The answers to the next requests for the plan. */
let replies: (Result<PlanDetailModel> | Promise<Result<PlanDetailModel>>)[]
let user: SeededSubject<CurrentUser | undefined>
let bloc: PlanDetailBloc
const followUserService = new FollowUserService()
const pay = vi.fn<() => Promise<PayOutcome>>()
const onError = vi.fn()

const userWith = (userId: number) => ({ userId }) as CurrentUser
/**
 * A function, because `bloc` is replaced before each test and its content changes during one.
 */
const status = () => bloc.content.value?.status

/** Makes the next request wait. Its answer comes when the returned function is called. */
function replyLater(plan: PlanDetailModel): () => void {
  // The executor of a promise runs at once, so `end` is the real function before this one returns.
  // The whole queue is replaced, not extended.
  let end = () => {}
  replies = [new Promise((resolve) => (end = () => resolve(new Success(plan))))]
  return () => end()
}

beforeEach(async () => {
  replies = [new Success(planWith())]
  user = new ValueSubject<CurrentUser | undefined>(userWith(5))
  // The reset also drops an outcome set by an earlier test. Unless a test says otherwise, a
  // payment succeeds.
  pay.mockReset().mockResolvedValue({ kind: 'paid' })
  onError.mockReset()
  bloc = new PlanDetailBloc(3, {
    planService: {
      // An empty queue gives undefined, so a test has to queue an answer for each request that it
      // causes.
      getPlanDetail: async () => replies.shift()!,
      dispose() {},
    } as Partial<IPlanRemoteService> as IPlanRemoteService,
    paymentService: { pay: pay as never, forgetBalances() {} },
    currentUser: { user } satisfies ICurrentUserService,
    followUserService,
    appService: {
      languageType: new ValueSubject(LanguageType.mandarin),
    } as Partial<IAppService> as IAppService,
  })
  await bloc.load()
})

test.each<[PayOutcome, PlanStatusType]>([
  [{ kind: 'paid' }, unlocked],
  [{ kind: 'unknown' }, locked],
  [{ kind: 'refused', reply: new HttpResult({ result: false }) }, locked],
])('after $kind nothing is sold until the plan has been loaded again', async (outcome, meanwhile) => {
  pay.mockResolvedValue(outcome)
  // Meant for the load that follows the payment. Its failure leaves the bloc without a renewed
  // plan.
  replies = [offline]
  await bloc.unlock(onError)
  expect(onError).toHaveBeenCalledExactlyOnceWith(offline)
  expect(status()).toBe(meanwhile)
  // The last load has failed, so this call must end before the payment, and the count stays at 1.
  await bloc.unlock(onError)
  expect(pay).toHaveBeenCalledOnce()

  // The first answer is for the load and raises the price to 20; the second is for the load after
  // the payment. The payment must therefore carry 20, not the earlier 15.
  replies = [new Success(planWith({ payYuanbao: 20 })), new Success(planWith({ status: ended }))]
  await bloc.load()
  await bloc.unlock(onError)
  expect(pay).toHaveBeenLastCalledWith(
    expect.objectContaining({ coupon: expect.objectContaining({ id: 3, yuanbao: 20 }) }),
  )
  expect(status()).toBe(ended)
})

test('a cancelled payment changes nothing', async () => {
  pay.mockResolvedValue({ kind: 'stopped' })
  // No answer is queued, because a stopped payment doesn't load the plan again.
  await bloc.unlock(onError)
  expect(status()).toBe(locked)
})

test('when the user logs out, the plan they bought disappears and comes back locked', async () => {
  // Has to come before the change of user, which sends the request at once.
  const end = replyLater(planWith())
  user.next(undefined)
  await vi.waitFor(() => expect(bloc.content.value).toBeUndefined())
  expect(bloc.contentEmptyState.value).toBeInstanceOf(EmptyLoading)
  end()
  await vi.waitFor(() => expect(status()).toBe(locked))
})

test('a guest who logs in keeps the plan on the screen, and can’t buy it before it has loaded for the new user', async () => {
  // The user becomes a guest first, so that the login below starts from a guest. The 1 in
  // `browseNum` tells the guest's answer from the first one.
  replies = [new Success(planWith({ browseNum: 1 }))]
  user.next(undefined)
  await vi.waitFor(() => expect(bloc.content.value?.browseNum).toBe(1))

  const end = replyLater(planWith({ status: unlocked }))
  user.next(userWith(6))
  // An empty queue proves that the request for user 6 has been sent, while its answer is still
  // held back.
  await vi.waitFor(() => expect(replies).toHaveLength(0))
  expect(status()).toBe(locked)
  // The plan on the screen is locked, but its load is still running, so no payment may start.
  await bloc.unlock(onError)
  end()
  await vi.waitFor(() => expect(status()).toBe(unlocked))
  expect(pay).not.toHaveBeenCalled()
})

test('an author followed on another page is followed here too, even if an older reply says otherwise', async () => {
  const follow = (kind: FollowedUserType) =>
    followUserService.setFollowUser({ userId: 9, kind, isFollowed: true })
  const isFocus = () => bloc.content.value?.author.isFocus
  // The same id under another kind of author must leave this plan as it is.
  follow(FollowedUserType.guess)
  // This answer says that the author isn't followed. It arrives after the news and must not undo
  // it.
  const end = replyLater(planWith())
  const load = bloc.load()
  expect(isFocus()).toBe(false)
  follow(FollowedUserType.plan)
  await vi.waitFor(() => expect(isFocus()).toBe(true))
  end()
  await load
  expect(isFocus()).toBe(true)
})
