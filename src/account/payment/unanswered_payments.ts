import type { PayingUser } from '#/core/contract/payment_service.ts'
import { fields, integer, listOf, optional, text } from '#/core/json/read_json.ts'
import type { IStorage } from '#/framework/vq/storage.ts'

/** Whether the user's present balance shows that a payment was done after all. */
type IsDone = (now: PayingUser) => boolean

/** Says what somebody has paid for, as `Payment` does. */
export interface Purpose {
  readonly userId: number
  readonly what: string
  readonly which?: string
}

interface SentPayment extends Purpose {
  readonly sentAt: number
}

function toSentPayment(json: unknown): SentPayment {
  const { userId, what, which, sentAt } = fields(json)
  return {
    userId: integer(userId),
    what: text(what),
    which: optional(text)(which),
    sentAt: integer(sentAt),
  }
}

const storageKey = 'Account.unansweredPayments'
/** Payments are remembered for this long. No server takes longer to carry one out. */
const rememberedMs = 24 * 60 * 60 * 1000

const keyOf = ({ userId, what, which = '' }: Purpose) => `${userId} ${what} ${which}`

/**
 * The payments of which nobody knows whether they were done. The phone stores each one before it is sent: a user who is
 * tired of waiting may close the app, and would otherwise pay twice.
 */
export class UnansweredPayments {
  private readonly storage: IStorage
  /**
   * Tells for a purpose whether the payment was done. Payments from before the app's start have no proof any more.
   */
  private readonly proofs = new Map<string, IsDone>()

  constructor(storage: IStorage) {
    this.storage = storage
  }

  /** All payments for the same kind of thing, whichever of them the user has chosen. */
  find({ userId, what }: Purpose): readonly Purpose[] {
    return this.sent.filter((payment) => payment.userId === userId && payment.what === what)
  }

  isDone(purpose: Purpose, now: PayingUser): boolean {
    return this.proofs.get(keyOf(purpose))?.(now) ?? false
  }

  /**
   * Stores a payment. Call it before the request is sent. The returned function is for a refusal: it forgets this
   * payment, but no earlier one.
   */
  add(purpose: Purpose): () => void {
    const payment = { ...purpose, sentAt: Date.now() }
    this.keep([...this.sent, payment])
    return () =>
      this.keep(this.sent.filter((it) => keyOf(it) !== keyOf(payment) || it.sentAt !== payment.sentAt))
  }

  /** No answer came. `isDone` can tell later, from the user's balance, whether the payment was done. */
  prove(purpose: Purpose, isDone: IsDone): void {
    this.proofs.set(keyOf(purpose), isDone)
  }

  /** Paid. The lower balance may be due to this payment, so it no longer proves the others. */
  settle(purpose: Purpose): void {
    this.keep(this.sent.filter((payment) => keyOf(payment) !== keyOf(purpose)))
    this.forgetProofs()
  }

  forgetProofs(): void {
    this.proofs.clear()
  }

  private get sent(): readonly SentPayment[] {
    const stored = this.storage.get(storageKey, listOf(toSentPayment)) ?? []
    return stored.filter(({ sentAt }) => Date.now() - sentAt < rememberedMs)
  }

  private keep(payments: readonly SentPayment[]): void {
    void (payments.length > 0 ? this.storage.put(storageKey, payments) : this.storage.remove(storageKey))
  }
}
