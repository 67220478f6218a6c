/*
 * Gives the shared odds rows what is particular to football: the kinds of odds to show, the
 * wording of a handicap, and the page that belongs to a kind of odds. The company decides about
 * both the kinds and the page.
 */
import { OddsDisplayHelper } from '#/match/helper/odds_display_helper.ts'
import { OddsCompany } from '#/match/type/odds_company.ts'
import type { OddsLinesLook } from '#/match_score/row/odds_lines.tsx'
import {
  FootballJcOddsDetail,
  FootballMatchDetail,
  FootballSBOddsDetail,
} from '#/pages/match_detail_football.ts'
import { FootballJcOddsType } from '#/pages/type/football_jc_odds_type.ts'
import { MatchDetailTabType } from '#/pages/type/match_detail_tab_type.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

const { asian, europe } = OddsType

export const footballOddsLook: OddsLinesLook = {
  // For `jz` the order is fixed, whatever the order in the setting: [asian, overUnder, europe]
  // becomes [europe, asian]. Other companies keep the list as it is.
  typesOf: ({ companyId, oddsTypeList }) =>
    companyId === OddsCompany.jz
      ? [europe, asian].filter((type) => oddsTypeList.includes(type))
      : oddsTypeList,
  handicapText: (type, handicap, language) =>
    OddsDisplayHelper.convertHandicapToMixDisplayText(type, language, handicap),
  pageOf(matchId, type, companyId) {
    if (companyId === OddsCompany.jz) {
      const { rf, spf } = FootballJcOddsType
      // `typesOf` lets only two kinds through for `jz`, so whatever is not `europe` is taken as
      // `rf`.
      return new FootballJcOddsDetail({ matchId, oddsType: type === europe ? spf : rf })
    }
    // The lottery on single matches is no bookmaker and has no page of its own.
    if (companyId === OddsCompany.bd)
      return new FootballMatchDetail({ matchId, defaultTab: MatchDetailTabType.odds, defaultOddsType: type })
    return new FootballSBOddsDetail({ matchId, oddsType: type, companyId })
  },
}
