import { ChevronRight, X } from 'lucide-react'
import { useState } from 'react'
import { paymentTexts } from '#/account/intl/payment_texts.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import type { CouponSelectResult } from '#/core/contract/coupon_select_result.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { CouponUse } from '#/core/contract/payment_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { amountText } from '#/core/text/number_text.ts'
import { HasContent } from '#/framework/vq/empty_state.ts'
import { Failure, Success } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useOneAtATime } from '#/framework/vq/use_one_at_a_time.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { SpendButton } from '#/ui/view_kit/button/spend_button.tsx'
import { HtmlView } from '#/ui/view_kit/html/html_view.tsx'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { showLoadingUnlessLeft } from '#/ui/view_kit/prompt/show_loading_until.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { useFirstLoad } from '#/ui/view_kit/refresh/use_first_load.ts'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'
import type { CouponModel } from '#/wallet/coupon/coupon_model.ts'
import { type CouponPayModel, costOf, findCoupon } from '#/wallet/coupon_pay/coupon_pay_model.ts'
import { CouponSelectWidget } from '#/wallet/coupon_pay/coupon_select_widget.tsx'
import { couponPayTexts } from '#/wallet/intl/coupon_pay_texts.ts'
import { IWalletService } from '#/wallet/service/wallet_service.ts'
import styles from './pay_popup_widget.module.css'

/**
 * The sheet before a payment. It shows what the user buys and for how much, and lets them choose a coupon. It doesn't
 * pay: it returns the choice.
 */
export function PayPopupWidget(use: CouponUse) {
  const texts = useTexts(couponPayTexts)
  const { priceChanged } = useTexts(paymentTexts)
  const close = useClose<CouponSelectResult>()
  const { show } = usePrompt()
  const bloc = useBloc((it) => new ContentBloc(() => it.getRequired(IWalletService).getCouponSelectList(use)))
  const state = useSubject(bloc.contentEmptyState)
  const { user } = useService(ICurrentUserService)
  const showError = (error: unknown) => {
    // If the login has just ended, the app itself says so.
    if (user.value) show(Failure.from(error).message || texts.meCouponPayNetError)
  }
  useFirstLoad(bloc.contentProgress, () =>
    bloc.load((error) => {
      showError(error)
      close()
    }),
  )
  /**
   * Loads the price again before the sheet closes. Some payments don't send a price, so the server would charge a price
   * that has changed since the sheet opened.
   */
  const submit = useOneAtATime(async (seen: CouponPayModel, coupon?: CouponModel) => {
    const result = await showLoadingUnlessLeft(bloc.load())
    if (result instanceof Failure) showError(result)
    if (!(result instanceof Success)) return
    const realCost = costOf(seen, coupon)
    const now = result.data
    const isSame =
      now.isVipCheck === seen.isVipCheck && costOf(now, findCoupon(now, coupon?.ticketId)) === realCost
    if (!isSame) return show(priceChanged)
    close({
      ticketId: coupon?.ticketId,
      ticketYuanbao: coupon?.afterCouponCost,
      price: seen.price,
      realCost,
    })
  })
  if (!(state instanceof HasContent)) return <EmptyLayout state={state} layoutHeight={200} />
  return <Payment model={state.value} onClose={close} onSubmit={submit} />
}

interface Props {
  model: CouponPayModel
  onClose: () => void
  onSubmit: (model: CouponPayModel, coupon?: CouponModel) => void
}

function Payment({ model, onClose, onSubmit }: Props) {
  const texts = useTexts(couponPayTexts)
  const unit = useService(IAppearanceService).getMonetaryUnit()
  const [ticketId, setTicketId] = useState<number>()
  const coupon = findCoupon(model, ticketId)
  const realCost = costOf(model, coupon)
  const isReduced = realCost < model.price
  return (
    <div className={styles.payment}>
      <p className={styles.balance}>
        {texts.meCouponPayBalance(unit)}
        <b>{amountText(model.balance, 1)}</b>
        <button type="button" aria-label={texts.meCouponPayClose} onClick={() => onClose()}>
          <X size={20} />
        </button>
      </p>
      <CouponRow model={model} coupon={coupon} onChange={(coupon) => setTicketId(coupon?.ticketId)} />
      <div className={styles.row}>
        {model.isVipCheck ? (
          (model.vipTips ?? texts.meFreeUnlockingForVip)
        ) : (
          <>
            {texts.meCouponPayCostText(unit)}
            <span className={styles.cost} data-reduced={isReduced}>
              {isReduced && (
                <small>{texts.meCouponPayDiscount(amountText(model.price - realCost), unit)}</small>
              )}
              <b>{amountText(realCost)}</b>
            </span>
          </>
        )}
      </div>
      <div className={styles.notes}>
        {model.unlockDesc && <p className={styles.note}>{model.unlockDesc}</p>}
        {model.agreement && <HtmlView html={model.agreement} writtenBy="server" className={styles.note} />}
      </div>
      <SpendButton
        price={model.isVipCheck ? 0 : realCost}
        className={styles.submit}
        onClick={() => onSubmit(model, coupon)}
      >
        {texts.meCouponPaySubmit}
      </SpendButton>
    </div>
  )
}

interface CouponRowProps {
  model: CouponPayModel
  coupon: CouponModel | undefined
  onChange: (coupon: CouponModel | undefined) => void
}

function CouponRow({ model: { coupons, price }, coupon, onChange }: CouponRowProps) {
  const texts = useTexts(couponPayTexts)
  const choose = useOneAtATime(async () =>
    onChange(
      await showModalPopup<CouponModel>(() => (
        <CouponSelectWidget coupons={coupons} initialCoupon={coupon} yuanbao={price} />
      )),
    ),
  )
  return (
    <button type="button" className={styles.row} disabled={coupons.length === 0} onClick={choose}>
      {texts.meCouponPayCouponText}
      <span className={styles.coupon}>
        {coupon?.title ??
          (coupons.length > 0 ? texts.meCouponPayCouponCount(coupons.length) : texts.meCouponPayNoCoupon)}
      </span>
      <ChevronRight size={16} />
    </button>
  )
}
