import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  prArticleChangeOneBatchButton: '换一批',
  prLinChangeTitle: '临场',
  prMainPageTypeFocus: '关注',
  prMainPageTypeProspect: '前瞻',
  prRecommenUsersTitle: '实力作者',
  // For screen readers.
  prRecommendUsersClose: '关闭',
  prRecommendUserFollow: '关注',
  prRecommendUserSkip: '跳过',
  prRecommendUsersEmptyTip: '至少选择一位用户关注',
  prRecommendUsersFollowFailed: '关注失败',
  prRecommendUsersFollowSuccess: '关注成功',
}

/** The texts of the main page of articles, and of the dialog that offers authors to new users. */
export const mainTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    prArticleChangeOneBatchButton: '換一批',
    prLinChangeTitle: '臨場',
    prMainPageTypeFocus: '關注',
    prRecommenUsersTitle: '實力作者',
    prRecommendUsersClose: '關閉',
    prRecommendUserFollow: '關注',
    prRecommendUserSkip: '跳過',
    prRecommendUsersEmptyTip: '至少選擇一位用戶關注',
    prRecommendUsersFollowFailed: '關注失敗',
    prRecommendUsersFollowSuccess: '關注成功',
  },
  en: simplified,
})
