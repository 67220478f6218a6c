/*
 * Defines the texts of an author's page per locale, with the simplified ones as the base of
 * `zh_HK` and the whole of `en`.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  prAuthorFollowButton: '+关注',
  prAuthorFollowedButton: '已关注',
  prAuthorHomeHistoryArticle: '历史推荐',
  prAuthorHomeOnSaleArticle: '最新推荐',
  prAuthorPushText: '推送',
  prAuthorPushedText: '已推送',
  // For the name Ann this gives `Ann的主页`. The version for `zh_HK` must take the same argument.
  prAuthorShareText: (name: string) => `${name}的主页`,
  share: '分享',
  subscribe: '订阅作者的临场推荐',
}

/** The texts of an author's page. */
export const authorHomeTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    prAuthorFollowButton: '+關注',
    prAuthorFollowedButton: '已關注',
    prAuthorHomeHistoryArticle: '歷史推薦',
    prAuthorHomeOnSaleArticle: '最新推薦',
    prAuthorShareText: (name: string) => `${name}的主頁`,
    subscribe: '訂閱作者的臨場推薦',
  },
  en: simplified,
})
