/*
 * Registers the basketball store in the container as a singleton, so its users share one DAO and
 * one `DbContext` for the database file.
 */
import initialCreate from '#/core/basketball_db/assets/InitialCreate.sql?raw'
import v2 from '#/core/basketball_db/assets/V2.sql?raw'
import v3 from '#/core/basketball_db/assets/V3.sql?raw'
import { BasketballDAO } from '#/core/basketball_db/basketball_dao.ts'
import { IBasketballDAO } from '#/core/contract/match_store.ts'
import { DbContext } from '#/core/sqlite/db_context.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'

/**
 * The scripts stand in the order of their versions, so a newer one goes at the end.
 */
export const basketballDbUpgrades = [initialCreate, v2, v3]

export function addBallBasketballDbService(container: ObjectContainer): void {
  container.registerSingleton(
    IBasketballDAO,
    (it) => new BasketballDAO(new DbContext('basketball.db', basketballDbUpgrades), it.getRequired(ILogger)),
  )
}
