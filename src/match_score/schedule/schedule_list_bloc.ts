import type { IAppService } from '#/core/contract/app_service.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { Result } from '#/framework/vq/result.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import {
  type FilterKinds,
  filterScheduleList,
  type ScheduleFilterSelectedModel,
} from '#/match_score/live/schedule_filter.ts'
import type { OddsSettingService } from '#/match_score/odds/odds_setting_service.ts'
import type { MatchDayQuery } from '#/match_score/schedule/match_day.ts'
import type { ScheduleWithOdds } from '#/match_score/schedule/schedule_with_odds.ts'

export interface ScheduleRemote<S extends SportSchedule> extends IDispose {
  getSchedule(
    query: MatchDayQuery,
    language: LanguageType,
    companyId: number,
  ): Promise<Result<readonly ScheduleWithOdds<S>[]>>
}

interface ScheduleListOptions<S extends SportSchedule, Filter> {
  day: number
  defaultScheduleListType: number
  defaultFilter?: Filter
  appService: IAppService
  filterKinds: FilterKinds<S>
  oddsSetting: OddsSettingService
  /** The bloc disposes of this service. */
  remote: ScheduleRemote<S>
}

/** Loads the matches of one day. Each day has a list type and a filter of its own, which last as long as the bloc. */
export class ScheduleListBloc<
  S extends SportSchedule = SportSchedule,
  Filter extends ScheduleFilterSelectedModel = ScheduleFilterSelectedModel,
> extends RxContentBloc<readonly ScheduleWithOdds<S>[]> {
  readonly scheduleListType: SeededSubject<number>
  readonly filter: SeededSubject<Filter | undefined>
  /** How far the list was scrolled when the user last saw it. */
  scrollTop = 0
  private readonly options: ScheduleListOptions<S, Filter>

  constructor(options: ScheduleListOptions<S, Filter>) {
    super()
    this.options = options
    this.scheduleListType = new ValueSubject(options.defaultScheduleListType)
    this.filter = new ValueSubject(options.defaultFilter)
  }

  get query(): MatchDayQuery {
    return { day: this.options.day, listType: this.scheduleListType.value }
  }

  /** The leagues that the user has chosen in the filter. Without a filter, all leagues that have a match. */
  get selectedLeagueIds(): readonly number[] {
    const ids = this.content.value?.map(({ league }) => league.id)
    return this.filter.value?.leagueFilter?.ids ?? [...new Set(ids)]
  }

  /** Whether the filter hides any match of the day. */
  get isScheduleListFiltered(): boolean {
    const schedules = this.content.value ?? []
    return (
      filterScheduleList(schedules, this.filter.value, this.options.filterKinds).length < schedules.length
    )
  }

  /** Replaces the filter. If the list type is another one, its matches are loaded. */
  setFilter(scheduleListType: number, filter?: Filter): void {
    const isOtherList = scheduleListType !== this.scheduleListType.value
    this.scheduleListType.next(scheduleListType)
    this.filter.next(filter)
    if (!isOtherList) return
    void this.load()
    this.content.next(undefined)
  }

  override dispose(): void {
    super.dispose()
    this.options.remote.dispose()
    this.scheduleListType.close()
    this.filter.close()
  }

  protected getContentData() {
    const { remote, appService, oddsSetting } = this.options
    const { companyId } = oddsSetting.settingController.value
    return remote.getSchedule(this.query, appService.languageType.value!, companyId)
  }
}
