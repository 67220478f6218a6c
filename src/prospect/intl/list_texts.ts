import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  // For screen readers.
  allArticles: '全部文章',
  prChangeIt: '换一换',
  prShoppingCartTitle: '他的推荐',
}

/** The texts of the lists that are parts of other pages. */
export const listTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    prChangeIt: '換一換',
    prShoppingCartTitle: '他的推薦',
  },
  en: simplified,
})
