/*
 * Holds the wording for turning coins into money, from binding an account to the notice after
 * submitting. The longest text explains the rules of an exchange and takes the currency's name as
 * its argument. The zh_HK set inherits just the submitted notice, which reads the same in both
 * scripts.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  meMoneyExchangeTitle: (unit: string) => `${unit}兑换`,
  meMoneyExchangeRecordTitle: '兑换记录',
  meMoneyExchangeBindInfo: '+ 绑定账户资料',
  meMoneyExchangeAmount: '兑换金额',
  meMoneyExchangeAmountHint: '输入兑换数额',
  meMoneyExchangePhoneVerify: '手机短信认证',
  meIdentifyVerificationMessageCodeHint: '输入验证码',
  meMoneyExchangeNoBindInfoTips: '请先添加银行卡或绑定身份证',
  meExchangeTips1: '如遇到问题，请在',
  meExchangeTips2: '反馈建议',
  // Continues the sentence begun by the two texts before it. The minimum of 100, the fee of 2 and
  // the processing days are plain words here, so a new rule has to be written into both scripts by
  // hand.
  meExchangeTips3: (unit: string) =>
    `回复说明\n兑换注意:\n1、充值${unit}不能兑换，仅可用于凯朗网内消费；\n2、每次最低兑换100${unit}，上不封顶，兑换手续费为2${unit}/笔；\n3、${unit}兑换的审核时间为每周周一和周四下午17:00，法定假日的兑换申请顺延至节后处理；\n4、审核处理后一般1-2工作日到账，具体到账时间以银行及平台方处理后为准。`,
  submitted: '提交成功',
}

/** The texts for exchanging coins for money, and for the list of exchanges. */
export const moneyExchangeTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    meMoneyExchangeTitle: (unit) => `${unit}兑換`,
    meMoneyExchangeNoBindInfoTips: '請先添加銀行卡或綁定身份證',
    meExchangeTips3: (unit) =>
      `回覆説明\n兑換注意:\n1、充值${unit}不能兑換，僅可用於凱朗網內消費；\n2、每次最低兑換100${unit}，上不封頂，兑換手續費為2${unit}/筆；\n3、${unit}兑換的審核時間為每週週一和週四下午17:00，法定假日的兑換申請順延至節後處理；\n4、審核處理後一般1-2工作日到賬，具體到賬時間以銀行及平台方處理後為準。`,
    meMoneyExchangeRecordTitle: '兑換記錄',
    meMoneyExchangeBindInfo: '+ 綁定賬户資料',
    meMoneyExchangeAmount: '兑換金額',
    meMoneyExchangeAmountHint: '輸入兑換數額',
    meMoneyExchangePhoneVerify: '手機短信認證',
    meIdentifyVerificationMessageCodeHint: '輸入驗證碼',
    meExchangeTips1: '如遇到問題，請在',
    meExchangeTips2: '反饋建議',
  },
  en: simplified,
})
