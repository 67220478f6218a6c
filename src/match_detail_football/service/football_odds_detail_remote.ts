/*
 * Asks for the history of odds at one bookmaker, for goals, corners and the lottery, and for the
 * data of the corner page. The same type of odds is written as a different number depending on the
 * address, so the methods either translate it through a table or send it as it is. Optional
 * settings fall back to the full match and, except for `fetchCornerOdds`, to no bookmaker at all.
 */
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import { getIdPath12 } from '#/match_detail/service/match_folder.ts'
import { MatchTabRemote, messageOf, payloadOf } from '#/match_detail/service/match_tab_remote.ts'
import type { LineOddsType } from '#/match_detail/type/line_odds_type.ts'
import {
  VqCornerDatasSchema,
  VqCornerOddsSchema,
  VqCornerScheSchema,
} from '#/match_detail_football/protos/corner_odds_pb.ts'
import { VqJcOddsDetailSchema } from '#/match_detail_football/protos/lottery_odds_pb.ts'
import { VqLTSOddsDetailSchema } from '#/match_detail_football/protos/odds_detail_pb.ts'
import { fileLanguages } from '#/match_detail_football/service/file_language.ts'
import type { FootballJcOddsType } from '#/pages/type/football_jc_odds_type.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

const { apk, pcf, txt } = HttpRequestUrlType

/**
 * These numbers belong to `AnalyOddsDetail.aspx` alone. The odds tab has tables with the same
 * names but other values, so they can't be merged.
 */
const goalKinds = { [OddsType.asian]: 1, [OddsType.overUnder]: 2, [OddsType.europe]: 4 }
/**
 * Both tables contain 4: European odds on goals and over/under on corners. The requests then
 * differ only in `ver` and `json`.
 */
const cornerKinds = { [OddsType.asian]: 3, [OddsType.overUnder]: 4 }
const defaultCornerCompany = 8

interface Bookmaker {
  /**
   * Without a value, the parameter is left out of the address.
   */
  readonly companyId?: number
  readonly isHalf?: boolean
}

/** The requests of the pages with the changes of one bookmaker's odds. */
export class FootballOddsDetailRemote extends MatchTabRemote {
  fetchSBOddsDetail(matchId: number, oddsType: OddsType, { companyId, isHalf = false }: Bookmaker = {}) {
    // For European odds of bookmaker 3, the table gives `oddsType=4`, and the missing `isHalf`
    // becomes 0.
    return this.get(apk, '/phone/AnalyOddsDetail.aspx', payloadOf(VqLTSOddsDetailSchema), {
      scheid: matchId,
      oddsType: goalKinds[oddsType],
      isHalf: Number(isHalf),
      ver: 'V2',
      companyId,
    })
  }

  /** The changes of a bookmaker's odds on corners. */
  fetchSBCornerOddsDetail(
    matchId: number,
    oddsType: LineOddsType,
    { companyId, isHalf = false }: Bookmaker = {},
  ) {
    return this.get(apk, '/phone/AnalyOddsDetail.aspx', payloadOf(VqLTSOddsDetailSchema), {
      scheid: matchId,
      oddsType: cornerKinds[oddsType],
      isHalf: Number(isHalf),
      json: 0,
      ver: 2025,
      companyId,
    })
  }

  fetchJcOddsDetail(matchId: number, oddsType: FootballJcOddsType) {
    // The type is sent as its own number, with no table in between.
    return this.get(apk, '/phone/AnalyJcOddsDetail.aspx', payloadOf(VqJcOddsDetailSchema), {
      scheid: matchId,
      oddsType,
    })
  }

  fetchCornerOdds(
    language: LanguageType,
    matchId: number,
    oddsType: LineOddsType,
    companyId: number = defaultCornerCompany,
  ) {
    // `kind` is the plain number of the type, so Asian odds are 1 here but 3 in
    // `fetchSBCornerOddsDetail`. Without a bookmaker, `cid` is 8.
    return this.get(apk, '/phone/cornerdetail.aspx', payloadOf(VqCornerOddsSchema), {
      sid: matchId,
      kind: oddsType,
      lang: language,
      v: 1,
      cid: companyId,
    })
  }

  fetchCornerOddsHeader(language: LanguageType, matchId: number) {
    // The folders come from the leading digits here: match 1234567 is under "1/23", not "76/54" as
    // in the analysis files.
    const path = `/phone/txt/lastcornersche/${fileLanguages[language]}/${getIdPath12(matchId)}.txt`
    return this.get(txt, path, messageOf(VqCornerScheSchema))
  }

  fetchCornerOddsTrend(language: LanguageType, matchId: number, oddsType: LineOddsType) {
    // The type is part of the folder's name, so over/under reads from "lastcorners2". The file is
    // asked for from `pcf`, while the header above comes from `txt`.
    const path = `/phone/txt/lastcorners${oddsType}/${fileLanguages[language]}/${getIdPath12(matchId)}.txt`
    return this.get(pcf, path, messageOf(VqCornerDatasSchema))
  }
}
