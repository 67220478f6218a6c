import { SportsType } from '#/core/type/sports_type.ts'
import { type ServiceKey, serviceKey } from '#/framework/vq/object_container.ts'
import type { RouterPage } from '#/framework/vq_router2/router_page.ts'
import type { SportMatches, SportSchedule } from '#/match/sport_matches.ts'
import type { StoredMatch } from '#/match/store/match_store.ts'
import type { CountryModel } from '#/match_database/model/database_content_model.ts'
import type { DatabaseContentService } from '#/match_database/service/database_content_service.ts'

/** What each sport adds to the shared league database. The sport's area creates this object and registers it. */
export interface SportDatabase {
  readonly matches: SportMatches<SportSchedule, StoredMatch>
  /**
   * The key of the service with the index. The service is only looked up when a page needs it, because the index is
   * large.
   */
  readonly content: ServiceKey<DatabaseContentService>
  /** The part of the path that names the sport when teams are searched. */
  readonly searchPath: string

  searchRoute(keyword: string): RouterPage
  /** The page with the leagues of a country. */
  countryRoute(country: CountryModel): RouterPage
  leagueRoute(leagueId: number): RouterPage
  teamRoute(teamId: number): RouterPage

  /** The strip with today's hot leagues. It stands above the leagues that the user can choose. */
  hotLeaguesRoute(): RouterPage
  /** How many hot leagues the servers usually name. They get the room for as many before they have loaded. */
  readonly usualHotLeagues: number
  /** The country that is unfolded at first in the list of all leagues. */
  readonly openCountryId?: number
}

/** The keys under which the container has the two databases. A page for both sports can't import them directly. */
export const sportDatabases: Readonly<Record<SportsType, ServiceKey<SportDatabase>>> = {
  [SportsType.football]: serviceKey('match_database.football'),
  [SportsType.basketball]: serviceKey('match_database.basketball'),
}
