import { paymentTexts } from '#/account/intl/payment_texts.ts'
import { askHowToPay, askToRepeat, tellOfNoAnswer } from '#/account/payment/payment_dialogs.tsx'
import type { PaymentServices } from '#/account/payment/payment_service.ts'
import type { PaymentTurn } from '#/account/payment/payment_turn.ts'
import type { Purpose } from '#/account/payment/unanswered_payments.ts'
import { refreshUntilKnown } from '#/account/service/refresh_until_known.ts'
import type { CouponSelectResult } from '#/core/contract/coupon_select_result.ts'
import type { PayingUser, Payment, PayOutcome } from '#/core/contract/payment_service.ts'
import { FailureExt } from '#/core/http/failure_ext.ts'
import { HttpResult, HttpResultType } from '#/core/http/http_result.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { roundAmount } from '#/core/text/number_text.ts'
import { dataOrThrow, Failure, type Result } from '#/framework/vq/result.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { Recharge } from '#/pages/wallet.ts'
import { inTime } from '#/platform/in_time.ts'
import { showLoadingUnlessLeft, showLoadingUntil } from '#/ui/view_kit/prompt/show_loading_until.tsx'

/** Report success after this time even if the new balance hasn't loaded. */
const longestRefreshMs = 5000

/** A server can accept a request and still send the user to do something else first. That counts as a refusal too. */
const isRefused = ({ result, type }: HttpResult) =>
  !result || type === HttpResultType.recharge || type === HttpResultType.bindPhone

/** Takes one payment from the coupon sheet to its outcome, and tells the user about it. */
export class PaymentFlow<T> {
  private readonly payment: Payment<T>
  private readonly userId: number
  private readonly turn: PaymentTurn
  private readonly services: PaymentServices

  constructor(payment: Payment<T>, userId: number, turn: PaymentTurn, services: PaymentServices) {
    this.payment = payment
    this.userId = userId
    this.turn = turn
    this.services = services
  }

  async run(): Promise<PayOutcome<T>> {
    const { untilLoginChanges } = this.services.loginManager
    // The sheet shows the coins and coupons of the user who opened it, so it closes when the login changes.
    const leave = () => {
      if (!this.turn.isSent) this.turn.stop()
    }
    untilLoginChanges.addEventListener('abort', leave)
    return this.askAndPay().finally(() => untilLoginChanges.removeEventListener('abort', leave))
  }

  private async askAndPay(): Promise<PayOutcome<T>> {
    const { coupon, confirm } = this.payment
    const choice = coupon && (await askHowToPay(coupon))
    if (coupon && !choice) return { kind: 'stopped' }
    let asked: PayingUser | undefined = this.services.loginManager.user.value
    if (confirm) {
      asked = await showLoadingUnlessLeft(this.readPayer())
      // If the user didn't wait for the answer, they aren't told later that it has failed.
      if (!asked) this.turn.isStopped = true
      if (!asked || (await confirm(asked)) !== true) return { kind: 'stopped' }
    }
    return showLoadingUntil(this.payUnlessDone(asked, choice))
  }

  /** `asked` is the user as they were when they agreed to pay. */
  private async payUnlessDone(
    asked: PayingUser | undefined,
    choice?: CouponSelectResult,
  ): Promise<PayOutcome<T>> {
    const { unanswered } = this.services
    const earlier = unanswered.find(this.purpose)
    const findDone = (now: PayingUser) => earlier.find((it) => unanswered.isDone(it, now))
    let before = await this.readPayer()
    if (before && earlier.length > 0 && !findDone(before)) {
      // The earlier payment may have been done while the user was thinking about the question.
      before = (await askToRepeat()) ? await this.readPayer() : undefined
    }
    if (!before) return { kind: 'stopped' }
    const done = findDone(before)
    if (done) return this.tellEarlierDone(done, before)
    const isSame = await this.costsTheSame(before, asked, choice)
    if (isSame === undefined) return { kind: 'stopped' }
    if (!isSame) {
      this.tell(currentTexts(paymentTexts).priceChanged)
      return { kind: 'changed' }
    }
    this.turn.isSent = true
    return this.payNow(before, choice)
  }

  /**
   * Whether the payment still takes what the user has agreed to. Returns undefined if that can't be found out; the user
   * has then been told why.
   */
  private async costsTheSame(
    now: PayingUser,
    asked: PayingUser | undefined,
    choice?: CouponSelectResult,
  ): Promise<boolean | undefined> {
    const { payment } = this
    const { ticket } = payment
    if (ticket && now[ticket] !== asked?.[ticket]) return false
    if (!payment.loadPrice || (ticket && now[ticket] > 0)) return true
    const result = await payment.loadPrice(choice)
    if (this.turn.isStopped) return undefined
    if (!(result instanceof Failure)) return result.data === this.priceWith(choice)
    this.tell(FailureExt.explain(result))
    return undefined
  }

  private async payNow(before: PayingUser, choice?: CouponSelectResult): Promise<PayOutcome<T>> {
    const { payment, services } = this
    const forget = services.unanswered.add(this.purpose)
    const answer = await this.send(choice)
    if (answer && isRefused(answer.reply)) {
      forget()
      if (answer.reply.result) await this.refresh()
      return this.tellRefused(answer.reply)
    }
    if (answer) {
      const now = await inTime('server', longestRefreshMs, this.refresh()).catch(Failure.from)
      if (!(now instanceof Failure)) return this.tellPaid(now.data, answer)
      void refreshUntilKnown(services.loginManager)
      return this.tellPaid(undefined, answer)
    }
    const isDone = (now: PayingUser) =>
      this.hasPaid(before, now, choice) && (payment.isDone?.(before, now) ?? true)
    const now = await this.refresh()
    if (now instanceof Failure) void refreshUntilKnown(services.loginManager)
    else if (isDone(now.data)) return this.tellPaid(now.data)
    services.unanswered.prove(this.purpose, isDone)
    tellOfNoAnswer()
    return { kind: 'unknown' }
  }

  /**
   * Whether the balance has fallen by exactly the price. Any other difference is due to something else. Coupons only count
   * if the user chose one: others may have expired.
   */
  private hasPaid(before: PayingUser, now: PayingUser, choice?: CouponSelectResult): boolean {
    const { ticket } = this.payment
    if (ticket && before[ticket] > 0) return now[ticket] === before[ticket] - 1
    const price = this.priceWith(choice)
    const hasCoupon = choice?.ticketId !== undefined
    if (hasCoupon ? now.couponNum >= before.couponNum : price === 0) return false
    return roundAmount(before.yuanbao - now.yuanbao) === roundAmount(price)
  }

  private priceWith(choice?: CouponSelectResult): number {
    return choice?.realCost ?? this.payment.price?.() ?? 0
  }

  private get purpose(): Purpose {
    const { userId, payment } = this
    return { userId, what: payment.what, which: payment.which?.() }
  }

  /** Sends the payment, once. Returns undefined if nobody knows whether it was done. */
  private async send(choice?: CouponSelectResult): Promise<{ reply: HttpResult; data?: T } | undefined> {
    const { payment, services } = this
    try {
      const reply = dataOrThrow(await payment.send(choice))
      return isRefused(reply) ? { reply } : { reply, data: payment.read?.(reply.data) }
    } catch (error) {
      services.logger.e(`Nobody knows whether "${payment.what}" was paid`, error)
      return undefined
    }
  }

  /**
   * Reads the user from the server before the payment is sent. Returns undefined if the payment ends here; the user has
   * then been told why.
   */
  private async readPayer(): Promise<PayingUser | undefined> {
    const result = await this.refresh()
    if (this.turn.isStopped) return undefined
    if (!(result instanceof Failure)) return result.data
    this.tell(FailureExt.explain(result))
    return undefined
  }

  /** The user as the server knows them now. Fails if somebody else has logged in since the payment began. */
  private async refresh(): Promise<Result<PayingUser>> {
    const { loginManager } = this.services
    const result = await loginManager.refreshUser().catch(Failure.from)
    if (result instanceof Failure) return result
    const isSame = [result.data, loginManager.user.value].every((user) => user?.userId === this.userId)
    return isSame ? result : new Failure()
  }

  private tellPaid(now: PayingUser | undefined, answer?: { reply: HttpResult; data?: T }): PayOutcome<T> {
    const { payment, services } = this
    services.unanswered.settle(this.purpose)
    const ownWords = now && payment.successMessage?.(now)
    this.tell(answer?.reply.msg || ownWords || currentTexts(paymentTexts).done)
    return { kind: 'paid', data: answer?.data }
  }

  /** The earlier payment may have been for another one of several. Then this one hasn't been done. */
  private tellEarlierDone(earlier: Purpose, now: PayingUser): PayOutcome<T> {
    if (earlier.which === this.purpose.which) return this.tellPaid(now)
    this.services.unanswered.settle(earlier)
    const msg = currentTexts(paymentTexts).earlierDone(earlier.which ?? '')
    return this.tellRefused(new HttpResult({ result: false, msg }))
  }

  private tellRefused(reply: HttpResult): PayOutcome<T> {
    // The app itself says that the login has ended.
    if (reply.type === HttpResultType.login) return { kind: 'refused', reply }
    if (this.payment.onRefused) this.payment.onRefused(reply)
    else {
      this.tell(reply.msg)
      if (reply.type === HttpResultType.recharge) void router.navigate(new Recharge())
    }
    return { kind: 'refused', reply }
  }

  private tell(message?: string): void {
    this.services.tell(message || currentTexts(paymentTexts).failed)
  }
}
