import { inTime } from '#/platform/in_time.ts'

const longestWaitMs = 10_000

/** Runs writes one after the other, in the order of the calls. */
export class WriteLock {
  private last: Promise<unknown> = Promise.resolve()
  private writes = 0

  /** The number of writes that are waiting or running. */
  get pending(): number {
    return this.writes
  }

  /** A write that has to wait too long fails without having run. */
  run<T>(write: () => Promise<T>): Promise<T> {
    const turn = this.last
    this.writes++
    const result = inTime('phone', longestWaitMs, turn)
      .then(write)
      .finally(() => this.writes--)
    // A write may give up while an earlier one is still running. Later writes must wait for both. The results are
    // dropped, because each promise would otherwise keep all earlier ones in memory.
    this.last = Promise.allSettled([turn, result]).then(() => {})
    return result
  }
}
