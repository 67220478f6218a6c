import { FailureExt } from '#/core/http/failure_ext.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import { EmptyFailure, EmptyLoading, type EmptyState, HasContent } from '#/framework/vq/empty_state.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { Loop } from '#/framework/vq/loop.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { MatchSummary } from '#/match_detail/match_sport.ts'
import { inTime } from '#/platform/in_time.ts'

export type LivePhase = 'before' | 'running' | 'over'

export const livePhase = (summary?: Pick<MatchSummary, 'isNotStarted' | 'isSettled'>): LivePhase => {
  if (!summary || summary.isNotStarted) return 'before'
  return summary.isSettled ? 'over' : 'running'
}

/** What decides whether there can be news. */
export interface LiveMatch {
  phase(): LivePhase
  /** Whether the replies already know that the match is over. The servers' files may lag behind the header. */
  isFinal(): boolean
}

export interface LiveRhythm {
  /** From one reply to the next request. */
  readonly pauseMs?: number
  /** Nothing more can come of it, or nobody needs it now. */
  isDone?(): boolean
}

const defaultPauseMs = 4000
/** Who waits longer on a bad network does better with a new request. */
const patienceMs = 10_000
/** Some replies never learn how the match ended. */
const mostRepliesAfterEnd = 3

/**
 * One thing that a tab asks for as long as there can be news, at its own pace: a request that hangs holds up no other.
 * Until the first reply it is asked for whatever the match's phase, and once more after the end or in a new language.
 */
export class LiveRequest<T = unknown> {
  /** Has content from the first reply on; a later failure changes nothing. */
  readonly state: SeededSubject<EmptyState>
  private readonly ask: (language: LanguageType) => Promise<Result<T>>
  private readonly take: (data: T) => void
  private readonly match: LiveMatch
  private readonly language: () => LanguageType
  private readonly logger: ILogger
  private readonly rhythm: LiveRhythm
  private loop: Loop | undefined
  private underWay: Promise<Result<T>> | undefined
  /** Requests are numbered: one that comes in after a later one tells nothing new. */
  private sent = 0
  private taken = 0
  /** How things stood when the last reply was asked for. */
  private known: { readonly phase: LivePhase; readonly language: LanguageType } | undefined
  private repliesAfterEnd = 0

  constructor(
    ask: (language: LanguageType) => Promise<Result<T>>,
    take: (data: T) => void,
    context: {
      readonly match: LiveMatch
      readonly language: () => LanguageType
      readonly logger: ILogger
      readonly onState: () => void
    },
    rhythm: LiveRhythm = {},
  ) {
    this.ask = ask
    this.take = take
    this.match = context.match
    this.language = context.language
    this.logger = context.logger
    this.rhythm = rhythm
    this.state = new ValueSubject<EmptyState>(new EmptyLoading(), context.onState)
  }

  start(): void {
    this.stop()
    this.loop = this.newLoop()
    this.loop.wake()
  }

  stop(): void {
    this.loop?.dispose()
    this.loop = undefined
  }

  /** Cuts the pause short, for a request whose turn has just come. */
  wake(): void {
    if (!this.underWay) this.loop?.wake()
  }

  get isDone(): boolean {
    return this.rhythm.isDone?.() ?? false
  }

  /** Asks at once, whatever is under way: for another choice, whose replies must not mix with those of the last one. */
  renew(): Promise<Result<T>> {
    this.taken = this.sent
    this.known = undefined
    if (this.state.value instanceof EmptyFailure) this.state.next(new EmptyLoading())
    if (this.loop) {
      this.stop()
      this.loop = this.newLoop()
    }
    return this.send()
  }

  /** No reply counts from now on. */
  dispose(): void {
    this.stop()
    this.taken = Number.POSITIVE_INFINITY
    this.state.close()
  }

  private newLoop(): Loop {
    const { pauseMs = defaultPauseMs } = this.rhythm
    return new Loop(
      this.logger,
      () => (this.state.value instanceof EmptyFailure ? Math.min(pauseMs, defaultPauseMs) : pauseMs),
      () => this.underWay ?? (this.isDue ? this.send() : undefined),
    )
  }

  private get isDue(): boolean {
    const { known, match } = this
    if (this.isDone) return false
    const phase = match.phase()
    if (phase === 'running' || known?.phase !== phase || known.language !== this.language()) return true
    return phase === 'over' && !match.isFinal() && this.repliesAfterEnd < mostRepliesAfterEnd
  }

  private send(): Promise<Result<T>> {
    const underWay = inTime('server', patienceMs, this.receive())
      .catch(Failure.from)
      .then((result) => {
        // A later one may still bring what this one didn't.
        if (this.underWay !== underWay) return result
        this.underWay = undefined
        if (result instanceof Failure) this.tellFailure(result)
        return result
      })
    this.underWay = underWay
    return underWay
  }

  private async receive(): Promise<Result<T>> {
    const number = ++this.sent
    const asked = { phase: this.match.phase(), language: this.language() }
    const result = await this.ask(asked.language)
    if (result instanceof Failure || number <= this.taken) return result
    try {
      this.take(result.data)
    } catch (error) {
      this.logger.e('A live reply could not be shown', error)
      throw error
    }
    this.taken = number
    this.known = asked
    this.repliesAfterEnd = asked.phase === 'over' ? this.repliesAfterEnd + 1 : 0
    if (!(this.state.value instanceof HasContent)) this.state.next(new HasContent(undefined))
    return new Success(result.data)
  }

  private tellFailure(failure: Failure): void {
    const { value } = this.state
    const text = FailureExt.explain(failure)
    if (value instanceof HasContent || (value instanceof EmptyFailure && value.text === text)) return
    this.state.next(new EmptyFailure(text))
  }
}
