import { paymentTexts } from '#/account/intl/payment_texts.ts'
import type { CouponSelectResult } from '#/core/contract/coupon_select_result.ts'
import type { CouponUse } from '#/core/contract/payment_service.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { EmbeddedPage } from '#/framework/vq_router2/embedded_page.tsx'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { CouponPay, MoneyExchangeDetail } from '#/pages/wallet.ts'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'
import styles from './payment_dialogs.module.css'

/** Opens the sheet on which the user chooses a coupon. Returns undefined if the user closes it without paying. */
export const askHowToPay = (use: CouponUse): Promise<CouponSelectResult | undefined> =>
  showModalPopup<CouponSelectResult>(
    () => (
      <div className={styles.sheet}>
        <EmbeddedPage page={new CouponPay({ ...use })} />
      </div>
    ),
    { borderRadius: 10 },
  )

export const askToRepeat = async (): Promise<boolean> =>
  (await ConfirmDialog.simple(currentTexts(paymentTexts).askToRepeat, { isSpending: true })) ===
  ConfirmDialogResult.confirm

/** Tells the user that no answer came, without waiting for them to close the dialog. */
export function tellOfNoAnswer(): void {
  const { noAnswer, seeLedger, understood } = currentTexts(paymentTexts)
  void ConfirmDialog.create<void>(noAnswer, {
    confirmText: seeLedger,
    cancelText: understood,
    onCancelClick: (close) => close(),
    onConfirm: (close) => {
      close()
      void router.navigate(new MoneyExchangeDetail())
    },
  })
}
