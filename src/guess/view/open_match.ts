/*
 * Takes a match to its detail page with the predictions tab in front: football has its own page,
 * and any other sport value goes to the basketball page.
 */
import { SportsType } from '#/core/type/sports_type.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { BasketballMatchDetail } from '#/pages/match_detail_basketball.ts'
import { FootballMatchDetail } from '#/pages/match_detail_football.ts'
import { BasketballMatchDetailTabType } from '#/pages/type/basketball_match_detail_tab_type.ts'
import { MatchDetailTabType } from '#/pages/type/match_detail_tab_type.ts'

/**
 * These two fields are enough, so a larger match model can be passed whole. The navigation promise
 * is dropped, so callers have nothing to await.
 */
interface Match {
  readonly sportsType: SportsType
  readonly scheduleId: number
}

/** Opens the page of a match at its predictions. */
export const openMatch = ({ sportsType, scheduleId: matchId }: Match): void =>
  void router.navigate(
    sportsType === SportsType.football
      ? new FootballMatchDetail({ matchId, defaultTab: MatchDetailTabType.guess })
      : new BasketballMatchDetail({ matchId, initialType: BasketballMatchDetailTabType.guess }),
  )
