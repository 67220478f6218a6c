/*
 * Supplies the wording for logging in, for passwords and for choosing an account after a first
 * login. The simplified object is the base for both other languages. zh_HK replaces all of its
 * texts, while en replaces four, so the rest of en reads in simplified Chinese.
 */
import { defineTexts } from '#/core/intl/texts.ts'

/**
 * A text added here alone also shows up in zh_HK and en, in simplified characters, until an entry
 * after their spreads replaces it.
 */
const simplified = {
  meLoginPageTitle: '用户登录',
  meLoginButtonText: '登录',
  meLoginSuccess: '登录成功',
  meLoginError: '登录失败',
  meLoginByAccountPwd: '密码登录',
  meLoginBySms: '验证码登录',
  meLoginPwdTips: '请输入密码',
  meLoginRegisterTips: '未注册手机号验证登录时会自动创建帐号',
  meLoginAgreePrivacyTips: '请先阅读《注册协议》和《隐私政策》',
  meForgetPassword: '忘记密码',
  meModifyPasswordPageTitle: '修改密码',
  meOtherLoginTitle: '其他账号登录',

  meImageCodeHint: '图片验证码',
  meLoginInputMessageCodeTItle: '输入验证码',
  // A function, because the number changes while the user waits: 30 gives 30S后可重新获取.
  meLoginInputMessageCodeCountDownTips: (seconds: number) => `${seconds}S后可重新获取`,

  meBindAccount: '绑定已有账户',
  meCreateNewAccount: '创建新账户',
  newNumber: '该手机号还没有账户，创建后即可登录',
  newCredentials: '首次以此方式登录，请选择账户',
  meRegisterNicknameHint: '昵称，注册后不可修改',
  loginAgain: '账户可能已创建，请用同样的方式重新登录',

  changePicture: '换一张图片',
}

/** The texts for the login, and for the code that the user reads from a picture. */
export const loginTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    meLoginPageTitle: '用户登錄',
    meLoginButtonText: '登錄',
    meLoginSuccess: '登錄成功',
    meLoginError: '登錄失敗',
    meLoginByAccountPwd: '密碼登錄',
    meLoginBySms: '驗證碼登錄',
    meLoginPwdTips: '請輸入密碼',
    meLoginRegisterTips: '未註冊手機號驗證登入時會自動建立帳號',
    meLoginAgreePrivacyTips: '請先閱讀《註冊協議》和《隱私政策》',
    meForgetPassword: '忘記密碼',
    meModifyPasswordPageTitle: '修改密碼',
    meOtherLoginTitle: '其他賬號登錄',
    meImageCodeHint: '圖片驗證碼',
    meLoginInputMessageCodeTItle: '輸入驗證碼',
    // Stays a function of the seconds like the entry it replaces, since callers pass the number in
    // whatever language is current.
    meLoginInputMessageCodeCountDownTips: (seconds) => `${seconds}S後可重新獲取`,
    meBindAccount: '綁定已有賬户',
    meCreateNewAccount: '創建新賬户',
    newNumber: '該手機號還沒有賬户，創建後即可登錄',
    newCredentials: '首次以此方式登錄，請選擇賬户',
    loginAgain: '賬户可能已創建，請用同樣的方式重新登錄',
    changePicture: '換一張圖片',
    meRegisterNicknameHint: '暱稱，註冊後不可修改',
  },
  en: {
    ...simplified,
    meLoginPageTitle: 'Login',
    meLoginButtonText: 'Login',
    meLoginSuccess: 'Login Successful',
    meLoginError: 'Login Failed',
  },
})
