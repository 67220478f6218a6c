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
  viewCouponBadge: '特惠',
  // Read aloud, never shown.
  viewAdvert: '广告',
  viewClose: '关闭',
  viewFloatingWindows: '浮窗',
  viewMessages: '消息',
  viewSearch: '搜索',
  viewCouponStore: '优惠券商城',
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
    viewCouponBadge: '特惠',
    viewAdvert: '廣告',
    viewClose: '關閉',
    viewFloatingWindows: '浮窗',
    viewMessages: '消息',
    viewSearch: '搜尋',
    viewCouponStore: '優惠券商城',
  },
  en: simplified,
})
