import { useMemo } from 'react'
import { IAppService } from '#/core/contract/app_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { OddsDisplayHelper } from '#/match/helper/odds_display_helper.ts'
import { toPanKouResultModel } from '#/match_detail/analysis/pan_kou_result_model.ts'
import { toVsDataModel, type VsDataModel } from '#/match_detail/analysis/vs_data_model.ts'
import type { VsDataSport, VsDataWording } from '#/match_detail/analysis/vs_data_widget.tsx'
import { convertOnce } from '#/match_detail/live/keep_same.ts'
import { type VsDataOddsCompanyType, VsDataOddsType } from '#/match_detail/type/vs_data_types.ts'
import { footballAnalysisTexts } from '#/match_detail_football/intl/football_analysis_texts.ts'
import type { VqVsData, VqVsOddsData } from '#/match_detail_football/protos/analysis_pb.ts'
import { FootballMatchDetail } from '#/pages/match_detail_football.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

function useWording(): VsDataWording {
  const texts = useTexts(footballAnalysisTexts)
  const language = useSubject(useService(IAppService).languageType) ?? LanguageType.mandarin
  return useMemo(() => {
    const nameOf = (type: OddsType) => (line: number) =>
      OddsDisplayHelper.convertHandicapToMixDisplayText(type, language, line)
    return {
      titles: texts.maDeFoAnalysisVsMatchesSubTitles,
      count: texts.maDeFoAnalysisVsDataStatisticMatchCount,
      win: texts.maDeFoAnalysisVsDataStatisticWin,
      draw: texts.maDeFoAnalysisVsDataStatisticDraw,
      loss: texts.maDeFoAnalysisVsDataStatisticLoss,
      winRate: texts.maDeFoAnalysisVsDataStatisticWinRate,
      letGoalWinRate: texts.maDeFoAnalysisVsDataStatisticLetGoalWinRate,
      overRate: texts.maDeFoAnalysisVsDataStatisticOverUnderWinRate,
      handicap: nameOf(OddsType.asian),
      total: nameOf(OddsType.overUnder),
    }
  }, [texts, language])
}

export const footballVsData: VsDataSport = {
  useWording,
  areAllCounted: false,
  page: (matchId) => new FootballMatchDetail({ matchId }),
}

/** Keeps the same row for the same message. Its results come with the odds. */
export const toFootballVsDataModel: (match: VqVsData) => VsDataModel = convertOnce((match) =>
  toVsDataModel(match),
)

/** The matches with their results against a bookmaker's opening or last lines, where he had any. */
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
