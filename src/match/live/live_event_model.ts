import { Moment } from '#/framework/vq/moment.ts'

export const eventLifeMs = 6000

/** One match of the live list, or a followed one, that a change has just touched. */
export class LiveEventModel<S, C, K> {
  /** The row itself; its match has taken the change already. */
  readonly schedule: S
  readonly change: C
  /** Empty when the row was older than what the user has been told already. */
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
