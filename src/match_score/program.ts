/*
 * Joins the route table and the theme, under the key `matchScore`, into one module.
 */
import type { PackageModule } from '#/core/contract/package_module.ts'
import { matchScoreRouter } from '#/match_score/router.tsx'
import { getMatchScoreTheme } from '#/match_score/theme.ts'

export const matchScoreModule: PackageModule = {
  routes: matchScoreRouter,
  theme: { matchScore: getMatchScoreTheme },
}
