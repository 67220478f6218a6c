import initialCreate from '#/core/basketball_db/assets/InitialCreate.sql?raw'
import v2 from '#/core/basketball_db/assets/V2.sql?raw'
import v3 from '#/core/basketball_db/assets/V3.sql?raw'
import { BasketballDAO } from '#/core/basketball_db/basketball_dao.ts'
import { matchTable } from '#/core/basketball_db/tables.ts'
import {
  IBasketballDAO,
  type StoredBasketballMatch,
  type StoredLeague,
  type StoredNote,
} from '#/core/contract/match_store.ts'
import { leagueTable, noteTable } from '#/core/match_db/tables.ts'
import { addRepository } from '#/core/sqlite/add_repository.ts'
import { DbContext } from '#/core/sqlite/db_context.ts'
import type { Repository } from '#/core/sqlite/repository.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { type ObjectContainer, serviceKey } from '#/framework/vq/object_container.ts'

export const basketballDbUpgrades = [initialCreate, v2, v3]

export const BasketballDbContext = serviceKey<DbContext>('basketball_db.BasketballDbContext')
export const ILeagueRepository = serviceKey<Repository<StoredLeague>>('basketball_db.ILeagueRepository')
export const IMatchRepository = serviceKey<Repository<StoredBasketballMatch>>(
  'basketball_db.IMatchRepository',
)
export const INoteRepository = serviceKey<Repository<StoredNote>>('basketball_db.INoteRepository')

export function addBallBasketballDbService(container: ObjectContainer): ObjectContainer {
  container.registerSingleton(BasketballDbContext, () => new DbContext('basketball.db', basketballDbUpgrades))
  addRepository(container, ILeagueRepository, BasketballDbContext, leagueTable)
  addRepository(container, IMatchRepository, BasketballDbContext, matchTable)
  addRepository(container, INoteRepository, BasketballDbContext, noteTable)
  container.registerSingleton(
    IBasketballDAO,
    (c) =>
      new BasketballDAO(
        c.getRequired(ILogger),
        c.getRequired(ILeagueRepository),
        c.getRequired(IMatchRepository),
        c.getRequired(INoteRepository),
      ),
  )
  return container
}
