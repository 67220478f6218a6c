import { distinctUntilChanged, Subscription, skip } from 'rxjs'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { Loaded } from '#/framework/vq_rx_bloc/content_loader.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import { SeasonChoice, type SeasonOption } from '#/match_database/league/season_choice.ts'

/**
 * The content of a tab on a league's page, for the season in the page's title. Rows and choices come in one reply. So
 * rows never stand under another season or choice, even if a reply comes late or fails.
 */
export abstract class SeasonTabBloc<T> extends RxContentBloc<T> {
  private readonly season: SeededSubject<string | undefined>
  private readonly choices: { take(content: T): void; clear(): void }[] = []
  private readonly subscriptions = new Subscription()

  /** `season` must have a value: the page shows its tabs only then. */
  constructor(season: SeededSubject<string | undefined>) {
    super()
    this.season = season
    this.onChange(season, () => this.startOver(0))
    const onContent = this.content.subscribe((content) => {
      // Newer content may have replaced this one before the listener was told.
      if (content === undefined || content !== this.content.value) return
      for (const choice of this.choices) choice.take(content)
    })
    this.subscriptions.add(onContent)
  }

  protected abstract getSeasonData(season: string): Loaded<T>

  override dispose(): void {
    super.dispose()
    this.subscriptions.unsubscribe()
  }

  protected getContentData(): Loaded<T> {
    return this.getSeasonData(this.season.value!)
  }

  /**
   * Adds a choice among options that each reply lists. The servers choose anew when the season changes, and when the
   * user changes a choice that was declared before this one: each sub-league, for example, has its own rounds.
   */
  protected choice<O extends SeasonOption>(
    listIn: (content: T) => readonly O[],
    keyOf: (option: O) => unknown,
  ): SeasonChoice<O> {
    const place = this.choices.length
    const choice = new SeasonChoice(keyOf, () => this.startOver(place + 1))
    this.choices.push({ take: (content) => choice.take(listIn(content)), clear: () => choice.clear() })
    return choice
  }

  /** Adds a choice that stays when the season changes, such as the kind of table. */
  protected lastingChoice<V>(first: V): SeededSubject<V> {
    const choice = new ValueSubject(first)
    this.onChange(choice, () => this.reload())
    return choice
  }

  private onChange(subject: SeededSubject<unknown>, run: () => void): void {
    this.subscriptions.add(subject.pipe(distinctUntilChanged(), skip(1)).subscribe(run))
  }

  private startOver(place: number): void {
    for (const choice of this.choices.slice(place)) choice.clear()
    this.reload()
  }

  private reload(): void {
    void this.load()
    this.content.next(undefined)
  }
}
