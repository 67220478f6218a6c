/*
 * Holds the wording around logging in, one table for each language. The simplified Chinese table
 * is the base: the Hong Kong table overrides part of it, and English uses it as it stands.
 */
import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  checkedPrivacyTips: '请先阅读《注册协议》和《隐私政策》',
  wechatLoginTitle: '微信',
  qqLoginTitle: 'QQ',
  weiboLoginTitle: '微博',
  visitorLoginTitle: '游客登录',
  visitorLoginTips: '游客账号仅供当前设备使用,如需跨设备登录,请注册账号',
  visitorLoginFailure: '登录失败',
  loginEnded: '登录已失效，请重新登录',
  logInToSee: '登录后即可获取数据',
  logInNow: '立即登录',

  accountLogin: '其他手机号码登录',
  eloginCheckedPrivacy: '请先阅读隐私协议',
  eloginInfoPrivacy: '《隐私政策》',
  eloginRegisterPrivacy: '《注册协议》',
  eloginPrivacyStart: '登录即认可',
  eloginPrivacyAnd: '和',
  eloginPrivacyEnd: '并使用本机号码登录',
  eloginSubmit: '一键登录',
  eloginFailure: '一键登录失败',
  eloginNoNumber: '获取本机号码失败',
  eloginCarrierCm: '中国移动提供认证服务',
  eloginCarrierCt: '天翼账号提供认证服务',
  eloginCarrierCu: '认证服务由联通统一认证提供',
  otherLoginTitle: '其他登录方式',
}

/**
 * In `zh_HK` the spread comes first, so the entries after it win. A key without an entry there,
 * such as `visitorLoginTips`, keeps the simplified text, so a new key in the base table exists in
 * all three.
 */
export const accountTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    checkedPrivacyTips: '请先阅读《注册协议》和《隱私政策》',
    loginEnded: '登錄已失效，請重新登錄',
    logInToSee: '登錄後即可獲取數據',
    logInNow: '立即登錄',
    accountLogin: '其他手機號碼登入',
    eloginCheckedPrivacy: '請先閲讀隱私協議',
    eloginInfoPrivacy: '《隱私政策》',
    eloginRegisterPrivacy: '《註冊協議》',
    eloginPrivacyStart: '登錄即認可',
    eloginPrivacyEnd: '並使用本機號碼登錄',
    eloginSubmit: '一鍵登錄',
  },
  en: simplified,
})
