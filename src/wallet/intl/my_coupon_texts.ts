/*
 * Labels the coupon lists: their tabs, sort orders, coupon kinds and button states. The zh_HK set
 * overrides the entries whose characters differ.
 */
import { defineTexts } from '#/core/intl/texts.ts'

/**
 * Five entries have no zh_HK version because they are written alike in both scripts, such as 全部
 * and 抵扣券. A new text with differing characters needs its own entry there.
 */
const simplified = {
  meCouponTitle: '我的优惠',
  meCouponTabAll: '全部',
  meCouponSortExpire: '快过期',
  meCouponSortNewly: '新获得',
  meCouponSortAmount: '优惠从大到小',
  meCouponCannotUseText: '已用完/已过期的球券',
  meCouponCannotUseTitle: '已使用/已过期',
  meCouponTypeFree: '免费券',
  meCouponTypeDiscount: '查看券',
  meCouponTypeDeduction: '抵扣券',
  meCouponUseButtonText: '去使用',
  meCouponUsedButtonText: '已使用',
  meCouponExpiredButtonText: '已过期',
}

/** The texts on the lists of coupons. */
export const myCouponTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    meCouponTitle: '我的優惠',
    meCouponSortExpire: '快過期',
    meCouponSortNewly: '新獲得',
    meCouponSortAmount: '優惠從大到小',
    meCouponCannotUseText: '已用完/已過期的球券',
    meCouponTypeFree: '免費券',
    meCouponCannotUseTitle: '已使用/已過期',
    meCouponExpiredButtonText: '已過期',
  },
  en: simplified,
})
