/*
 * Shows coins and coupons as two tappable amounts beside a button for recharging. All three go
 * through open, which leads to a page of the wallet and, where an event is given, counts the tap.
 * The amounts are turned into text here, so 1234.567 coins read 1,234.57 and fewer than one coupon
 * reads "-".
 */
import { CircleDollarSign, type LucideIcon, TicketPercent } from 'lucide-react'
import type { User } from '#/account/model/user.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { DoubleExt } from '#/core/text/number_text.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { mineTexts } from '#/member/intl/mine_texts.ts'
import { MoneyExchangeDetail, MyCoupon, Recharge } from '#/pages/wallet.ts'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './money_card.module.css'

/** The card with the user's coins and coupons. */
export function MoneyCard({ user }: { user: User }) {
  const texts = useTexts(mineTexts)
  const router = useRouter()
  const unit = useService(IAppearanceService).getMonetaryUnit()

  // Takes the page's class and creates the page at the tap, so it suits only pages that need no
  // arguments. The navigation isn't awaited, so the event is counted at once and not when the user
  // comes back. The coins pass no event.
  function open(page: typeof MyCoupon, event?: UmengEventType) {
    void router.navigate(new page())
    if (event) UmengEventHelper.addEvent(event)
  }
  return (
    <section className={styles.card}>
      <Amount
        value={DoubleExt.formatFromFractionDigits(user.yuanbao)}
        title={texts.meMyMoneySubTitle(unit)}
        icon={CircleDollarSign}
        onTap={() => open(MoneyExchangeDetail)}
      />
      <Amount
        value={user.couponNum < 1 ? '-' : `${user.couponNum}`}
        title={texts.meCouponCount}
        icon={TicketPercent}
        onTap={() => open(MyCoupon, UmengEventType.mineCoupon)}
      />
      <button
        type="button"
        className={styles.recharge}
        onClick={() => open(Recharge, UmengEventType.mineRechargeEntry)}
      >
        <span>{texts.meChargeNow}</span>
      </button>
    </section>
  )
}

interface AmountProps {
  /**
   * Ready to show, which lets the caller pass a dash in place of a number.
   */
  value: string
  title: string
  icon: LucideIcon
  onTap: () => void
}

/**
 * The icon is renamed with a capital letter because JSX takes a lower-case tag for an HTML
 * element.
 */
const Amount = ({ value, title, icon: Icon, onTap }: AmountProps) => (
  <button type="button" className={styles.amount} onClick={onTap}>
    <FittingText className={styles.value}>{value}</FittingText>
    <span className={styles.title}>
      <Icon size={12} />
      {title}
    </span>
  </button>
)
