import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  gusFollowPageTabGuess: '动态',
  gusFollowPageTabUser: '用户',
}

/** The texts of the tab with the followed predictors. */
export const followTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    gusFollowPageTabGuess: '動態',
  },
  en: simplified,
})
