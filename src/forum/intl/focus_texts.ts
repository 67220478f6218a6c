/*
 * Both texts are functions that put a number into a sentence, so zh_HK replaces whole functions,
 * and en reuses the simplified ones.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  forumFocusNewTopicCount: (count: number) => `新发表${count}篇`,
  forumFocusNoTopicTips: (days: number) => `连续${days}天没新话题`,
}

/** The texts about the authors whom the user follows. */
export const focusTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    forumFocusNewTopicCount: (count: number) => `新發表${count}篇`,
    forumFocusNoTopicTips: (days: number) => `連續${days}天沒新話題`,
  },
  en: simplified,
})
