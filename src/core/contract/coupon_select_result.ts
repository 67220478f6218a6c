/** How the user wants to pay. This is the result of the sheet that asks for a coupon. */
export interface CouponSelectResult {
  /** The id of the coupon. Absent if the user pays without one. */
  readonly ticketId?: number
  /**
   * The price that remains with the coupon. It is 0 if the coupon pays everything. The servers get it together with the
   * list price.
   */
  readonly ticketYuanbao?: number
  /**
   * The price without the coupon, as the user has seen it. Requests that name a price name this one, because it may have
   * changed since the page was loaded.
   */
  readonly price: number
  /** The price to show to the user. The servers don't get it. */
  readonly realCost: number
}
