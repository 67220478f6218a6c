/*
 * Builds the wording of the payment sheet and its coupon chooser. Entries that need a count, an
 * amount or the name of the currency are functions, so callers pass values and each script keeps
 * its own word order. The zh_HK set replaces most entries and inherits the cost text and the back
 * label.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  meCouponPayBalance: (unit: string) => `${unit}余额：`,
  meCouponPayCouponText: '优惠券',
  meCouponPayCouponCount: (n: number) => `${n}张可用`,
  meCouponPayNoCoupon: '暂无可用',
  // Has no zh_HK version, since both characters are the same in the two scripts.
  meCouponPayCostText: (unit: string) => `支付${unit}`,
  meCouponPayDiscount: (amount: string, unit: string) => `已优惠${amount}${unit}`,
  meFreeUnlockingForVip: '会员免费解锁',
  meCouponPaySubmit: '确认支付',
  meCouponPayNetError: '网络错误，请重试',
  meCouponPayClose: '关闭',
  meCouponSelectDialogTotalCount: (n: number) => `可使用优惠券${n}张`,
  meCouponSelectDialogBack: '返回',
  meCouponSelectDialogShowMore: '显示更多优惠券',
  meCouponSelectDialogSubmit: '确认',
  // The # signs around the amount are part of the returned text: '5' and '球币' give 已选1张，共优惠#5#球币.
  // The zh_HK text keeps them in the same places.
  meCouponSelectDialogDiscount: (amount: string, unit: string) => `已选1张，共优惠#${amount}#${unit}`,
  meCouponSelectDialogRecommend: '推荐',
}

/** The texts on the sheet before a payment, and for choosing its coupon. */
export const couponPayTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    meFreeUnlockingForVip: '會員免費解鎖',
    meCouponPayClose: '關閉',
    meCouponPayBalance: (unit) => `${unit}餘額：`,
    meCouponPayCouponText: '優惠券',
    meCouponPayCouponCount: (n) => `${n}張可用`,
    meCouponPayNoCoupon: '暫無可用',
    meCouponPayDiscount: (amount, unit) => `已優惠${amount}${unit}`,
    meCouponPaySubmit: '確認支付',
    meCouponPayNetError: '網絡錯誤，請重試',
    meCouponSelectDialogTotalCount: (n) => `可使用優惠券${n}張`,
    meCouponSelectDialogShowMore: '顯示更多優惠券',
    meCouponSelectDialogSubmit: '確認',
    meCouponSelectDialogDiscount: (amount, unit) => `已選1張，共優惠#${amount}#${unit}`,
    meCouponSelectDialogRecommend: '推薦',
  },
  en: simplified,
})
