import { defineTexts } from '#/core/intl/texts.ts'

/** These names have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  maDeBaOddsCompanyMacao: '澳*',
  maDeBaOddsCompanyYisheng: '易胜',
  maDeBaOddsCompanyCrown: 'Crow*',
  maDeBaOddsCompanyBet365: '365',
  maDeBaOddsCompanyWeiD: '韦D',
}

/** The names of the bookmakers in titles of pages. */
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
