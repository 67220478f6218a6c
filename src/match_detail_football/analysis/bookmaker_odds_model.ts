import type { BookmakerOdds } from '#/match_detail/odds/bookmaker_odds.ts'
import type { VqSbPreviousOdds } from '#/match_detail_football/protos/analysis_pb.ts'
import type { VqOddsCommonFormat } from '#/match_detail_football/protos/match_probability_pb.ts'

/** The kinds of odds, in the order of their rows. */
export enum FootballAnalysisCrownOddsType {
  europe = 0,
  handicap = 1,
  overUnder = 2,
}

export interface FootballAnalysisCrownOddsModel extends BookmakerOdds {
  readonly type: FootballAnalysisCrownOddsType
}

/** The odds on an earlier match that began with the same odds. */
export interface MatchProbabilityDetailOddsModel extends BookmakerOdds {
  readonly companyId: number
}

const oddsOf = (odds?: VqOddsCommonFormat): BookmakerOdds => ({
  firstHomeOdds: odds?.firstHomeOdds ?? 0,
  firstDrawOdds: odds?.firstDrawOdds ?? 0,
  firstAwayOdds: odds?.firstAwayOdds ?? 0,
  homeOdds: odds?.homeOdds ?? 0,
  drawOdds: odds?.drawOdds ?? 0,
  awayOdds: odds?.awayOdds ?? 0,
})

/** The odds in the order of their rows. Kinds that the app doesn't know are left out. */
export const toFootballAnalysisCrownOddsModels = ({
  sbOdds,
}: VqSbPreviousOdds): readonly FootballAnalysisCrownOddsModel[] =>
  sbOdds
    .filter(({ kind }) => FootballAnalysisCrownOddsType[kind] !== undefined)
    .map(({ kind, odds }) => ({ type: kind as number, ...oddsOf(odds) }))
    .toSorted((a, b) => a.type - b.type)

export const toMatchProbabilityDetailOddsModel = (
  odds?: VqOddsCommonFormat,
): MatchProbabilityDetailOddsModel => ({ companyId: odds?.companyId ?? 0, ...oddsOf(odds) })
