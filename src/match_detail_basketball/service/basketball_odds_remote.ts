/*
 * Asks for the odds of a match, as lists and as the history of one entry. All requests go to the
 * same kind of host, and each reply is unwrapped from an envelope before its schema is applied. A
 * history needs the match id as well as the odds id.
 */
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import type { HttpFields } from '#/framework/vq_http/http_message.ts'
import { MatchTabRemote, payloadOf } from '#/match_detail/service/match_tab_remote.ts'
import type { LineOddsType } from '#/match_detail/type/line_odds_type.ts'
import { VqLqSbDetailSchema } from '#/match_detail_basketball/protos/odds_detail_pb.ts'
import {
  VqEuroAllOddsSchema,
  VqEuroOddsDetailSchema,
  VqMultiHandicapSchema,
  VqMultiOddsDetailSchema,
} from '#/match_detail_basketball/protos/odds_pb.ts'
import { withoutCrown } from '#/match_detail_basketball/service/without_crown.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

const { apk } = HttpRequestUrlType

/**
 * The two line requests number the odds in their own way: asian is 0 here, while
 * `fetchOddsDetails` sends the value of `OddsType`, where asian is 1. The numberings must not be
 * mixed.
 */
const kinds = { [OddsType.asian]: 0, [OddsType.overUnder]: 1 }

/** The requests of the odds tab, and of the page with the changes of one bookmaker's odds. */
export class BasketballOddsRemote extends MatchTabRemote {
  /** `period` has the fields that name the part of the match. */
  fetchLetGoalOverUnder(matchId: number, oddsType: LineOddsType, period: HttpFields = {}) {
    // `period` is spread last, so `{ section: 2 }` adds `section=2`, and a field named like one
    // above would replace it. The empty default adds nothing.
    return this.get(apk, '/Phone/BBOddsData/MultiHandicap.aspx', payloadOf(VqMultiHandicapSchema), {
      scheid: matchId,
      oddskind: kinds[oddsType],
      ...period,
    })
  }

  fetchLetGoalOverUnderDetail(
    matchId: number,
    oddsId: number,
    oddsType: LineOddsType,
    period: HttpFields = {},
  ) {
    const read = payloadOf(VqMultiOddsDetailSchema)
    return this.get(apk, '/phone/bboddsdata/multihandicapdetail.aspx', read, {
      scheid: matchId,
      oddskind: kinds[oddsType],
      oddsid: oddsId,
      ...period,
    })
  }

  fetchOpOdds(language: LanguageType, matchId: number) {
    return this.get(apk, '/Phone/lq1x2.aspx', payloadOf(VqEuroAllOddsSchema), {
      id: matchId,
      v: 1,
      lang: withoutCrown(language),
    })
  }

  fetchOpOddsDetail(matchId: number, oddsId: number) {
    return this.get(apk, '/phone/bboddsdata/eurooddsdetail.aspx', payloadOf(VqEuroOddsDetailSchema), {
      scheid: matchId,
      oddsid: oddsId,
    })
  }

  /**
   * `isHalf` has three states: undefined leaves the field out, false is sent as 0 and true as 1.
   * The check for undefined has to come first, since `Number(undefined)` is NaN.
   */
  fetchOddsDetails(
    matchId: number,
    oddsType: OddsType,
    { isHalf, section, companyId }: { isHalf?: boolean; section?: number; companyId?: number } = {},
  ) {
    return this.get(apk, '/phone/LqAnalyOddsDetail.aspx', payloadOf(VqLqSbDetailSchema), {
      scheid: matchId,
      oddsType,
      isHalf: isHalf === undefined ? undefined : Number(isHalf),
      section,
      asianCId: companyId,
    })
  }
}
