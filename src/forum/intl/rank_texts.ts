/*
 * Holds the labels of the rankings by locale; zh_HK inherits "足球" and "近10天被查看", which need no
 * conversion.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  forumRankTypeOfPopular: '人气',
  forumRankTypeOfFootball: '足球',
  forumRankTypeOfBasketball: '篮球',
  forumRankWinRate: '胜率',
  forumRankLast10DayCheckedNumber: '近10天被查看',
  // 5 gives "近10天#5#场", so a translation has to keep both "#" around the number.
  forumRankLast10DayPublishNumber: (count: number) => `近10天#${count}#场`,
}

/** The texts of the rankings. The part between two "#" is highlighted. */
export const rankTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    forumRankTypeOfPopular: '人氣',
    forumRankTypeOfBasketball: '籃球',
    forumRankWinRate: '勝率',
    forumRankLast10DayPublishNumber: (count: number) => `近10天#${count}#場`,
  },
  en: simplified,
})
