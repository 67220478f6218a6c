import { toInt } from '#/framework/vq/value_ext.ts'
import { type RouteArguments, RouterPage } from '#/framework/vq_router2/router_page.ts'
import { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'

/** Gives the bookmaker that the user has chosen. */
export class MatchScoreFootballLiveOddsCompanySelect extends RouterPage<number> {
  static override readonly routeName = 'MatchScoreFootballLiveOddsCompanySelect'
  static fromJson = (query: RouteArguments) =>
    new MatchScoreFootballLiveOddsCompanySelect(toInt(query.defaultSelectedCompanyId))
  readonly defaultSelectedCompanyId: number

  constructor(defaultSelectedCompanyId: number) {
    super()
    this.defaultSelectedCompanyId = defaultSelectedCompanyId
  }

  override toJson() {
    return { defaultSelectedCompanyId: this.defaultSelectedCompanyId }
  }
}

/** The followed matches that are over, by month. */
export class MatchScoreFootballMatchFollowQuery extends RouterPage {
  static override readonly routeName = 'MatchScoreFootballMatchFollowQuery'
  static fromJson = ({ highlightScheduleIds }: RouteArguments) =>
    new MatchScoreFootballMatchFollowQuery(highlightScheduleIds && JSON.parse(highlightScheduleIds))
  readonly highlightScheduleIds?: readonly number[]

  constructor(highlightScheduleIds?: readonly number[]) {
    super()
    this.highlightScheduleIds = highlightScheduleIds
  }

  override toJson() {
    return { highlightScheduleIds: this.highlightScheduleIds && JSON.stringify(this.highlightScheduleIds) }
  }
}

/** The matches of the days around today. */
export class MatchScoreFootballScheduleList extends RouterPage {
  static override readonly routeName = 'MatchScoreFootballScheduleList'
  static fromJson = (query: RouteArguments) =>
    new MatchScoreFootballScheduleList(FootballScheduleListType.of(toInt(query.defaultScheduleListType)))
  readonly defaultScheduleListType: FootballScheduleListType

  constructor(defaultScheduleListType: FootballScheduleListType) {
    super()
    this.defaultScheduleListType = defaultScheduleListType
  }

  override toJson() {
    return { defaultScheduleListType: this.defaultScheduleListType }
  }
}

/*
 * Views that stand in the pages of other areas, which declare arguments of the same names.
 */

/** Chooses the layout of the rows. */
export class MatchScoreFootballGoalLayout extends RouterPage {
  static override readonly routeName = 'MatchScoreFootballGoalLayout'
  readonly title?: string

  constructor(title?: string) {
    super()
    this.title = title
  }
}

export class FootballPushMyFollow extends RouterPage {
  static override readonly routeName = 'FootballPushMyFollow'
  readonly title?: string
  readonly isShowPushDetail?: boolean

  constructor(title?: string, isShowPushDetail?: boolean) {
    super()
    this.title = title
    this.isShowPushDetail = isShowPushDetail
  }
}

export class FootballTodayHotLeagues extends RouterPage {
  static override readonly routeName = 'FootballTodayHotLeagues'
}
