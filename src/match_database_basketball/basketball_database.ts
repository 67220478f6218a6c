/*
 * Describes basketball to the shared league database: its matches, the key of its index service,
 * its search path and the pages it opens. The shared pages call the route functions with plain ids
 * or a country and get a page object back, so they need no import from the basketball area.
 */
import { serviceKey } from '#/framework/vq/object_container.ts'
import { basketballMatches } from '#/match/basketball_matches.ts'
import type { DatabaseContentService } from '#/match_database/service/database_content_service.ts'
import type { SportDatabase } from '#/match_database/sport_database.ts'
import {
  MatchDatabaseBasketballLeagueResult,
  MatchDatabaseBasketballSearchResult,
} from '#/match_database_basketball/routes.ts'
import { MatchDatabaseBasketballDetailMain } from '#/pages/match_database_basketball.ts'
import { BasketballTeamMain } from '#/pages/match_detail_basketball.ts'
import { BasketballTodayHotLeagues } from '#/pages/match_score_basketball.ts'

/**
 * Only a key. The service's type is imported without its code, so using this key doesn't pull in
 * the service.
 */
export const BasketballDatabaseContentService = serviceKey<DatabaseContentService>(
  'match_database_basketball.BasketballDatabaseContentService',
)

export const basketballDatabase: SportDatabase = {
  matches: basketballMatches,
  content: BasketballDatabaseContentService,
  searchPath: 'bb',

  searchRoute: (keyword) => new MatchDatabaseBasketballSearchResult({ keyword }),
  // Passes the name along with the id.
  countryRoute: ({ id, name }) =>
    new MatchDatabaseBasketballLeagueResult({ countryName: name, countryId: id }),
  leagueRoute: (leagueId) => new MatchDatabaseBasketballDetailMain({ leagueId }),
  teamRoute: (teamId) => new BasketballTeamMain({ teamId }),

  hotLeaguesRoute: () => new BasketballTodayHotLeagues(),
  usualHotLeagues: 12,
  openCountryId: 1,
}
