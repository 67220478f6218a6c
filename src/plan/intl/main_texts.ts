/*
 * Holds the title, tab names and header labels of the plans' home page. The zh_HK set inherits the
 * simplified entries that it doesn't override, such as '盈利榜' and '每期', and en is the simplified
 * set itself.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  planMainTitle: '计划单',
  planHomeTabRecommend: '首页',
  planHomeTabRank: '盈利榜',
  planHomeTabFollow: '关注',
  planHomeTabBought: '已购买',
  planHomeRankBadge: '严选',
  planHeaderOneIssue: '一期',
  planHeaderPerIssue: '每期',
  // The number stands between two "#", so 3 gives '#3# 场'.
  planHeaderMatchCountPerIssue: (count: number) => `#${count}# 场`,
  planHeaderRule: '规则',
  planConfigActivity: '活动',
}

/** The texts of the plans' home page. */
export const mainTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    planMainTitle: '計劃單',
    planHomeTabRecommend: '首頁',
    planHomeTabFollow: '關注',
    planHomeTabBought: '已購買',
    planHomeRankBadge: '嚴選',
    planHeaderMatchCountPerIssue: (count: number) => `#${count}# 場`,
    planHeaderRule: '規則',
    planConfigActivity: '活動',
  },
  en: simplified,
})
