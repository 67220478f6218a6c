import { defineTexts } from '#/core/intl/texts.ts'

/** Also shown in English, which has no names of its own for these. */
const simplified = {
  maDeBaOddsCompanyMacao: '澳*',
  maDeBaOddsCompanyYisheng: '易胜',
  maDeBaOddsCompanyCrown: 'Crow*',
  maDeBaOddsCompanyBet365: '365',
  maDeBaOddsCompanyWeiD: '韦D',
}

/** The bookmakers in the titles of pages. */
export const oddsCompanyTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDeBaOddsCompanyMacao: '澳*',
    maDeBaOddsCompanyYisheng: '易勝',
    maDeBaOddsCompanyCrown: 'Crow*',
    maDeBaOddsCompanyBet365: '365',
    maDeBaOddsCompanyWeiD: '韋D',
  },
  en: simplified,
})
