/*
 * Holds the texts for choosing boards and for a board's own page. zh_HK overrides all five
 * entries, so a new simplified entry would show there unchanged until it gets its own override.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  forumSelectAtLeastOneSection: '至少选择一个板块',
  forumPlateDetailActiveUser: '活跃',
  forumPlateDetailRecentUserTitle: '活跃成员',
  forumPlateDetailOrderTypePublish: '最新话题',
  forumPlateDetailOrderTypeReply: '最新回复',
}

/** The texts about boards. */
export const plateTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    forumSelectAtLeastOneSection: '至少選擇一個板塊',
    forumPlateDetailActiveUser: ' 活躍',
    forumPlateDetailRecentUserTitle: '活躍成員',
    forumPlateDetailOrderTypePublish: '最新話題',
    forumPlateDetailOrderTypeReply: '最新回覆',
  },
  en: simplified,
})
