import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  maDeFoJcOddsDetailTitle: '变化记录',
  maDeFoJcOddsTypeSpf: '胜平负',
  maDeFoJcOddsTypeRf: '让球胜平负',
  maDeFoJcOddsDetailSubTitles: '盘,胜,平,负,变化',
}

/** The texts of the page with the changes of the lottery's odds. */
export const lotteryOddsTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDeFoJcOddsDetailTitle: '變化記錄',
    maDeFoJcOddsTypeSpf: '勝平負',
    maDeFoJcOddsTypeRf: '讓球勝平負',
    maDeFoJcOddsDetailSubTitles: '盤,勝,平,負,變化',
  },
  en: simplified,
})
