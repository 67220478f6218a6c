import { WriteLock } from '#/core/sqlite/write_lock.ts'
import type { ILogger } from '#/framework/vq/logger.ts'

/**
 * The base for the objects through which features read and write a database. Writes run one after the other, but reads
 * don't wait for them.
 */
export abstract class DAO {
  protected abstract readonly databaseName: string
  private readonly logger: ILogger
  private readonly lock = new WriteLock()

  constructor(logger: ILogger) {
    this.logger = logger
  }

  protected async write(action: () => Promise<unknown>): Promise<void> {
    try {
      await this.lock.run(action)
    } catch (error) {
      const name = this.databaseName
      this.logger.e(`${name}DAO - 写${name}数据库发生错误 ${this.lock.pending || null}`, error)
      throw error
    }
  }
}
