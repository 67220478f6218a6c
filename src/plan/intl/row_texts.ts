/*
 * Keeps the wording for plan rows and authors in one place for several pages. The simplified set
 * serves zh_CN and en directly, and zh_HK spreads it and replaces what is written differently, so
 * planPeroidNum and '未中' are inherited.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  planPeroidNum: (period: number) => `${period}期`,
  planMatchStatusNoMatch: '即将更新 敬请留意',
  planPlayTypeRqText: '让步',
  planPlayTypeDxText: '进球数',
  planPlayTypeJcText: '竞彩',
  planAuthorHomePlanResultRed: '红',
  planAuthorHomePlanResultBlack: '黑',
  planAuthorHomePlanResultDraw: '走',
  planResultNot: '未中',
  // The viewer count is enclosed in "#", so 25 gives '#25#人看过'; the zh_HK override keeps both
  // marks.
  planViewerCount: (count: number) => `#${count}#人看过`,
  planFollowButtonTitle: '+ 关注',
  planFollowingButtonTitle: '已关注',
}

/** The texts about plans and their authors that several pages share. */
export const rowTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    planMatchStatusNoMatch: '即將更新 敬請留意',
    planPlayTypeRqText: '讓步',
    planPlayTypeDxText: '進球數',
    planPlayTypeJcText: '競彩',
    planAuthorHomePlanResultRed: '紅',
    planViewerCount: (count: number) => `#${count}#人看過`,
    planFollowButtonTitle: '+ 關注',
    planFollowingButtonTitle: '已關注',
  },
  en: simplified,
})
