import { defineTexts } from '#/core/intl/texts.ts'

export const appBaseTexts = defineTexts({
  zh_CN: { pageFailed: '页面打不开', retry: '重试' },
  zh_HK: { pageFailed: '頁面打不開', retry: '重試' },
  en: { pageFailed: 'This page could not be opened', retry: 'Try again' },
})
