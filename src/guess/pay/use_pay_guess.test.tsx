import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { useReloadForUser } from '#/account/hook/use_reload_for_user.ts'
import { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { userJson } from '#/account/test_account.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IPaymentService, type Payment, type PayOutcome } from '#/core/contract/payment_service.ts'
import { IPriceService } from '#/core/contract/price_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { HttpResult } from '#/core/http/http_result.ts'
import { CouponFun } from '#/core/type/coupon_fun.ts'
import { CouponProject } from '#/core/type/coupon_project.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { EmptyLoading } from '#/framework/vq/empty_state.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Paging } from '#/framework/vq/paging.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { PagingBloc } from '#/framework/vq_rx_bloc/paging_bloc.ts'
import type { GuessInfoModel, PayGuessResultModel } from '#/guess/model/prediction_models.ts'
import { usePayGuess } from '#/guess/pay/use_pay_guess.ts'
import { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import { PlayType } from '#/match/type/play_type.ts'

const row = (id: number, pickText?: string): GuessInfoModel => ({
  key: `${id}`,
  plays: [{ id, kind: PlayType.rq, sportsType: SportsType.football, price: 8, odds: 0, pickText }],
})
const opened: PayGuessResultModel = { guid: 2, pickText: 'Leeds', odds: 1.9 }
const userWith = (userId: number) => Object.assign(User.fromJson(userJson), { userId })

/** The answers to the next requests for pages. */
let pages: (Result<Paging<GuessInfoModel>> | Promise<Result<Paging<GuessInfoModel>>>)[]
let user: SeededSubject<User | undefined>
let bloc: PagingBloc<GuessInfoModel>
let mounted: ReturnType<typeof mount>
const onOpened = vi.fn()
const show = vi.fn((_message: string) => () => {})
const pay = vi.fn<(payment: Payment<PayGuessResultModel>) => Promise<PayOutcome<PayGuessResultModel>>>()
const viewFreeGuess = vi.fn<IGuessRemoteService['viewFreeGuess']>()
const load = vi.fn(async (_pageIndex?: number) => pages.shift()!)

const list = (...rows: GuessInfoModel[]) => new Success(new Paging(rows))
const shown = () => bloc.currentListItems.map(({ plays: [play] }) => `${play!.id} ${play!.pickText ?? '?'}`)

function List({ list = bloc }) {
  const onPay = usePayGuess(list, { onOpened })
  useReloadForUser(list)
  return useSubject(list.listItems).map(({ plays: [play] }) => (
    <button key={play!.id} type="button" onClick={() => void onPay(play!)}>
      look at {play!.id}
    </button>
  ))
}

beforeEach(async () => {
  pages = [list(row(1), row(2))]
  user = new ValueSubject<User | undefined>(userWith(5))
  show.mockClear()
  onOpened.mockClear()
  load.mockClear()
  viewFreeGuess.mockReset()
  pay.mockReset().mockResolvedValue({ kind: 'paid', data: opened })
  bloc = new PagingBloc(({ key }) => key, load)
  await bloc.reload()
  mounted = mount(<List />, {
    services: servicesOf(
      [ICurrentUserService, { user }],
      [IUserLoginManager, { user }],
      [IPaymentService, { pay: pay as IPaymentService['pay'] }],
      [IPriceService, {}],
      [IToastService, { show }],
      [
        IGuessRemoteService,
        {
          payGuess: async () => new Success(new HttpResult({ result: true })),
          viewFreeGuess,
          dispose: () => {},
        },
      ],
    ),
  })
  await expect.element(page.getByRole('button').first()).toBeVisible()
})

const tap = () => userEvent.click(page.getByRole('button', { name: 'look at 2' }))

/** Makes the next request wait. Its answer comes when the returned function is called. */
function replyLater(...rows: GuessInfoModel[]): () => void {
  let end = () => {}
  pages = [new Promise((resolve) => (end = () => resolve(list(...rows))))]
  return () => end()
}

test('a paid prediction is open in the current rows, even after a load that began before the payment', async () => {
  let end = () => {}
  pay.mockImplementation(async () => {
    pages = [list(row(3), row(2))]
    await bloc.reload()
    end = replyLater(row(4), row(2))
    void bloc.reload()
    return { kind: 'paid', data: opened }
  })
  await tap()
  await expect.poll(shown).toEqual(['3 ?', '2 Leeds'])
  end()
  await expect.poll(shown).toEqual(['4 ?', '2 Leeds'])
  const coupon = { project: CouponProject.guess, fun: CouponFun.query, id: 2, yuanbao: 8 }
  expect(pay).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ coupon }))
})

test('a prediction that was paid for in one list is open in another one too', async () => {
  pages = [list(row(2))]
  const other = new PagingBloc<GuessInfoModel>(({ key }) => key, load)
  await other.reload()
  mounted.show(
    <>
      <List />
      <List list={other} />
    </>,
  )
  await expect.poll(() => page.getByRole('button', { name: 'look at 2' }).elements()).toHaveLength(2)
  await userEvent.click(page.getByRole('button', { name: 'look at 2' }).first())
  await expect.poll(shown).toEqual(['1 ?', '2 Leeds'])
  expect(other.currentListItems[0]?.plays[0]?.pickText).toBe('Leeds')
})

test.each<PayOutcome<PayGuessResultModel>>([
  { kind: 'paid' },
  { kind: 'unknown' },
  { kind: 'refused', reply: new HttpResult({ result: false }) },
])('when the payment ends as $kind without a pick, the list loads again', async (outcome) => {
  pay.mockResolvedValue(outcome)
  pages = [list(row(1), row(2, 'York'))]
  await tap()
  await expect.poll(shown).toEqual(['1 ?', '2 York'])
})

test('a prediction that costs something else by now is offered anew at that price', async () => {
  pay.mockResolvedValueOnce({ kind: 'changed' })
  const dearer = { ...row(2), plays: [{ ...row(2).plays[0]!, price: 9 }] }
  pages = [list(row(1), dearer)]
  await tap()
  await expect.poll(shown).toEqual(['1 ?', '2 Leeds'])
  expect(pay.mock.calls.map(([{ coupon }]) => coupon?.yuanbao)).toEqual([8, 9])
})

test('a free prediction opens without a payment, and a lost answer doesn’t warn of a charge', async () => {
  const free = { ...row(2), plays: [{ ...row(2).plays[0]!, price: undefined }] }
  user.next(Object.assign(userWith(5), { queryTicket: 0 }))
  pages = [list(free)]
  await bloc.reload()
  viewFreeGuess.mockResolvedValueOnce(new Failure({ message: 'offline' }))
  pages = [list(free), list(free)]
  await tap()
  await expect.poll(() => show.mock.lastCall?.[0]).toBe('offline')
  viewFreeGuess.mockResolvedValueOnce(new Success(opened))
  pages = [list(free)]
  await tap()
  await expect.poll(shown).toEqual(['2 Leeds'])
  expect(onOpened).toHaveBeenCalledOnce()
  expect(pay).not.toHaveBeenCalled()
  // This would use up a free view, so the user is asked first.
  user.next(Object.assign(userWith(5), { queryTicket: 1 }))
  pages = [list(free), list(free)]
  await bloc.reload()
  await tap()
  await expect.poll(() => pay.mock.calls).toHaveLength(1)
})

test('a prediction that has got a price since the list came isn’t opened as free', async () => {
  user.next(Object.assign(userWith(5), { queryTicket: 0 }))
  const free = { ...row(2), plays: [{ ...row(2).plays[0]!, price: undefined }] }
  pages = [list(free), list(row(2))]
  await bloc.reload()
  await tap()
  const coupon = expect.objectContaining({ yuanbao: 8 })
  await expect.poll(() => pay.mock.lastCall?.[0]).toEqual(expect.objectContaining({ coupon }))
  expect(viewFreeGuess).not.toHaveBeenCalled()
})

test('nothing is sold while the list can’t be loaded again', async () => {
  pages = [new Failure({ message: 'offline' }), new Failure({ message: 'still offline' })]
  await bloc.reload()
  await tap()
  await expect.poll(() => show.mock.lastCall?.[0]).toBe('still offline')
  pages = [list(row(1), row(2, 'York'))]
  await tap()
  await expect.poll(shown).toEqual(['1 ?', '2 York'])
  expect(pay).not.toHaveBeenCalled()
})

test('a further page doesn’t make an outdated list safe to pay by', async () => {
  pages = [new Success(new Paging([row(1), row(2)], 2))]
  await bloc.reload()
  pages = [new Failure({ message: 'offline' }), list(row(3)), list(row(1), row(2, 'York'))]
  await bloc.reload()
  await bloc.loadNext()
  await tap()
  await expect.poll(shown).toEqual(['1 ?', '2 York'])
  expect(pay).not.toHaveBeenCalled()
})

test('a tap while the list loads acts on the rows that have come', async () => {
  const end = replyLater(row(1), row(2, 'York'))
  void bloc.reload()
  await tap()
  end()
  await expect.poll(shown).toEqual(['1 ?', '2 York'])
  expect(pay).not.toHaveBeenCalled()
})

test('the next user doesn’t see what the previous one has paid for', async () => {
  let endPayment = () => {}
  const payment = new Promise<PayOutcome<PayGuessResultModel>>((resolve) => {
    endPayment = () => resolve({ kind: 'paid', data: opened })
  })
  pay.mockReturnValue(payment)
  await tap()
  await expect.poll(() => pay.mock.calls).toHaveLength(1)
  const end = replyLater(row(2))
  user.next(undefined)
  await expect.poll(shown).toEqual([])
  expect(bloc.pagingView.value.emptyState).toBeInstanceOf(EmptyLoading)
  end()
  await expect.poll(shown).toEqual(['2 ?'])
  endPayment()
  await payment
  await expect.poll(shown).toEqual(['2 ?'])
})

test('a guest who logs in keeps their place in the list', async () => {
  pages = [list(row(2))]
  user.next(undefined)
  await expect.poll(shown).toEqual(['2 ?'])
  const end = replyLater(row(1), row(2, 'York'))
  user.next(userWith(6))
  await expect.poll(() => load.mock.calls).toHaveLength(3)
  expect(shown()).toEqual(['2 ?'])
  end()
  await expect.poll(shown).toEqual(['1 ?', '2 York'])
})
