import { type Columns, fromRow, toRow } from '#/core/sqlite/columns.ts'
import type { DbContext } from '#/core/sqlite/db_context.ts'
import { DbEvent, DbOperationType } from '#/core/sqlite/db_event.ts'
import { QueryComposer } from '#/core/sqlite/query_composer.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import type { SqlValue } from '#/platform/database.ts'

export interface Table<T> {
  /** In lower case it is the table's name. */
  readonly entity: string
  readonly columns: Columns<T>
  /** What tells rows apart besides their id: an entity takes the place of the stored one that has these in common. */
  readonly naturalKey?: readonly (keyof Columns<T> & string)[]
}

export interface Query {
  readonly where?: string
  readonly whereArgs?: readonly SqlValue[]
  readonly orderBy?: string
}

/** `match` and `order` are words of SQL too. */
const quoted = (name: string) => `"${name}"`

function insertSql(table: string, columns: readonly string[], naturalKey: readonly string[] = []): string {
  const parameter = (column: string) => `?${columns.indexOf(column) + 1}`
  const values = columns.map(parameter)
  if (naturalKey.length > 0) {
    // Looked up by the statement itself: two quick writes, or one that runs twice, still leave one row.
    const isSame = naturalKey.map((column) => `${quoted(column)} IS ${parameter(column)}`).join(' AND ')
    const stored = `SELECT id FROM ${quoted(table)} WHERE ${isSame}`
    values[columns.indexOf('id')] = `coalesce((${stored}), ${parameter('id')})`
  }
  return `INSERT OR REPLACE INTO ${quoted(table)} (${columns.map(quoted)}) VALUES (${values}) RETURNING id`
}

/** The rows of one table as entities. */
export class Repository<T extends { id?: number }> {
  readonly table: string
  private readonly context: DbContext
  private readonly logger: ILogger
  private readonly definition: Table<T>
  private readonly insertSql: string

  constructor(context: DbContext, logger: ILogger, definition: Table<T>) {
    this.context = context
    this.logger = logger
    this.definition = definition
    this.table = definition.entity.toLowerCase()
    this.insertSql = insertSql(this.table, Object.keys(definition.columns), definition.naturalKey)
  }

  /** A row that can't be read is left out, so that it doesn't hide the others. */
  async query({ where, whereArgs, orderBy }: Query = {}): Promise<T[]> {
    let sql = `SELECT * FROM ${quoted(this.table)}`
    if (where) sql += ` WHERE ${where}`
    if (orderBy) sql += ` ORDER BY ${orderBy}`
    const [rows = []] = await this.context.run([{ sql, args: whereArgs }])
    return rows.flatMap((row) => {
      try {
        return [fromRow(this.definition.columns, row)]
      } catch (error) {
        this.logger.e(`Row ${row.id} of ${this.table} can't be read`, error)
        return []
      }
    })
  }

  queryIn(column: string, values: readonly SqlValue[]): Promise<T[]> {
    return this.query({ where: QueryComposer.whereIn(column, values.length), whereArgs: values })
  }

  async mapByIds(ids: readonly number[]): Promise<Map<number, T>> {
    const entities = await this.queryIn('id', [...new Set(ids)])
    return new Map(entities.map((entity) => [entity.id!, entity]))
  }

  /** Replaces the stored entity with the same id, and gives the id. */
  async insert(entity: T): Promise<number> {
    const [id] = await this.batchInsert([entity])
    return id!
  }

  /** Writes all or, when one fails, none. */
  async batchInsert(entities: Iterable<T>): Promise<number[]> {
    const list = [...entities]
    const results = await this.context.run(
      list.map((entity) => ({
        sql: this.insertSql,
        args: Object.values(toRow(this.definition.columns, entity)),
      })),
    )
    const ids = list.flatMap(({ id }) => id ?? [])
    this.sendEvent(DbOperationType.insert, ids.length > 0 ? ids : undefined)
    return results.map(([row]) => Number(row!.id))
  }

  /** Gives the number of rows deleted. */
  async delete(where: string, whereArgs: readonly SqlValue[]): Promise<number> {
    const sql = `DELETE FROM ${quoted(this.table)} WHERE ${where} RETURNING id`
    const [rows = []] = await this.context.run([{ sql, args: whereArgs }])
    this.sendEvent(DbOperationType.delete)
    return rows.length
  }

  deleteByIds(ids: readonly number[]): Promise<number> {
    return this.delete(QueryComposer.whereIn('id', ids.length), ids)
  }

  private sendEvent(operationType: DbOperationType, ids?: readonly number[]): void {
    this.context.sendEvent(new DbEvent(operationType, this.definition.entity, ids))
  }
}
