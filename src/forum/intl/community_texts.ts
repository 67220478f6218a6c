/*
 * Defines three community labels for each locale; zh_HK replaces all of them, and en shows the
 * simplified ones.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  forumCommunityTopicNumber: '话题',
  forumHotMatchFlag: '专家热议',
  forumHotMatchTopicUnit: '条',
}

export const communityTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    forumCommunityTopicNumber: '話題',
    forumHotMatchFlag: '專家熱議',
    forumHotMatchTopicUnit: '條',
  },
  en: simplified,
})
