/*
 * Holds the short labels for rows of predictions and predictors, and the names of the sports for
 * the filters. The Hong Kong version lists only the texts whose characters differ; 足球 and 全部, for
 * example, come from the simplified ones.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  gusListPayButton: '查看',
  gusPayTimeText: '查看时间',
  gusFollowButton: '+关注',
  gusFollowedButton: '已关注',
  gusYourRanking: '你的排名',
  gusListSeriesWinText: '连胜',
  gusRecently: '近',
  // A count of 10 gives 近10. It has no Hong Kong entry, since 近 is the same there.
  gusRecentlyRecordCount: (count: number) => `近${count}`,
  gusRecommendFlag: '荐',
  gusUserDataNameHistorySeriesWin: '历史最高',
  gusUserDataNameRecentlyGuessCount: '近7天预测',
  gusUserDataNameRecentlyPayCount: '查看数',
  gusUserDataNameRecord: '战绩',
  gusUserDataNameTotal: '预测',
  gusUserDataNameWinRate: '胜率',
  gusUserRankingDataUnitCount: '次',
  gusUserListOnlyDisplayTodayHasGuess: '有预测',
  gusAllSport: '全部',
  gusFootball: '足球',
  gusBasketball: '篮球',
}

/** Predictions, and who makes them, in all lists. */
export const rowTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    gusPayTimeText: '查看時間',
    gusFollowButton: '+關注',
    gusFollowedButton: '已關注',
    gusListSeriesWinText: '連勝',
    gusRecommendFlag: '薦',
    gusUserDataNameHistorySeriesWin: '歷史最高',
    gusUserDataNameRecentlyGuessCount: '近7天預測',
    gusUserDataNameRecentlyPayCount: '查看數',
    gusUserDataNameRecord: '戰績',
    gusUserDataNameTotal: '預測',
    gusUserDataNameWinRate: '勝率',
    gusUserListOnlyDisplayTodayHasGuess: '有預測',
    gusBasketball: '籃球',
  },
  en: simplified,
})
