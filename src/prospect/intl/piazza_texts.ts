/*
 * Defines the labels for the filters, kinds of author and sports on one home tab. `zh_HK` lays its
 * own words over the simplified ones, and `en` takes the simplified ones whole.
 */
import { defineTexts } from '#/core/intl/texts.ts'

/**
 * A new key reaches all three locales from here. The three that `zh_HK` does not replace, 命中, 全部
 * and 足球, are written the same in both scripts.
 */
const simplified = {
  prArticleListFilterTypeFollowing: '关注',
  prArticleListFilterTypeFree: '免费',
  prArticleListFilterTypeHitRate: '命中',
  prArticleListFilterTypeJingcai: '竞彩',
  prArticleListFilterTypeRecommended: '推荐',
  prArticleListFilterTypeWinningStreak: '连红',
  prArticleListRecommendedAuthorTypeGuess: '飞猜高手',
  prArticleListRecommendedAuthorTypePlan: '专家团',
  prArticleListRecommendedAuthorTypeProspect: '原创作者',
  prArticleListSportsTypeAll: '全部',
  prArticleListSportsTypeBasketball: '篮球',
  prArticleListSportsTypeFootball: '足球',
}

/** The texts of the home tab 广场. */
export const piazzaTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    prArticleListFilterTypeFollowing: '關注',
    prArticleListFilterTypeFree: '免費',
    prArticleListFilterTypeJingcai: '競彩',
    prArticleListFilterTypeRecommended: '推薦',
    prArticleListFilterTypeWinningStreak: '連紅',
    prArticleListRecommendedAuthorTypeGuess: '飛猜高手',
    prArticleListRecommendedAuthorTypePlan: '專家團',
    prArticleListRecommendedAuthorTypeProspect: '原創作者',
    prArticleListSportsTypeBasketball: '籃球',
  },
  en: simplified,
})
