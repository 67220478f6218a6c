import type { FootballMatchStatus } from '#/match/type/football_match_status.ts'

/** The header of a football match. */
export interface MatchBaseModel {
  readonly homeName: string
  readonly awayName: string
  readonly matchStatus: FootballMatchStatus
  readonly matchTime: Date
  readonly homeNameSuffix?: string
  readonly awayNameSuffix?: string
  readonly homeLogo?: string
  readonly awayLogo?: string
  readonly homeScore?: number
  readonly awayScore?: number
  readonly leagueId: number
  readonly leagueName: string
  readonly homeTeamId?: number
  readonly awayTeamId?: number
  readonly extraInfoSecond?: string
  readonly extraInfoFirst?: string
  /** When the present half began. The clock counts from here. */
  readonly halfStartTime: Date
  readonly homeHalfScore?: number
  readonly awayHalfScore?: number
  readonly hasAnimation: boolean
  /** Shown after the league's name. */
  readonly leagueSuffix?: string
  /** Whether the league has a page. */
  readonly isLeagueLinked: boolean
  /** Minutes. */
  readonly addedTime?: number
  readonly homeRedCards?: number
  readonly awayRedCards?: number
  readonly homeYellowCards?: number
  readonly awayYellowCards?: number
  readonly homeCorners?: number
  readonly awayCorners?: number
  readonly liveSourceFlag1: boolean
  readonly liveSourceFlag2: boolean
  readonly liveSourceFlag3: boolean
  readonly hasPredictedLineup: boolean
  readonly hasOfficialLineup: boolean
  readonly lineupFlagR: boolean
}
