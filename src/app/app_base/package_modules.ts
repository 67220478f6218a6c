import { accountModule } from '#/account/program.ts'
import { appServicesModule } from '#/app/app_services/program.ts'
import { appUpdateModule } from '#/app/app_update/program.ts'
import { configModule } from '#/app/config/program.ts'
import { settingModule } from '#/app/setting/program.ts'
import { catModule } from '#/cat/program.ts'
import type { PackageModule } from '#/core/contract/package_module.ts'
import { coreModule } from '#/core/program.ts'
import { forumModule } from '#/forum/program.ts'
import { guessModule } from '#/guess/program.ts'
import { hubModule } from '#/hub/program.ts'
import { matchModule } from '#/match/program.ts'
import { matchDatabaseModule } from '#/match_database/program.ts'
import { matchDatabaseBasketballModule } from '#/match_database_basketball/program.ts'
import { matchDatabaseFootballModule } from '#/match_database_football/program.ts'
import { matchDetailModule } from '#/match_detail/program.ts'
import { matchDetailBasketballModule } from '#/match_detail_basketball/program.ts'
import { matchDetailFootballModule } from '#/match_detail_football/program.ts'
import { matchScoreBasketballModule } from '#/match_score_basketball/program.ts'
import { matchScoreFootballModule } from '#/match_score_football/program.ts'
import { memberModule } from '#/member/program.ts'
import { messageModule } from '#/message/program.ts'
import { planModule } from '#/plan/program.ts'
import { prospectModule } from '#/prospect/program.ts'
import { uiModule } from '#/ui/program.ts'
import { walletModule } from '#/wallet/program.ts'

/** Every area of the app, in the order in which they register. */
export const packageModules: readonly PackageModule[] = [
  coreModule,
  uiModule,
  accountModule,
  matchModule,
  configModule,
  appServicesModule,
  appUpdateModule,
  settingModule,
  matchScoreFootballModule,
  matchScoreBasketballModule,
  matchDetailModule,
  matchDetailFootballModule,
  matchDetailBasketballModule,
  matchDatabaseModule,
  matchDatabaseFootballModule,
  matchDatabaseBasketballModule,
  memberModule,
  walletModule,
  hubModule,
  catModule,
  messageModule,
  forumModule,
  prospectModule,
  guessModule,
  planModule,
]
