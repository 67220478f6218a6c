import { IAppService } from '#/core/contract/app_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { OddsDisplayHelper } from '#/match/helper/odds_display_helper.ts'
import type { OddsSection } from '#/match_detail/analysis/analysis_tab.tsx'
import { OpeningOddsTable, priceText } from '#/match_detail/analysis/opening_odds_table.tsx'
import { convertOnce } from '#/match_detail/live/keep_same.ts'
import {
  type FootballAnalysisCrownOddsModel,
  FootballAnalysisCrownOddsType,
  toFootballAnalysisCrownOddsModels,
} from '#/match_detail_football/analysis/bookmaker_odds_model.ts'
import type { MatchDetailAnalysisBloc } from '#/match_detail_football/analysis/match_detail_analysis_bloc.ts'
import { footballAnalysisTexts } from '#/match_detail_football/intl/football_analysis_texts.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

const toCrownOdds = convertOnce(toFootballAnalysisCrownOddsModels)

/** What the bookmakers and the lottery think of the match. */
export function useOddsSections(bloc: MatchDetailAnalysisBloc): Record<'crownOdds', OddsSection> {
  const { sbOdds } = useSubject(bloc.load.odds.content) ?? {}
  const crownOdds = sbOdds ? toCrownOdds(sbOdds) : []
  return {
    crownOdds: { hasData: crownOdds.length > 0, body: <CrownOdds odds={crownOdds} />, height: 90 },
  }
}

const { europe, handicap, overUnder } = FootballAnalysisCrownOddsType

function CrownOdds({ odds }: { odds: readonly FootballAnalysisCrownOddsModel[] }) {
  const texts = useTexts(footballAnalysisTexts)
  const language = useSubject(useService(IAppService).languageType) ?? LanguageType.mandarin
  const lineOf = (type: OddsType) => (line: number) =>
    OddsDisplayHelper.convertHandicapToMixDisplayText(type, language, line)
  const kinds = {
    [europe]: { label: texts.maDeFoAnalysisCrownOddsTypeEurope, middle: priceText },
    [handicap]: { label: texts.maDeFoAnalysisCrownOddsTypeHandicap, middle: lineOf(OddsType.asian) },
    [overUnder]: { label: texts.maDeFoAnalysisCrownOddsTypeOverUnder, middle: lineOf(OddsType.overUnder) },
  }
  const rows = odds.map((it) => {
    const { label, middle } = kinds[it.type]
    return {
      label,
      first: [priceText(it.firstHomeOdds), middle(it.firstDrawOdds), priceText(it.firstAwayOdds)],
      live: [priceText(it.homeOdds), middle(it.drawOdds), priceText(it.awayOdds)],
    } as const
  })
  return <OpeningOddsTable rows={rows} />
}
