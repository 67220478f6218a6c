/*
 * Registers the block list's DAO as a singleton on `kairon.db`, handing over the SQL scripts in
 * version order.
 */
import { IBallDAO } from '#/core/contract/blacklist_store.ts'
import initialCreate from '#/core/db/assets/InitialCreate.sql?raw'
import v2 from '#/core/db/assets/V2.sql?raw'
import { BallDAO } from '#/core/db/ball_dao.ts'
import { DbContext } from '#/core/sqlite/db_context.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'

export function addBallDbService(container: ObjectContainer): void {
  // The logger is looked up inside the factory, because during registration it may still be
  // missing.
  container.registerSingleton(
    IBallDAO,
    (it) => new BallDAO(new DbContext('kairon.db', [initialCreate, v2]), it.getRequired(ILogger)),
  )
}
