import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { HasContent } from '#/framework/vq/empty_state.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { AnalysisRequest, type Question } from '#/match_detail/analysis/analysis_request.ts'

/** The odds stand on top and would push all else down if they came a moment later. */
const patienceWithOddsMs = 500

/** Loads what fills the analysis tab of a match: the page about both teams, and the odds. */
export class AnalysisLoad<Page extends object = object, Odds extends object = object> implements IDispose {
  readonly page: AnalysisRequest<Page>
  readonly odds: AnalysisRequest<Odds>
  /** When there was news last, in milliseconds since 1970. Nothing until the tab has something to show. */
  readonly refreshTimeSubject = new ValueSubject<number>()
  private areLate = false
  private readonly openings: { unsubscribe(): void }
  private timer: ReturnType<typeof setTimeout> | undefined

  constructor(services: ObjectContainer, questions: { page: Question<Page>; odds: Question<Odds> }) {
    this.page = new AnalysisRequest(services, questions.page, () => this.hearState())
    this.odds = new AnalysisRequest(services, questions.odds, () => this.hearState())
    this.openings = services
      .getRequired(IAppConfigService)
      .openControl.subscribe(() => this.loadOddsOnceOpen())
  }

  /** The tab opened without the odds, and keeps a place for what they bring. */
  get areOddsLate(): boolean {
    return this.areLate
  }

  /** All anew. It has failed when any of it has. */
  readonly fetchData = async (): Promise<Result> => {
    const { page, odds } = this
    const results = await Promise.all([page.load(), odds.isOpen && odds.load()])
    return results.find((result) => result instanceof Failure) ?? new Success()
  }

  dispose(): void {
    clearTimeout(this.timer)
    this.openings.unsubscribe()
    this.page.dispose()
    this.odds.dispose()
    this.refreshTimeSubject.close()
  }

  /** A page that a notification has opened can be there before the switches are. */
  private loadOddsOnceOpen(): void {
    const { page, odds } = this
    const isAsked = ({ isLoading, content }: AnalysisRequest<object>) =>
      isLoading || content.value !== undefined
    if (isAsked(page) && !isAsked(odds) && odds.isOpen) void odds.load()
  }

  private hearState(): void {
    const { page, odds } = this
    clearTimeout(this.timer)
    const hasPage = page.state.value instanceof HasContent
    const hasOdds = odds.state.value instanceof HasContent
    if (!hasPage && (page.isLoading || !hasOdds)) return
    if (odds.isLoading && !this.refreshTimeSubject.hasValue) {
      this.timer = setTimeout(() => this.publish(), patienceWithOddsMs)
    } else this.publish()
  }

  private publish(): void {
    if (!this.refreshTimeSubject.hasValue) this.areLate = this.odds.isLoading
    this.refreshTimeSubject.next(Date.now())
  }
}
