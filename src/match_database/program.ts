/*
 * Bundles the routes and the theme of the match database into one module.
 */
import type { PackageModule } from '#/core/contract/package_module.ts'
import { matchDatabaseRouter } from '#/match_database/router.tsx'
import { getMatchDatabaseTheme } from '#/match_database/theme.ts'

export const matchDatabaseModule: PackageModule = {
  routes: matchDatabaseRouter,
  theme: { matchDatabase: getMatchDatabaseTheme },
}
