/*
 * Asks for the odds tab's data: handicap and over/under lists, general odds, penalty and card
 * odds, and odds on the winner. Most replies are protobuf messages, but those on the winner are
 * text that goes through decoders of their own. An `oddsId` from a list leads to the detail
 * requests, which also need the match.
 */
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { fromText } from '#/core/http/remote_service.ts'
import { MatchTabRemote, messageOf, payloadOf } from '#/match_detail/service/match_tab_remote.ts'
import type { LineOddsType } from '#/match_detail/type/line_odds_type.ts'
import {
  KellyOddsDecoder,
  OpOddsDecoder,
  OpOddsDetailDecoder,
} from '#/match_detail_football/odds/op_odds_decoders.ts'
import {
  IndexGeneralOdds_OneResponseSchema,
  PenaltyCardOddsSchema,
  VqMultiHandicapDetailPtoSchema,
  VqMultiHandicapPtoSchema,
} from '#/match_detail_football/protos/odds_pb.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

const { apk, txt } = HttpRequestUrlType

/**
 * Goals and corners share one numbering, 0 to 3, so the number alone tells the server which of
 * them is meant.
 */
const goalKinds = { [OddsType.asian]: 0, [OddsType.overUnder]: 1 }
const cornerKinds = { [OddsType.asian]: 2, [OddsType.overUnder]: 3 }

/** The requests of the odds tab. */
export class FootballOddsRemote extends MatchTabRemote {
  fetchLetGoalOverUnder(matchId: number, oddsType: LineOddsType, { isCorner = false, isHalf = false } = {}) {
    // Over/under on corners for the first half gives `oddskind=3` and `half=1`; with no options,
    // Asian odds give 0 and 0.
    return this.get(apk, '/Phone/FBOddsData/MultiHandicap.aspx', payloadOf(VqMultiHandicapPtoSchema), {
      scheid: matchId,
      oddskind: (isCorner ? cornerKinds : goalKinds)[oddsType],
      half: Number(isHalf),
    })
  }

  /** The changes of one bookmaker's odds. */
  fetchLetGoalOverUnderDetail(matchId: number, oddsId: number, oddsType: LineOddsType) {
    const read = payloadOf(VqMultiHandicapDetailPtoSchema)
    // Unlike the list, the detail takes no options: it sends a number from `goalKinds` and a fixed
    // `half=0`.
    return this.get(apk, '/Phone/FBOddsData/MultiHandicapDetail.aspx', read, {
      scheid: matchId,
      oddsid: oddsId,
      oddskind: goalKinds[oddsType],
      half: 0,
    })
  }

  getGeneralOdds(matchId: number) {
    const read = messageOf(IndexGeneralOdds_OneResponseSchema)
    return this.get(apk, '/phone/FBOddsData/GeneralOdds.aspx', read, { scheid: matchId })
  }

  getPenaltyCardOdds(matchId: number) {
    const read = messageOf(PenaltyCardOddsSchema)
    return this.get(apk, '/phone/FBOddsData/PenaltyCard.aspx', read, { scheid: matchId })
  }

  /** The odds on the winner. With `isKelly`, the Kelly figures take the place of the prices. */
  fetchOpOdds(matchId: number, isKelly = false) {
    // Both decoders read the same file, so the flag changes how the text is read and not what is
    // asked for. `decode` is taken off its object and must therefore work without a `this`.
    const { decode } = isKelly ? KellyOddsDecoder : OpOddsDecoder
    return this.get(txt, `/1x2/${matchId}.js`, fromText(decode))
  }

  fetchOpDetailOdds(matchId: number, oddsId: number) {
    // The parameters are written `ScheID` and `OddsID` at this address, unlike the lower-case
    // names used above.
    const read = fromText((text) => OpOddsDetailDecoder.decode(text))
    return this.get(txt, '/phone/1x2EuroDetail.aspx', read, { ScheID: matchId, OddsID: oddsId })
  }
}
