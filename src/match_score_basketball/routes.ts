import { toInt } from '#/framework/vq/value_ext.ts'
import { type RouteArguments, RouterPage } from '#/framework/vq_router2/router_page.ts'
import { BasketballLeagueModel } from '#/match/model/league_model.ts'
import { BasketballScheduleListType } from '#/match/type/basketball_schedule_list_type.ts'
import type { MixtureFilterResultModel } from '#/match_score/filter/mixture_filter_result_model.ts'

const listTypeOf = (query: RouteArguments) =>
  BasketballScheduleListType.of(toInt(query.defaultScheduleListType))
const idsOf = (text: string | undefined): readonly number[] | undefined => text && JSON.parse(text)
const textOf = (ids: readonly number[] | undefined) => ids && JSON.stringify(ids)

/** Narrows the live list to leagues. */
export class MatchScoreBasketballLiveLeagueFilter extends RouterPage<MixtureFilterResultModel> {
  static override readonly routeName = 'MatchScoreBasketballLiveLeagueFilter'
  static fromJson = (query: RouteArguments) =>
    new MatchScoreBasketballLiveLeagueFilter(listTypeOf(query), idsOf(query.defaultSelectedLeagueIds))
  readonly defaultScheduleListType: BasketballScheduleListType
  readonly defaultSelectedLeagueIds?: readonly number[]

  constructor(
    defaultScheduleListType: BasketballScheduleListType,
    defaultSelectedLeagueIds?: readonly number[],
  ) {
    super()
    this.defaultScheduleListType = defaultScheduleListType
    this.defaultSelectedLeagueIds = defaultSelectedLeagueIds
  }

  override toJson() {
    const { defaultScheduleListType, defaultSelectedLeagueIds } = this
    return { defaultScheduleListType, defaultSelectedLeagueIds: textOf(defaultSelectedLeagueIds) }
  }
}

/** Narrows the list of another day to leagues. */
export class MatchScoreBasketballScheduleLeagueFilter extends RouterPage<MixtureFilterResultModel> {
  static override readonly routeName = 'MatchScoreBasketballScheduleLeagueFilter'
  static fromJson = (query: RouteArguments) =>
    new MatchScoreBasketballScheduleLeagueFilter(
      new Date(toInt(query.beginTime)),
      listTypeOf(query),
      idsOf(query.defaultSelectedLeagueIds),
    )
  /** When the match day begins. */
  readonly beginTime: Date
  readonly defaultScheduleListType: BasketballScheduleListType
  readonly defaultSelectedLeagueIds?: readonly number[]

  constructor(
    beginTime: Date,
    defaultScheduleListType: BasketballScheduleListType,
    defaultSelectedLeagueIds?: readonly number[],
  ) {
    super()
    this.beginTime = beginTime
    this.defaultScheduleListType = defaultScheduleListType
    this.defaultSelectedLeagueIds = defaultSelectedLeagueIds
  }

  override toJson() {
    const { beginTime, defaultScheduleListType, defaultSelectedLeagueIds } = this
    return {
      beginTime: beginTime.getTime(),
      defaultScheduleListType,
      defaultSelectedLeagueIds: textOf(defaultSelectedLeagueIds),
    }
  }
}

/** Narrows the followed matches of a month to leagues. Gives their ids. */
export class MatchScoreBasketballQueryLeagueFilter extends RouterPage<readonly number[]> {
  static override readonly routeName = 'MatchScoreBasketballQueryLeagueFilter'
  static fromJson = (query: RouteArguments) =>
    new MatchScoreBasketballQueryLeagueFilter(
      (JSON.parse(query.leagues!) as unknown[]).map(BasketballLeagueModel.fromJson),
      idsOf(query.defaultSelectedLeagueIds),
    )
  readonly leagues: readonly BasketballLeagueModel[]
  readonly defaultSelectedLeagueIds?: readonly number[]

  constructor(leagues: readonly BasketballLeagueModel[], defaultSelectedLeagueIds?: readonly number[]) {
    super()
    this.leagues = leagues
    this.defaultSelectedLeagueIds = defaultSelectedLeagueIds
  }

  override toJson() {
    return {
      leagues: JSON.stringify(this.leagues.map(BasketballLeagueModel.toJson)),
      defaultSelectedLeagueIds: textOf(this.defaultSelectedLeagueIds),
    }
  }
}

/** The followed matches that are over, by month. */
export class MatchScoreBasketballMatchFollowQuery extends RouterPage {
  static override readonly routeName = 'MatchScoreBasketballMatchFollowQuery'
  static fromJson = (query: RouteArguments) =>
    new MatchScoreBasketballMatchFollowQuery(idsOf(query.highlightScheduleIds))
  readonly highlightScheduleIds?: readonly number[]

  constructor(highlightScheduleIds?: readonly number[]) {
    super()
    this.highlightScheduleIds = highlightScheduleIds
  }

  override toJson() {
    return { highlightScheduleIds: textOf(this.highlightScheduleIds) }
  }
}

/** The matches of the days around today. */
export class MatchScoreBasketballScheduleList extends RouterPage {
  static override readonly routeName = 'MatchScoreBasketballScheduleList'
  static fromJson = (query: RouteArguments) =>
    new MatchScoreBasketballScheduleList(listTypeOf(query), idsOf(query.defaultLeagueFilter))
  readonly defaultScheduleListType: BasketballScheduleListType
  readonly defaultLeagueFilter?: readonly number[]

  constructor(defaultScheduleListType: BasketballScheduleListType, defaultLeagueFilter?: readonly number[]) {
    super()
    this.defaultScheduleListType = defaultScheduleListType
    this.defaultLeagueFilter = defaultLeagueFilter
  }

  override toJson() {
    const { defaultScheduleListType, defaultLeagueFilter } = this
    return { defaultScheduleListType, defaultLeagueFilter: textOf(defaultLeagueFilter) }
  }
}

/** Gives the bookmaker that the user has chosen. */
export class MatchScoreBasketballLiveOddsCompanySelect extends RouterPage<number> {
  static override readonly routeName = 'MatchScoreBasketballLiveOddsCompanySelect'
  static fromJson = (query: RouteArguments) =>
    new MatchScoreBasketballLiveOddsCompanySelect(toInt(query.defaultSelectedCompanyId))
  readonly defaultSelectedCompanyId: number

  constructor(defaultSelectedCompanyId: number) {
    super()
    this.defaultSelectedCompanyId = defaultSelectedCompanyId
  }

  override toJson() {
    return { defaultSelectedCompanyId: this.defaultSelectedCompanyId }
  }
}

/*
 * Views that stand in the pages of other areas, which declare arguments of the same names.
 */

/** Chooses the layout of the rows. */
export class MatchScoreBasketballGoalLayout extends RouterPage {
  static override readonly routeName = 'MatchScoreBasketballGoalLayout'
  readonly title?: string

  constructor(title?: string) {
    super()
    this.title = title
  }
}

export class BasketballPushMyFollow extends RouterPage {
  static override readonly routeName = 'BasketballPushMyFollow'
  readonly title?: string

  constructor(title?: string) {
    super()
    this.title = title
  }
}

export class BasketballTodayHotLeagues extends RouterPage {
  static override readonly routeName = 'BasketballTodayHotLeagues'
}
