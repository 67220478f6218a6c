import { inTime } from '#/platform/in_time.ts'

const longestWaitMs = 10_000

/** Runs writes one at a time, in the order in which they were asked for. */
export class WriteLock {
  private last: Promise<unknown> = Promise.resolve()
  private writes = 0

  /** How many writes wait or run. */
  get pending(): number {
    return this.writes
  }

  /** A write that waits too long fails without having run. */
  run<T>(write: () => Promise<T>): Promise<T> {
    const turn = this.last
    this.writes++
    const result = inTime('phone', longestWaitMs, turn)
      .then(write)
      .finally(() => this.writes--)
    // Those behind a write that gave up still wait for the one that it had waited for.
    // Their outcomes are dropped: each would keep the one before it in memory.
    this.last = Promise.allSettled([turn, result]).then(() => {})
    return result
  }
}
