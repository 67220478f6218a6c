/*
 * Defines the title and tabs of the author rankings per locale, with the simplified texts as the
 * base.
 */
import { defineTexts } from '#/core/intl/texts.ts'

/**
 * The `zh_HK` texts are not always a change of script: 盈利 becomes 獲利, a different word.
 */
const simplified = {
  prPopularRankingTabBasketball: '篮球',
  prPopularRankingTabFootball: '足球',
  prRankTitle: '观点大咖',
  prRankTypeHit: '命中',
  prRankTypePopular: '人气',
  prRankTypeProfit: '盈利',
  prRankTypeRedGuest: '带红',
  prRankTypeStraightWin: '连红',
}

/** The texts of the rankings of authors. */
export const rankTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    prPopularRankingTabBasketball: '籃球',
    prRankTitle: '觀點大咖',
    prRankTypePopular: '人氣',
    prRankTypeProfit: '獲利',
    prRankTypeRedGuest: '帶紅',
    prRankTypeStraightWin: '連紅',
  },
  en: simplified,
})
