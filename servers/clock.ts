interface Stretch {
  /** The real time at which this stretch began. */
  readonly since: number
  readonly start: number
  readonly speed: number
}

/** The servers' time, in milliseconds since 1970: the real one until a test moves it or makes it run faster. */
export class Clock {
  private readonly stretches: [Stretch, ...Stretch[]] = [{ since: Date.now(), start: Date.now(), speed: 1 }]

  get speed(): number {
    return this.stretches.at(-1)!.speed
  }

  get now(): number {
    return this.ago(0)
  }

  /** Feeds tell what has changed since this time. It is a minute ago, since a poll may fail or come late. */
  get newsSince(): number {
    return this.ago(60_000)
  }

  /** The time that this clock showed `ms` real milliseconds ago. So no leap of the clock hides news. */
  private ago(ms: number): number {
    const at = Date.now() - ms
    const { since, start, speed } =
      this.stretches.findLast((stretch) => stretch.since <= at) ?? this.stretches[0]
    return start + (at - since) * speed
  }

  set(now: number, speed: number): void {
    this.stretches.push({ since: Date.now(), start: now, speed })
  }
}

/** A time in China as "yyyyMMddHHmmss", the form that most feeds use. */
export const chinaTime = (time: number): string =>
  new Date(time + 8 * 3_600_000).toISOString().replace(/\D/g, '').slice(0, 14)

/** A past time in words: how long ago it was, or after a day its date. */
export function agoText(time: number, now: number): string {
  const minutes = Math.floor((now - time) / 60_000)
  if (minutes < 1) return '刚刚'
  if (minutes < 60) return `${minutes}分钟前`
  if (minutes < 24 * 60) return `${Math.floor(minutes / 60)}小时前`
  return chinaTime(time).replace(/^.{4}(..)(..)(..)(..).*$/, '$1-$2 $3:$4')
}
