import type { IDispose } from '#/framework/vq/dispose.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'

const secondsBetweenCodes = 60

/** How long the user has to wait before another SMS code can be sent. */
export class CountDown implements IDispose {
  /** 0 while nothing is counted. */
  readonly secondsLeft = new ValueSubject(0)
  private timer: ReturnType<typeof setTimeout> | undefined

  start(): void {
    // The server's answer may come after the page has closed.
    if (this.secondsLeft.closed) return
    this.tick(performance.now() + secondsBetweenCodes * 1000)
  }

  dispose(): void {
    clearTimeout(this.timer)
    this.secondsLeft.close()
  }

  /** Counts by the clock, because timers rest while the app is in the background. */
  private tick(end: number): void {
    clearTimeout(this.timer)
    const left = Math.max(0, Math.ceil((end - performance.now()) / 1000))
    this.secondsLeft.next(left)
    if (left > 0) this.timer = setTimeout(() => this.tick(end), end - (left - 1) * 1000 - performance.now())
  }
}
