/*
 * Registers the football DAO as a singleton that is built on `football.db` with the scripts below
 * and the container's logger.
 */
import { DbContext } from '#/core/sqlite/db_context.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import initialCreate from '#/match/store/football/assets/InitialCreate.sql?raw'
import v2 from '#/match/store/football/assets/V2.sql?raw'
import v3 from '#/match/store/football/assets/V3.sql?raw'
import v4 from '#/match/store/football/assets/V4.sql?raw'
import v5 from '#/match/store/football/assets/V5.sql?raw'
import v6 from '#/match/store/football/assets/V6.sql?raw'
import { FootballDAO } from '#/match/store/football/football_dao.ts'
import { IFootballDAO } from '#/match/store/match_store.ts'

/**
 * The scripts run from the initial one to V6. A new one belongs at the end, because inserting it
 * earlier would shift the positions of those after it.
 */
export const footballDbUpgrades = [initialCreate, v2, v3, v4, v5, v6]

export function addBallFootballDbService(container: ObjectContainer): void {
  container.registerSingleton(
    IFootballDAO,
    (it) => new FootballDAO(new DbContext('football.db', footballDbUpgrades), it.getRequired(ILogger)),
  )
}
