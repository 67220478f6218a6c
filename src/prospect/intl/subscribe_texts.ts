/*
 * Defines the texts for subscribing to an author, two of which are functions that put a value into
 * the sentence.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  prNeedChargeTips: (unit: string) => `您的${unit}不足，是否充值？`,
  // 7 gives `7天`. `zh_HK` inherits both functions unchanged through the spread.
  prSubscribeAuthorDays: (days: number) => `${days}天`,
  prSubscribeAuthorRecord: '个人战绩：',
  prSubscribeAuthorSubSCribeTitle: '订阅天数：',
  prSubscribeAuthorSubmit: '确认支付',
  prSubscribeAuthorWords: '作者有话说：',
}

/** The texts of the subscription to an author. */
export const subscribeTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    prSubscribeAuthorRecord: '個人戰績：',
    prSubscribeAuthorSubSCribeTitle: '訂閱天數：',
    prSubscribeAuthorSubmit: '確認支付',
    prSubscribeAuthorWords: '作者有話說：',
  },
  en: simplified,
})
