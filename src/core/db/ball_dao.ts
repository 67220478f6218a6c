import type { IBallDAO, StoredBlacklist } from '#/core/contract/blacklist_store.ts'
import { DAO } from '#/core/sqlite/dao.ts'
import type { Repository } from '#/core/sqlite/repository.ts'
import type { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import type { ILogger } from '#/framework/vq/logger.ts'

/** What this device blocks, whoever is logged in: rows of a user are neither read nor deleted. */
export class BallDAO extends DAO implements IBallDAO {
  protected readonly databaseName = 'Ball'
  private readonly blacklists: Repository<StoredBlacklist>

  constructor(logger: ILogger, blacklists: Repository<StoredBlacklist>) {
    super(logger)
    this.blacklists = blacklists
  }

  getBlacklists(): Promise<StoredBlacklist[]> {
    return this.blacklists.query({ where: 'loginUserId IS NULL', orderBy: 'createTime DESC' })
  }

  insertBlacklist(blacklist: StoredBlacklist): Promise<void> {
    return this.write(() => this.blacklists.insert(blacklist))
  }

  deleteBlacklist(targetId: number, targetType: BlacklistTargetType): Promise<void> {
    return this.write(() =>
      this.blacklists.delete('loginUserId IS NULL AND targetType = ? AND targetId = ?', [
        targetType,
        targetId,
      ]),
    )
  }
}
