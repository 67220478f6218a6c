import type { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'

/** The header of a basketball match. */
export interface BasketballMatchDetailHeaderModel {
  readonly leagueId: number
  readonly leagueName: string
  readonly homeTeam: BasketballMatchDetailHeaderTeamModel
  readonly awayTeam: BasketballMatchDetailHeaderTeamModel
  readonly matchTime: Date
  /** 2 where the match has halves. */
  readonly quarterCount: number
  readonly isHaveAnimation: boolean
  /** The league has a table, and with it a page. */
  readonly isHavePoint: boolean
  readonly status: BasketballMatchStatus
  /** The round, or what else the match decides. */
  readonly qualifyName: string
  /** The clock of the running quarter. */
  readonly remainTime?: string
  readonly liveFlag1: boolean
  readonly liveFlag2: boolean
  readonly liveFlag3: boolean
}

export interface BasketballMatchDetailHeaderTeamModel {
  readonly teamId: number
  readonly name: string
  readonly score?: number
  /** Those of the first three quarters, or halves, that have begun. */
  readonly score1?: number
  readonly score2?: number
  readonly score3?: number
  readonly logo: string
  /** The place in the table. */
  readonly orderName: string
}
