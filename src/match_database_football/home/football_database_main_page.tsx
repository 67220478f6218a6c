/*
 * Fills the shared database home page with a map of football's continents. Content without a
 * continent list gives a map without names.
 */
import { DatabaseMainPage } from '#/match_database/home/database_main_page.tsx'
import { footballDatabase } from '#/match_database_football/football_database.ts'
import { WorldMap } from '#/match_database_football/home/world_map.tsx'

export const FootballDatabaseMainPage = () => (
  <DatabaseMainPage sport={footballDatabase} regionsOf={({ continentList = [] }) => continentList}>
    {(continents) => <WorldMap continents={continents} />}
  </DatabaseMainPage>
)
