/*
 * Puts a help button on the page that fetches the rules for coupons when it is tapped and opens
 * them in a dialog. The component keeps no rules between taps, so each opening asks the wallet
 * service again. A failure becomes a message and opens no dialog.
 */
import { CircleQuestionMark, X } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { Failure } from '#/framework/vq/result.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useClose, useRouter } from '#/framework/vq_router2/use_router.ts'
import { widgetTexts } from '#/ui/intl/widget_texts.ts'
import bars from '#/ui/theme/bar.module.css'
import surfaces from '#/ui/theme/surface.module.css'
import { showLoadingUnlessLeft } from '#/ui/view_kit/prompt/show_loading_until.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import type { CouponTipModel } from '#/wallet/coupon/coupon_tip_model.ts'
import { couponPayTexts } from '#/wallet/intl/coupon_pay_texts.ts'
import { IWalletService } from '#/wallet/service/wallet_service.ts'
import styles from './coupon_rules_button.module.css'

/** A button for the app bar that shows the rules for coupons. */
export function CouponRulesButton() {
  const { help } = useTexts(widgetTexts)
  const walletService = useService(IWalletService)
  const { showMessage } = usePrompt()
  const router = useRouter()

  async function open() {
    const rules = await showLoadingUnlessLeft(walletService.getCouponTips())
    // There are three cases: a failure, the rules, or no result at all. In the last one neither a
    // message nor a dialog may appear, so the second check must stay.
    if (rules instanceof Failure) showMessage(rules)
    else if (rules) void router.showLayer(() => <CouponRules rules={rules.data} />)
  }
  // The icon has no text, so the label gives the button its name for screen readers.
  return (
    <button type="button" className={bars.iconButton} aria-label={help} onClick={() => void open()}>
      <CircleQuestionMark size={22} />
    </button>
  )
}

/**
 * Gets rules that are already loaded, and so needs no state for loading or failure.
 */
function CouponRules({ rules: { title, content } }: { rules: CouponTipModel }) {
  const texts = useTexts(couponPayTexts)
  const close = useClose()
  // React inserts the content as plain text, so markup in it would show up as characters. The
  // rules are separated by line breaks, which a browser folds into spaces unless the paragraph's
  // style keeps them.
  return (
    <div className={`${surfaces.dialog} ${styles.rules}`} role="dialog" aria-modal aria-label={title}>
      <h2>{title}</h2>
      <button type="button" aria-label={texts.meCouponPayClose} onClick={() => close()}>
        <X size={20} />
      </button>
      <p>{content}</p>
    </div>
  )
}
