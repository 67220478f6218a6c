import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  wpFloatingWindowLimitTips: (count: number) => `浮窗上限${count}个，请清理后再新增`,
  wpPopupMenuActionTypeBlacklist: '屏蔽',
  wpPopupMenuActionTypeBlacklistForCancel: '取消屏蔽',
  wpPopupMenuActionTypeReport: '举报',
  wpPopupMenuActionTypeShare: '分享',
  wpScreenshotSaveFail: '保存失败',
  wpScreenshotSavedToGallery: '已保存到相册',
  wpTitleFollowUser: '+关注',
  wpTitleUserFollowed: '已关注',
  // Only for screen readers.
  wpFloatingWindow: '浮窗',
  wpMore: '更多',
}

/** The texts of the web page inside the app. */
export const webTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    wpFloatingWindowLimitTips: (count) => `浮窗上限${count}個，請清理後再新增`,
    wpPopupMenuActionTypeBlacklist: '屏蔽',
    wpPopupMenuActionTypeBlacklistForCancel: '取消屏蔽',
    wpPopupMenuActionTypeReport: '舉報',
    wpPopupMenuActionTypeShare: '分享',
    wpScreenshotSaveFail: '保存失敗',
    wpScreenshotSavedToGallery: '已保存到相冊',
    wpTitleFollowUser: '+關注',
    wpTitleUserFollowed: '已關注',
    wpFloatingWindow: '浮窗',
    wpMore: '更多',
  },
  en: simplified,
})
