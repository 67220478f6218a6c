/*
 * Sets up the shared query page for followed matches with basketball's single filter, the one by
 * league. Choosing it opens the league filter page and writes the result back into the page's
 * bloc.
 */
import { currentTexts } from '#/core/intl/texts.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import type { BasketballScheduleModel } from '#/match/model/basketball_match_model.ts'
import { MatchFollowQueryPage, type QueryFilterKind } from '#/match_score/follow/match_follow_query_page.tsx'
import { basketballSportList } from '#/match_score_basketball/basketball_sport_list.ts'
import { matchScoreBasketballTexts } from '#/match_score_basketball/intl/match_score_basketball_texts.ts'
import { MatchScoreBasketballQueryLeagueFilter } from '#/match_score_basketball/routes.ts'

const filters: readonly QueryFilterKind<BasketballScheduleModel>[] = [
  {
    // A function, because the texts must be read when the title is needed and not when the module
    // loads.
    title: () => currentTexts(matchScoreBasketballTexts).maScBaMixtureFilterPageTitle,
    async choose(bloc) {
      const page = new MatchScoreBasketballQueryLeagueFilter({
        leagues: bloc.leagues,
        defaultSelectedLeagueIds: bloc.selectedLeagueIds,
      })
      // Without a result the filter stays as it was. An empty array is truthy, so it still reaches
      // setFilter.
      const leagueIds = await router.navigate(page)
      if (leagueIds) bloc.setFilter({ leagueIds })
    },
  },
]

export const BasketballMatchFollowQueryPage = () => (
  <MatchFollowQueryPage sport={basketballSportList} filters={filters} />
)
