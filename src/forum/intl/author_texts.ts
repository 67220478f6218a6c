import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  forumRankStraightWin: '连红',
  forumTopicDetailFansCount: '粉丝',
  forumTopicDetailTotalViewCount: '30天被查看',
}

/** The texts about authors that several pages share. */
export const authorTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    forumRankStraightWin: '連紅',
    forumTopicDetailFansCount: '粉絲',
  },
  en: simplified,
})
