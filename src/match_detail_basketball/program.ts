import type { PackageModule } from '#/core/contract/package_module.ts'
import { getMatchDetailBasketballTheme } from '#/match_detail_basketball/theme.ts'

export const matchDetailBasketballModule: PackageModule = {
  theme: { matchDetailBasketball: getMatchDetailBasketballTheme },
}
