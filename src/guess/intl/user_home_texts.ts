/*
 * Holds the labels for a predictor's statistics and one sentence that sums up the recent record.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  gusUserHomeExpertText: '高手',
  // Asterisks enclose each inserted number, and both versions keep these pairs. The values 5, 3, 6
  // and 1 give 近7天共*5*场, 当前*3*连胜 and 近10胜*6*走*1*. All four are plain numbers, so the compiler
  // won't notice a wrong order.
  gusUserHomeRecordText: (count: number, streak: number, wins: number, draws: number) =>
    `近7天共*${count}*场  当前*${streak}*连胜  近10胜*${wins}*走*${draws}*`,
  gusUserHomeDataNameFans: '粉丝',
  gusUserHomeDataNameRanking: '周/月排名',
  gusUserHomeDataNameWeekWinRate: '周胜率',
  gusUserHomeDataNameMonthWinRate: '月胜率',
  gusUserHomeDataNameSeasonWinRate: '季胜率',
  gusUserHomeDataNameWeekWinRanking: '周排名',
  gusUserHomeDataNameMonthWinRanking: '月排名',
  gusUserHomeDataNameSeasonWinRanking: '季排名',
  gusMyGuessPageTitle: '我的预测',
}

/** The texts of a predictor's page, and of the page with the user's own predictions. */
export const userHomeTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    gusUserHomeRecordText: (count: number, streak: number, wins: number, draws: number) =>
      `近7天共*${count}*場  當前*${streak}*連勝  近10勝*${wins}*走*${draws}*`,
    gusUserHomeDataNameFans: '粉絲',
    gusUserHomeDataNameWeekWinRate: '周勝率',
    gusUserHomeDataNameMonthWinRate: '月勝率',
    gusUserHomeDataNameSeasonWinRate: '季勝率',
    gusMyGuessPageTitle: '我的預測',
  },
  en: simplified,
})
