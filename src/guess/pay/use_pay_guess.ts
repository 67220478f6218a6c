import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { IPaymentService } from '#/core/contract/payment_service.ts'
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

/** The list that has led him to another one may have the same prediction, and would sell it to him again. */
const openings = new EventSubject<{ payerId: number | undefined; id: number; data: PayGuessResultModel }>()

interface Options {
  /** Hears of each prediction that was opened. */
  onOpened?: () => void
}

/** Lets the user look at a hidden prediction of a list, where it then stands open. */
export function usePayGuess<T extends GuessInfoModel>(bloc: RxPagingBloc<T>, { onOpened }: Options = {}) {
  const texts = useTexts(payTexts)
  const { showMessage } = usePrompt()
  const { user } = useService(IUserLoginManager)
  const paymentService = useService(IPaymentService)
  const service = useBloc((it) => it.getRequired(IGuessRemoteService))

  useListen(openings, ({ payerId, id, data }) => {
    const showNow = () => user.value?.userId === payerId && open(bloc, id, data)
    showNow()
    // A load that began before he had paid still brings it hidden.
    if (bloc.pagingProgress.value instanceof InProgress) void bloc.outcome().then(showNow)
  })

  async function confirmFreeView(count: number): Promise<boolean> {
    const confirmText = texts.gusDialogPayConfirmButton
    const answer = await ConfirmDialog.simple(texts.gusPayForFreeTips(count), { confirmText })
    return answer === ConfirmDialogResult.confirm
  }

  return async ({ id }: Pick<GuessPlayModel, 'id'>): Promise<void> => {
    if (bloc.isOutdated && !(await succeeds(endOfLoad(bloc), showMessage))) return
    // Nothing where he had paid for it before he logged in, or the match has ended.
    const findHidden = () =>
      bloc.currentListItems
        .flatMap(({ plays }) => plays)
        .find((it) => it.id === id && it.pickText === undefined)
    // The request names no price, and no sheet shows one: it may have got one since the list came.
    const seen = findHidden()
    if (seen && !seen.price && !(await succeeds(bloc.reloadPages(), showMessage))) return
    const play = findHidden()
    if (!play) return
    const payerId = user.value?.userId
    const show = (data: PayGuessResultModel) => openings.next({ payerId, id, data })
    // It can cost him nothing, so a lost answer must not warn of a charge.
    if (!play.price && user.value?.queryTicket === 0) {
      const result = await showLoadingUnlessLeft(service.viewFreeGuess(id))
      if (result instanceof Success) {
        onOpened?.()
        show(result.data)
      } else {
        if (result) showMessage(result)
        void bloc.reloadPages(showMessage)
      }
      return
    }
    const outcome = await paymentService.pay({
      what: `prediction ${id}`,
      coupon: play.price
        ? { project: CouponProject.guess, fun: CouponFun.query, id, yuanbao: play.price }
        : undefined,
      confirm: async ({ queryTicket }) => queryTicket <= 0 || confirmFreeView(queryTicket),
      send: (choice) => service.payGuess(id, choice),
      read: toPayGuessResultModel,
    })
    // For whoever has just logged in the list is being loaded already.
    if (outcome.kind === 'stopped' || outcome.kind === 'loggedIn') return
    if (outcome.kind === 'paid') onOpened?.()
    if (outcome.kind !== 'paid' || !outcome.data) {
      void bloc.reloadPages(showMessage)
      return
    }
    show(outcome.data)
  }
}

/** Nobody pays by a list that couldn't be renewed: he may have paid already, or the price may be another. */
const endOfLoad = <T>(bloc: RxPagingBloc<T>) =>
  // What is running may be a further page.
  bloc.outcome().then((result) => (bloc.isOutdated ? bloc.reloadPages() : result))

async function succeeds(load: Promise<Result<unknown>>, onError: (error: unknown) => void): Promise<boolean> {
  const result = await showLoadingUnlessLeft(load)
  if (result instanceof Failure) onError(result)
  return result instanceof Success
}

/** Whatever row has it by now. */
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
