import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { Moment } from '#/framework/vq/moment.ts'

const isPageHidden = () => globalThis.document?.hidden ?? false

/**
 * Pauses, runs a pass, and starts again, until it is disposed. A pass that throws is logged and the next one comes as
 * usual. While the page is hidden nothing runs; a pass that fell due meanwhile runs as soon as the page shows again.
 */
export class Loop implements IDispose {
  private readonly pass: (isReturn: boolean) => unknown
  private readonly pauseMs: () => number
  private readonly logger: ILogger
  /** Absent while a pass runs. */
  private pause: { readonly since: Moment; readonly ms: number } | undefined
  private timer: ReturnType<typeof setTimeout> | undefined
  private isWoken = false
  private wasHidden = false
  private isDisposed = false

  /** `isReturn` tells the pass that the page was hidden since the last one. */
  constructor(logger: ILogger, pauseMs: () => number, pass: (isReturn: boolean) => unknown) {
    this.logger = logger
    this.pauseMs = pauseMs
    this.pass = pass
    globalThis.document?.addEventListener('visibilitychange', this.runIfDue)
    this.startPause()
  }

  /** Cuts the pause short; of a pass that is running, the one after it. */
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
