import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  maDeFoSbOddsTitle: '数据走势',
  maDeFoSbOddsTypeLetGoalFull: '让球',
  maDeFoSbOddsTypeOverUnderFull: '进球数',
  maDeFoSbOddsTypeEuropeFull: '胜平负',
  maDeFoSbOddsTypeLetGoalHalf: '半让球',
  maDeFoSbOddsTypeOverUnderHalf: '半进球数',
  maDeFoSbOddsTypeEuropeHalf: '半胜平负',
  maDeFoSbOddsSubTitles: '时,比分,大,主,平,盘,小,客,变化',
  maDeFoSbOddsEarly: '早',
  maDeFoSbOddsLive: '即',
}

/** The texts of the page with the changes of a bookmaker's odds. */
export const oddsDetailTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDeFoSbOddsTitle: '數據走勢',
    maDeFoSbOddsTypeLetGoalFull: '讓球',
    maDeFoSbOddsTypeOverUnderFull: '進球數',
    maDeFoSbOddsTypeEuropeFull: '勝平負',
    maDeFoSbOddsTypeLetGoalHalf: '半讓球',
    maDeFoSbOddsTypeOverUnderHalf: '半進球數',
    maDeFoSbOddsTypeEuropeHalf: '半勝平負',
    maDeFoSbOddsSubTitles: '時,比分,大,主,平,盤,小,客,變化',
    maDeFoSbOddsEarly: '早',
    maDeFoSbOddsLive: '即',
  },
  en: simplified,
})
