import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  maDeLastCount: (count: number) => `近${count}场`,
  maDeVsDataOddsTypeFirst: '初',
  maDeVsDataOddsTypeLive: '终',
  maDeAnalysisFutureMatchesSubTitles: '日期,赛事,主队,客队,间隔',
  maDeOddsTypeEuroDraw: '走',
  maDeOddsTypeEuroLoss: '输',
  maDeOddsTypeEuroWin: '赢',
  maDeOddsTypeLetGoalDraw: '平',
  maDeOddsTypeLetGoalLoss: '负',
  maDeOddsTypeLetGoalWin: '胜',
  maDeOddsTypeOverUnderDraw: '走',
  maDeOddsTypeOverUnderLoss: '小',
  maDeOddsTypeOverUnderWin: '大',
}

/** The texts of the analysis that compares both teams' matches. */
export const matchAnalysisTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDeLastCount: (count: number) => `近${count}場`,
    maDeVsDataOddsTypeFirst: '初',
    maDeVsDataOddsTypeLive: '終',
    maDeAnalysisFutureMatchesSubTitles: '日期,賽事,主隊,客隊,間隔',
    maDeOddsTypeEuroDraw: '走',
    maDeOddsTypeEuroLoss: '輸',
    maDeOddsTypeEuroWin: '贏',
    maDeOddsTypeLetGoalDraw: '平',
    maDeOddsTypeLetGoalLoss: ' 負',
    maDeOddsTypeLetGoalWin: '勝',
    maDeOddsTypeOverUnderDraw: '走',
    maDeOddsTypeOverUnderLoss: '小',
    maDeOddsTypeOverUnderWin: '大',
  },
  en: simplified,
})
