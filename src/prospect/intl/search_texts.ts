import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  // For screen readers.
  clearHistory: '清空搜索历史',
  prSearchAuthor: '作者',
  prSearchHint: '可以搜索前瞻文章和作者名',
  prSearchRecord: '搜索历史',
  prSearchSubmit: '搜索',
}

/** The texts of the search. */
export const searchTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    clearHistory: '清空搜索歷史',
    prSearchRecord: '搜索歷史',
  },
  en: simplified,
})
