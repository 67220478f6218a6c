import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { Loop } from '#/framework/vq/loop.ts'
import { Moment } from '#/framework/vq/moment.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'

const checkIntervalMs = 1000
const silentChecksUntilTold = 30
/** The shorter wait when the user returns to scores that are old already. */
const silentChecksAfterPause = 15

/** Notices that a feed has stopped answering, whether its requests fail or hang. */
export class StandstillWatch implements IDispose {
  /** The time of the last answer, while the feed has been silent for half a minute. */
  readonly since = new ValueSubject<Date | undefined>(undefined)

  private readonly isWanted: () => boolean
  private readonly loop: Loop
  private answer: Moment | undefined
  /** Checks since the last answer. Not counted in the background: the user caused that pause. */
  private silentChecks = 0

  /** Silence counts only while `isWanted` returns true. */
  constructor(logger: ILogger, isWanted: () => boolean) {
    this.isWanted = isWanted
    this.loop = new Loop(
      logger,
      () => checkIntervalMs,
      () => this.check(),
    )
  }

  get lastAnswer(): Moment | undefined {
    return this.answer
  }

  noteAnswer(): void {
    this.answer = new Moment()
    this.silentChecks = 0
    if (this.since.value) this.since.next(undefined)
  }

  dispose(): void {
    this.loop.dispose()
    this.since.close()
  }

  private check(): void {
    if (!this.isWanted()) return
    const isOld = this.answer !== undefined && this.answer.ageMs > silentChecksUntilTold * checkIntervalMs
    const skipped = isOld ? silentChecksUntilTold - silentChecksAfterPause : 0
    this.silentChecks = Math.max(this.silentChecks, skipped) + 1
    if (this.silentChecks === silentChecksUntilTold) this.since.next(this.answer?.time)
  }
}
