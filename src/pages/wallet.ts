import type { CouponSelectResult } from '#/core/contract/coupon_select_result.ts'
import { CouponFun } from '#/core/type/coupon_fun.ts'
import { CouponProject } from '#/core/type/coupon_project.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { toInt } from '#/framework/vq/value_ext.ts'
import { type Argument, double, int, member, page } from '#/framework/vq_router2/page.ts'

/** Where the user buys coins. */
export const Recharge = page()('Recharge')

/** What has come and gone of his coins. */
export const MoneyExchangeDetail = page()('MoneyExchangeDetail')

export const MyCoupon = page()('MyCoupon')
export const CheckIn = page()('CheckIn')

/** What he has paid to read. */
export const PayedRecord = page()('PayedRecord')

/** What members see of a match, in the match's page. */
export const MatchDetailVip = page()('MatchDetailVip', { sportsType: member(SportsType), scheduleId: int })

/** A number that no member has stands for the general one, but there must be a number. */
const general = <M extends number>(fromValue: (value: unknown) => M): Argument<M> => ({
  read: (text) => fromValue(toInt(text)),
  write: (value) => value,
})

/**
 * The sheet that asks how to pay, with or without a coupon. Nobody opens it but the payment service, which takes these
 * arguments as a payment's `coupon`.
 */
export const CouponPay = page<CouponSelectResult>()('CouponPay', {
  project: general(CouponProject.fromValue),
  fun: general(CouponFun.fromValue),
  /** Of what is bought, within its project. */
  id: int,
  /** The list price. */
  yuanbao: double,
})
