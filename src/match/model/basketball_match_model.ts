import type { ScheduleModel } from '#/core/contract/id_model.ts'
import type { BasketballLeagueModel } from '#/match/model/league_model.ts'
import type { MatchModel } from '#/match/model/match_model.ts'
import type { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'

export interface BasketballMatchModel extends MatchModel<BasketballMatchStatus> {
  /** The time left in the current quarter or overtime. */
  remainTimeString?: string
  stHomeScore?: number
  stAwayScore?: number
  ndHomeScore?: number
  ndAwayScore?: number
  rdHomeScore?: number
  rdAwayScore?: number
  thHomeScore?: number
  thAwayScore?: number
  /** The points of all overtimes together. */
  otHomeScore?: number
  otAwayScore?: number
  letGoal?: number
  overUnder?: number
  readonly leagueType?: number
  readonly isHasLive?: boolean
}

/** A change in a live match. Each value replaces the match's own. If a value is absent here, the match loses it too. */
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
  /** Replaces `explain` if the language is English. */
  readonly explainEn?: string
}

export interface BasketballScheduleModel extends ScheduleModel<BasketballMatchModel> {
  readonly league: BasketballLeagueModel
}
