/*
 * Holds the wording for form fields such as phone number, code and password, as a simplified
 * Chinese base that the Hong Kong table partly overrides.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  mePhoneHint: '请输入手机号码',
  meAreaOtherHint: '+区号和号码(区号前加+)',
  meModifyPhoneMessageCode: '请输入验证码',
  meModifyPhoneGetMessageCode: '发送验证码',
  meSeconds: '秒',

  meRegisterPrivacyRead: '我已阅读并同意',
  meRegisterPrivacy: '《注册协议》',
  meRegisterPrivacyAnd: '和',
  meRegisterPersonalPrivacy: '《隐私政策》',

  meSubmit: '提交',

  clear: '清空',
  showPassword: '显示密码',
  hidePassword: '隐藏密码',

  passwordTooLong: '密码太长，请换一个',
  // Builds the sentence around the limit: 20 gives '内容不能超过20字'.
  textTooLong: (length: number) => `内容不能超过${length}字`,
}

/** The texts of the fields that several forms share. */
export const formTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    mePhoneHint: '請輸入手機號碼',
    meAreaOtherHint: '+區號和號碼(區號前加+)',
    meModifyPhoneMessageCode: '請輸入驗證碼',
    meModifyPhoneGetMessageCode: '發送驗證碼',
    meRegisterPrivacyRead: '我已閱讀並同意',
    meRegisterPrivacy: '《註冊協議》',
    meRegisterPersonalPrivacy: '《隱私政策》',
    showPassword: '顯示密碼',
    hidePassword: '隱藏密碼',
    passwordTooLong: '密碼太長，請換一個',
    // This has to stay a function like the one it overrides, since callers pass the length
    // whatever the language.
    textTooLong: (length) => `內容不能超過${length}字`,
  },
  en: simplified,
})
