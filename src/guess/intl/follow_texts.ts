import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  gusFollowPageTabGuess: '动态',
  gusFollowPageTabUser: '用户',
}

/** Whom the user follows, and what they predict. */
export const followTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    gusFollowPageTabGuess: '動態',
  },
  en: simplified,
})
