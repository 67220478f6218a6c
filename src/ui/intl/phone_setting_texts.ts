import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  maScSettingLabelDisableAutoLockScreen: '限制自动锁屏',
  maScSettingLabelLanguage: '语言',
  maScSettingLabelPushSetting: '推送设置',
}

/** The texts of the settings for the phone and for the whole app. */
export const phoneSettingTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maScSettingLabelDisableAutoLockScreen: '限制自動鎖屏',
    maScSettingLabelLanguage: '語言',
    maScSettingLabelPushSetting: '推送設置',
  },
  en: simplified,
})
