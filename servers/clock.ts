/** The servers' time: the real one until a test moves it or makes it run faster. */
export class Clock {
  speed = 1
  private realStart = Date.now()
  private start = this.realStart

  /** In milliseconds since 1970. */
  get now(): number {
    return this.start + (Date.now() - this.realStart) * this.speed
  }

  set(now: number, speed = this.speed): void {
    this.start = now
    this.realStart = Date.now()
    this.speed = speed
  }
}
