import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  gusRandomHotUserSectionTitle: '热门用户',
  gusRecommendAuthor: '飞猜高手',
}

/** The texts about the hot and the recommended predictors. */
export const hotTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    gusRandomHotUserSectionTitle: '熱門用户',
    gusRecommendAuthor: '飛猜高手',
  },
  en: simplified,
})
