import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { toPanKouResultModel } from '#/match_detail/analysis/pan_kou_result_model.ts'
import { toVsDataModel, type VsDataModel } from '#/match_detail/analysis/vs_data_model.ts'
import type { VsDataSport, VsDataWording } from '#/match_detail/analysis/vs_data_widget.tsx'
import { convertOnce } from '#/match_detail/live/keep_same.ts'
import { type VsDataOddsCompanyType, VsDataOddsType } from '#/match_detail/type/vs_data_types.ts'
import { footballAnalysisTexts } from '#/match_detail_football/intl/football_analysis_texts.ts'
import type { VqVsData, VqVsOddsData } from '#/match_detail_football/protos/analysis_pb.ts'
import { useLineText } from '#/match_detail_football/view/use_line_text.ts'
import { FootballMatchDetail } from '#/pages/match_detail_football.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

function useWording(): VsDataWording {
  const texts = useTexts(footballAnalysisTexts)
  const handicap = useLineText(OddsType.asian)
  const total = useLineText(OddsType.overUnder)
  return useMemo(
    () => ({
      titles: texts.maDeFoAnalysisVsMatchesSubTitles,
      count: texts.maDeFoAnalysisVsDataStatisticMatchCount,
      win: texts.maDeFoAnalysisVsDataStatisticWin,
      draw: texts.maDeFoAnalysisVsDataStatisticDraw,
      loss: texts.maDeFoAnalysisVsDataStatisticLoss,
      winRate: texts.maDeFoAnalysisVsDataStatisticWinRate,
      letGoalWinRate: texts.maDeFoAnalysisVsDataStatisticLetGoalWinRate,
      overRate: texts.maDeFoAnalysisVsDataStatisticOverUnderWinRate,
      handicap,
      total,
    }),
    [texts, handicap, total],
  )
}

export const footballVsData: VsDataSport = {
  useWording,
  page: (matchId) => new FootballMatchDetail({ matchId }),
}

/**
 * Converts a played match. The same message gives the same object, so that its row isn't drawn again. The results
 * against the lines are added later, when the odds have come.
 */
export const toFootballVsDataModel: (match: VqVsData) => VsDataModel = convertOnce((match) =>
  toVsDataModel(match),
)

/**
 * The matches with their results against one bookmaker's lines: the opening lines or the last ones. A match without
 * such lines stays as it is.
 */
export function withResults(
  matches: readonly VsDataModel[],
  odds: readonly VqVsOddsData[],
  company: VsDataOddsCompanyType,
  type: VsDataOddsType,
): readonly VsDataModel[] {
  const found = new Map(
    odds.flatMap(({ id, companyOddsList }) => {
      const results = companyOddsList.find((it) => (it.company as number) === company)
      return results ? [[id, results]] : []
    }),
  )
  return matches.map((match) => {
    const results = found.get(match.id)
    if (!results) return match
    const [letgoal, ou] =
      type === VsDataOddsType.first
        ? [results.firstLetgoal, results.firstOu]
        : [results.realLetgoal, results.realOu]
    return { ...match, letgoal: letgoal.map(toPanKouResultModel), ou: ou.map(toPanKouResultModel) }
  })
}
