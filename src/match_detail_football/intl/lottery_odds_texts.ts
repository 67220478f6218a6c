import { defineTexts } from '#/core/intl/texts.ts'

/** Also shown in English, which has no words of its own for these. */
const simplified = {
  maDeFoJcOddsDetailTitle: '变化记录',
  maDeFoJcOddsTypeSpf: '胜平负',
  maDeFoJcOddsTypeRf: '让球胜平负',
  maDeFoJcOddsDetailSubTitles: '盘,胜,平,负,变化',
}

/** What the page with the changes of the lottery's odds says. */
export const lotteryOddsTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDeFoJcOddsDetailTitle: '变化记录',
    maDeFoJcOddsTypeSpf: '胜平负',
    maDeFoJcOddsTypeRf: '让球胜平负',
    maDeFoJcOddsDetailSubTitles: '盤,勝,平,負,變化',
  },
  en: simplified,
})
