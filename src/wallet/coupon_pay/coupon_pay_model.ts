import { roundAmount } from '#/core/text/number_text.ts'
import { type CouponModel, toCouponModel } from '#/wallet/coupon/coupon_model.ts'
import type { CouponSelList } from '#/wallet/protos/coupons_pb.ts'

/** What the sheet shows before a payment. */
export interface CouponPayModel {
  /** The user's coins. */
  readonly balance: number
  /** Without a coupon. */
  readonly price: number
  readonly unlockDesc: string
  /** Those that can be used here. */
  readonly coupons: readonly CouponModel[]
  /** Members have it for free. */
  readonly isVipCheck: boolean
  /** Says so, in place of the price. */
  readonly vipTips?: string
  /** HTML. */
  readonly agreement?: string
}

/** The server tells the price without its fraction: the one that the buyer has seen holds where only that differs. */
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
