import { defineTexts } from '#/core/intl/texts.ts'

/** Also shown in English, which has no words of its own for these. */
const simplified = {
  maDaFoMainInternationalMatch: '国际赛事',
}

/** On the home of the football database. */
export const footballDatabaseTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDaFoMainInternationalMatch: '國際賽事',
  },
  en: simplified,
})
