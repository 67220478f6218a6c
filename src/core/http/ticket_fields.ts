import type { CouponSelectResult } from '#/core/contract/coupon_select_result.ts'
import { doubleText } from '#/core/text/number_text.ts'

/** How a purchase tells the servers of the chosen coupon. */
export const ticketFields = ({ ticketId, ticketYuanbao }: Partial<CouponSelectResult> = {}) => ({
  ticketId,
  ticketYuanbao: ticketYuanbao === undefined ? undefined : doubleText(ticketYuanbao),
})
