import { SportsType } from '#/core/type/sports_type.ts'
import { type ServiceKey, serviceKey } from '#/framework/vq/object_container.ts'
import type { RouterPage } from '#/framework/vq_router2/router_page.ts'
import type { SportMatches, SportSchedule } from '#/match/sport_matches.ts'
import type { StoredMatch } from '#/match/store/match_store.ts'
import type { CountryModel } from '#/match_database/model/database_content_model.ts'
import type { DatabaseContentService } from '#/match_database/service/database_content_service.ts'

/** What one sport brings to the league database that both share. Its area makes one such object and registers it. */
export interface SportDatabase {
  readonly matches: SportMatches<SportSchedule, StoredMatch>
  /** Looked up when a page needs the index, which is large. */
  readonly content: ServiceKey<DatabaseContentService>
  /** Names the sport in the path of the search for teams. */
  readonly searchPath: string

  searchRoute(keyword: string): RouterPage
  /** The leagues of a country. */
  countryRoute(country: CountryModel): RouterPage
  leagueRoute(leagueId: number): RouterPage
  teamRoute(teamId: number): RouterPage

  /** The strip of today's hot leagues, above those to choose from. */
  hotLeaguesRoute(): RouterPage
  /** The country whose leagues to choose from are in sight at first. */
  readonly openCountryId?: number
}

/** Where the container has them: a page for both sports can't import either. */
export const sportDatabases: Readonly<Record<SportsType, ServiceKey<SportDatabase>>> = {
  [SportsType.football]: serviceKey('match_database.football'),
  [SportsType.basketball]: serviceKey('match_database.basketball'),
}
