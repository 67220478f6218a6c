import type { PayingUser } from '#/core/contract/payment_service.ts'
import type { IStorage } from '#/framework/vq/storage.ts'

/** Whether the user, as he is now, shows that it was done after all. */
type IsDone = (now: PayingUser) => boolean

interface SentPayment {
  readonly userId: number
  /** What it was for. */
  readonly what: string
  readonly sentAt: number
}

const storageKey = 'Account.unansweredPayments'
/** No server takes longer to do what it was asked for. */
const rememberedMs = 24 * 60 * 60 * 1000

const keyOf = ({ userId, what }: Omit<SentPayment, 'sentAt'>) => `${userId} ${what}`

/**
 * The payments of which nobody knows whether they were done. The phone keeps them from before they are sent: whoever is
 * tired of waiting ends the app, and would pay again.
 */
export class UnansweredPayments {
  private readonly storage: IStorage
  /** By user and purpose. Nobody can tell any more of a payment from before the app's start. */
  private readonly proofs = new Map<string, IsDone>()

  constructor(storage: IStorage) {
    this.storage = storage
  }

  find(userId: number, what: string): IsDone | undefined {
    const key = keyOf({ userId, what })
    if (!this.sent.some((payment) => keyOf(payment) === key)) return undefined
    return this.proofs.get(key) ?? (() => false)
  }

  /** Call it before the request. What it returns is for a refusal: it forgets this one, and no earlier one. */
  add(userId: number, what: string): () => void {
    const payment = { userId, what, sentAt: Date.now() }
    this.keep([...this.sent, payment])
    return () =>
      this.keep(this.sent.filter((it) => keyOf(it) !== keyOf(payment) || it.sentAt !== payment.sentAt))
  }

  /** No answer came, but the user may show one day that it was done. */
  prove(userId: number, what: string, isDone: IsDone): void {
    this.proofs.set(keyOf({ userId, what }), isDone)
  }

  /** He has paid for this. What he has lost since the others may have gone here: they can't be told any more. */
  settle(userId: number, what: string): void {
    const key = keyOf({ userId, what })
    this.keep(this.sent.filter((payment) => keyOf(payment) !== key))
    this.proofs.clear()
  }

  private get sent(): readonly SentPayment[] {
    const stored = this.storage.get(storageKey, (json) => json as readonly SentPayment[]) ?? []
    return stored.filter(({ sentAt }) => Date.now() - sentAt < rememberedMs)
  }

  private keep(payments: readonly SentPayment[]): void {
    void (payments.length > 0 ? this.storage.put(storageKey, payments) : this.storage.remove(storageKey))
  }
}
