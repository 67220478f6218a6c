/*
 * Gives the labels and notices for binding a payout bank card, one text set per locale. The zh_HK
 * set is a copy of the simplified one with traditional wording written over it, and en shows the
 * simplified texts.
 */
import { defineTexts } from '#/core/intl/texts.ts'

/**
 * Fixes the set of keys. The tips carry their own line breaks and numbering inside one string, so
 * a changed rule must be edited in both scripts.
 */
const simplified = {
  meBindBankCardTitle: '绑定银行卡',
  meBindBankCardSubTitle: '银行卡绑定',
  meBindBankCardBankName: '开户银行',
  meBindBankCardBankAccount: '银行账号',
  phone: '手机号码',
  meSelect: '选择',
  meInput: '填写',
  meIdentifyVerificationMessageCode: '验证码',
  meBindBankCardTips:
    '温馨提示:\n 1、只可绑定一张银行卡，银行开户人与身份证必须一致；\n 2、身份证只作为代缴个人所得税使用；\n 3、资料填写有误会导致提款失败银行退单；\n 4、银行卡与身份信息一经绑定，不可修改；\n 5、身份审核一般2个工作日内完成。\n',
  bound: '银行卡已绑定',
}

/** The texts for the bank card to which money is paid out. */
export const bankCardTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    meBindBankCardTitle: '綁定銀行卡',
    meBindBankCardSubTitle: '銀行卡綁定',
    meBindBankCardBankName: '開户銀行',
    meBindBankCardBankAccount: '銀行賬號',
    phone: '手機號碼',
    meSelect: '選擇',
    meInput: '填寫',
    meIdentifyVerificationMessageCode: '驗證碼',
    bound: '銀行卡已綁定',
    meBindBankCardTips:
      '温馨提示:\n 1、只可綁定一張銀行卡，銀行開户人與身份證必須一致；\n 2、身份證只作為代繳個人所得税使用；\n 3、資料填寫有誤會導致提款失敗銀行退單；\n 4、銀行卡與身份信息一經綁定，不可修改；\n 5、身份審核一般2個工作日內完成。\n',
  },
  en: simplified,
})
