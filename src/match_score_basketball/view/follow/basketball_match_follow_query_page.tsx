import { currentTexts } from '#/core/intl/texts.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { basketballMatches } from '#/match/basketball_matches.ts'
import type { BasketballScheduleModel } from '#/match/model/basketball_match_model.ts'
import { IBasketballDAO, type StoredBasketballMatch } from '#/match/store/match_store.ts'
import { IBasketballMatchFollowSyncService } from '#/match/sync/match_follow_sync_service.ts'
import { type FollowQueryParts, MatchFollowQueryPage } from '#/match_score/follow/match_follow_query_page.tsx'
import { basketballSportList } from '#/match_score_basketball/basketball_sport_list.ts'
import { matchScoreBasketballTexts } from '#/match_score_basketball/intl/match_score_basketball_texts.ts'
import { MatchScoreBasketballQueryLeagueFilter } from '#/match_score_basketball/routes.ts'

const parts: FollowQueryParts<BasketballScheduleModel, StoredBasketballMatch> = {
  sport: basketballSportList,
  dao: IBasketballDAO,
  syncService: IBasketballMatchFollowSyncService,
  form: () => basketballMatches,
  filters: [
    {
      title: () => currentTexts(matchScoreBasketballTexts).maScBaMixtureFilterPageTitle,
      async choose(bloc) {
        const page = new MatchScoreBasketballQueryLeagueFilter({
          leagues: bloc.leagues,
          defaultSelectedLeagueIds: bloc.selectedLeagueIds,
        })
        const leagueIds = await router.navigate(page)
        if (leagueIds) bloc.setFilter({ leagueIds })
      },
    },
  ],
}

export const BasketballMatchFollowQueryPage = () => <MatchFollowQueryPage parts={parts} />
