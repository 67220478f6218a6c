import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  viewNativeAdClose: (seconds: number) => `关闭 | ${seconds}`,
  viewCouponBadge: '特惠',
  // Only for screen readers.
  viewAdvert: '广告',
  viewClose: '关闭',
  viewFloatingWindows: '浮窗',
  viewMessages: '消息',
  viewSearch: '搜索',
  viewCouponStore: '优惠券商城',
}

/** The texts of the shared views, such as adverts and guides. */
export const viewTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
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
