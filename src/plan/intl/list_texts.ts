/*
 * Names the filters and rankings of the plan lists, with the simplified set as the base of all
 * three locales. In zh_HK the overrides must follow the spread, or the simplified wording would
 * win; planRankProfit is inherited as it stands.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  planHomeFilterRecommend: '推荐',
  planHomeFilterWinRate: '胜率',
  planHomeFilterContinuousRed: '连红',
  planHomeFilterLastChance: '末班车',
  planHomeFilterLastChanceBadge: '尾单·限时',
  planRankProfit: '7天盈利',
  planRankStraightWin: '连红榜',
  planBoughtFilterNotComplete: '进行中',
  planBoughtFilterComplete: '已完结',
}

/** The texts of the lists of plans, and of their filters. */
export const listTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    planHomeFilterRecommend: '推薦',
    planHomeFilterWinRate: '勝率',
    planHomeFilterContinuousRed: '連紅',
    planHomeFilterLastChance: '末班車',
    planHomeFilterLastChanceBadge: '尾單·限時',
    planRankStraightWin: '連紅榜',
    planBoughtFilterNotComplete: '進行中',
    planBoughtFilterComplete: '已完結',
  },
  en: simplified,
})
