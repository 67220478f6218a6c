import type { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'

/** The header of a basketball match. */
export interface BasketballMatchDetailHeaderModel {
  readonly leagueId: number
  readonly leagueName: string
  readonly homeTeam: BasketballMatchDetailHeaderTeamModel
  readonly awayTeam: BasketballMatchDetailHeaderTeamModel
  readonly matchTime: Date
  /** 2 if the match is played in halves. */
  readonly quarterCount: number
  readonly isHaveAnimation: boolean
  /** Whether the league has a table. Only then does it have a page. */
  readonly isHavePoint: boolean
  readonly status: BasketballMatchStatus
  /** The round, or what else the match is about. */
  readonly qualifyName: string
  /** The time left in the running quarter. */
  readonly remainTime?: string
  readonly liveFlag1: boolean
  readonly liveFlag2: boolean
  readonly liveFlag3: boolean
}

export interface BasketballMatchDetailHeaderTeamModel {
  readonly teamId: number
  readonly name: string
  readonly score?: number
  /**
   * The points of the first three quarters. In a match with halves, those of the halves. Undefined until the period has
   * begun.
   */
  readonly score1?: number
  readonly score2?: number
  readonly score3?: number
  readonly logo: string
  /** The team's place in the table. */
  readonly orderName: string
}
