import { currentTexts } from '#/core/intl/texts.ts'
import { leaguePageTexts } from '#/match_database/intl/league_page_texts.ts'
import { DetailMainPage } from '#/match_database/league/detail_main_page.tsx'
import type { LeaguePageSport } from '#/match_database/league/league_page_sport.ts'
import { basketballDatabase } from '#/match_database_basketball/basketball_database.ts'
import { BasketballCupWidget } from '#/match_database_basketball/cup/basketball_cup_widget.tsx'
import { basketballLeagueTexts } from '#/match_database_basketball/intl/basketball_league_texts.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'

const texts = () => currentTexts(basketballLeagueTexts)

const basketballLeaguePage: LeaguePageSport = {
  database: basketballDatabase,
  tabs: [
    { key: 'points', title: () => texts().maDaBaLeagueMainTabPoints, View: UnfinishedPage },
    { key: 'schedule', title: () => currentTexts(leaguePageTexts).maDaMainSchedule, View: UnfinishedPage },
    { key: 'team', title: () => texts().maDaBaLeagueMainTabTeam, View: UnfinishedPage },
    { key: 'player', title: () => texts().maDaBaLeagueMainTabPlayer, View: UnfinishedPage },
  ],
  Cup: BasketballCupWidget,
}

/** The page of a basketball league or cup. */
export const BasketballDetailMainPage = ({ leagueId }: { leagueId: number }) => (
  <DetailMainPage sport={basketballLeaguePage} leagueId={leagueId} />
)
