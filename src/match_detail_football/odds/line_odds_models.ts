/*
 * Converts the protobuf messages for handicap and over/under odds into the models that the views
 * use. One path reads the current lines of a bookmaker, the others read single changes from two
 * kinds of history. Both histories end in the same model, and each has a map from its own enum to
 * FootballSBOddsType.
 */
import { timestampDate } from '@bufbuild/protobuf/wkt'
import type {
  LetGoalOverUnderOddsItemModel,
  LetGoalOverUnderOddsModel,
} from '#/match_detail/odds/let_goal_over_under_odds_model.ts'
import { type OddsChangeModel, timeOfChange } from '#/match_detail/odds/odds_change_model.ts'
import {
  type VqOddsDetailItem,
  VqOddsDetailItem_VqEnumDetailType,
} from '#/match_detail_football/protos/odds_detail_pb.ts'
import {
  VqMultiHandicapDetailPto_VqKind,
  type VqMultiHandicapDetailPto_VqOddsDetail,
  type VqMultiHandicapPto_VqMultiCompanies,
  type VqMultiHandicapPto_VqMultiOddsDetail,
} from '#/match_detail_football/protos/odds_pb.ts'

export enum FootballSBOddsType {
  /** A change during the match. */
  score = 0,
  early = 1,
  /**
   * Stands for `REAL` in the history of a line and for `Live` in that of a bookmaker.
   */
  live = 2,
}

/**
 * Adds the kind, by which the history labels its rows and folds away those from the match.
 */
export interface FootballSBOddsDetailModel extends OddsChangeModel {
  readonly type: FootballSBOddsType
}

/** Reads the lines of a bookmaker. The name is Chinese in every language. */
export const toLetGoalOverUnderOddsModel = ({
  companyId,
  nameCn,
  details,
}: VqMultiHandicapPto_VqMultiCompanies): LetGoalOverUnderOddsModel => ({
  companyId,
  companyName: nameCn,
  details: details.map(toLetGoalOverUnderOddsDetailModel),
})

/**
 * The fields with `first` hold the opening figures, the others the current ones. `oddsId` is what
 * a later request for the history of this line needs.
 */
const toLetGoalOverUnderOddsDetailModel = (
  line: VqMultiHandicapPto_VqMultiOddsDetail,
): LetGoalOverUnderOddsItemModel => ({
  oddsId: line.oddsId,
  num: line.num,
  firstHomeOdds: line.firstHomeOdds,
  firstDrawOdds: line.firstDrawOdds,
  firstAwayOdds: line.firstAwayOdds,
  homeOdds: line.homeOdds,
  drawOdds: line.drawOdds,
  awayOdds: line.awayOdds,
})

const { EARLY, REAL } = VqMultiHandicapDetailPto_VqKind
/**
 * Kinds that aren't in the map become `score` in the converter, so an unknown number never fails.
 */
const typeOfKind = new Map([
  [EARLY, FootballSBOddsType.early],
  [REAL, FootballSBOddsType.live],
])

/** Reads a change from the history of one line, which has neither minute nor score. */
export const toFootballSBOddsDetailModel = (
  change: VqMultiHandicapDetailPto_VqOddsDetail,
): FootballSBOddsDetailModel => ({
  home: change.homeOdds,
  middle: change.drawOdds,
  away: change.awayOdds,
  time: timeOfChange(change.modifyTime),
  type: typeOfKind.get(change.kind) ?? FootballSBOddsType.score,
})

const { Early, Live } = VqOddsDetailItem_VqEnumDetailType
/**
 * A map of its own, because this history has another enum whose numbers needn't agree with those
 * of the line history.
 */
const typeOfDetail = new Map([
  [Early, FootballSBOddsType.early],
  [Live, FootballSBOddsType.live],
])

/** Reads a change from the history of a bookmaker. */
export const itemToFootballSBOddsDetailModel = (item: VqOddsDetailItem): FootballSBOddsDetailModel => ({
  home: item.odds?.homeOdds ?? 0,
  middle: item.odds?.drawOdds ?? 0,
  away: item.odds?.awayOdds ?? 0,
  time: item.modifyTime ? timestampDate(item.modifyTime) : new Date(0),
  minute: item.happenTime,
  score: `${item.homeScore}:${item.guestScore}`,
  isClosed: item.isClosed,
  type: typeOfDetail.get(item.detailType) ?? FootballSBOddsType.score,
})
