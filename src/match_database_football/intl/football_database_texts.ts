import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  maDaFoMainInternationalMatch: '国际赛事',
}

/** The texts on the home of the football database. */
export const footballDatabaseTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDaFoMainInternationalMatch: '國際賽事',
  },
  en: simplified,
})
