interface Stretch {
  /** The real time at which it began. */
  readonly since: number
  readonly start: number
  readonly speed: number
}

/** The servers' time, in milliseconds since 1970: the real one until a test moves it or makes it run faster. */
export class Clock {
  private current: Stretch = { since: Date.now(), start: Date.now(), speed: 1 }
  private previous = this.current

  get speed(): number {
    return this.current.speed
  }

  get now(): number {
    return timeIn(this.current, Date.now())
  }

  /** What this clock showed `ms` real milliseconds ago. Whoever asks for news since then misses no leap of the clock. */
  ago(ms: number): number {
    const at = Date.now() - ms
    return timeIn(at < this.current.since ? this.previous : this.current, at)
  }

  set(now: number, speed = this.speed): void {
    this.previous = this.current
    this.current = { since: Date.now(), start: now, speed }
  }
}

const timeIn = ({ since, start, speed }: Stretch, at: number) => start + (at - since) * speed

/** "yyyyMMddHHmmss" in China, as most feeds write a time. */
export const chinaTime = (time: number): string =>
  new Date(time + 8 * 3_600_000).toISOString().replace(/\D/g, '').slice(0, 14)
