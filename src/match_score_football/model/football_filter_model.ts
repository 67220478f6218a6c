/*
 * Describes the filters a user can set on a football list and how each is matched. A stored filter
 * holds ids, and footballFilterKinds says which id of a match to compare with them.
 */
import type { FootballScheduleModel } from '#/match/model/football_match_model.ts'
import type { MixtureFilterResultModel } from '#/match_score/filter/mixture_filter_result_model.ts'
import {
  type FilterKinds,
  type IdsFilter,
  leagueIdOf,
  type ScheduleFilterSelectedModel,
} from '#/match_score/live/schedule_filter.ts'

export interface OddsFilterSelectedModel {
  /**
   * Here null stands for the line of matches without a value, since JSON has no undefined.
   */
  readonly letGoalValues: readonly (number | null)[]
  readonly overUnderValues: readonly (number | null)[]
  /**
   * These ids decide which matches are shown, not the values above.
   */
  readonly scheduleIds: readonly number[]
}

export interface ConditionFilterSelectedModel {
  readonly rowTitle: string
  readonly optionTitle: string
  readonly scheduleIds: readonly number[]
}

/** The user's filter for a football list. Only one of these kinds is used at a time. */
export interface FootballFilterModel extends ScheduleFilterSelectedModel {
  readonly countryFilter?: IdsFilter | null
  readonly oddsFilter?: OddsFilterSelectedModel | null
  readonly conditionFilter?: ConditionFilterSelectedModel | null
}

export type FootballFilterResult = MixtureFilterResultModel<FootballFilterModel>

const matchIdOf = ({ match }: FootballScheduleModel) => match.id

type FilterField = Exclude<keyof FootballFilterModel, 'scheduleListId'>

/**
 * The Record type demands an entry for each filter field, so a new kind can't be forgotten here.
 */
export const footballFilterKinds: Record<FilterField, FilterKinds<FootballScheduleModel>[string]> = {
  leagueFilter: leagueIdOf,
  countryFilter: ({ match }) => match.countryId,
  oddsFilter: matchIdOf,
  conditionFilter: matchIdOf,
}
