import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  maDeFoLineupOfficial: '首发阵容',
  maDeFoLineupPredicted: '预测阵容',
  maDeFoLineupSubstitutes: '替补',
  maDeFoLineupLastMatchRating: '上一场评分',
  maDeFoLineupCaptain: '队长',
  maDeFoLineupEmpty: '暂无数据',
  maDeFoAnalysisInjuryTitle: '伤停情况',
  maDeFoAnalysisInjurySubTitleOfInjury: '伤兵',
  maDeFoAnalysisInjurySubTitleOfStop: '停赛',
}

/** The texts of the line-ups. */
export const footballLineupTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDeFoLineupOfficial: '首發陣容',
    maDeFoLineupPredicted: '預測陣容',
    maDeFoLineupSubstitutes: '替補',
    maDeFoLineupLastMatchRating: '上一場評分',
    maDeFoLineupCaptain: '隊長',
    maDeFoLineupEmpty: '暫無資料',
    maDeFoAnalysisInjuryTitle: '傷停情況',
    maDeFoAnalysisInjurySubTitleOfInjury: '傷兵',
    maDeFoAnalysisInjurySubTitleOfStop: '停賽',
  },
  en: simplified,
})
