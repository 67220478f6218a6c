/*
 * Registers the DAO for `football.db` as a singleton, together with the scripts that build its
 * schema.
 */
import { IFootballDAO } from '#/core/contract/match_store.ts'
import initialCreate from '#/core/football_db/assets/InitialCreate.sql?raw'
import v2 from '#/core/football_db/assets/V2.sql?raw'
import v3 from '#/core/football_db/assets/V3.sql?raw'
import v4 from '#/core/football_db/assets/V4.sql?raw'
import v5 from '#/core/football_db/assets/V5.sql?raw'
import { FootballDAO } from '#/core/football_db/football_dao.ts'
import { DbContext } from '#/core/sqlite/db_context.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'

/**
 * Keep the ascending order and add new scripts at the end, since a later script may change what an
 * earlier one created.
 */
export const footballDbUpgrades = [initialCreate, v2, v3, v4, v5]

export function addBallFootballDbService(container: ObjectContainer): void {
  container.registerSingleton(
    IFootballDAO,
    (it) => new FootballDAO(new DbContext('football.db', footballDbUpgrades), it.getRequired(ILogger)),
  )
}
