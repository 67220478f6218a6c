import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  forumMyPublishFromPub: '来自球吧',
  forumMatchInformationForumUnlockCountLabel: (count: number) => `#${count}#人查看`,
}

/** The topics of a match, and the user's own. */
export const topicListTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    forumMyPublishFromPub: '來自球吧',
  },
  en: simplified,
})
