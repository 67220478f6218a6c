import { accountModule } from '#/account/program.ts'
import { appServicesModule } from '#/app/app_services/program.ts'
import { appUpdateModule } from '#/app/app_update/program.ts'
import { configModule } from '#/app/config/program.ts'
import { settingModule } from '#/app/setting/program.ts'
import type { PackageModule } from '#/core/contract/package_module.ts'
import { coreModule } from '#/core/program.ts'
import { matchModule } from '#/match/program.ts'
import { matchScoreModule } from '#/match_score/program.ts'
import { matchScoreBasketballModule } from '#/match_score_basketball/program.ts'
import { matchScoreFootballModule } from '#/match_score_football/program.ts'
import { uiModule } from '#/ui/program.ts'

/** The areas that the home page and its first tab need, in the order in which they register. */
export const packageModules: readonly PackageModule[] = [
  // The settings come first because they set the proxy, which the first request must use too.
  settingModule,
  coreModule,
  uiModule,
  accountModule,
  matchModule,
  configModule,
  appServicesModule,
  appUpdateModule,
  matchScoreModule,
  matchScoreFootballModule,
  matchScoreBasketballModule,
]
