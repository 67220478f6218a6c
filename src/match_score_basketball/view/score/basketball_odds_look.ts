import type { OddsLook } from '#/match/score_kit/row/odds_lines.tsx'
import { OddsCompany } from '#/match/type/odds_company.ts'
import { BasketbalOddsDetails } from '#/match_score_basketball/other_routes.ts'

export const basketballOddsLook: OddsLook = {
  typesOf: ({ oddsTypeList }) => oddsTypeList,
  handicapText: (_type, handicap) => String(Number(handicap.toFixed(2))),
  pageOf: (matchId, type, companyId) =>
    companyId === OddsCompany.jz ? undefined : new BasketbalOddsDetails(matchId, type, companyId),
}
