import { SportsType } from '#/core/type/sports_type.ts'
import { BasketballMatchDetail } from '#/pages/match_detail_basketball.ts'
import { FootballMatchDetail } from '#/pages/match_detail_football.ts'

/** The page of a match of either sport. */
export const matchPage = (sportsType: SportsType, matchId: number) =>
  sportsType === SportsType.football
    ? new FootballMatchDetail({ matchId })
    : new BasketballMatchDetail({ matchId })
