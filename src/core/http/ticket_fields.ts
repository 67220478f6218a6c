import type { CouponSelectResult } from '#/core/contract/coupon_select_result.ts'
import { doubleText } from '#/core/text/number_text.ts'

/** The fields with the chosen coupon that a purchase sends to the servers. */
export const ticketFields = ({ ticketId, ticketYuanbao }: Partial<CouponSelectResult> = {}) => ({
  ticketId,
  ticketYuanbao: ticketYuanbao === undefined ? undefined : doubleText(ticketYuanbao),
})
