import { timestampDate } from '@bufbuild/protobuf/wkt'
import type { OddsChangeModel } from '#/match_detail/odds/odds_change_model.ts'
import type { VqJcOddsDetail_VqJcOddsValue } from '#/match_detail_football/protos/lottery_odds_pb.ts'

export interface FootballJcOddsDetailModel extends OddsChangeModel {
  /** The number of goals that the home team is given. Undefined for odds without a handicap. */
  readonly rf?: number
}

export const toFootballJcOddsDetailModel = (
  change: VqJcOddsDetail_VqJcOddsValue,
): FootballJcOddsDetailModel => ({
  rf: change.rf,
  home: change.win,
  middle: change.draw,
  away: change.lose,
  time: change.changeTime ? timestampDate(change.changeTime) : new Date(0),
})
