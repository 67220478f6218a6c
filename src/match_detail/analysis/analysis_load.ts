import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { HasContent } from '#/framework/vq/empty_state.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { AnalysisRequest, type Question } from '#/match_detail/analysis/analysis_request.ts'

/** How long the page waits for the odds. They stand on top, so odds that come later would push everything else down. */
const patienceWithOddsMs = 500

/** Loads the analysis tab of a match: the page about both teams, and the odds. */
export class AnalysisLoad<Page extends object = object, Odds extends object = object> implements IDispose {
  readonly page: AnalysisRequest<Page>
  readonly odds: AnalysisRequest<Odds>
  /** When new data last came, in milliseconds since 1970. Has no value until the tab has something to show. */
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

  /** Whether the tab opened before the odds had come. It then keeps a place free for them. */
  get areOddsLate(): boolean {
    return this.areLate
  }

  /** Loads the page and the odds again. Gives a failure if either of them fails. */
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

  /**
   * A match page that a notification has opened can be there before the servers' switches are. It opens without the
   * odds, which are loaded once the switches allow them.
   */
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
