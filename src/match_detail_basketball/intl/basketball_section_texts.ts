import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  maDeBaMatchKaironTitle: '比分信息',
  maDeBaMatchNowOddsTitle: '即时指数',
  maDeBaNowMatchProcessTitle: ' 比赛分差',
  maDeBaMatchNowMatchEventTitle: '比赛事件',
  maDeBaNowTeamDataTitle: '球队数据',
  maDeBaNowStatisticTitle: '技术统计',
  maDeBaAnalysisJcOddsTitle: '竞*指数',
  maDeBaAnalysisLeguePointsTitle: '联赛积分排名',
  maDeBaAnalysisVsMatchesTitle: '对赛往绩',
  maDeBaAnalysisNearMatchesTitle: '近期战绩',
  maDeBaAnalysisLeaguePanLuTitle: '联赛走势',
  maDeBaAnalysisSameHistoryTrendTitle: '相同历史走势',
  maDeBaAnalysisInjuryTitle: '伤停球员',
  maDeBaAnalysisLineupTitle: '预计阵容',
  maDeBaAnalysisMediaRecommendTitle: '媒体分析',
  maDeBaAnalysisCupPointsTitle: '杯赛积分排名',
}

/** The titles of the sections, both in their tabs and on the page where the user arranges them. */
export const basketballSectionTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDeBaMatchKaironTitle: '比分信息',
    maDeBaMatchNowOddsTitle: '即時指數',
    maDeBaNowMatchProcessTitle: ' 比賽分差',
    maDeBaMatchNowMatchEventTitle: '比賽事件',
    maDeBaNowTeamDataTitle: '球隊數據',
    maDeBaNowStatisticTitle: '技術統計',
    maDeBaAnalysisJcOddsTitle: '競*指數',
    maDeBaAnalysisLeguePointsTitle: '聯賽積分排名',
    maDeBaAnalysisVsMatchesTitle: '對賽往績',
    maDeBaAnalysisNearMatchesTitle: '近期戰績',
    maDeBaAnalysisLeaguePanLuTitle: '聯賽走勢',
    maDeBaAnalysisSameHistoryTrendTitle: '相同歷史走勢',
    maDeBaAnalysisInjuryTitle: '傷停球員',
    maDeBaAnalysisLineupTitle: '預計陣容',
    maDeBaAnalysisMediaRecommendTitle: '媒體分析',
    maDeBaAnalysisCupPointsTitle: '盃賽積分排名',
  },
  en: simplified,
})
