/*
 * Words the offers of the membership and of time without adverts, including the question asked
 * before paying.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  meVipPurchase: '获取',
  meVipPurchaseExtra: '续费',
  meVipDailyPrice: '每天仅需',
  meCloseAdDialogOptionOriginalPrice: (amount: string) => `原价${amount}`,
  meCloseAdDialogTitle: '免广告服务',
  meCloseAdDialogOptionButton: '立即开通',
  meCloseAdEndTime: '到期',
  meCloseAdDialogClose: '关闭',
  // The amount comes in already formatted: '18.5', '球币' and '30天' give 支付18.5球币，30天. These
  // characters suit both scripts, so zh_HK inherits the function.
  meCloseAdConfirmTips: (amount: string, unit: string, name: string) => `支付${amount}${unit}，${name}`,
}

/** The texts for buying the membership or an app without adverts. */
export const packageTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    meVipPurchase: '獲取',
    meVipPurchaseExtra: '續費',
    meVipDailyPrice: '每天僅需',
    meCloseAdDialogOptionOriginalPrice: (amount) => `原價${amount}`,
    meCloseAdDialogTitle: '免廣告服務',
    meCloseAdDialogOptionButton: '立即開通',
    meCloseAdDialogClose: '關閉',
  },
  en: simplified,
})
