import { defineTexts } from '#/core/intl/texts.ts'

/** The text of the button that opens the editor for articles. */
export const publishTexts = defineTexts({
  zh_CN: { publish: '发表文章' },
  zh_HK: { publish: '發表文章' },
  en: { publish: '发表文章' },
})
