/**
 * A point in time whose age can be trusted. The user can set the phone's clock back, and the steady clock may stand
 * still while the phone sleeps: what either of them calls old is old.
 */
export class Moment {
  /** As the phone's clock showed it. */
  readonly time = new Date()
  private readonly steadyMs = performance.now()

  get ageMs(): number {
    return Math.max(Date.now() - this.time.getTime(), performance.now() - this.steadyMs)
  }

  /** In whole seconds. */
  get ageSeconds(): number {
    return Math.floor(this.ageMs / 1000)
  }

  isBefore(other: Moment): boolean {
    return this.steadyMs < other.steadyMs
  }
}
