import type { ScheduleModel } from '#/core/contract/id_model.ts'
import type { FootballCountryModel, FootballLeagueModel } from '#/match/model/league_model.ts'
import type { MatchModel } from '#/match/model/match_model.ts'
import type { FootballMatchStatus } from '#/match/type/football_match_status.ts'

export interface FootballMatchModel extends MatchModel<FootballMatchStatus> {
  matchTime: Date
  /** The start of the current half. */
  actualStartTime?: Date
  homeRedCard?: number
  awayRedCard?: number
  homeYellowCard?: number
  awayYellowCard?: number
  homeCornerKick?: number
  awayCornerKick?: number
  explain2?: string
  /** The decision of the video referee. */
  varExplain?: string
  /** The added time in minutes. */
  addedTime?: string
  readonly countryId?: number
  /** The channels that show the match. */
  readonly tvList?: string
  readonly isHasLineup?: boolean
  readonly isHasHdLive?: boolean
  readonly isNeutrality?: boolean
}

/** A change in a live match. Each value replaces the match's own. If a value is absent here, the match loses it too. */
export type FootballMatchChangeModel = Pick<
  FootballMatchModel,
  | 'id'
  | 'status'
  | 'matchTime'
  | 'actualStartTime'
  | 'homeScore'
  | 'awayScore'
  | 'homeHalfScore'
  | 'awayHalfScore'
  | 'homeRedCard'
  | 'awayRedCard'
  | 'homeYellowCard'
  | 'awayYellowCard'
  | 'explain'
  | 'homeCornerKick'
  | 'awayCornerKick'
  | 'explain2'
  | 'varExplain'
  | 'addedTime'
>

export interface FootballScheduleModel extends ScheduleModel<FootballMatchModel> {
  readonly league: FootballLeagueModel
  readonly country?: FootballCountryModel
}
