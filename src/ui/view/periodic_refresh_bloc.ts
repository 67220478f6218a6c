import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { Loop } from '#/framework/vq/loop.ts'
import { Moment } from '#/framework/vq/moment.ts'
import { Failure } from '#/framework/vq/result.ts'

const CHECK_MS = 1000
const PAUSE_AFTER_FAILURE_MS = 5000

/** Refreshes a page that has become old, while somebody looks at it. `usePeriodicRefresh` does it for a view. */
export class PeriodicRefreshBloc implements IDispose {
  /** A refresh that throws or gives a `Failure` is tried again soon. */
  onRefresh?: () => unknown
  /** For the page to say that it may change now. */
  isActive: () => boolean = () => false
  /** When what the page shows was last loaded, whoever asked for it. */
  lastAnswer: () => Moment | undefined = () => undefined
  private lastRefresh = new Moment()
  private hasFailed = false
  private readonly loop: Loop

  constructor(logger: ILogger, intervalSeconds: number) {
    this.loop = new Loop(
      logger,
      () => CHECK_MS + (this.hasFailed ? PAUSE_AFTER_FAILURE_MS : 0),
      async () => {
        this.hasFailed = false
        if (!this.isActive() || this.ageSeconds <= intervalSeconds) return
        try {
          const outcome = await this.onRefresh?.()
          if (outcome instanceof Failure) throw outcome
          this.updateRefreshTime()
        } catch (error) {
          this.hasFailed = true
          throw error
        }
      },
    )
  }

  /** The page was refreshed in another way. */
  updateRefreshTime(): void {
    this.lastRefresh = new Moment()
  }

  private get ageSeconds(): number {
    return Math.min(this.lastRefresh.ageSeconds, this.lastAnswer()?.ageSeconds ?? Number.POSITIVE_INFINITY)
  }

  dispose(): void {
    this.loop.dispose()
  }
}
