import { useContext } from 'react'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { IPaymentService, type Payment } from '#/core/contract/payment_service.ts'
import { IPriceService } from '#/core/contract/price_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { RefreshEventBusContext } from '#/core/service/refresh_event_bus.ts'
import { amountText } from '#/core/text/number_text.ts'
import { CouponFun } from '#/core/type/coupon_fun.ts'
import { CouponProject } from '#/core/type/coupon_project.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { mainTexts } from '#/guess/intl/main_texts.ts'
import { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import { Login } from '#/pages/member.ts'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { showLoadingUnlessLeft } from '#/ui/view_kit/prompt/show_loading_until.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'

/**
 * Returns a function that resets the user's record of predictions, for a ticket or for coins. Afterwards the page
 * around it is refreshed.
 */
export function useResetRecord(): () => Promise<void> {
  const texts = useTexts(mainTexts)
  const { showMessage } = usePrompt()
  const router = useRouter()
  const page = useContext(RefreshEventBusContext)
  const loginManager = useService(IUserLoginManager)
  const paymentService = useService(IPaymentService)
  const priceService = useService(IPriceService)
  const unit = useService(IAppearanceService).getMonetaryUnit()
  const service = useBloc((it) => it.getRequired(IGuessRemoteService))

  /** The price in coins. Undefined if the user has a ticket. */
  async function findCost(): Promise<Result<number | undefined>> {
    const user = await loginManager.refreshUser()
    if (user instanceof Failure) return user
    return user.data.resetTicket > 0 ? new Success(undefined) : service.getResetGuessRecordCost()
  }

  async function isConfirmed(question: string): Promise<boolean> {
    return (await ConfirmDialog.simple(question, { isSpending: true })) === ConfirmDialogResult.confirm
  }

  const payByTicket: Partial<Payment> = {
    // Asks only with a ticket: without one, the server would take coins.
    confirm: async ({ resetTicket }) => resetTicket > 0 && isConfirmed(texts.gusUseResetTicketConfirmTips(1)),
  }

  /** Undefined if the user doesn't want to pay. */
  async function askToPay(cost: number): Promise<Partial<Payment> | undefined> {
    // The sheet for the payment only shows the price, not that the record will be gone.
    if (!(await isConfirmed(texts.gusResetRecordConfirmTips(amountText(cost), unit)))) return undefined
    const coupon = { project: CouponProject.guess, fun: CouponFun.reset, id: -1, yuanbao: cost }
    return { coupon, loadPrice: (choice) => priceService.getCost(coupon, choice) }
  }

  return async function reset(): Promise<void> {
    if (!loginManager.user.value) {
      void router.navigate(new Login())
      return
    }
    const cost = await showLoadingUnlessLeft(findCost())
    if (cost instanceof Failure) showMessage(cost)
    // The login may have ended meanwhile.
    if (!(cost instanceof Success) || !loginManager.user.value) return
    const howToPay = cost.data === undefined ? payByTicket : await askToPay(cost.data)
    if (!howToPay) return
    const { kind } = await paymentService.pay({
      what: 'new record',
      ticket: 'resetTicket',
      ...howToPay,
      send: (choice) => service.resetGuessRecord(choice),
    })
    if (kind === 'changed') await reset()
    else if (kind !== 'stopped') page?.trigger()
  }
}
