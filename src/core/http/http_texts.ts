import { defineTexts } from '#/core/intl/texts.ts'

export const httpTexts = defineTexts({
  zh_CN: {
    noReply: '网络请求失败，请稍后重试',
    httpResponseException: 'Http请求返回了错误的结果',
    httpResponseDataSignatureException: '数据签名错误',
    nullThrownError: '结果数据为空',
  },
  zh_HK: {
    noReply: '網絡請求失敗，請稍後重試',
    httpResponseException: 'Http請求返回了錯誤的結果',
    httpResponseDataSignatureException: '數據簽名錯誤',
    nullThrownError: '結果數據為空',
  },
  en: {
    noReply: 'The network request failed. Please try again later.',
    httpResponseException: 'Http请求返回了错误的结果',
    httpResponseDataSignatureException: '数据签名错误',
    nullThrownError: '结果数据为空',
  },
})
