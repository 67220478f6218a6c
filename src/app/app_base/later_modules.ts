import { catModule } from '#/cat/program.ts'
import type { PackageModule } from '#/core/contract/package_module.ts'
import { forumModule } from '#/forum/program.ts'
import { guessModule } from '#/guess/program.ts'
import { hubModule } from '#/hub/program.ts'
import { matchDatabaseModule } from '#/match_database/program.ts'
import { matchDatabaseBasketballModule } from '#/match_database_basketball/program.ts'
import { matchDatabaseFootballModule } from '#/match_database_football/program.ts'
import { matchDetailModule } from '#/match_detail/program.ts'
import { matchDetailBasketballModule } from '#/match_detail_basketball/program.ts'
import { matchDetailFootballModule } from '#/match_detail_football/program.ts'
import { memberModule } from '#/member/program.ts'
import { messageModule } from '#/message/program.ts'
import { planModule } from '#/plan/program.ts'
import { prospectModule } from '#/prospect/program.ts'
import { walletModule } from '#/wallet/program.ts'

/** All other areas, in the order in which they register. The first screen doesn't wait for them. */
export const laterModules: readonly PackageModule[] = [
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
