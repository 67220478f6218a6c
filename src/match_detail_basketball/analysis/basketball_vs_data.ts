/*
 * Adapts the shared display of played matches to basketball. It supplies the wording, the page of
 * a played match and the conversion of a message into the shared model. The wording and the models
 * are made through convertOnce, so repeated renders get the same objects.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { doubleText } from '#/core/text/number_text.ts'
import { toVsDataModel, type VsDataModel } from '#/match_detail/analysis/vs_data_model.ts'
import type { VsDataSport, VsDataWording } from '#/match_detail/analysis/vs_data_widget.tsx'
import { convertOnce } from '#/match_detail/live/keep_same.ts'
import { basketballAnalysisTexts } from '#/match_detail_basketball/intl/basketball_analysis_texts.ts'
import type { VqVsData } from '#/match_detail_basketball/protos/analysis_pb.ts'
import { BasketballMatchDetail } from '#/pages/match_detail_basketball.ts'

/**
 * Takes one language's texts, typed by the Chinese ones. The handicap and the total are both
 * formatted by doubleText.
 */
const wordingOf = convertOnce(
  (texts: (typeof basketballAnalysisTexts)['zh_CN']): VsDataWording => ({
    titles: texts.maDeBaAnalysisVsDataSubTitles,
    count: texts.maDeBaAnalysisVsDataCount,
    win: texts.maDeBaAnalysisVsDataWin,
    loss: texts.maDeBaAnalysisVsDataLoss,
    winRate: texts.maDeBaAnalysisVsDataWinRate,
    letGoalWinRate: texts.maDeBaAnalysisVsDataLetGoalWinRate,
    overRate: texts.maDeBaAnalysisVsDataOverWinRate,
    handicap: doubleText,
    total: doubleText,
  }),
)

/**
 * useWording is a hook, since it reads the current texts, so it has to be called while a component
 * renders.
 */
export const basketballVsData: VsDataSport = {
  useWording: () => wordingOf(useTexts(basketballAnalysisTexts)),
  page: (matchId) => new BasketballMatchDetail({ matchId }),
}

/** Converts a played match. The same message gives the same object, so that its row isn't drawn again. */
export const toBasketballVsDataModel: (match: VqVsData) => VsDataModel = convertOnce((match) =>
  toVsDataModel(match, match.letgoal, match.ou),
)
