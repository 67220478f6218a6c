import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  forumMyPublishFromPub: '来自球吧',
  forumMatchInformationForumUnlockCountLabel: (count: number) => `#${count}#人查看`,
}

/** The texts of the lists with a match's topics and with the user's own ones. */
export const topicListTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    forumMyPublishFromPub: '來自球吧',
  },
  en: simplified,
})
