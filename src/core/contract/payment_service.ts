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
  /**
   * To be called when the user may have spent coins on a web page. From then on, a lower balance no longer shows that an
   * unanswered payment was done.
   */
  forgetBalances(): void
}
export const IPaymentService = serviceKey<IPaymentService>('core.IPaymentService')

export interface Payment<T = void> {
  /**
   * Says what is bought, such as "topic 7" or "vip". By this text a payment whose answer was lost is recognised later.
   */
  readonly what: string
  /** If there are several of a kind, says which one is bought. It is a text for the user, such as "月卡". */
  which?(): string
  /** If it is set, the sheet for choosing a coupon opens first. */
  readonly coupon?: CouponUse
  /** If the user has tickets of this kind, the server takes one of them in place of the coins. */
  readonly ticket?: 'queryTicket' | 'resetTicket'
  /** Asks the user a last question before the request is sent. Anything but `true` stops the payment. */
  confirm?(user: PayingUser): Promise<boolean>
  /** The coins that the user has agreed to pay. Only needed without the sheet, which knows the price. */
  price?(): number
  /**
   * Must be there if the request names no price, because the server then takes whatever the price is. It asks for the
   * present price, right before the request is sent.
   */
  loadPrice?(choice?: CouponSelectResult): Promise<Result<number>>
  /** Sends the request. It must return the whole `HttpResult`, in which a refusal is no `Failure`. */
  send(choice?: CouponSelectResult): Promise<Result<HttpResult>>
  /**
   * Reads the "data" of the reply. If it throws, the payment counts as unanswered, because the coins may have been
   * spent.
   */
  read?(data: unknown): T
  /**
   * Called when no answer came, and the user has exactly as many coins or tickets less as the payment takes. Compares the
   * user from before the payment with the user as the server knows them now. Returns whether they have got what they
   * paid for. By default the balance is enough.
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
  /** Nothing was sent: it costs something else by now. The user has been told so, and has to be asked again. */
  | { readonly kind: 'changed' }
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
