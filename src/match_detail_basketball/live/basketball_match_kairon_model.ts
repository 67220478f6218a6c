import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import type { VqLqAirliveBaseInfo } from '#/match_detail_basketball/protos/live_score_pb.ts'

/** The points of a match by period. */
export interface BasketballMatchKaironModel {
  readonly matchStatus: BasketballMatchStatus
  readonly leagueId: number
  /** 2 if the match is played in halves. */
  readonly quarterCount: number
  readonly home: BasketballMatchKaironTeamModel
  readonly away: BasketballMatchKaironTeamModel
  /** The time left in the running period. It may be empty. */
  readonly remainTime: string
  /** The newest line of the commentary. It may be empty. */
  readonly textLive: string
}

/** A team's points by period. Periods that haven't been played are undefined. */
export interface BasketballMatchKaironTeamModel {
  readonly score1?: number
  readonly score2?: number
  readonly score3?: number
  readonly score4?: number
  /** The points of all overtimes together. */
  readonly scoreOT?: number
}

const { first, second, third, fourth, overtime1 } = BasketballMatchStatus

export function toBasketballMatchKaironModel(info: VqLqAirliveBaseInfo): BasketballMatchKaironModel {
  const matchStatus = BasketballMatchStatus.of(info.matchState)
  /** The points of a period. The servers send none before the first ones, so the running period starts with 0. */
  const points = (told: number | undefined, period: BasketballMatchStatus) =>
    told ?? (matchStatus === period ? 0 : undefined)
  return {
    matchStatus,
    leagueId: info.leagueID,
    quarterCount: info.quarterCount,
    home: {
      score1: points(info.homeScore1, first),
      score2: points(info.homeScore2, second),
      score3: points(info.homeScore3, third),
      score4: points(info.homeScore4, fourth),
      scoreOT: points(info.homeScoreOT, overtime1),
    },
    away: {
      score1: points(info.awayScore1, first),
      score2: points(info.awayScore2, second),
      score3: points(info.awayScore3, third),
      score4: points(info.awayScore4, fourth),
      scoreOT: points(info.awayScoreOT, overtime1),
    },
    remainTime: info.remainTime,
    textLive: info.textLive,
  }
}
