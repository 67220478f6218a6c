/*
 * Maps the block list to one table through a `Repository`. Reads go straight to the repository,
 * while inserts and deletes run inside the inherited `write`.
 */
import type { IBallDAO, StoredBlacklist } from '#/core/contract/blacklist_store.ts'
import { DAO } from '#/core/sqlite/dao.ts'
import type { DbContext } from '#/core/sqlite/db_context.ts'
import { Repository, type Table } from '#/core/sqlite/repository.ts'
import type { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import type { ILogger } from '#/framework/vq/logger.ts'

/**
 * An insert replaces the row with the same `naturalKey`, even where `loginUserId` is null.
 * Blocking a target at 100 and again at 300 leaves only the row of 300.
 */
const blacklistTable: Table<StoredBlacklist> = {
  name: 'blacklist',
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

/** What is blocked on this phone, for all of its users. Rows with a user's id are neither read nor deleted. */
export class BallDAO extends DAO implements IBallDAO {
  protected readonly databaseName = 'Ball'
  private readonly blacklists: Repository<StoredBlacklist>

  constructor(context: DbContext, logger: ILogger) {
    super(logger)
    this.blacklists = new Repository(context, logger, blacklistTable)
  }

  getBlacklists(): Promise<StoredBlacklist[]> {
    // It has to be `IS NULL`, since in SQL a comparison with `= NULL` matches no row.
    return this.blacklists.query({ where: 'loginUserId IS NULL', orderBy: 'createTime DESC' })
  }

  insertBlacklist(blacklist: StoredBlacklist): Promise<void> {
    return this.write(() => this.blacklists.insert(blacklist))
  }

  deleteBlacklist(targetId: number, targetType: BlacklistTargetType): Promise<void> {
    // The values follow the question marks, type before id, which is the reverse of this method's
    // parameters.
    return this.write(() =>
      this.blacklists.delete('loginUserId IS NULL AND targetType = ? AND targetId = ?', [
        targetType,
        targetId,
      ]),
    )
  }
}
