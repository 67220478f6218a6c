import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { IPaymentService } from '#/core/contract/payment_service.ts'
import { IPriceService } from '#/core/contract/price_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { CouponFun } from '#/core/type/coupon_fun.ts'
import { CouponProject } from '#/core/type/coupon_project.ts'
import { InProgress } from '#/framework/vq/progress.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { EventSubject } from '#/framework/vq/subject.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useListen } from '#/framework/vq/use_listen.ts'
import { useService } from '#/framework/vq/use_service.ts'
import type { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import { payTexts } from '#/guess/intl/pay_texts.ts'
import {
  type GuessInfoModel,
  type GuessPlayModel,
  type PayGuessResultModel,
  toPayGuessResultModel,
} from '#/guess/model/prediction_models.ts'
import { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { showLoadingUnlessLeft } from '#/ui/view_kit/prompt/show_loading_until.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'

/** Tells all open lists which prediction was opened. Another list may contain it too, and would sell it again. */
const openings = new EventSubject<{ payerId: number | undefined; id: number; data: PayGuessResultModel }>()

interface Options {
  /** Called after each prediction that was opened. */
  onOpened?: () => void
}

/** Returns a function that opens a hidden prediction of a list. If the prediction has a price, the user pays first. */
export function usePayGuess<T extends GuessInfoModel>(bloc: RxPagingBloc<T>, { onOpened }: Options = {}) {
  const texts = useTexts(payTexts)
  const { showMessage } = usePrompt()
  const { user } = useService(IUserLoginManager)
  const paymentService = useService(IPaymentService)
  const priceService = useService(IPriceService)
  const service = useBloc((it) => it.getRequired(IGuessRemoteService))

  useListen(openings, ({ payerId, id, data }) => {
    const showNow = () => user.value?.userId === payerId && open(bloc, id, data)
    showNow()
    // A load that began before the payment still brings the prediction hidden.
    if (bloc.pagingProgress.value instanceof InProgress) void bloc.outcome().then(showNow)
  })

  async function confirmFreeView(count: number): Promise<boolean> {
    const confirmText = texts.gusDialogPayConfirmButton
    const answer = await ConfirmDialog.simple(texts.gusPayForFreeTips(count), {
      confirmText,
      isSpending: true,
    })
    return answer === ConfirmDialogResult.confirm
  }

  /**
   * Opens a prediction that costs nothing. The request doesn't go through the payment service, which would warn of a
   * charge if the answer were lost.
   */
  async function viewForFree(id: number, show: (data: PayGuessResultModel) => void): Promise<void> {
    const result = await showLoadingUnlessLeft(service.viewFreeGuess(id))
    if (result instanceof Success) {
      onOpened?.()
      show(result.data)
      return
    }
    if (result) showMessage(result)
    void bloc.reloadPages(showMessage)
  }

  return async function openPrediction({ id }: Pick<GuessPlayModel, 'id'>): Promise<void> {
    if (bloc.isOutdated && !(await succeeds(endOfLoad(bloc), showMessage))) return
    // Finds nothing if the prediction is open by now: the user had paid for it before the login, or the match has
    // ended.
    const findHidden = () =>
      bloc.currentListItems
        .flatMap(({ plays }) => plays)
        .find((it) => it.id === id && it.pickText === undefined)
    // A prediction without a price may have got one since the list was loaded. Load again first, because the user would
    // see no price before the charge.
    const seen = findHidden()
    if (seen && !seen.price && !(await succeeds(bloc.reloadPages(), showMessage))) return
    const play = findHidden()
    if (!play) return
    const payerId = user.value?.userId
    const show = (data: PayGuessResultModel) => openings.next({ payerId, id, data })
    if (!play.price && user.value?.queryTicket === 0) return viewForFree(id, show)
    const use = { project: CouponProject.guess, fun: CouponFun.query, id, yuanbao: play.price ?? 0 }
    const outcome = await paymentService.pay({
      what: `prediction ${id}`,
      coupon: play.price ? use : undefined,
      ticket: 'queryTicket',
      confirm: async ({ queryTicket }) => queryTicket <= 0 || confirmFreeView(queryTicket),
      loadPrice: (choice) => priceService.getCost(use, choice),
      send: (choice) => service.payGuess(id, choice),
      read: toPayGuessResultModel,
    })
    // After a login the list is being loaded already.
    if (outcome.kind === 'stopped' || outcome.kind === 'loggedIn') return
    if (outcome.kind === 'changed') {
      if (await succeeds(bloc.reloadPages(), showMessage)) await openPrediction({ id })
      return
    }
    if (outcome.kind === 'paid') onOpened?.()
    if (outcome.kind === 'paid' && outcome.data) show(outcome.data)
    else void bloc.reloadPages(showMessage)
  }
}

/**
 * Waits for the running load, and loads again if the list is still outdated. By an outdated list the user might pay
 * twice, or another price.
 */
const endOfLoad = <T>(bloc: RxPagingBloc<T>) =>
  // The load that was running may only have brought a further page.
  bloc.outcome().then((result) => (bloc.isOutdated ? bloc.reloadPages() : result))

async function succeeds(load: Promise<Result<unknown>>, onError: (error: unknown) => void): Promise<boolean> {
  const result = await showLoadingUnlessLeft(load)
  if (result instanceof Failure) onError(result)
  return result instanceof Success
}

/** Opens the prediction in every row that contains it now. */
function open<T extends GuessInfoModel>(
  bloc: RxPagingBloc<T>,
  id: number,
  { pickText, odds }: PayGuessResultModel,
): void {
  const openIn = (row: T): T => ({
    ...row,
    plays: row.plays.map((play) => (play.id === id ? { ...play, pickText, odds } : play)),
  })
  bloc.listItems.next(
    bloc.currentListItems.map((row) => (row.plays.some((play) => play.id === id) ? openIn(row) : row)),
  )
}
