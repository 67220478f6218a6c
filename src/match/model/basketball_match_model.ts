import type { ScheduleModel } from '#/core/contract/id_model.ts'
import type { BasketballLeagueModel } from '#/match/model/league_model.ts'
import type { MatchModel } from '#/match/model/match_model.ts'
import type { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'

export interface BasketballMatchModel extends MatchModel<BasketballMatchStatus> {
  /** What is left of the quarter or the overtime that is being played. */
  remainTimeString?: string
  stHomeScore?: number
  stAwayScore?: number
  ndHomeScore?: number
  ndAwayScore?: number
  rdHomeScore?: number
  rdAwayScore?: number
  thHomeScore?: number
  thAwayScore?: number
  /** All overtime together. */
  otHomeScore?: number
  otAwayScore?: number
  letGoal?: number
  overUnder?: number
  readonly leagueType?: number
  readonly isHasLive?: boolean
}

/** What happened in a live match. Each value takes the place of the match's own, also an absent one. */
export type BasketballMatchChangeModel = Pick<
  BasketballMatchModel,
  | 'id'
  | 'status'
  | 'remainTimeString'
  | 'homeScore'
  | 'awayScore'
  | 'explain'
  | 'stHomeScore'
  | 'stAwayScore'
  | 'ndHomeScore'
  | 'ndAwayScore'
  | 'rdHomeScore'
  | 'rdAwayScore'
  | 'thHomeScore'
  | 'thAwayScore'
  | 'otHomeScore'
  | 'otAwayScore'
  | 'letGoal'
  | 'overUnder'
> & {
  /** Takes the place of `explain` where the language is English. */
  readonly explainEn?: string
}

export interface BasketballScheduleModel extends ScheduleModel<BasketballMatchModel> {
  readonly league: BasketballLeagueModel
}
