/*
 * Registers the repository of one table as a singleton. The caller passes only the key of the
 * database context; the factory looks up the context and the logger in the container.
 */
import type { DbContext } from '#/core/sqlite/db_context.ts'
import { Repository, type Table } from '#/core/sqlite/repository.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import type { ObjectContainer, ServiceKey } from '#/framework/vq/object_container.ts'

export function addRepository<T extends { id?: number }>(
  container: ObjectContainer,
  key: ServiceKey<Repository<T>>,
  context: ServiceKey<DbContext>,
  table: Table<T>,
): void {
  container.registerSingleton(
    key,
    (c) => new Repository(c.getRequired(context), c.getRequired(ILogger), table),
  )
}
