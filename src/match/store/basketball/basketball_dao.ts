/*
 * Binds the shared `SportDAO` to the basketball match table and its database name, without adding
 * queries of its own.
 */
import type { DbContext } from '#/core/sqlite/db_context.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { matchTable } from '#/match/store/basketball/tables.ts'
import type { IBasketballDAO, StoredBasketballMatch } from '#/match/store/match_store.ts'
import { SportDAO } from '#/match/store/sport_dao.ts'

export class BasketballDAO extends SportDAO<StoredBasketballMatch> implements IBasketballDAO {
  protected readonly databaseName = 'Basketball'

  constructor(context: DbContext, logger: ILogger) {
    super(context, logger, matchTable)
  }
}
