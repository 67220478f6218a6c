import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { Loop } from '#/framework/vq/loop.ts'
import { Moment } from '#/framework/vq/moment.ts'
import { Failure } from '#/framework/vq/result.ts'

const checkMs = 1000
const pauseAfterFailureMs = 5000

/**
 * Refreshes a page that has become old, as long as the user is looking at it. Views use it through
 * `usePeriodicRefresh`.
 */
export class PeriodicRefreshBloc implements IDispose {
  /** Refreshes the page. If this throws or returns a `Failure`, it is tried again soon. */
  onRefresh?: () => unknown
  /** Whether the page may change now. The page sets this. */
  isActive: () => boolean = () => false
  /** When the page's content was last loaded, by this refresh or in any other way. */
  lastAnswer: () => Moment | undefined = () => undefined
  private lastRefresh = new Moment()
  private hasFailed = false
  private readonly loop: Loop

  constructor(logger: ILogger, intervalSeconds: number) {
    this.loop = new Loop(
      logger,
      () => checkMs + (this.hasFailed ? pauseAfterFailureMs : 0),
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

  /** Postpones the next refresh. Loads that the user starts need no call, since `lastAnswer` tells of them. */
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
