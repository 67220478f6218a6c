/*
 * Joins the values that a score list's rows need, from settings, odds, follows, pins, notes,
 * articles and live events, into one store of columns. A column is a function from a match's id to
 * its value. Each source has a listener that replaces only its own columns, first in a local copy
 * and then in the store. The constructor must fill the copy before it creates the store, and only
 * after that may columns be set.
 */
import { Subscription } from 'rxjs'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { Moment } from '#/framework/vq/moment.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { type RowColumns, RowStore } from '#/match/live/row_store.ts'
import { NoteBloc } from '#/match/note/note_bloc.ts'
import { IPublishInfoService } from '#/match/service/publish_info_service.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import type { MatchRow } from '#/match_score/row/match_row.ts'
import { rowHeight } from '#/match_score/row/row_height.ts'
import { type ScoreServices, scoreServicesOf } from '#/match_score/score_services.ts'
import type { SportList } from '#/match_score/sport_list.ts'

type Columns = Required<RowColumns<MatchRow>>

/**
 * Collects what the rows of one list show from the services that have it. Only rows whose values have changed are drawn
 * again.
 */
export class MatchRows<S extends SportSchedule = SportSchedule, Row extends MatchRow = MatchRow>
  implements IDispose
{
  readonly store: RowStore<MatchRow>
  /** The matches of the list. `show` changes them. */
  readonly shown: SeededSubject<readonly S[]> = new ValueSubject<readonly S[]>([])
  readonly noteBloc: NoteBloc
  readonly services: ScoreServices<S>
  private readonly sport: SportList<S, Row>
  /**
   * Nearly empty at first despite its type. The listeners in the constructor add the other
   * columns, and `expand` adds the last one.
   */
  private readonly columns = { extra: () => undefined } as unknown as Columns
  private readonly subscriptions = new Subscription()
  private readonly extras: IDispose | undefined

  constructor(sport: SportList<S, Row>, it: ObjectContainer) {
    this.sport = sport
    this.services = scoreServicesOf(it, sport)
    const { live, liveSetting, odds, follow, stick, notes } = this.services
    this.noteBloc = new NoteBloc(notes)
    const config = it.getRequired(IAppConfigService)
    // While odds may still come, each row keeps a line free for them. Before the app is
    // configured, the switch for odds may not have its final value, so odds still count as
    // possible.
    const awaitingOdds = (): Partial<Columns> => {
      const mayCome = config.openControl.value.isOpenScoreOdds || !config.isConfigured
      const isAwaiting = mayCome && !odds.scheduleOdds.value && liveSetting.isProfessionalChosen
      return {
        isAwaitingOdds: () => isAwaiting,
        // A value passed as `shown` wins over the current odds, so late odds do not change the
        // height of a row on screen.
        hasOddsLine: (id, shown) => isAwaiting || (shown ?? this.hasOdds(id)),
      }
    }
    this.listen(liveSetting.settingController, (setting) => ({ setting: () => setting!, ...awaitingOdds() }))
    this.listen(config.openControl, (control) => ({
      isShowOdds: () => control!.isOpenScoreOdds,
      ...awaitingOdds(),
    }))
    this.listen(follow.wantedScheduleIdsController, (ids) => {
      const followed = new Set(ids)
      return { isFollowed: (id) => followed.has(id) }
    })
    this.listen(stick.stickedScheduleIdsController, (ids) => {
      const sticked = new Set(ids)
      return { isSticked: (id) => sticked.has(id) }
    })
    this.listen(this.noteBloc.notes, (notes = []) => {
      const byMatch = new Map(notes.map((note) => [note.scheduleId, note]))
      return { note: (id) => byMatch.get(id) }
    })
    this.listen(it.getRequired(IPublishInfoService).publishInfoList, (infos = []) => {
      // The lookup below is by match id alone, so the other sports have to be left out first.
      const ofSport = infos.filter(({ sportsType }) => sportsType === sport.sportsType)
      const byMatch = new Map(ofSport.map(({ scheduleId, articleNum }) => [scheduleId, articleNum]))
      return { articleNum: (id) => byMatch.get(id) }
    })
    // Outlives the single lists of events, while the marks are built anew from each list. A match
    // missing from the next list loses its mark but keeps the time of its last change.
    const changedAt = new Map<number, Moment>()
    this.listen(live.liveEventListController, (events = []) => {
      const marks = new Map<number, ReadonlySet<string>>()
      for (const { change, changeTypes, time } of events) {
        // Set before the check below, so a change that gets no mark still counts as the latest.
        changedAt.set(change.id, time)
        if (!sport.markedChanges.some((type) => changeTypes.has(type))) continue
        const others = marks.get(change.id)
        // Several events of one match are joined in a new set, which leaves the sets of the events
        // unchanged.
        marks.set(change.id, others ? new Set([...others, ...changeTypes]) : changeTypes)
      }
      return { changedAt: (id) => changedAt.get(id), changeTypes: (id) => marks.get(id) }
    })
    this.listen(odds.source, (source) => ({ oddsSource: () => source }))
    // The arrival of odds also ends the waiting, so those columns are renewed too.
    this.listen(odds.scheduleOdds, (byMatch) => ({ odds: (id) => byMatch?.get(id), ...awaitingOdds() }))
    this.listen(odds.oddsEvents, (byMatch) => ({ oldOdds: (id) => byMatch?.get(id)?.oldOdds }))
    this.store = new RowStore<MatchRow>(this.columns)
    // Takes the matches followed at this moment. Following another one later does not expand it
    // here.
    this.expand(follow.wantedScheduleIdsController.value)
    this.subscriptions.add(
      this.shown.subscribe((schedules) => this.noteBloc.loadNotes(schedules.map(({ match }) => match.id))),
    )
    this.extras = sport.createExtras?.(this, it)
  }

  /** Shows these matches. When the list changes, all rows may also change their height. */
  show(schedules: readonly S[]): void {
    this.shown.next(schedules)
    // Taken out before the next line replaces it. The replacement drops `shown`, so each row
    // decides again by the odds known now; then the original returns and keeps later odds from
    // moving rows.
    const { hasOddsLine } = this.columns
    this.set({ hasOddsLine: (id) => hasOddsLine(id) })
    this.set({ hasOddsLine })
  }

  /** Shows below these matches what followed matches have there, and no longer below others. */
  expand(matchIds: readonly number[]): void {
    const expanded = new Set(matchIds)
    this.set({ isExpanded: (id) => expanded.has(id) })
  }

  setExtra(extra: (matchId: number) => Row['extra']): void {
    this.set({ extra })
  }

  /** The estimated height of a match's row, in pixels. */
  heightOf(schedule: S): number {
    const { setting, hasOddsLine, isExpanded, note, extra } = this.columns
    const { id } = schedule.match
    const { isVerticalMode, isIfFollowedShowNote } = setting(id)
    // An expanded row has room for a note even without one, provided that the setting shows notes.
    return rowHeight({
      isVerticalMode,
      hasOdds: hasOddsLine(id) === true,
      hasNote: isIfFollowedShowNote && (isExpanded(id) || note(id) !== undefined),
      below: this.sport.heightBelow(schedule.match, { isExpanded: isExpanded(id), extra: extra(id) }),
    })
  }

  dispose(): void {
    // First, so that no source sets columns while the rest is taken down.
    this.subscriptions.unsubscribe()
    this.extras?.dispose()
    this.noteBloc.dispose()
    this.shown.close()
  }

  /** Whether the match has odds of a kind that the user wants to see. */
  private hasOdds(id: number): boolean {
    const { isShowOdds, oddsSource, odds } = this.columns
    const types = oddsSource(id)?.oddsTypeList ?? []
    // Without a source or without odds for the match the answer is false, never undefined.
    return isShowOdds(id) && odds(id)?.oddsList.some(({ oddsType }) => types.includes(oddsType)) === true
  }

  private listen<T>(subject: ValueSubject<T>, read: (value: T | undefined) => Partial<Columns>): void {
    // Fills the columns directly, because the store does not exist yet while the constructor runs.
    Object.assign(this.columns, read(subject.value))
    this.subscriptions.add(subject.subscribe((value) => this.set(read(value))))
  }

  private set(columns: Partial<Columns>): void {
    // `heightOf` and `hasOdds` read this copy and the rows read the store, so both have to change
    // together.
    Object.assign(this.columns, columns)
    this.store.set(columns)
  }
}
