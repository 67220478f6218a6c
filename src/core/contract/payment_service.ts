import type { CouponSelectResult } from '#/core/contract/coupon_select_result.ts'
import type { CurrentUser } from '#/core/contract/current_user_service.ts'
import type { HttpResult } from '#/core/http/http_result.ts'
import type { CouponFun } from '#/core/type/coupon_fun.ts'
import type { CouponProject } from '#/core/type/coupon_project.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'

/**
 * Spends the user's coins, one payment at a time. It tells the user about the outcome. If necessary, it opens the login
 * page or the page that sells coins.
 */
export interface IPaymentService {
  /**
   * After every outcome but "stopped" the caller must load its content again. Even a refusal may mean that the price
   * has changed.
   */
  pay<T = void>(payment: Payment<T>): Promise<PayOutcome<T>>
}
export const IPaymentService = serviceKey<IPaymentService>('core.IPaymentService')

export interface Payment<T = void> {
  /**
   * Says exactly what is bought, such as "vip 1" or "exchange 100". By this text a payment whose answer was lost is
   * recognised later.
   */
  readonly what: string
  /** If it is set, the sheet for choosing a coupon opens first. */
  readonly coupon?: CouponUse
  /** Asks the user a last question before the request is sent. Anything but `true` stops the payment. */
  confirm?(user: PayingUser): Promise<boolean>
  /** Sends the request. It must return the whole `HttpResult`, in which a refusal is no `Failure`. */
  send(choice?: CouponSelectResult): Promise<Result<HttpResult>>
  /**
   * Reads the "data" of the reply. If it throws, the payment counts as unanswered, because the coins may have been
   * spent.
   */
  read?(data: unknown): T
  /**
   * Called when no answer came. Compares the user from before the payment with the user as the server knows them now,
   * and returns whether the payment was done. By default that is so if the user has fewer coins or tickets, or fewer
   * coupons if they have chosen one.
   */
  isDone?(before: PayingUser, now: PayingUser): boolean
  /** Shown after a success if the server sends no message. */
  successMessage?(now: PayingUser): string
  /** Handles a refusal. Without it, the user is shown the server's message and perhaps the page that sells coins. */
  onRefused?(reply: HttpResult): void
}

export type PayOutcome<T = void> =
  /** `data` is undefined if the answer was lost and only `isDone` has shown the success. */
  | { readonly kind: 'paid'; readonly data?: T }
  | { readonly kind: 'refused'; readonly reply: HttpResult }
  /** No answer came. The server may have taken the coins, or may still do so. */
  | { readonly kind: 'unknown' }
  /** Nobody was logged in, but now somebody is. The page has to load again, and the user has to tap again. */
  | { readonly kind: 'loggedIn' }
  | { readonly kind: 'stopped' }

/** The thing for which a coupon could be used. */
export interface CouponUse {
  readonly project: CouponProject
  readonly fun: CouponFun
  /** The id of the thing to buy, within its project. */
  readonly id: number
  /** The list price. */
  readonly yuanbao: number
}

/** The data of the user that payments need. The `User` of the account area has them. */
export interface PayingUser extends CurrentUser {
  readonly couponNum: number
  /** The number of tickets. Each ticket pays for seeing one prediction. */
  readonly queryTicket: number
  /**
   * The number of tickets of another kind. Each one lets the user clear their record of predictions and start again.
   */
  readonly resetTicket: number
  /** The end of the membership, in seconds since 1970. */
  readonly vipEndTime?: number
  /** When the adverts come back, in seconds since 1970. */
  readonly closeAdTime?: number
}
