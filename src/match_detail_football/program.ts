import type { PackageModule } from '#/core/contract/package_module.ts'
import { getMatchDetailFootballTheme } from '#/match_detail_football/theme.ts'

export const matchDetailFootballModule: PackageModule = {
  theme: { matchDetailFootball: getMatchDetailFootballTheme },
}
