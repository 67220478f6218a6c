import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  hubInternalNews: (count: number) => `绝密内参${count}条`,
  hubMainProspectArticleLabel: (count: number) => `共${count}位专家分析`,
  hubNewDetailBrowser: (count: number) => `已有${count}人浏览`,
  hubNewDetailPublish: '发布',
  hubNewsDetailAgreement:
    '本文仅代表作者观点，如有违规或侵权等，请通过App内“我的-反馈建议” 联系我们，平台将及时处理。',
  hubNewsTodayText: '今天',
  hubNewsYesterdayText: '昨天',
  hubTitle: '球迷圈',
  // For screen readers.
  report: '举报',
}

/** The texts of the hub: news, hot matches and chat rooms. */
export const hubTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    hubInternalNews: (count: number) => `絕密內參${count}條`,
    hubMainProspectArticleLabel: (count: number) => `共${count}位專家分析`,
    hubNewDetailBrowser: (count: number) => `已有${count}人瀏覽`,
    hubNewDetailPublish: '發佈',
    hubNewsDetailAgreement:
      '本文僅代表作者觀點，如有違規或侵權等，請通過App內“我的-反饋建議” 聯繫我們，平臺將及時處理。',
    report: '舉報',
  },
  en: simplified,
})
