import { useTexts } from '#/core/intl/texts.ts'
import { oddsCompanyTexts } from '#/match_detail/intl/odds_company_texts.ts'

/** By the numbers that the servers know them by. */
const names = new Map([
  [1, 'maDeBaOddsCompanyMacao'],
  [2, 'maDeBaOddsCompanyYisheng'],
  [3, 'maDeBaOddsCompanyCrown'],
  [8, 'maDeBaOddsCompanyBet365'],
  [31, 'maDeBaOddsCompanyWeiD'],
] as const)

/** For a title. Only those that the live tabs offer have a name; it is empty for any other. */
export function useCompanyName(companyId: number | undefined): string {
  const texts = useTexts(oddsCompanyTexts)
  const name = names.get(companyId as 1)
  return name ? texts[name] : ''
}
