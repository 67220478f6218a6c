/*
 * Holds the words of the share panel and its error messages in simplified and traditional Chinese;
 * English falls back to the simplified ones.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  shareTo: '分享到',
  shareTargetWeChat: '微信好友',
  shareTargetWeChatMoments: '朋友圈',
  shareTargetQQ: 'QQ',
  shareAppNameWechat: '微信',
  shareErrorUnknow: '分享失败',
  // Expects the name of the app: 微信 gives 微信未安装, also for 朋友圈.
  shareErrorNotInstall: (appName: string) => `${appName}未安装`,
  // Only for screen readers.
  shareClose: '关闭',
}

export const shareTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    shareTo: '分享到',
    shareTargetWeChat: '微信好友',
    shareTargetWeChatMoments: '朋友圈',
    shareTargetQQ: 'QQ',
    shareAppNameWechat: '微信',
    shareErrorUnknow: '分享失敗',
    shareErrorNotInstall: (appName) => `${appName}未安裝`,
    shareClose: '關閉',
  },
  en: simplified,
})
