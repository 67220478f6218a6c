import { roundAmount } from '#/core/text/number_text.ts'
import { type CouponModel, toCouponModel } from '#/wallet/coupon/coupon_model.ts'
import type { CouponSelList } from '#/wallet/protos/coupons_pb.ts'

/** What the sheet for a payment shows. */
export interface CouponPayModel {
  /** How many coins the user has. */
  readonly balance: number
  /** The price without a coupon. */
  readonly price: number
  readonly unlockDesc: string
  /** The coupons that can be used for this payment. */
  readonly coupons: readonly CouponModel[]
  /** Whether the user gets it for free as a member. */
  readonly isVipCheck: boolean
  /** A text that stands in place of the price and says that it is free. */
  readonly vipTips?: string
  /** An agreement as HTML. */
  readonly agreement?: string
}

export const findCoupon = ({ coupons }: CouponPayModel, ticketId?: number): CouponModel | undefined =>
  coupons.find((coupon) => coupon.ticketId === ticketId)

/** What remains to pay with the coupon, or without one. */
export const costOf = ({ price }: CouponPayModel, coupon?: CouponModel): number =>
  coupon?.afterCouponCost ?? price

/**
 * The server sends the price without its fraction. If only the fraction differs, the price that the user has already
 * seen counts.
 */
const choosePrice = (price: number | undefined, shown: number) =>
  price === undefined || Math.abs(price - shown) < 1 ? shown : price

export const toCouponPayModel = (message: CouponSelList, shownPrice: number): CouponPayModel => ({
  balance: roundAmount(message.balance ?? 0),
  price: choosePrice(message.price, shownPrice),
  unlockDesc: message.unlockDesc ?? '',
  coupons: message.list.map(toCouponModel),
  isVipCheck: message.isVipCheck ?? false,
  vipTips: message.vipTips || undefined,
  agreement: message.agreement || undefined,
})
