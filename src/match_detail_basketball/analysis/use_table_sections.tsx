/*
 * Builds seven sections from the analysis page: tables, figures, injuries, line-ups,
 * recommendations and cup points. useTableSections reads the page once and hands each part to its
 * own widget, with the two teams where the widget needs them. Whether a section has data is
 * decided here from the part itself, often with a helper that comes from the widget's module.
 * Sections with a choice give the same bloc field to their control and their body, which keeps the
 * two in step.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { FilterBox } from '#/match_detail/analysis/filter_controls.tsx'
import type { MatchSection } from '#/match_detail/sections/match_sections.tsx'
import { BasketballCupWidget } from '#/match_detail_basketball/analysis/basketball_cup_widget.tsx'
import { BasketballInjuryWidget } from '#/match_detail_basketball/analysis/basketball_injury_widget.tsx'
import {
  BasketballLeaguePanLuWidget,
  hasLeaguePanLu,
} from '#/match_detail_basketball/analysis/basketball_league_pan_lu_widget.tsx'
import {
  BasketballLeaguePointsWidget,
  hasLeaguePoints,
} from '#/match_detail_basketball/analysis/basketball_league_points_widget.tsx'
import {
  BasketballLineupWidget,
  hasLineup,
} from '#/match_detail_basketball/analysis/basketball_lineup_widget.tsx'
import type { BasketballMatchDetailAnalysisBloc } from '#/match_detail_basketball/analysis/basketball_match_detail_analysis_bloc.ts'
import { BasketballMediaRecommendWidget } from '#/match_detail_basketball/analysis/basketball_media_recommend_widget.tsx'
import {
  BasketballSameHistoryTrendWidget,
  hasSameHistory,
  SameHistoryTypeSwitch,
} from '#/match_detail_basketball/analysis/basketball_same_history_trend_widget.tsx'
import { useAnalysisTeams } from '#/match_detail_basketball/analysis/use_analysis_teams.ts'
import { basketballAnalysisTexts } from '#/match_detail_basketball/intl/basketball_analysis_texts.ts'

/**
 * The keys of the returned record. Since the result is a Record over this union, a name added here
 * without a section below fails to compile.
 */
type TableSection =
  'leaguePoints' | 'leaguePanLu' | 'sameHistoryTrend' | 'injury' | 'lineup' | 'mediaRecommend' | 'cupPoints'

/** The sections with the teams' tables and figures, the expected line-ups and the missing players. */
export function useTableSections(
  bloc: BasketballMatchDetailAnalysisBloc,
): Record<TableSection, MatchSection> {
  const { maDeBaAnalysisLeaguePanLuIsHalf } = useTexts(basketballAnalysisTexts)
  const page = useSubject(bloc.load.page.content)
  const { home, away } = useAnalysisTeams(bloc)
  const { leaguePanLuIsHalf, sameHistoryType } = bloc
  // Before the page has content these are all undefined, just as when the page lacks one of them.
  // Both cases lead to hasData being false.
  const { currentPoints, leaguePanlu, theSamePanKou, lineup, xinShuiRecommend: media } = page ?? {}
  // A missing list becomes an empty one, so the injury and cup sections can check a length and
  // build their bodies without a guard.
  const injuryList = page?.injury?.injuryPlayers ?? []
  const cupList = page?.cupPoints?.points ?? []
  // Most parts are checked for undefined twice: hasData needs a boolean, and body must not build a
  // widget that requires the part. The line-up is built without that guard, because its widget
  // accepts missing players; each team's line-up may be absent by itself. For the recommendation
  // either half is enough: no nearStates but a non-empty remark still gives hasData true.
  return {
    leaguePoints: {
      hasData: currentPoints !== undefined && hasLeaguePoints(currentPoints),
      body: currentPoints && <BasketballLeaguePointsWidget points={currentPoints} home={home} away={away} />,
    },
    leaguePanLu: {
      control: <FilterBox title={maDeBaAnalysisLeaguePanLuIsHalf} choice={leaguePanLuIsHalf} />,
      hasData: leaguePanlu !== undefined && hasLeaguePanLu(leaguePanlu),
      body: leaguePanlu && (
        <BasketballLeaguePanLuWidget panLu={leaguePanlu} isHalf={leaguePanLuIsHalf} home={home} away={away} />
      ),
    },
    sameHistoryTrend: {
      control: <SameHistoryTypeSwitch type={sameHistoryType} />,
      hasData: theSamePanKou !== undefined && hasSameHistory(theSamePanKou),
      body: theSamePanKou && (
        <BasketballSameHistoryTrendWidget
          matches={theSamePanKou}
          type={sameHistoryType}
          home={home}
          away={away}
        />
      ),
    },
    injury: {
      hasData: injuryList.length > 0,
      body: <BasketballInjuryWidget injuryList={injuryList} />,
    },
    lineup: {
      hasData: lineup !== undefined && hasLineup(lineup),
      body: (
        <>
          <BasketballLineupWidget teamPlayers={lineup?.homeLineup} team={home} />
          <BasketballLineupWidget teamPlayers={lineup?.awayLineup} team={away} />
        </>
      ),
    },
    mediaRecommend: {
      hasData: media !== undefined && (media.nearStates.length > 0 || media.remarks !== ''),
      body: media && <BasketballMediaRecommendWidget model={media} />,
    },
    cupPoints: { hasData: cupList.length > 0, body: <BasketballCupWidget cupList={cupList} /> },
  }
}
