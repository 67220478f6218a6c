/*
 * Builds the football analysis tab around a single bloc, which is made for the match that the page
 * names. The bloc's loader goes to the shared tab, while the hooks for the match, table and odds
 * sections receive the bloc itself, so loading, filters and sections work on the same state.
 */
import { HttpService } from '#/core/http/http_service.ts'
import { NativeAdPlace } from '#/core/type/native_ad_place.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { AnalysisTab } from '#/match_detail/analysis/analysis_tab.tsx'
import { useMatchPage } from '#/match_detail/match_page.ts'
import { MatchDetailAnalysisBloc } from '#/match_detail_football/analysis/match_detail_analysis_bloc.ts'
import { useMatchSections } from '#/match_detail_football/analysis/use_match_sections.tsx'
import { useOddsSections } from '#/match_detail_football/analysis/use_odds_sections.tsx'
import { useTableSections } from '#/match_detail_football/analysis/use_table_sections.tsx'
import {
  type FootballAnalysisDataType,
  footballAnalysisSections,
} from '#/match_detail_football/sections/football_sections.ts'
import { FootballAnalysisRemote } from '#/match_detail_football/service/football_analysis_remote.ts'

/**
 * It stands outside the component, so every render passes the same object.
 */
const advert = { place: NativeAdPlace.footballMatchDetailAnalyze, after: 'jcOdds' } as const

/** The analysis tab of a football match. */
export function AnalysisWidget() {
  const { matchId } = useMatchPage()
  const bloc = useBloc(
    (it) =>
      new MatchDetailAnalysisBloc(it, new FootballAnalysisRemote(HttpService.createHttpClient(it)), matchId),
  )
  // Both hooks' sections are merged into one object; for a key that both had, the table section
  // would win.
  return (
    <AnalysisTab<FootballAnalysisDataType>
      load={bloc.load}
      page={footballAnalysisSections.page}
      pageSections={{ ...useMatchSections(bloc), ...useTableSections(bloc) }}
      oddsSections={useOddsSections(bloc)}
      topAdvert="topAnalysisSoccer"
      advert={advert}
    />
  )
}
