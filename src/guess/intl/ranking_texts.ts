/*
 * Holds the tab titles of the rankings, where the Hong Kong version replaces just two, as the
 * other three are written alike in both scripts.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  gusUserRankingTabWinRateWeek: '周榜',
  gusUserRankingTabWinRateMonth: '月榜',
  gusUserRankingTabWinRateSeason: '季榜',
  gusUserRankingTabSeriesWin: '连胜',
  gusUserRankingTabPopularity: '人气',
}

/** The texts of the rankings of predictors. */
export const rankingTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    gusUserRankingTabSeriesWin: '連勝',
    gusUserRankingTabPopularity: '人氣',
  },
  en: simplified,
})
