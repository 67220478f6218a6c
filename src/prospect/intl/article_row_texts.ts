/*
 * Defines the words in rows of articles per locale. `zh_HK` starts from the simplified texts and
 * replaces those it writes differently, and `en` uses the simplified ones as they are.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  prArticleListBrowseCountLabel: '人看过',
  prArticleListDiscountPriceText: (price: string) => `券后${price}`,
  prArticleListFansLabel: '粉丝',
  prArticleListFreeLabel: '免费',
  // The asterisks are part of the result: 3 gives `已有 *3* 人打赏`. A translation has to keep them
  // around the number.
  prArticleListRewardCountText: (count: number) => `已有 *${count}* 人打赏`,
  prArticlePlayTypeDx: '大小',
  prArticlePlayTypeRq: '让球',
}

/** The texts in rows of articles. */
export const articleRowTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    prArticleListBrowseCountLabel: '人看過',
    prArticleListDiscountPriceText: (price: string) => `券後${price}`,
    prArticleListFansLabel: '粉絲',
    prArticleListFreeLabel: '免費',
    prArticleListRewardCountText: (count: number) => `已有 *${count}* 人打賞`,
    prArticlePlayTypeRq: '讓球',
  },
  en: simplified,
})
