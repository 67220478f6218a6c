import { defineTexts } from '#/core/intl/texts.ts'

/** Also shown in English, which has no words of its own for these. */
const simplified = {
  maScSettingLabelDisableAutoLockScreen: '限制自动锁屏',
  maScSettingLabelLanguage: '语言',
  maScSettingLabelPushSetting: '推送设置',
}

/** The settings of the phone and of the whole app, wherever they are offered. */
export const phoneSettingTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maScSettingLabelDisableAutoLockScreen: '限制自動鎖屏',
    maScSettingLabelLanguage: '語言',
    maScSettingLabelPushSetting: '推送設置',
  },
  en: simplified,
})
