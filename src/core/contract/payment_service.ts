import type { CouponSelectResult } from '#/core/contract/coupon_select_result.ts'
import type { CurrentUser } from '#/core/contract/current_user_service.ts'
import type { HttpResult } from '#/core/http/http_result.ts'
import type { CouponFun } from '#/core/type/coupon_fun.ts'
import type { CouponProject } from '#/core/type/coupon_project.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'

/**
 * Spends the user's coins, one payment at a time. It tells him the outcome itself, and leads him to the login and to the
 * top-up.
 */
export interface IPaymentService {
  /** After every outcome but "stopped" the caller loads its content again: a refusal may mean that the price has changed. */
  pay<T = void>(payment: Payment<T>): Promise<PayOutcome<T>>
}
export const IPaymentService = serviceKey<IPaymentService>('core.IPaymentService')

export interface Payment<T = void> {
  /** Names exactly what is bought, so that a payment without an answer is recognised: "vip 1", "exchange 100". */
  readonly what: string
  /** Opens the coupon sheet first. The page `CouponPay` is one. */
  readonly coupon?: CouponUse
  /** The last question before the request. Anything but true stops. */
  confirm?(user: PayingUser): Promise<boolean>
  /** The one request. It gives the whole envelope: a refusal is no `Failure` here. */
  send(choice?: CouponSelectResult): Promise<Result<HttpResult>>
  /** Reads the reply's "data". What it throws counts as no answer, for the coins may be gone. */
  read?(data: unknown): T
  /**
   * No answer came. Does the user, read anew, show that it was done? By default: fewer coins or tickets, or
   * fewer coupons where he has chosen one.
   */
  isDone?(before: PayingUser, now: PayingUser): boolean
  /** Where the server has no words for a success. */
  successMessage?(now: PayingUser): string
  /** Answers a refusal in its own way, in place of the message and the top-up. */
  onRefused?(reply: HttpResult): void
}

export type PayOutcome<T = void> =
  /** Without data when only `isDone` told of it. */
  | { readonly kind: 'paid'; readonly data?: T }
  | { readonly kind: 'refused'; readonly reply: HttpResult }
  /** The server may have charged him, or may still do so. */
  | { readonly kind: 'unknown' }
  /** Nobody was, now somebody is: load again, he taps again. */
  | { readonly kind: 'loggedIn' }
  | { readonly kind: 'stopped' }

/** What a coupon would pay for. */
export interface CouponUse {
  readonly project: CouponProject
  readonly fun: CouponFun
  /** Of what is bought, within its project. */
  readonly id: number
  /** The list price. */
  readonly yuanbao: number
}

/** What payments ask of the user. The accounts' `User` is one. */
export interface PayingUser extends CurrentUser {
  readonly couponNum: number
  /** Each pays for seeing one prediction. */
  readonly queryTicket: number
  /** Each starts the record of predictions anew. */
  readonly resetTicket: number
  /** In seconds since 1970, as is the next. */
  readonly vipEndTime?: number
  /** When the adverts come back. */
  readonly closeAdTime?: number
}
