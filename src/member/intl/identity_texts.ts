/*
 * Supplies the labels and hints for verifying an identity, keyed by language. The simplified
 * object is complete, zh_HK lays its own characters over it, and en is the same object as zh_CN.
 */
import { defineTexts } from '#/core/intl/texts.ts'

/**
 * The line breaks inside meIdentifyTips part a heading from two numbered rules, so a changed text
 * has to keep them in both scripts. The birthday label and the subtitle have no zh_HK entry,
 * because their characters don't differ.
 */
const simplified = {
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

/** The texts for the verified identity. */
export const identityTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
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
