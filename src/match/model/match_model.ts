import type { IdModel } from '#/core/contract/id_model.ts'

/** A match of either sport. Only what is not readonly changes while it runs. A value that nobody has told is absent. */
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
  /** The line on the goals or points of both sides together. */
  readonly overUnder?: number
  /** How the score came about, as the feed writes it. */
  explain?: string
  /** The number under which the lottery lists the match. */
  readonly matchNo?: string
  readonly homeRanking?: string
  readonly awayRanking?: string
  readonly isHasAnimationLive?: boolean
  /** The lottery takes a bet on this match alone: on its winner, and on its winner with a handicap. */
  readonly isJcSinglePass?: boolean
  readonly isRqSinglePass?: boolean
  /** Any of them means live video. */
  readonly videoFlag1?: boolean
  readonly videoFlag2?: boolean
  readonly videoFlag3?: boolean
}
