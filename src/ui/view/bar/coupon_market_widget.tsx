/*
 * Draws an icon with a small text badge, and on a tap navigates to a Web page that shows the
 * coupon shop.
 */
import { TicketPercent } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { Web } from '#/pages/web.ts'
import { viewTexts } from '#/ui/intl/view_texts.ts'
import bars from '#/ui/theme/bar.module.css'
import styles from './coupon_market_widget.module.css'

/** A button for an app bar that opens the shop for coupons. */
export function CouponMarketWidget() {
  const router = useRouter()
  const texts = useTexts(viewTexts)
  // The url is a path without a host. The two flags leave out the app bar but keep the status bar.
  const open = () => router.navigate(new Web({ url: '/CouponStore', isNoAppBar: true, isHasStatusBar: true }))
  return (
    <button
      type="button"
      className={`${bars.iconButton} ${styles.market}`}
      aria-label={texts.viewCouponStore}
      onClick={open}
    >
      <TicketPercent />
      <i className={styles.badge}>{texts.viewCouponBadge}</i>
    </button>
  )
}
