import type { PayingUser } from '#/core/contract/payment_service.ts'
import { fields, integer, listOf, text } from '#/core/json/read_json.ts'
import type { IStorage } from '#/framework/vq/storage.ts'

/** Whether the user's present balance shows that a payment was done after all. */
type IsDone = (now: PayingUser) => boolean

interface SentPayment {
  readonly userId: number
  /** What the payment was for. */
  readonly what: string
  readonly sentAt: number
}

function toSentPayment(json: unknown): SentPayment {
  const { userId, what, sentAt } = fields(json)
  return { userId: integer(userId), what: text(what), sentAt: integer(sentAt) }
}

const storageKey = 'Account.unansweredPayments'
/** Payments are remembered for this long. No server takes longer to carry one out. */
const rememberedMs = 24 * 60 * 60 * 1000

const keyOf = ({ userId, what }: Omit<SentPayment, 'sentAt'>) => `${userId} ${what}`

/**
 * The payments of which nobody knows whether they were done. The phone stores each one before it is sent: a user who is
 * tired of waiting may close the app, and would otherwise pay twice.
 */
export class UnansweredPayments {
  private readonly storage: IStorage
  /**
   * Tells for a user and a purpose whether the payment was done. Payments from before the app's start have no proof any
   * more.
   */
  private readonly proofs = new Map<string, IsDone>()

  constructor(storage: IStorage) {
    this.storage = storage
  }

  find(userId: number, what: string): IsDone | undefined {
    const key = keyOf({ userId, what })
    if (!this.sent.some((payment) => keyOf(payment) === key)) return undefined
    return this.proofs.get(key) ?? (() => false)
  }

  /**
   * Stores a payment. Call it before the request is sent. The returned function is for a refusal: it forgets this
   * payment, but no earlier one.
   */
  add(userId: number, what: string): () => void {
    const payment = { userId, what, sentAt: Date.now() }
    this.keep([...this.sent, payment])
    return () =>
      this.keep(this.sent.filter((it) => keyOf(it) !== keyOf(payment) || it.sentAt !== payment.sentAt))
  }

  /** No answer came. `isDone` can tell later, from the user's balance, whether the payment was done. */
  prove(userId: number, what: string, isDone: IsDone): void {
    this.proofs.set(keyOf({ userId, what }), isDone)
  }

  /** Paid. The lower balance may be due to this payment, so it no longer proves the others. */
  settle(userId: number, what: string): void {
    const key = keyOf({ userId, what })
    this.keep(this.sent.filter((payment) => keyOf(payment) !== key))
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
