import type { PayingUser } from '#/core/contract/payment_service.ts'

/** Whether the user, as he is now, shows that it was done after all. */
type IsDone = (now: PayingUser) => boolean

/** The payments of which nobody knows whether they were done, by what they were for. Forgotten when the app ends. */
export class UnansweredPayments {
  private readonly byUser = new Map<number, Map<string, IsDone>>()

  find(userId: number, what: string): IsDone | undefined {
    return this.byUser.get(userId)?.get(what)
  }

  add(userId: number, what: string, isDone: IsDone): void {
    const ofUser = this.byUser.get(userId) ?? new Map<string, IsDone>()
    this.byUser.set(userId, ofUser.set(what, isDone))
  }

  /** He has paid for this. What he has lost since the others may have gone here: they can't be told any more. */
  settle(userId: number, what: string): void {
    const ofUser = this.byUser.get(userId)
    ofUser?.delete(what)
    for (const other of ofUser?.keys() ?? []) ofUser!.set(other, () => false)
  }
}
