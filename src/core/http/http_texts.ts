import { defineTexts } from '#/core/intl/texts.ts'

export const httpTexts = defineTexts({
  zh_CN: { noReply: '网络请求失败，请稍后重试' },
  zh_HK: { noReply: '網絡請求失敗，請稍後重試' },
  en: { noReply: 'The network request failed. Please try again later.' },
})
