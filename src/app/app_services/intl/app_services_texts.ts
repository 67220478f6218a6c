import { defineTexts } from '#/core/intl/texts.ts'

export const appServicesTexts = defineTexts({
  zh_CN: { ballDefaultMonetaryUnit: '球币' },
  zh_HK: { ballDefaultMonetaryUnit: '球幣' },
  en: { ballDefaultMonetaryUnit: '球币' },
})
