import type { LanguageType } from '#/core/type/language_type.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { Loop } from '#/framework/vq/loop.ts'
import { Moment } from '#/framework/vq/moment.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { MatchHeaderFeed } from '#/match_detail/header/match_header_feed.ts'
import type { HeaderRemote, MatchSport } from '#/match_detail/match_sport.ts'
import { inTime } from '#/platform/in_time.ts'

/** A request that takes longer than this is given up. On a bad network a new one often works better. */
const patienceMs = 10_000

/**
 * Asks for a match's header again and again, while a view watches it and it can still change. Each new watcher and each
 * return to the app asks once more whatever the status: a result can be corrected, and a postponed match can begin.
 */
export class PolledMatchHeader<Header> implements MatchHeaderFeed<Header> {
  readonly header: ValueSubject<Header> = new ValueSubject()
  headerTime: Moment | undefined
  readonly failure: SeededSubject<Failure | undefined> = new ValueSubject<Failure | undefined>(undefined)
  private readonly sport: MatchSport<Header>
  private readonly matchId: number
  private readonly remote: HeaderRemote<Header>
  private readonly language: () => LanguageType
  private readonly logger: ILogger
  private readonly watchers = new Set<symbol>()
  private loop: Loop | undefined
  private unwatchedSince = new Moment()
  private request: { readonly language: LanguageType; readonly answer: Promise<Result<Header>> } | undefined
  private shownLanguage: LanguageType | undefined
  /** Puts the teams' pictures into a header. Undefined until the pictures have been asked for. */
  private addPictures: ((header: Header) => Header) | undefined

  constructor(
    sport: MatchSport<Header>,
    matchId: number,
    remote: HeaderRemote<Header>,
    language: () => LanguageType,
    logger: ILogger,
  ) {
    this.sport = sport
    this.matchId = matchId
    this.remote = remote
    this.language = language
    this.logger = logger
  }

  /** For how long no view has watched the header. It is 0 while one does. */
  get unwatchedMs(): number {
    return this.watchers.size > 0 ? 0 : this.unwatchedSince.ageMs
  }

  load(): Promise<Result<Header>> {
    const language = this.language()
    if (this.request?.language === language) return this.request.answer
    const requestTime = new Moment()
    const answer = this.fetch(language).then((result) => {
      // A request in another language has replaced this one.
      if (this.request !== request) return result
      this.request = undefined
      return this.take(result, language, requestTime)
    })
    const request = { language, answer }
    this.request = request
    return answer
  }

  watch(): () => void {
    const watcher = Symbol()
    this.watchers.add(watcher)
    void this.load()
    this.loop ??= new Loop(
      this.logger,
      () => this.sport.headerPauseMs,
      (isReturn) => (isReturn || this.canChange ? this.load() : undefined),
    )
    return () => {
      this.watchers.delete(watcher)
      if (this.watchers.size > 0) return
      this.unwatchedSince = new Moment()
      this.loop?.dispose()
      this.loop = undefined
    }
  }

  private get canChange(): boolean {
    const header = this.header.value
    const isSettled = header !== undefined && this.sport.summary(header, this.matchId).isSettled
    return !isSettled || this.shownLanguage !== this.language()
  }

  private fetch(language: LanguageType): Promise<Result<Header>> {
    return inTime('server', patienceMs, this.remote.fetchMatchDetailHeader(language, this.matchId)).catch(
      Failure.from,
    )
  }

  private take(result: Result<Header>, language: LanguageType, requestTime: Moment): Result<Header> {
    if (result instanceof Failure) {
      this.failure.next(result)
      return result
    }
    if (this.failure.value) this.failure.next(undefined)
    this.shownLanguage = language
    this.headerTime = requestTime
    const header = this.addPictures?.(result.data) ?? result.data
    this.header.next(header)
    if (!this.addPictures) void this.loadPictures()
    return new Success(header)
  }

  private async loadPictures(): Promise<void> {
    this.addPictures = (header) => header
    const result = await this.remote.fetchPictures?.(this.matchId)
    if (!(result instanceof Success)) return
    this.addPictures = result.data
    this.header.next(this.addPictures(this.header.value!))
  }
}
