/*
 * Sets up the query page for followed football matches with two filters, by league and by
 * handicap. Each filter opens its own page with the current selection from the bloc, waits for the
 * result and writes it back with `setFilter`.
 */
import { currentTexts } from '#/core/intl/texts.ts'
import type { FootballScheduleModel } from '#/match/model/football_match_model.ts'
import { openQueryLeagueFilter } from '#/match_score/filter/query_league_filter_page.tsx'
import { MatchFollowQueryPage, type QueryFilterKind } from '#/match_score/follow/match_follow_query_page.tsx'
import { footballSportList } from '#/match_score_football/football_sport_list.ts'
import { matchScoreFootballTexts } from '#/match_score_football/intl/match_score_football_texts.ts'
import { openQueryOddsFilter } from '#/match_score_football/view/filter/query_odds_filter_page.tsx'

const filters: readonly QueryFilterKind<FootballScheduleModel>[] = [
  {
    // A function, so that the text is looked up when the title is needed and not when the module
    // loads.
    title: () => currentTexts(matchScoreFootballTexts).maScFoMatchFollowQueryFilterPopupItemLeague,
    async choose(bloc) {
      const leagueIds = await openQueryLeagueFilter({
        title: currentTexts(matchScoreFootballTexts).maScFoQueryLeagueFilterPageTitle,
        leagues: bloc.leagues,
        defaultSelectedLeagueIds: bloc.selectedLeagueIds,
      })
      // No result leaves the filter as it is. An empty array is truthy and would be applied.
      if (leagueIds) bloc.setFilter({ leagueIds })
    },
  },
  {
    title: () => currentTexts(matchScoreFootballTexts).maScFoMatchFollowQueryFilterPopupItemOdds,
    async choose(bloc) {
      const { lineCounts, filter } = bloc
      // Without a line filter, each known line starts out selected, so the page opens with no
      // match hidden.
      const selectedLines = filter.lines ?? [...lineCounts.keys()]
      const lines = await openQueryOddsFilter({ lineCounts, selectedLines })
      if (lines) bloc.setFilter({ lines })
    },
  },
]

export const FootballMatchFollowQueryPage = () => (
  <MatchFollowQueryPage sport={footballSportList} filters={filters} isAlwaysHorizontal />
)
