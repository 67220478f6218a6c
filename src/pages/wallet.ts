import type { CouponSelectResult } from '#/core/contract/coupon_select_result.ts'
import { CouponFun } from '#/core/type/coupon_fun.ts'
import { CouponProject } from '#/core/type/coupon_project.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { toInt } from '#/framework/vq/value_ext.ts'
import { type Argument, double, int, member, page } from '#/framework/vq_router2/page.ts'

/** The page on which the user buys coins. */
export const Recharge = page()('Recharge')

/** The list of all coins that the user has got or spent. */
export const MoneyExchangeDetail = page()('MoneyExchangeDetail')

export const MyCoupon = page()('MyCoupon')
export const CheckIn = page()('CheckIn')

/** What the user has paid to read. */
export const PayedRecord = page()('PayedRecord')

/** The part of a match's page that only members can see. */
export const MatchDetailVip = page()('MatchDetailVip', { sportsType: member(SportsType), scheduleId: int })

/**
 * An unknown number in the address stands for the general member of the enumeration. A missing number makes the address
 * invalid.
 */
const general = <M extends number>(fromValue: (value: unknown) => M): Argument<M> => ({
  read: (text) => fromValue(toInt(text)),
  write: (value) => value,
})

/**
 * The sheet that asks the user how to pay, with or without a coupon. Only the payment service opens it. These arguments
 * are the `coupon` of a payment.
 */
export const CouponPay = page<CouponSelectResult>()('CouponPay', {
  project: general(CouponProject.fromValue),
  fun: general(CouponFun.fromValue),
  /** The id of the thing to buy, within its project. */
  id: int,
  /** The list price. */
  yuanbao: double,
})
