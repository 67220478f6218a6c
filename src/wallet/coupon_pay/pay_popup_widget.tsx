import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import type { CouponPay } from '#/pages/wallet.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'

/** What is bought, what it costs, and with which coupon. It buys nothing itself. */
export const PayPopupWidget = (_: ArgumentsOf<typeof CouponPay>) => <UnfinishedPage />
