import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { Moment } from '#/framework/vq/moment.ts'

const isPageHidden = () => globalThis.document?.hidden ?? false

/**
 * Repeats a job, the pass, with a pause before each time, until the loop is disposed. Errors of a pass are logged and
 * don't end the loop. While the page is hidden, no pass begins. If one is due when the page shows again, it runs at
 * once.
 */
export class Loop implements IDispose {
  private readonly pass: (isReturn: boolean) => unknown
  private readonly pauseMs: () => number
  private readonly logger: ILogger
  /** The current pause. There is none while a pass runs. */
  private pause: { readonly since: Moment; readonly ms: number } | undefined
  private timer: ReturnType<typeof setTimeout> | undefined
  private isWoken = false
  private wasHidden = false
  private isDisposed = false

  /** `pass` gets true if the page was hidden since the last pass. */
  constructor(logger: ILogger, pauseMs: () => number, pass: (isReturn: boolean) => unknown) {
    this.logger = logger
    this.pauseMs = pauseMs
    this.pass = pass
    globalThis.document?.addEventListener('visibilitychange', this.runIfDue)
    this.startPause()
  }

  /** Ends the current pause. If a pass is running, the next one follows without a pause. */
  wake(): void {
    this.isWoken = true
    this.runIfDue()
  }

  dispose(): void {
    this.isDisposed = true
    this.pause = undefined
    clearTimeout(this.timer)
    globalThis.document?.removeEventListener('visibilitychange', this.runIfDue)
  }

  private startPause(): void {
    this.pause = { since: new Moment(), ms: this.pauseMs() }
    this.runIfDue()
  }

  private runIfDue = (): void => {
    clearTimeout(this.timer)
    if (isPageHidden()) this.wasHidden = true
    if (!this.pause || isPageHidden()) return
    const restMs = this.isWoken ? 0 : this.pause.ms - this.pause.since.ageMs
    if (restMs > 0) this.timer = setTimeout(this.runIfDue, restMs)
    else void this.run()
  }

  private async run(): Promise<void> {
    this.pause = undefined
    this.isWoken = false
    const isReturn = this.wasHidden
    this.wasHidden = false
    try {
      await this.pass(isReturn)
    } catch (error) {
      this.logger.e('A repeated job failed', error)
    }
    if (!this.isDisposed) this.startPause()
  }
}
