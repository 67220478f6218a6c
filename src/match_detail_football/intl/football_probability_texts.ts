import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  maDeFoMatchProbabilityKindOfAll: '全部联赛',
  maDeFoMatchProbabilityKindOFive: '五大联赛',
  maDeFoMatchProbabilityOddsTypeEuro: '相同胜平负',
  maDeFoMatchProbabilityOddsTypeLetGoal: '相同让球',
  maDeFoMatchProbabilityOddsTypeOverUnder: '相同进球数',
  maDeFoMatchProbabilityCountType: (count: number) => `近${count}场`,
  maDeFoMatchProbabilityExpand: '展示详细',
  maDeFoMatchProbabilityClosed: '收起详细',
}

/** The texts about earlier matches with the same odds. They are on the analysis tab and on a page of their own. */
export const footballProbabilityTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDeFoMatchProbabilityKindOfAll: '全部聯賽',
    maDeFoMatchProbabilityKindOFive: ' 五大聯賽',
    maDeFoMatchProbabilityOddsTypeEuro: '相同勝平負',
    maDeFoMatchProbabilityOddsTypeLetGoal: '相同讓球',
    maDeFoMatchProbabilityOddsTypeOverUnder: '相同進球數',
    maDeFoMatchProbabilityCountType: (count: number) => `近${count}場`,
    maDeFoMatchProbabilityExpand: '展示詳細',
    maDeFoMatchProbabilityClosed: '收起詳細',
  },
  en: simplified,
})
