/*
 * Supplies the membership card's wording, mostly as functions that put numbers and dates into a
 * sentence.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  // The # signs enclose each number and are part of the result: 8 gives 已享#8#大尊贵权益.
  meVipBenefitIntro: (benefits: number) => `已享#${benefits}#大尊贵权益`,
  // Serves zh_HK as well, through the spread.
  meVipExpiredTime: (date: string) => ` ${date} 到期`,
  meVipNoBenefi: (coins: number, unit: string, benefits: number) =>
    `每日免单省#${coins}#${unit} + #${benefits}#权益`,
  meVipPurchase: '获取',
  meVipPurchaseMore: '续费',
}

/** The texts on the card about the membership. */
export const vipTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    meVipBenefitIntro: (benefits) => `已享#${benefits}#大尊貴權益`,
    // Keeps the order coins, unit, benefits of the simplified entry.
    meVipNoBenefi: (coins, unit, benefits) => `每日免單省#${coins}#${unit} + #${benefits}#權益`,
    meVipPurchase: '獲取',
    meVipPurchaseMore: '續費',
  },
  en: simplified,
})
