import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  forumPormotion: '推广',
  forumUnLockNumber: (count: number) => `#${count}#人解锁`,
  forumMyPublishTopicQuery: (count: number) => `#${count}#查看`,
}

/** The texts that all rows of topics share. The part between two "#" is highlighted. */
export const topicRowTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    forumPormotion: '推廣',
    forumUnLockNumber: (count: number) => `#${count}#人解鎖`,
  },
  en: simplified,
})
