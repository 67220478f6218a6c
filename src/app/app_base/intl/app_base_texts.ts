/*
 * Holds the texts of the home page and its tabs for three languages. The simplified Chinese ones
 * are shared by zh_CN and en, which add only their own pageFailed and retry.
 */
import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  appToBackgroundTips: (appName: string) => `${appName}已切换到后台`,
  // HomeNotices asks for this text only with a count of 1 or more.
  homeExpredCoupon: (count: number) => `您有${count}张优惠券即将到期，请尽快使用`,
  homePlatformWarning: '平台不提供购彩服务，购彩请到线下店',
  homeTabCat: '凯朗猫',
  homeTabHub: '球迷圈',
  homeTabMine: '我的',
  homeTabProspect: '广场',
  homeTabScore: '比分',
  openProfessionalAlert: '前往设置页开启数据版',
}

export const appBaseTexts = defineTexts({
  zh_CN: { ...simplified, pageFailed: '页面打不开', retry: '重试' },
  zh_HK: {
    // This language takes nothing from the shared texts, so a text added there is needed here too.
    appToBackgroundTips: (appName) => `${appName}已切換到後台`,
    homeExpredCoupon: (count) => `您有${count}張優惠券即將過期，請盡快使用`,
    homePlatformWarning: '平台不提供購彩服務，購彩請至線下店',
    homeTabCat: '凱朗貓',
    homeTabHub: '球迷圈',
    homeTabMine: '我的',
    homeTabProspect: '廣場',
    homeTabScore: '比分',
    openProfessionalAlert: '前往設置頁開啟數據版',
    pageFailed: '頁面打不開',
    retry: '重試',
  },
  en: {
    ...simplified,
    pageFailed: 'This page could not be opened',
    retry: 'Try again',
  },
})
