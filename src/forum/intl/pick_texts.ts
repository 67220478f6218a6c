/*
 * Names the sports, the play types and the sides of a pick in each locale. Football and basketball
 * have separate names for the same play types, and `playTypeName` chooses between them by key, so
 * a renamed key must change there too. zh_HK leaves out the entries whose characters don't differ,
 * such as "平" and "大球".
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  forumFootballText: '足球',
  forumBasketballText: '篮球',
  forumConfirmButtonTitle: '确认',
  forumFootballPlayTypeRq: '让球',
  forumFootballPlayTypeDx: '总进球',
  forumFootballPlayTypeJc: '竞足',
  forumBasketballPlayTypeRf: '让分',
  forumBasketballPlayTypeZf: '总分',
  forumBasketballPlayTypeJc: '竞篮',
  forumHomeWinOptionTitle: '主胜',
  forumDrawOptionTitle: '平',
  forumAwayWinOptionTitle: '客胜',
  forumOverOptionTitle: '大球',
  forumUnderOptionTitle: '小球',
  // 12 gives "已有12条话题关联".
  forumNumberOfRelatedTopics: (count: number) => `已有${count}条话题关联`,
}

/** The texts about the matches of a topic and the author's picks. */
export const pickTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    forumBasketballText: '籃球',
    forumConfirmButtonTitle: '確認',
    forumFootballPlayTypeRq: '讓球',
    forumFootballPlayTypeDx: '總進球',
    forumFootballPlayTypeJc: '競足',
    forumBasketballPlayTypeRf: '讓分',
    forumBasketballPlayTypeZf: '總分',
    forumBasketballPlayTypeJc: '競籃',
    forumHomeWinOptionTitle: '主勝',
    forumAwayWinOptionTitle: '客勝',
    forumNumberOfRelatedTopics: (count: number) => `已有${count}條話題關聯`,
  },
  en: simplified,
})
