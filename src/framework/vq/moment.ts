/**
 * A point in time that tells its age reliably. The user may set the phone's clock back, and the browser's steady clock
 * may stop while the phone sleeps. So the age is the greater one of the two.
 */
export class Moment {
  /** The time on the phone's clock. */
  readonly time = new Date()
  private readonly steadyMs = performance.now()

  get ageMs(): number {
    return Math.max(Date.now() - this.time.getTime(), performance.now() - this.steadyMs)
  }

  get ageSeconds(): number {
    return Math.floor(this.ageMs / 1000)
  }

  isBefore(other: Moment): boolean {
    return this.steadyMs < other.steadyMs
  }
}
