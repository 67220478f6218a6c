import type { PackageModule } from '#/core/contract/package_module.ts'
import { getMatchDetailTheme } from '#/match_detail/theme.ts'

export const matchDetailModule: PackageModule = {
  theme: { matchDetail: getMatchDetailTheme },
}
