/** How the user wants to pay, as the coupon sheet gives it. */
export interface CouponSelectResult {
  /** Absent without a coupon. */
  readonly ticketId?: number
  /** The price that remains with the coupon, 0 for a free one. It is sent beside the list price. */
  readonly ticketYuanbao?: number
  /** For showing only. */
  readonly realCost: number
}
