import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  viewGuideFinishButton: '知道了',
  viewGuideNextButton: '下一步',
  viewGuidePiazzaEntranceBarTips1: '价值观点\u00a0/\u00a0前瞻，',
  viewGuidePiazzaEntranceBarTips2: '全在这儿',
  viewGuideProspectBarItemTips1: '内容升级！红单信息已移至',
  viewGuideProspectBarItemTips2: '【广场】',
  viewGuideSkipButton: '跳过',
  viewNativeAdClose: (seconds: number) => `关闭 | ${seconds}`,
}

/** The shared views': adverts and guides. */
export const viewTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    viewGuideFinishButton: '知道了',
    viewGuideNextButton: '下一步',
    viewGuidePiazzaEntranceBarTips1: '價值觀點\u00a0/\u00a0前瞻，',
    viewGuidePiazzaEntranceBarTips2: '全在這兒',
    viewGuideProspectBarItemTips1: '內容陞級！紅單信息已移至',
    viewGuideProspectBarItemTips2: '【廣場】',
    viewGuideSkipButton: '跳過',
    viewNativeAdClose: (seconds) => `關閉 | ${seconds}`,
  },
  en: simplified,
})
