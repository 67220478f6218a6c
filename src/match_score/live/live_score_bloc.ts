import { filter, merge, type Observable, Subscription } from 'rxjs'
import { FailureExt } from '#/core/http/failure_ext.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { Empty, EmptyFailure, EmptyLoading, type EmptyState, HasContent } from '#/framework/vq/empty_state.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import type { OnLoadError } from '#/framework/vq_rx_bloc/content_loader.ts'
import type { IMatchRemoteService } from '#/match/service/match_remote_service.ts'
import { stickWith } from '#/match/service/match_stick_service.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import {
  filterScheduleList,
  keepLeagues,
  readScheduleFilter,
  type ScheduleFilterSelectedModel,
  toNextDay,
} from '#/match_score/live/schedule_filter.ts'
import { sortScheduleList } from '#/match_score/live/sort_schedule_list.ts'
import type { MatchRow } from '#/match_score/row/match_row.ts'
import type { ScoreServices } from '#/match_score/score_services.ts'
import type { SportList } from '#/match_score/sport_list.ts'

/** If the list was loaded more recently than this, a pull doesn't load it again. */
const freshSeconds = 4
const shortRefreshMs = 1000
/** The first list waits this long for the top leagues. */
const topLeaguePatienceMs = 3000

/**
 * Prepares the live list of one sport for its tabs. Filters and sorts it, then moves the top leagues to the top, and
 * the pinned matches above them. Keeps a filter for each list type.
 */
export class LiveScoreBloc<
  S extends SportSchedule = SportSchedule,
  Filter extends ScheduleFilterSelectedModel = ScheduleFilterSelectedModel,
> implements IDispose
{
  readonly emptyState: SeededSubject<EmptyState<readonly S[]>>
  readonly filter: SeededSubject<Filter | undefined>
  /** Whether the filter hides any match of the list. */
  readonly isScheduleListFiltered = new ValueSubject(false)
  readonly services: ScoreServices<S>

  private readonly sport: SportList<S, MatchRow, Filter>
  private readonly storage: IStorage
  private readonly remote: IMatchRemoteService
  private readonly subscriptions = new Subscription()
  private topLeagueIds: ReadonlySet<number> | undefined
  private isAskingForTopLeagues = false
  private isWaitingForTopLeagues = true
  /** The reason why there is no list yet. */
  private failure: EmptyFailure | undefined
  private isShaping = false

  constructor(
    sport: SportList<S, MatchRow, Filter>,
    services: ScoreServices<S>,
    storage: IStorage,
    remote: IMatchRemoteService,
  ) {
    this.sport = sport
    this.services = services
    this.storage = storage
    this.remote = remote
    this.filter = new ValueSubject(this.readFilter())
    this.emptyState = new ValueSubject(this.shape())

    const { live, liveSetting, stick, selectedLeagues, odds } = this.services
    const inputs: Observable<unknown>[] = [
      live.scheduleListController,
      liveSetting.settingController,
      stick.stickedScheduleIdsController,
      selectedLeagues.leagueListController,
      merge(odds.scheduleOdds, odds.failure).pipe(filter(() => this.isOnlyWithOdds)),
      this.filter,
    ]
    this.subscriptions.add(merge(...inputs).subscribe(() => this.shapeSoon()))
    this.subscriptions.add(live.scheduleListController.subscribe((list) => list && this.loadTopLeagues()))
    this.subscriptions.add(live.scheduleListIdController.subscribe((id) => id && this.takeListId(id)))
    this.subscriptions.add(
      live.scheduleListTypeController.subscribe((type) => {
        this.failure = undefined
        this.shapeSoon()
        liveSetting.setDefaultScheduleListType(type)
      }),
    )
    this.subscriptions.add(live.errorController.subscribe((error) => this.showError(error)))
    void this.waitForTopLeagues()
  }

  /** The matches of the live list. In the custom list, only those of the leagues that the user has chosen. */
  get schedules(): readonly S[] {
    const schedules = this.services.live.scheduleListController.value ?? []
    if (this.listType !== this.sport.customListType) return schedules
    return keepLeagues(schedules, this.services.selectedLeagues.leagueListController.value)
  }

  /** `schedules` without the matches that the filter hides. */
  get filteredSchedules(): readonly S[] {
    return filterScheduleList(this.schedules, this.filter.value, this.sport.filterKinds)
  }

  /** Shows this list type with this filter, which replaces the former one. */
  setFilter(listType: number, filter: Filter): void {
    const { live } = this.services
    const isPresent = listType === live.scheduleListTypeController.value
    live.setScheduleListType(listType)
    this.changeFilter({
      ...filter,
      scheduleListId: isPresent ? live.scheduleListIdController.value : undefined,
    })
  }

  /** Shows this list type with the filter that it had last. */
  resetFilter(listType: number): void {
    this.services.live.setScheduleListType(listType)
    this.filter.next(this.readFilter())
  }

  load(onError?: OnLoadError): Promise<void> {
    this.failure = undefined
    this.emptyState.next(new EmptyLoading())
    return this.services.live.load(onError)
  }

  /** Call this when the user pulls the list down. */
  async refreshLoad(onError?: OnLoadError): Promise<Result> {
    const { live } = this.services
    const isFresh = live.lastLoadTime && live.lastLoadTime.ageSeconds < freshSeconds
    let result: Result = new Success()
    const takeError = (error: unknown) => {
      result = Failure.from(error)
      onError?.(error)
    }
    if (isFresh) await wait(shortRefreshMs)
    else await live.load(takeError)
    return result
  }

  dispose(): void {
    this.subscriptions.unsubscribe()
    this.remote.dispose()
    this.emptyState.close()
    this.filter.close()
    this.isScheduleListFiltered.close()
  }

  private get listType(): number {
    return this.services.live.scheduleListTypeController.value
  }

  private get isOnlyWithOdds(): boolean {
    const { isProfessional, isOnlyShowHasOddsMatch } = this.services.liveSetting.settingController.value
    return isProfessional && isOnlyShowHasOddsMatch
  }

  /**
   * A single choice of the user can change several inputs one after another. The list is prepared once, after all of
   * them.
   */
  private shapeSoon(): void {
    if (this.isShaping) return
    this.isShaping = true
    queueMicrotask(() => {
      this.isShaping = false
      this.emptyState.next(this.shape())
      this.isScheduleListFiltered.next(this.filteredSchedules.length < this.schedules.length)
    })
  }

  private shape(): EmptyState<readonly S[]> {
    const { live, liveSetting, odds, stick } = this.services
    if (!live.scheduleListController.value) return this.failure ?? new EmptyLoading()
    const hasTopLeagues = this.sport.topLeagueListTypes.includes(this.listType)
    if (hasTopLeagues && this.isWaitingForTopLeagues) return new EmptyLoading()
    const { scheduleListSortType } = liveSetting.settingController.value
    const sort = (schedules: readonly S[]) =>
      sortScheduleList(schedules, scheduleListSortType, this.sport.statusRank)

    let shown = this.filteredSchedules
    if (this.isOnlyWithOdds && shown.length > 0) {
      const [byMatch, failure] = [odds.scheduleOdds.value, odds.failure.value]
      if (!byMatch) return failure ? new EmptyFailure(FailureExt.getMessage(failure)) : new EmptyLoading()
      shown = shown.filter(({ match }) => byMatch.has(match.id))
    }
    if (!this.sport.unsortedListTypes.includes(this.listType)) shown = sort(shown)
    if (hasTopLeagues && this.topLeagueIds) {
      const isTop = ({ league }: S) => this.topLeagueIds!.has(league.id)
      shown = [...shown.filter(isTop), ...shown.filter((schedule) => !isTop(schedule))]
    }
    shown = stickWith(shown, stick.stickedScheduleIdsController.value, sort)
    return shown.length > 0 ? new HasContent(shown) : new Empty()
  }

  /** If the top leagues came after the list, rows would change places under the user's finger. */
  private async waitForTopLeagues(): Promise<void> {
    await Promise.race([this.loadTopLeagues(), wait(topLeaguePatienceMs)])
    this.isWaitingForTopLeagues = false
    this.shapeSoon()
  }

  private async loadTopLeagues(): Promise<void> {
    if (this.topLeagueIds || this.isAskingForTopLeagues) return
    this.isAskingForTopLeagues = true
    const result = await this.remote.getTopLeagueIds(this.sport.sportsType)
    this.isAskingForTopLeagues = false
    if (!(result instanceof Success)) return
    this.topLeagueIds = new Set(result.data)
    this.shapeSoon()
  }

  private showError(error: unknown): void {
    this.failure = new EmptyFailure(FailureExt.getMessage(Failure.from(error)))
    this.shapeSoon()
  }

  private takeListId(scheduleListId: string): void {
    const filter = this.filter.value
    if (!filter || filter.scheduleListId === scheduleListId) return
    this.changeFilter(
      filter.scheduleListId
        ? toNextDay(filter, scheduleListId, this.sport.filterKinds)
        : { ...filter, scheduleListId },
    )
  }

  private changeFilter(filter: Filter | undefined): void {
    this.filter.next(filter)
    const storageKey = this.sport.filterStorageKey(this.listType)
    // Without the list's id, the app couldn't tell later whether the filter is still for the same day.
    if (filter?.scheduleListId) this.storage.put(storageKey, filter)
    else if (!filter) this.storage.remove(storageKey)
  }

  private readFilter(): Filter | undefined {
    const { filterStorageKey, filterKinds } = this.sport
    return readScheduleFilter(this.storage, filterStorageKey(this.listType), filterKinds)
  }
}
