import { LeagueTabBloc } from '#/match_database/league/league_tab_bloc.ts'
import type { LeagueSeasonPeriodModel } from '#/match_database_basketball/league/season_period.ts'

/** The bloc of a tab that shows one period of the season at a time. */
export abstract class SeasonPeriodBloc<
  T extends { readonly seasonPeriodList: readonly LeagueSeasonPeriodModel[] },
> extends LeagueTabBloc<T> {
  readonly seasonPeriod = this.choice(
    ({ seasonPeriodList }) => seasonPeriodList,
    ({ type }) => type,
  )
}
