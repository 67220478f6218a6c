import { format } from 'date-fns'
import { filter, merge, Subscription, skip } from 'rxjs'
import { convertReadable } from '#/core/text/convert_readable.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { Result } from '#/framework/vq/result.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { ContentLoader } from '#/framework/vq_rx_bloc/content_loader.ts'
import type { LeagueModel } from '#/match/model/league_model.ts'
import type { MatchNotes } from '#/match/note/match_notes.ts'
import type { NoteModel } from '#/match/note/note_model.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import type { MatchDAO, StoredMatch } from '#/match/store/match_store.ts'
import type { IMatchFollowSyncService } from '#/match/sync/match_follow_sync_service.ts'
import type { ScoreServices } from '#/match_score/score_services.ts'
import type { SportList } from '#/match_score/sport_list.ts'

/** The handicap of a match. `undefined` if it has none. */
export type Line = number | undefined

/** The user filters the month by leagues or by lines, never by both. */
interface QueryFilter {
  readonly leagueIds?: readonly number[]
  readonly lines?: readonly Line[]
}

/** A note and the followed match that it is about. */
export interface NoteScheduleModel<S> {
  readonly note: NoteModel
  readonly schedule: S
}

export interface MatchFollowQueryOptions<S extends SportSchedule> {
  follow: ScoreServices<S>['follow']
  dao: MatchDAO<StoredMatch>
  notes: Pick<MatchNotes, 'readAll'>
  sport: Pick<SportList<S>, 'toMatchModel' | 'toScheduleModel'>
  syncService: IMatchFollowSyncService
}

/** What was found in the phone's database. */
interface Found<S> {
  readonly months: readonly string[]
  readonly month: string | undefined
  /** The matches of this month. */
  readonly schedules: readonly S[]
}

/** The followed matches that are over. The phone's database has them, and they are read month by month. */
export class MatchFollowQueryBloc<S extends SportSchedule> implements IDispose {
  private readonly loader = new ContentLoader<readonly S[] | undefined, Found<S>>(undefined)
  readonly contentProgress = this.loader.progress
  /** The matches of the month that pass the filter. `undefined` while another month loads. */
  readonly content = this.loader.content
  readonly contentEmptyState = this.loader.emptyState
  /** "yyyy-MM", the newest last. */
  readonly months: SeededSubject<readonly string[]> = new ValueSubject<readonly string[]>([])
  readonly month: SeededSubject<string | undefined> = new ValueSubject<string | undefined>(undefined)
  readonly selectedIds: SeededSubject<readonly number[]> = new ValueSubject<readonly number[]>([])
  filter: QueryFilter = {}

  private readonly options: MatchFollowQueryOptions<S>
  private readonly subscriptions = new Subscription()
  /** All matches of the month. `undefined` while another month loads. */
  private schedules: readonly S[] | undefined

  constructor(options: MatchFollowQueryOptions<S>) {
    this.options = options
    const { follow, syncService } = options
    const isSynced = syncService.progress.pipe(
      skip(1),
      filter((progress) => progress === 1),
    )
    this.subscriptions.add(
      merge(follow.matchFollowedController, follow.newPutScheduleIdsController, isSynced).subscribe(() =>
        this.load(),
      ),
    )
    this.subscriptions.add(follow.matchUnfollowedController.subscribe((id) => this.remove(id)))
    void this.load()
  }

  /** Reads the matches again. The month and the selected matches stay the same if that month still has matches. */
  load(): Promise<Result<unknown>> {
    return this.loader.load(
      () => this.find(),
      (found) => this.take(found),
    )
  }

  setYearMonth(month: string): void {
    if (month === this.month.value) return
    this.month.next(month)
    this.schedules = undefined
    this.selectedIds.next([])
    void this.load()
    this.content.next(undefined)
  }

  /** The leagues of the month, each with the number of its matches. */
  get leagues(): readonly LeagueModel[] {
    const leagues = new Map<number, LeagueModel>()
    for (const { league } of this.schedules ?? []) {
      const count = (leagues.get(league.id)?.count ?? 0) + 1
      leagues.set(league.id, { ...league, count })
    }
    return [...leagues.values()]
  }

  get selectedLeagueIds(): readonly number[] {
    return this.filter.leagueIds ?? this.leagues.map(({ id }) => id)
  }

  /** For each line, how many matches of the month have it. */
  get lineCounts(): ReadonlyMap<Line, number> {
    const counts = new Map<Line, number>()
    for (const { match } of this.schedules ?? [])
      counts.set(match.letGoal, (counts.get(match.letGoal) ?? 0) + 1)
    return counts
  }

  setFilter(filter: QueryFilter): void {
    this.filter = filter
    this.content.next(this.narrow())
  }

  setSelectedScheduleIds(ids: readonly number[]): void {
    this.selectedIds.next(ids)
  }

  selectAll(): void {
    this.selectedIds.next(this.content.value?.map(({ match }) => match.id) ?? [])
  }

  /** Unfollows the selected matches one after another. After a failure the remaining ones stay selected. */
  async deleteSelected(): Promise<void> {
    for (const id of this.selectedIds.value) {
      if (!(await this.options.follow.unfollowMatch(id, { isNeedSyncToServer: false }))) return
    }
  }

  /** The user's notes on matches of all months. */
  async loadAllNoteSchedules(): Promise<readonly NoteScheduleModel<S>[]> {
    const { dao } = this.options
    const notes = new Map((await this.options.notes.readAll()).map((note) => [note.scheduleId, note]))
    const include = { isIncludeLeague: true, isIncludeCountry: true }
    const schedules = await this.toOver(await dao.getMatchesByIds([...notes.keys()], include))
    return schedules.map((schedule) => ({ schedule, note: notes.get(schedule.match.id)! }))
  }

  dispose(): void {
    this.subscriptions.unsubscribe()
    this.months.close()
    this.month.close()
    this.selectedIds.close()
    this.loader.dispose()
  }

  private async toOver(stored: readonly StoredMatch[]): Promise<S[]> {
    const schedules = convertReadable(stored, this.options.sport.toScheduleModel)
    const over = await this.keepOver(schedules, ({ match }) => match)
    return over.sort((a, b) => b.match.matchTime.getTime() - a.match.matchTime.getTime())
  }

  private async keepOver<T>(items: readonly T[], matchOf: (item: T) => S['match']): Promise<T[]> {
    const isActive = await Promise.all(items.map((item) => this.options.follow.isActiveMatch(matchOf(item))))
    return items.filter((_item, index) => !isActive[index])
  }

  private async find(): Promise<Found<S>> {
    const { dao, sport } = this.options
    const followed = convertReadable(await dao.getAllMatches(), sport.toMatchModel)
    const over = await this.keepOver(followed, (match) => match)
    const months = [...new Set(over.map(({ matchTime }) => format(matchTime, 'yyyy-MM')))].sort()
    const month = months.find((other) => other === this.month.value) ?? months.at(-1)
    const schedules = month === undefined ? [] : await this.toOver(await dao.getMatchList(month))
    return { months, month, schedules }
  }

  private take({ months, month, schedules }: Found<S>): readonly S[] {
    const isOtherMonth = !this.schedules || month !== this.month.value
    this.schedules = schedules
    this.months.next(months)
    this.month.next(month)
    if (!isOtherMonth) return this.narrow()
    this.filter = {}
    this.selectedIds.next(schedules.map(({ match }) => match.id))
    return schedules
  }

  private remove(id: number): void {
    if (!this.schedules?.some(({ match }) => match.id === id)) return
    this.schedules = this.schedules.filter(({ match }) => match.id !== id)
    this.content.next(this.narrow())
  }

  /** Returns the matches that pass the filter, and unselects all others. */
  private narrow(): readonly S[] {
    const { leagueIds, lines } = this.filter
    const shown = this.schedules!.filter(
      ({ league, match }) =>
        (leagueIds?.includes(league.id) ?? true) && (lines?.includes(match.letGoal) ?? true),
    )
    const shownIds = new Set(shown.map(({ match }) => match.id))
    this.selectedIds.next(this.selectedIds.value.filter((id) => shownIds.has(id)))
    return shown
  }
}
