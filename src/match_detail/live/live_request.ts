import { FailureExt } from '#/core/http/failure_ext.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import { EmptyFailure, EmptyLoading, type EmptyState, HasContent } from '#/framework/vq/empty_state.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { Loop } from '#/framework/vq/loop.ts'
import { Moment } from '#/framework/vq/moment.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { MatchSummary } from '#/match_detail/match_sport.ts'
import { inTime } from '#/platform/in_time.ts'

export type LivePhase = 'before' | 'running' | 'over'

/**
 * Without a summary the match counts as over. So each request is sent once, and again if the header tells that there can
 * be news.
 */
export const livePhase = (summary?: Pick<MatchSummary, 'isNotStarted' | 'isSettled'>): LivePhase => {
  if (!summary || summary.isSettled) return 'over'
  return summary.isNotStarted ? 'before' : 'running'
}

/** Tells whether a match can still have news. */
export interface LiveMatch {
  phase(): LivePhase
  /** Whether the replies already show the end of the match. The servers' files may be older than its header. */
  isFinal(): boolean
}

export interface LiveRhythm {
  /** The pause between a reply and the next request. */
  readonly pauseMs?: number
  /** Whether the request is no longer needed, or can bring nothing new. */
  isDone?(): boolean
}

const defaultPauseMs = 4000
/** A request that takes longer than this is given up. On a bad network a new one often works better. */
const patienceMs = 10_000
/** The pause before a match. Its odds change all day, its line-ups come an hour before it begins. */
const pauseBeforeMs = 60_000
/** How many replies are awaited after the end of a match. Some replies never show how it ended. */
const mostRepliesAfterEnd = 3

/**
 * One of a tab's requests. It is repeated at its own pace as long as there can be news, so a request that hangs delays
 * no other. It is sent whenever the tab comes into sight, until a reply has come, whatever the phase of the match. It is
 * sent once more after the end of the match, and in a new language.
 */
export class LiveRequest<T = unknown> {
  /** Has content from the first reply on. Later failures don't change it. */
  readonly state: SeededSubject<EmptyState>
  private readonly ask: (language: LanguageType) => Promise<Result<T>>
  private readonly take: (data: T) => void
  private readonly match: LiveMatch
  private readonly language: () => LanguageType
  private readonly logger: ILogger
  private readonly rhythm: LiveRhythm
  private loop: Loop | undefined
  private answer: Moment | undefined
  private underWay: Promise<Result<T>> | undefined
  /** Numbers the requests. A reply is ignored if a later request has been answered before it. */
  private sent = 0
  private taken = 0
  /** The phase and the language for which the last reply was asked. Undefined if the next pass has to ask anyway. */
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
    this.known = undefined
    this.loop = this.newLoop()
    this.loop.wake()
  }

  stop(): void {
    this.loop?.dispose()
    this.loop = undefined
  }

  /** Ends the pause, for a request that has just become necessary. */
  wake(): void {
    if (!this.underWay) this.loop?.wake()
  }

  /** The time of the last reply that was shown. */
  get lastAnswer(): Moment | undefined {
    return this.answer
  }

  get isDone(): boolean {
    return this.rhythm.isDone?.() ?? false
  }

  /**
   * Sends the request at once, even if another one is running. For a new choice, whose replies must not mix with those
   * of the former choice.
   */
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

  /** Later replies are ignored. */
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
      (isReturn) => {
        if (isReturn) this.known = undefined
        return this.underWay ?? (this.isDue ? this.send() : undefined)
      },
    )
  }

  private get isDue(): boolean {
    const { known, match } = this
    if (this.isDone) return false
    const phase = match.phase()
    if (phase === 'running' || known?.phase !== phase || known.language !== this.language()) return true
    if (phase === 'before') return this.answer!.ageMs >= pauseBeforeMs
    return phase === 'over' && !match.isFinal() && this.repliesAfterEnd < mostRepliesAfterEnd
  }

  private send(): Promise<Result<T>> {
    const underWay = inTime('server', patienceMs, this.receive())
      .catch(Failure.from)
      .then((result) => {
        // This request was replaced, and the newer one may still succeed.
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
    this.answer = new Moment()
    this.known = asked
    this.repliesAfterEnd = asked.phase === 'over' ? this.repliesAfterEnd + 1 : 0
    if (!(this.state.value instanceof HasContent)) this.state.next(new HasContent(undefined))
    return new Success(result.data)
  }

  private tellFailure(failure: Failure): void {
    const { value } = this.state
    const text = FailureExt.explain(failure)
    if (value instanceof HasContent || (value instanceof EmptyFailure && value.text === text)) return
    this.state.next(new EmptyFailure(text, failure.error))
  }
}
