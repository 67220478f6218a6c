import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  gusGameHasGuessText: '有推荐',
  gusListInjuryTimeLabel: '补',
  filter: '筛选',
  gusGameFilterEmptySelectLeagueTips: '至少要选择一个赛事',
}

/** The texts of the matches of the day and of their filter. */
export const gameTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    gusGameHasGuessText: '有推薦',
    gusListInjuryTimeLabel: '補',
    filter: '篩選',
    gusGameFilterEmptySelectLeagueTips: '至少要選擇一個賽事',
  },
  en: simplified,
})
