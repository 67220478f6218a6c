/*
 * Gives the texts of a match page in simplified Chinese, traditional Chinese and English. The
 * shared simplified texts are spread into both `zh_CN` and `en`, which add their own wording for
 * the other keys, while `zh_HK` writes out every key itself. So a key added to the shared object
 * reaches two languages at once and needs its own line in `zh_HK`.
 */
import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  maDeLoading: '加载中...',
  maDeNodata: '暂无数据',
  maDeFilterTypeImportant: '重要',
  // A function, because the number stands inside the sentence: a limit of 5 gives '浮窗上限5个' and
  // then the rest.
  maDeFloatLimitedTips: (limit: number) => `浮窗上限${limit}个，请清理后再新增`,
  maDeWebViewCollapsed: '收起',
  maDeLiveEnd: '直播已结束',
  maDeLiveLoading: '直播源加载中...\n如长时间未能加载请反馈客服',
  maDeLiveNotStartTips: '直播暂未开始',
  maDeLiveSourceEmpty: '暂无最新直播信息',
  maDeLiveUnsupportTips: '该直播在您所在地区不可用',
}

/** The texts of a match page's frame, its animation and its video. */
export const matchPageTexts = defineTexts({
  zh_CN: {
    ...simplified,
    unknownMatch: '没有找到这场比赛',
    closeMedia: '收起动画或视频',
    followMatch: '关注赛事',
    floatMatch: '以浮窗显示',
    shareMatch: '分享',
    sectionSetting: '选择显示的内容',
  },
  zh_HK: {
    maDeLoading: '加載中...',
    maDeNodata: '暫無數據',
    maDeFilterTypeImportant: '重要',
    // Takes the same argument as the simplified text, so a caller needn't know which language is
    // shown.
    maDeFloatLimitedTips: (limit: number) => `浮窗上限${limit}個，請清理後再新增`,
    maDeWebViewCollapsed: '收起',
    maDeLiveEnd: '直播已結束',
    maDeLiveLoading: '直播來源載入中...\n如長時間未能載入請回饋客服',
    maDeLiveNotStartTips: ' 直播暫未開始',
    maDeLiveSourceEmpty: ' 暫無最新直播資訊',
    maDeLiveUnsupportTips: '該直播在您所在地區不可用',
    unknownMatch: '沒有找到這場比賽',
    closeMedia: '收起動畫或影片',
    followMatch: '關注賽事',
    floatMatch: '以浮窗顯示',
    shareMatch: '分享',
    sectionSetting: '選擇顯示的內容',
  },
  en: {
    ...simplified,
    unknownMatch: 'This match could not be found',
    closeMedia: 'Close the animation or video',
    followMatch: 'Follow this match',
    floatMatch: 'Show in a floating window',
    shareMatch: 'Share',
    sectionSetting: 'Choose what is shown',
  },
})
