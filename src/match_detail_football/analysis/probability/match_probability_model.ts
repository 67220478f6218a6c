/*
 * Converts the protobuf messages about earlier matches with the same odds into readonly models for
 * the views. There are two ways in: `toProbabilityData` serves the analysis tab, and
 * `toMatchProbabilityDetailListModel` serves the detail page, which also needs the matches
 * themselves. Numbers that stand for a choice go through the `of` lookups, and an unknown one
 * becomes undefined instead of failing. Such entries stay in the models, and the views leave them
 * out by comparing with the choices they know.
 */
import { timestampDate } from '@bufbuild/protobuf/wkt'
import {
  type MatchProbabilityDetailOddsModel,
  toMatchProbabilityDetailOddsModel,
} from '#/match_detail_football/analysis/bookmaker_odds_model.ts'
import {
  MatchProbabilityKind,
  ProbabilityOddsType,
  StatisticCount,
} from '#/match_detail_football/analysis/probability/match_probability_types.ts'
import type {
  VqMatchProbability,
  VqMatchProbability_VqProbabilityData,
  VqMatchProbability_VqProbabilityData_VqDetail,
  VqMatchProbability_VqProbabilityData_VqProbDataStatistic,
  VqMatchProbabilityAnalysis_VqProbabilityData,
} from '#/match_detail_football/protos/match_probability_pb.ts'

/** How earlier matches with the same odds ended. The fields with "Scale" are percentages. */
export interface ProbDataStatistic {
  /**
   * Undefined for a number that the app doesn't know. Such a statistic never equals a chosen
   * count, so it is not shown.
   */
  readonly countType: StatisticCount | undefined
  /**
   * How many matches the shares rest on. With 0 the view shows dashes, because a share of no
   * matches says nothing.
   */
  readonly count: number
  /**
   * A share of 33.3 means 33.3%, not 0.333, so the view adds the sign without multiplying.
   */
  readonly winScale: number
  readonly drawScale: number
  readonly lossScale: number
}

/** The results for one bookmaker's odds, as the analysis tab shows them. */
export interface ProbabilityData {
  readonly companyName: string
  readonly companyId: number
  /**
   * A flat list with the leagues and the odds type side by side. The widget searches it for the
   * pair it needs, so the order doesn't matter unless a pair occurs twice, when the first one
   * counts.
   */
  readonly typeDatas: readonly ProbabilityTypeData[]
}

export interface ProbabilityTypeData {
  readonly kind: MatchProbabilityKind | undefined
  readonly oddsType: ProbabilityOddsType | undefined
  readonly probStatistics: readonly ProbDataStatistic[]
}

/**
 * The bookmakers' results for one choice of leagues, which is one tab of the detail page.
 */
export interface MatchProbabilityDetailListModel {
  readonly kind: MatchProbabilityKind | undefined
  readonly list: readonly MatchProbabilityDetailModel[]
}

/** The results for one bookmaker and one kind of odds, with the matches. */
export interface MatchProbabilityDetailModel {
  /**
   * There is no id here, so the detail page uses the name as the key of its rows. It should be
   * unique within one list and odds type.
   */
  readonly companyName: string
  readonly oddsType: ProbabilityOddsType | undefined
  /** The latest match comes first. */
  readonly details: readonly MatchProbabilityDetailMatchModel[]
  readonly probStatistics: readonly ProbDataStatistic[]
}

/**
 * One earlier match as a row of the table. `scheduleId` is both the key of the row and the id with
 * which the page of that match is opened.
 */
export interface MatchProbabilityDetailMatchModel {
  readonly scheduleId: number
  readonly leagueName: string
  readonly homeTeam: string
  readonly awayTeam: string
  readonly homeScore: number
  readonly awayScore: number
  /**
   * Holds the opening and the latest prices, both of which the table shows.
   */
  readonly odds: MatchProbabilityDetailOddsModel
  /** The result in the words of the server. */
  readonly result: string
  readonly matchTime: Date
}

/**
 * Drops nothing: an entry of kind 1, for example, is kept with an undefined `kind`.
 */
export const toProbabilityData = ({
  companyName,
  companyId,
  typeDatas,
}: VqMatchProbabilityAnalysis_VqProbabilityData): ProbabilityData => ({
  companyName,
  companyId,
  typeDatas: typeDatas.map(({ kind, oddsType, probStatistics }) => ({
    kind: MatchProbabilityKind.of(kind),
    oddsType: ProbabilityOddsType.of(oddsType),
    probStatistics: probStatistics.map(toProbDataStatistic),
  })),
})

/**
 * Converts the list for one choice of leagues. The page drops lists with an undefined kind when it
 * makes its tabs.
 */
export const toMatchProbabilityDetailListModel = ({
  kind,
  probabilityDatas,
}: VqMatchProbability): MatchProbabilityDetailListModel => ({
  kind: MatchProbabilityKind.of(kind),
  list: probabilityDatas.map(toMatchProbabilityDetailModel),
})

const toMatchProbabilityDetailModel = ({
  companyName,
  oddsType,
  details,
  probStatistics,
}: VqMatchProbability_VqProbabilityData): MatchProbabilityDetailModel => ({
  companyName,
  oddsType: ProbabilityOddsType.of(oddsType),
  details: details.map(toMatchProbabilityDetailMatchModel),
  probStatistics: probStatistics.map(toProbDataStatistic),
})

/**
 * Copies the fields one by one, so nothing else of the message reaches the views. A match without
 * a time gets the start of 1970, which keeps `matchTime` a `Date` for the views that format it.
 */
const toMatchProbabilityDetailMatchModel = (
  match: VqMatchProbability_VqProbabilityData_VqDetail,
): MatchProbabilityDetailMatchModel => ({
  scheduleId: match.scheduleId,
  leagueName: match.leagueName,
  homeTeam: match.homeTeam,
  awayTeam: match.awayTeam,
  homeScore: match.homeScore,
  awayScore: match.awayScore,
  odds: toMatchProbabilityDetailOddsModel(match.odds),
  result: match.result,
  matchTime: match.matchTime ? timestampDate(match.matchTime) : new Date(0),
})

/**
 * Used for the statistics of both messages, so the tab and the detail page treat unknown counts
 * alike.
 */
const toProbDataStatistic = ({
  countType,
  count,
  winScale,
  drawScale,
  lossScale,
}: VqMatchProbability_VqProbabilityData_VqProbDataStatistic): ProbDataStatistic => ({
  countType: StatisticCount.of(countType),
  count,
  winScale,
  drawScale,
  lossScale,
})
