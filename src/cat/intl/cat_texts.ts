/*
 * Holds the texts for each language, some of them functions that put a count into the sentence.
 * The zh_HK table starts as a copy of the simplified one, so a text without an entry of its own
 * there, such as catShare, stays as it is; en uses the simplified table unchanged.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  catInternalReference: (count: number) => `内参${count}`,
  catDetailRemainingContent: (count: number) => `查看余下${count}条内参`,
  catDetailTeamMiddle: '中立',
  catShareAppDesc: '即时比分 体育数据 赛事分析',
  catShareMoreInfo: '更多情报，尽在凯朗APP',
  // For screen readers.
  catShare: '分享',
}

/** The texts of the briefings on matches. */
export const catTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    catInternalReference: (count: number) => `內參${count}`,
    catDetailRemainingContent: (count: number) => `查看餘下${count}條內參`,
    catShareAppDesc: '即時比分，體育數據，賽事分析',
    catShareMoreInfo: '更多情報，盡在凱朗APP',
  },
  en: simplified,
})
