import { defineTexts } from '#/core/intl/texts.ts'

/** Also used for English, because there are no English texts. */
const simplified = {
  maScSettingAlertVibration: '振动',
  maScSettingAlertVoice: '声音',
  maScSettingDataDisplayOddsWarning: '至少选1项',
  maScSettingFollowedMatchNote: '笔记',
  maScSettingFollowedMatchStick: '置顶',
  maScSettingLabelDataDisplay: '数据显示',
  maScSettingLabelFollowedMatch: '关注赛事',
  maScSettingLabelGoalReminder: '进球提示',
  maScSettingLabelMatchLayoutMode: '比赛排列布局',
  maScSettingLabelMatchSort: '赛事排序',
  maScSettingLabelOddsCompany: '公司',
  maScSettingLabelOnlyShowHasOddsMatch: '仅显示有数据的赛事',
  maScSettingLabelPushFollowed: '推送我关注的',
  maScSettingLanguageSimplified: '简体',
  maScSettingLanguageTraditional: '繁體',
  maScSettingMatchLayoutModeHorizontal: '横版',
  maScSettingMatchLayoutModeVertical: '竖版',
  maScSettingMatchSortLeague: '按联赛',
  maScSettingMatchSortTime: '按时间',
}

/** The texts of the settings for the score lists, for both sports. */
export const scoreSettingTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maScSettingAlertVibration: '振動',
    maScSettingAlertVoice: '聲音',
    maScSettingDataDisplayOddsWarning: '至少選1項',
    maScSettingFollowedMatchNote: '筆記',
    maScSettingFollowedMatchStick: '置頂',
    maScSettingLabelDataDisplay: '數據顯示',
    maScSettingLabelFollowedMatch: '關注賽事',
    maScSettingLabelGoalReminder: '進球提示',
    maScSettingLabelMatchLayoutMode: '比賽排列佈局',
    maScSettingLabelMatchSort: '賽事排序',
    maScSettingLabelOddsCompany: '公司',
    maScSettingLabelOnlyShowHasOddsMatch: '僅顯示有數據的賽事',
    maScSettingLabelPushFollowed: '推送我關注的',
    maScSettingLanguageSimplified: '简体',
    maScSettingLanguageTraditional: '繁體',
    maScSettingMatchLayoutModeHorizontal: '橫版',
    maScSettingMatchLayoutModeVertical: '豎版',
    maScSettingMatchSortLeague: '按聯賽',
    maScSettingMatchSortTime: '按時間',
  },
  en: simplified,
})
