import { defineTexts } from '#/core/intl/texts.ts'

/** The button that leads to writing. */
export const publishTexts = defineTexts({
  zh_CN: { publish: '发表文章' },
  zh_HK: { publish: '發表文章' },
  en: { publish: '发表文章' },
})
