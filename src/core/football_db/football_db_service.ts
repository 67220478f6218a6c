import {
  IFootballDAO,
  type StoredCountry,
  type StoredFootballMatch,
  type StoredLeague,
  type StoredNote,
} from '#/core/contract/match_store.ts'
import initialCreate from '#/core/football_db/assets/InitialCreate.sql?raw'
import v2 from '#/core/football_db/assets/V2.sql?raw'
import v3 from '#/core/football_db/assets/V3.sql?raw'
import v4 from '#/core/football_db/assets/V4.sql?raw'
import v5 from '#/core/football_db/assets/V5.sql?raw'
import { FootballDAO } from '#/core/football_db/football_dao.ts'
import { countryTable, matchTable } from '#/core/football_db/tables.ts'
import { leagueTable, noteTable } from '#/core/match_db/tables.ts'
import { addRepository } from '#/core/sqlite/add_repository.ts'
import { DbContext } from '#/core/sqlite/db_context.ts'
import type { Repository } from '#/core/sqlite/repository.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { type ObjectContainer, serviceKey } from '#/framework/vq/object_container.ts'

export const footballDbUpgrades = [initialCreate, v2, v3, v4, v5]

export const FootballDbContext = serviceKey<DbContext>('football_db.FootballDbContext')
export const ICountryRepository = serviceKey<Repository<StoredCountry>>('football_db.ICountryRepository')
export const ILeagueRepository = serviceKey<Repository<StoredLeague>>('football_db.ILeagueRepository')
export const IMatchRepository = serviceKey<Repository<StoredFootballMatch>>('football_db.IMatchRepository')
export const INoteRepository = serviceKey<Repository<StoredNote>>('football_db.INoteRepository')

export function addBallFootballDbService(container: ObjectContainer): ObjectContainer {
  container.registerSingleton(FootballDbContext, () => new DbContext('football.db', footballDbUpgrades))
  addRepository(container, ICountryRepository, FootballDbContext, countryTable)
  addRepository(container, ILeagueRepository, FootballDbContext, leagueTable)
  addRepository(container, IMatchRepository, FootballDbContext, matchTable)
  addRepository(container, INoteRepository, FootballDbContext, noteTable)
  container.registerSingleton(
    IFootballDAO,
    (c) =>
      new FootballDAO(
        c.getRequired(ILogger),
        c.getRequired(ICountryRepository),
        c.getRequired(ILeagueRepository),
        c.getRequired(IMatchRepository),
        c.getRequired(INoteRepository),
      ),
  )
  return container
}
