import type { IdModel } from '#/core/contract/id_model.ts'

/** A match of either sport. The fields that are not `readonly` change during the match. Unknown values are absent. */
export interface MatchModel<Status extends number = number> extends IdModel {
  status: Status
  readonly leagueId?: number
  readonly matchTime: Date
  readonly homeTeam: string
  readonly awayTeam: string
  readonly homeTeamId?: number
  readonly awayTeamId?: number
  homeScore?: number
  awayScore?: number
  homeHalfScore?: number
  awayHalfScore?: number
  /** The handicap line. */
  readonly letGoal?: number
  /** The line for the total of both teams' goals or points. */
  readonly overUnder?: number
  /** How the score came about, in the format of the feed. */
  explain?: string
  /** The number under which the lottery lists the match. */
  readonly matchNo?: string
  readonly homeRanking?: string
  readonly awayRanking?: string
  readonly isHasAnimationLive?: boolean
  /**
   * The sports lottery takes a bet on this match alone. `isJcSinglePass` is for bets on the winner, `isRqSinglePass`
   * for bets with a handicap.
   */
  readonly isJcSinglePass?: boolean
  readonly isRqSinglePass?: boolean
  /** If any of the three flags is set, there is live video. */
  readonly videoFlag1?: boolean
  readonly videoFlag2?: boolean
  readonly videoFlag3?: boolean
}
