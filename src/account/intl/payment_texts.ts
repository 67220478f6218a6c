import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  done: '操作成功',
  failed: '操作失败，请稍后重试',
  isPaying: '正在支付，请稍候',
  noAnswer: '没有收到服务器的结果，请先查看明细，不要重复提交。',
  seeLedger: '查看明细',
  understood: '知道了',
  askToRepeat: '上次支付没有结果，仍可能扣款。确定再付一次吗？',
  /** An earlier payment for something similar turns out to be done. */
  earlierDone: (which: string) => `上次的支付已成功：${which}。这次没有支付。`,
  priceChanged: '价格已变动，请重新确认',
}

/** What the user reads about the outcome of a payment. */
export const paymentTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    failed: '操作失敗，請稍後重試',
    isPaying: '正在支付，請稍候',
    noAnswer: '沒有收到伺服器的結果，請先查看明細，不要重複提交。',
    seeLedger: '查看明細',
    askToRepeat: '上次支付沒有結果，仍可能扣款。確定再付一次嗎？',
    earlierDone: (which: string) => `上次的支付已成功：${which}。這次沒有支付。`,
    priceChanged: '價格已變動，請重新確認',
  },
  en: simplified,
})
