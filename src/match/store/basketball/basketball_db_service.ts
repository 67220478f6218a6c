/*
 * Registers the basketball DAO as a singleton that is built on `basketball.db` with the scripts
 * below and the container's logger.
 */
import { DbContext } from '#/core/sqlite/db_context.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import initialCreate from '#/match/store/basketball/assets/InitialCreate.sql?raw'
import v2 from '#/match/store/basketball/assets/V2.sql?raw'
import v3 from '#/match/store/basketball/assets/V3.sql?raw'
import v4 from '#/match/store/basketball/assets/V4.sql?raw'
import { BasketballDAO } from '#/match/store/basketball/basketball_dao.ts'
import { IBasketballDAO } from '#/match/store/match_store.ts'

/**
 * The scripts run from the initial one to V4. Add a new one at the end, so that the earlier ones
 * keep their positions.
 */
export const basketballDbUpgrades = [initialCreate, v2, v3, v4]

export function addBallBasketballDbService(container: ObjectContainer): void {
  container.registerSingleton(
    IBasketballDAO,
    (it) => new BasketballDAO(new DbContext('basketball.db', basketballDbUpgrades), it.getRequired(ILogger)),
  )
}
