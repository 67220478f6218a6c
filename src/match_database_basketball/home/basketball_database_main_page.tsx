/*
 * Fills the shared home page of the database with basketball's countries. They are taken from the
 * index as they are, without grouping, and shown in a grid of three columns; a tap navigates to
 * the country's leagues.
 */
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { DatabaseMainPage } from '#/match_database/home/database_main_page.tsx'
import { OptionsGrid } from '#/match_database/view/options_grid.tsx'
import { basketballDatabase } from '#/match_database_basketball/basketball_database.ts'

export const BasketballDatabaseMainPage = () => (
  <DatabaseMainPage sport={basketballDatabase} regionsOf={({ countryList }) => countryList}>
    {(countries) => (
      <OptionsGrid
        options={countries}
        crossAxisCount={3}
        childAspectRatio={3.2}
        onTap={(country) => router.navigate(basketballDatabase.countryRoute(country))}
      />
    )}
  </DatabaseMainPage>
)
