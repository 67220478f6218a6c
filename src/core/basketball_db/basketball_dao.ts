/*
 * Ties the general `SportDAO` to basketball by supplying the row type, the table and the database
 * name. It adds no queries of its own; they are inherited.
 */
import { matchTable } from '#/core/basketball_db/tables.ts'
import type { IBasketballDAO, StoredBasketballMatch } from '#/core/contract/match_store.ts'
import { SportDAO } from '#/core/match_db/sport_dao.ts'
import type { DbContext } from '#/core/sqlite/db_context.ts'
import type { ILogger } from '#/framework/vq/logger.ts'

export class BasketballDAO extends SportDAO<StoredBasketballMatch> implements IBasketballDAO {
  protected readonly databaseName = 'Basketball'

  constructor(context: DbContext, logger: ILogger) {
    super(context, logger, matchTable)
  }
}
