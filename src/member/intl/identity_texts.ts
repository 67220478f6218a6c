import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  meBindBankCardBankAccount: '银行账号',
  meBindBankCardBankName: '开户银行',
  meBindBankCardSubTitle: '银行卡绑定',
  meBindBankCardTips:
    '温馨提示:\n 1、只可绑定一张银行卡，银行开户人与身份证必须一致；\n 2、身份证只作为代缴个人所得税使用；\n 3、资料填写有误会导致提款失败银行退单；\n 4、银行卡与身份信息一经绑定，不可修改；\n 5、身份审核一般2个工作日内完成。\n',
  meBindBankCardTitle: '绑定银行卡',
  meIdentifyTips:
    '温馨提示\n1、姓名、身份证、绑定手机实名认证的 姓名必须一致;\n2、请谨慎填写，资料确认绑定后不提供 修改。',
  meIdentifyVerificationBirthPlace: '出生地区',
  meIdentifyVerificationBirthday: '出生日期',
  meIdentifyVerificationGender: '性别',
  meIdentifyVerificationMessageCode: '验证码',
  meIdentifyVerificationMessageCodeHint: '输入验证码',
  meIdentifyVerificationName: '真实姓名',
  meIdentifyVerificationPageTitle: '身份认证',
  meIdentifyVerificationSubTitleInfo: '身份信息',
  meIdentifyVerificationTypeOfCertificate: '证件类型',
  meIdentifyVerificationValidCertificate: '有效证件',
  meIdentifyVerificationValidCertificateHint: '身份证',
}

/** The verified identity and the bank card. */
export const identityTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    meBindBankCardBankAccount: '銀行賬號',
    meBindBankCardBankName: '開户銀行',
    meBindBankCardSubTitle: '銀行卡綁定',
    meBindBankCardTitle: '綁定銀行卡',
    meIdentifyTips:
      '温馨提示\n1、姓名、身份證、綁定手機實名認證的 姓名必須一致;\n2、請謹慎填寫，資料確認綁定後不提供 修改。',
    meIdentifyVerificationBirthPlace: '出生地區',
    meIdentifyVerificationGender: '性別',
    meIdentifyVerificationMessageCode: '驗證碼',
    meIdentifyVerificationMessageCodeHint: '輸入驗證碼',
    meIdentifyVerificationName: '真實姓名',
    meIdentifyVerificationPageTitle: '身份認證',
    meIdentifyVerificationTypeOfCertificate: '證件類型',
    meIdentifyVerificationValidCertificate: '有效證件',
    meIdentifyVerificationValidCertificateHint: '身份證',
  },
  en: simplified,
})
