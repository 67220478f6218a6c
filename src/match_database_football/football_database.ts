/*
 * Describes football to the database code that all sports share: its matches, the key of its
 * content service, and the pages to open for a search, a country, a league or a team. Shared
 * screens can so navigate without importing football's routes.
 */
import { serviceKey } from '#/framework/vq/object_container.ts'
import { footballMatches } from '#/match/football_matches.ts'
import type { DatabaseContentService } from '#/match_database/service/database_content_service.ts'
import type { SportDatabase } from '#/match_database/sport_database.ts'
import {
  MatchDatabaseFootballLeagueResult,
  MatchDatabaseFootballSearchResult,
} from '#/match_database_football/routes.ts'
import { MatchDatabaseFootballDetailMain } from '#/pages/match_database_football.ts'
import { FootballTeamHomePage } from '#/pages/match_detail_football.ts'
import { FootballTodayHotLeagues } from '#/pages/match_score_football.ts'

/**
 * The type argument ties the key to `DatabaseContentService`, so whoever looks it up gets that
 * type.
 */
export const FootballDatabaseContentService = serviceKey<DatabaseContentService>(
  'match_database_football.FootballDatabaseContentService',
)

export const footballDatabase: SportDatabase = {
  matches: footballMatches,
  content: FootballDatabaseContentService,
  searchPath: 'fb',

  searchRoute: (keyword) => new MatchDatabaseFootballSearchResult({ keyword }),
  // The country's `id` and `name` are renamed to the parameters of the route, which also carries
  // the name so that the page needn't look it up.
  countryRoute: ({ id, name }) => new MatchDatabaseFootballLeagueResult({ countryName: name, countryId: id }),
  leagueRoute: (leagueId) => new MatchDatabaseFootballDetailMain({ leagueId }),
  teamRoute: (teamId) => new FootballTeamHomePage({ teamId }),

  hotLeaguesRoute: () => new FootballTodayHotLeagues(),
  usualHotLeagues: 20,
}
