import { useTexts } from '#/core/intl/texts.ts'
import { oddsCompanyTexts } from '#/match_detail/intl/odds_company_texts.ts'

/** The texts with the bookmakers' names, by the servers' numbers for the bookmakers. */
const names = new Map([
  [1, 'maDeBaOddsCompanyMacao'],
  [2, 'maDeBaOddsCompanyYisheng'],
  [3, 'maDeBaOddsCompanyCrown'],
  [8, 'maDeBaOddsCompanyBet365'],
  [31, 'maDeBaOddsCompanyWeiD'],
] as const)

/** The name of a bookmaker for a title. Only bookmakers in the live tabs have one; it is empty for all others. */
export function useCompanyName(companyId: number | undefined): string {
  const texts = useTexts(oddsCompanyTexts)
  const name = names.get(companyId as 1)
  return name ? texts[name] : ''
}
