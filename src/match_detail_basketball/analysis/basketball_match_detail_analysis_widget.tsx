/*
 * Builds the analysis tab from its parts. It creates the bloc for the match of the current page,
 * lets three hooks turn the bloc into sections, and hands these to AnalysisTab together with the
 * load. Sections that rest on the page's reply and those that rest on the odds are passed
 * separately.
 */
import { HttpService } from '#/core/http/http_service.ts'
import { NativeAdPlace } from '#/core/type/native_ad_place.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { AnalysisTab } from '#/match_detail/analysis/analysis_tab.tsx'
import { useMatchPage } from '#/match_detail/match_page.ts'
import { BasketballMatchDetailAnalysisBloc } from '#/match_detail_basketball/analysis/basketball_match_detail_analysis_bloc.ts'
import { useMatchSections } from '#/match_detail_basketball/analysis/use_match_sections.tsx'
import { useOddsSections } from '#/match_detail_basketball/analysis/use_odds_sections.tsx'
import { useTableSections } from '#/match_detail_basketball/analysis/use_table_sections.tsx'
import {
  type BasketballMatchDetailAnalysisType,
  basketballAnalysisSections,
} from '#/match_detail_basketball/sections/basketball_sections.ts'
import { BasketballAnalysisRemote } from '#/match_detail_basketball/service/basketball_analysis_remote.ts'

/**
 * Defined outside the component, so each render passes the same object.
 */
const advert = { place: NativeAdPlace.basketballMatchDetailAnalyze, after: 'jcOdds' } as const

/** The analysis tab of a basketball match. */
export function BasketballMatchDetailAnalysisWidget() {
  const { matchId } = useMatchPage()
  // The factory receives the service container. The HTTP client goes into the remote, which the
  // bloc disposes.
  const bloc = useBloc(
    (it) =>
      new BasketballMatchDetailAnalysisBloc(
        it,
        new BasketballAnalysisRemote(HttpService.createHttpClient(it)),
        matchId,
      ),
  )
  // The hooks run on each render and so can't be made conditional. If both page hooks gave a
  // section of the same name, the one from useTableSections would win.
  return (
    <AnalysisTab<BasketballMatchDetailAnalysisType>
      load={bloc.load}
      page={basketballAnalysisSections.page}
      pageSections={{ ...useMatchSections(bloc), ...useTableSections(bloc) }}
      oddsSections={useOddsSections(bloc)}
      topAdvert="topAnalysisBasketball"
      advert={advert}
    />
  )
}
