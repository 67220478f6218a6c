/*
 * Builds the page of a basketball league or cup by handing a sport-specific configuration to the
 * shared `DetailMainPage`. The configuration holds the database, the four tabs with their widgets,
 * and the widget for cups; besides it, the shared page is given just the league's id. Tab titles
 * are functions, so a text is looked up when a title is asked for and not when the module loads.
 */
import { currentTexts } from '#/core/intl/texts.ts'
import { leaguePageTexts } from '#/match_database/intl/league_page_texts.ts'
import { DetailMainPage } from '#/match_database/league/detail_main_page.tsx'
import type { LeaguePageSport } from '#/match_database/league/league_page_sport.ts'
import { basketballDatabase } from '#/match_database_basketball/basketball_database.ts'
import { BasketballCupWidget } from '#/match_database_basketball/cup/basketball_cup_widget.tsx'
import { basketballLeagueTexts } from '#/match_database_basketball/intl/basketball_league_texts.ts'
import { LeaguePlayerStatisticsWidget } from '#/match_database_basketball/league/league_player_statistics_widget.tsx'
import { LeaguePointWidget } from '#/match_database_basketball/league/league_point_widget.tsx'
import { LeagueScheduleWidget } from '#/match_database_basketball/league/league_schedule_widget.tsx'
import { LeagueTeamStatisticsWidget } from '#/match_database_basketball/league/league_team_statistics_widget.tsx'

/**
 * A function, because a value taken at module load would keep the language of that moment.
 */
const texts = () => currentTexts(basketballLeagueTexts)

const basketballLeaguePage: LeaguePageSport = {
  database: basketballDatabase,
  tabs: [
    { key: 'points', title: () => texts().maDaBaLeagueMainTabPoints, View: LeaguePointWidget },
    {
      key: 'schedule',
      // Taken from the general league texts, unlike the titles of the other three tabs.
      title: () => currentTexts(leaguePageTexts).maDaMainSchedule,
      View: LeagueScheduleWidget,
    },
    { key: 'team', title: () => texts().maDaBaLeagueMainTabTeam, View: LeagueTeamStatisticsWidget },
    { key: 'player', title: () => texts().maDaBaLeagueMainTabPlayer, View: LeaguePlayerStatisticsWidget },
  ],
  Cup: BasketballCupWidget,
}

/** The page of a basketball league or cup. */
export const BasketballDetailMainPage = ({ leagueId }: { leagueId: number }) => (
  <DetailMainPage sport={basketballLeaguePage} leagueId={leagueId} />
)
