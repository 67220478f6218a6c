/*
 * Holds the texts for requesting a promotion and for showing its state, by locale. The functions
 * insert their argument as it is, so callers do any conversion or formatting first.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  forumTopicDetailPromoteTitle: '我要推广',
  forumTopicDetailPromoteDurationTitle: '在社区频道首页推广',
  forumHours: '小时',
  forumTopicDetailPromoteTotalLabel: '合计',
  forumTopicDetailPromoteConfirm: '确定申请推广',
  forumTopicDetailPromoteWaitingForReview: '推广申请待审核',
  // The value isn't split into hours: 90 gives "剩余推广时间：90分钟".
  forumTopicPromoteRemianMinutes: (minutes: number) => `剩余推广时间：${minutes}分钟`,
  forumTopicPromoteWaitingMinutes: (minutes: number) => `等候推广时间：${minutes}分钟`,
  // The time arrives as finished text, so its format and time zone are the caller's choice.
  forumPromoteStartTimeTips: (time: string) => `预计开始时间：${time}`,
}

export const promotionTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    forumTopicDetailPromoteTitle: '我要推廣',
    forumTopicDetailPromoteDurationTitle: '在社區頻道首頁推廣',
    forumHours: '小時',
    forumTopicDetailPromoteTotalLabel: '合計',
    forumTopicDetailPromoteConfirm: '確定申請推廣',
    forumTopicDetailPromoteWaitingForReview: '推廣申請待審核',
    // These three overrides must keep the parameters of the simplified functions, as callers use
    // them without knowing the locale.
    forumTopicPromoteRemianMinutes: (minutes: number) => `剩餘推廣時間：${minutes}分鐘`,
    forumTopicPromoteWaitingMinutes: (minutes: number) => `等候推廣時間：${minutes}分鐘`,
    forumPromoteStartTimeTips: (time: string) => `預計開始時間：${time}`,
  },
  en: simplified,
})
