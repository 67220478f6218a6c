import { Moment } from '#/framework/vq/moment.ts'

export const eventLifeMs = 6000

/** A change that has just reached a match of the live list or a followed match. */
export class LiveEventModel<S, C, K> {
  /** The row of the match. The change has already been written into it. */
  readonly schedule: S
  readonly change: C
  /** What is news to the user in this change. Empty if nothing is. */
  readonly changeTypes: ReadonlySet<K>
  readonly time = new Moment()

  constructor(schedule: S, change: C, changeTypes: ReadonlySet<K>) {
    this.schedule = schedule
    this.change = change
    this.changeTypes = changeTypes
  }

  get isExpired(): boolean {
    return this.time.ageMs >= eventLifeMs
  }
}
