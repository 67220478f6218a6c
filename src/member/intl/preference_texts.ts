/*
 * Supplies the wording for settings, privacy and appearance, keyed by language. The simplified
 * object is the full set, zh_HK spreads it and overrides what is written differently, and en takes
 * it unchanged. The spread has to stand first in zh_HK, or it would put the simplified texts back.
 */
import { defineTexts } from '#/core/intl/texts.ts'

/**
 * The keys tie the languages together. An override works only if its key is spelled exactly as
 * here, as with mePrivacyLable; another spelling would add a second text and leave the simplified
 * one in place. meThemeModeDark is the one text without a zh_HK entry.
 */
const simplified = {
  meAppearance: '外观主题',
  meFollowSystem: '跟随系统',
  mePreferenceSettingDisablePersonalizedRecommendationTips:
    '关闭后将无法接收包括作者、高手预测推送，确认关闭？',
  mePreferenceSettingLabelAutoLockScreen: '自动锁屏',
  mePreferenceSettingLabelBasketballLayoutMode: '篮球比赛排列布局',
  mePreferenceSettingLabelBasketballPushMyFollow: '推送关注的篮球赛事',
  mePreferenceSettingLabelEnablePersonalizedRecommendation: '推送关注的作者',
  mePreferenceSettingLabelFootballLayoutMode: '足球比赛排列布局',
  mePreferenceSettingLabelFootballPushMyFollow: '推送关注的足球赛事',
  mePreferenceSettingPageTitle: '偏好设置',
  mePrivacyManagement: '隐私管理',
  meThemeModeDark: '深色模式',
  meThemeModeLight: '浅色模式',
  mePrivacyLable: '隐私政策',
  meThirdPartyInformationLable: '第三方信息共享清单',
  meUserServiceAgreement: '用户服务协议',
}

/** The texts for preferences, privacy and appearance. */
export const preferenceTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    meAppearance: '外觀主題',
    meFollowSystem: '跟隨系統',
    mePreferenceSettingDisablePersonalizedRecommendationTips:
      '關閉後將無法接收包括作者、高手預測推送，確認關閉？',
    mePreferenceSettingLabelAutoLockScreen: '自動鎖屏',
    mePreferenceSettingLabelBasketballLayoutMode: '籃球比賽排列布局',
    mePreferenceSettingLabelBasketballPushMyFollow: '推送關注的籃球賽事',
    mePreferenceSettingLabelEnablePersonalizedRecommendation: '推送關注的作者',
    mePreferenceSettingLabelFootballLayoutMode: '足球比賽排列布局',
    mePreferenceSettingLabelFootballPushMyFollow: '推送關注的足球賽事',
    mePreferenceSettingPageTitle: '偏好設置',
    mePrivacyManagement: '隱私管理',
    meThemeModeLight: '淺色模式',
    mePrivacyLable: '隱私政策',
    meThirdPartyInformationLable: '第三方信息共享清單',
    meUserServiceAgreement: '用户服務協議',
  },
  en: simplified,
})
