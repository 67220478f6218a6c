/*
 * Tells the shared odds lines which odds types to show, how to write a handicap and which page a
 * tap opens.
 */
import { OddsCompany } from '#/match/type/odds_company.ts'
import type { OddsLinesLook } from '#/match_score/row/odds_lines.tsx'
import { BasketbalOddsDetails } from '#/pages/match_detail_basketball.ts'

export const basketballOddsLook: OddsLinesLook = {
  typesOf: ({ oddsTypeList }) => oddsTypeList,
  // At most two decimals, without trailing zeros: -3.50 reads "-3.5".
  handicapText: (_type, handicap) => String(Number(handicap.toFixed(2))),
  // The company jz gets no page.
  pageOf: (matchId, type, companyId) =>
    companyId === OddsCompany.jz
      ? undefined
      : new BasketbalOddsDetails({ matchId, oddsType: type, companyId }),
}
