import { IBallDAO, type StoredBlacklist } from '#/core/contract/blacklist_store.ts'
import initialCreate from '#/core/db/assets/InitialCreate.sql?raw'
import v2 from '#/core/db/assets/V2.sql?raw'
import { BallDAO } from '#/core/db/ball_dao.ts'
import { addRepository } from '#/core/sqlite/add_repository.ts'
import { DbContext } from '#/core/sqlite/db_context.ts'
import type { Repository, Table } from '#/core/sqlite/repository.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { type ObjectContainer, serviceKey } from '#/framework/vq/object_container.ts'

export const ballDbUpgrades = [initialCreate, v2]

export const BallDbContext = serviceKey<DbContext>('db.BallDbContext')
export const IBlacklistRepository = serviceKey<Repository<StoredBlacklist>>('db.IBlacklistRepository')

const blacklistTable: Table<StoredBlacklist> = {
  entity: 'Blacklist',
  columns: {
    id: 'integer?',
    loginUserId: 'integer?',
    targetType: 'integer',
    targetId: 'integer',
    targetName: 'text',
    targetAvatar: 'text?',
    createTime: 'integer',
  },
  naturalKey: ['loginUserId', 'targetType', 'targetId'],
}

export function addBallDbService(container: ObjectContainer): ObjectContainer {
  container.registerSingleton(BallDbContext, () => new DbContext('kairon.db', ballDbUpgrades))
  addRepository(container, IBlacklistRepository, BallDbContext, blacklistTable)
  container.registerSingleton(
    IBallDAO,
    (c) => new BallDAO(c.getRequired(ILogger), c.getRequired(IBlacklistRepository)),
  )
  return container
}
