import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  prAuthorFollowButton: '+关注',
  prAuthorFollowedButton: '已关注',
  prAuthorHomeHistoryArticle: '历史推荐',
  prAuthorHomeOnSaleArticle: '最新推荐',
  prAuthorPushText: '推送',
  prAuthorPushedText: '已推送',
  prAuthorShareText: (name: string) => `${name}的主页`,
}

/** The page of an author. */
export const authorHomeTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    prAuthorFollowButton: '+關注',
    prAuthorFollowedButton: '已關注',
    prAuthorHomeHistoryArticle: '歷史推薦',
    prAuthorHomeOnSaleArticle: '最新推薦',
    prAuthorShareText: (name: string) => `${name}的主頁`,
  },
  en: simplified,
})
