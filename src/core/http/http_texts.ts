import { defineTexts } from '#/core/intl/texts.ts'

export const httpTexts = defineTexts({
  zh_CN: {
    noReply: '网络请求失败，请稍后重试',
    httpResponseException: '操作失败，请稍后重试',
    httpResponseDataSignatureException: '数据签名错误',
    nullThrownError: '结果数据为空',
    notKeptOnPhone: '未能保存到手机，请检查存储空间',
    nothingKept: '此窗口不保存数据，刷新后关注会丢失',
    dataDamaged: '手机上的部分数据已损坏，云端有备份的会自动恢复',
    unknownFailure: '操作失败，请稍后重试',
  },
  zh_HK: {
    noReply: '網絡請求失敗，請稍後重試',
    httpResponseException: '操作失敗，請稍後重試',
    httpResponseDataSignatureException: '數據簽名錯誤',
    nullThrownError: '結果數據為空',
    notKeptOnPhone: '未能儲存到手機，請檢查儲存空間',
    nothingKept: '此視窗不儲存數據，刷新後關注會丟失',
    dataDamaged: '手機上的部分數據已損壞，雲端有備份的會自動恢復',
    unknownFailure: '操作失敗，請稍後重試',
  },
  en: {
    noReply: 'The network request failed. Please try again later.',
    httpResponseException: 'That didn’t work. Please try again later.',
    httpResponseDataSignatureException: '数据签名错误',
    nullThrownError: '结果数据为空',
    notKeptOnPhone: 'This could not be saved on your phone. Please check its free space.',
    nothingKept: 'This window keeps no data. What you follow will be gone after a reload.',
    dataDamaged: 'Some data on your phone was damaged. What your cloud has will come back.',
    unknownFailure: 'That didn’t work. Please try again later.',
  },
})
