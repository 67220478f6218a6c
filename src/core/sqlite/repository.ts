import { type Columns, fromRow, toRow } from '#/core/sqlite/columns.ts'
import type { DbContext } from '#/core/sqlite/db_context.ts'
import { DbEvent, DbOperationType } from '#/core/sqlite/db_event.ts'
import { QueryComposer } from '#/core/sqlite/query_composer.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import type { SqlValue } from '#/platform/database.ts'

export interface Table<T> {
  readonly name: string
  readonly columns: Columns<T>
  /**
   * Columns that identify a row besides its id. A new entity replaces the stored one that has the same values in them.
   */
  readonly naturalKey?: readonly (keyof Columns<T> & string)[]
}

interface Query {
  readonly where?: string
  readonly whereArgs?: readonly SqlValue[]
  readonly orderBy?: string
}

/** The names need quotes, because some of them, such as `match` and `order`, are SQL keywords. */
const quoted = (name: string) => `"${name}"`

function insertSql<T>({ name, columns: kinds, naturalKey = [] }: Table<T>): string {
  const columns = Object.keys(kinds)
  const parameter = (column: string) => `?${columns.indexOf(column) + 1}`
  const values = columns.map(parameter)
  if (naturalKey.length > 0) {
    // The statement itself looks for the stored row. So there is only one row, even after two quick writes or if a
    // write runs twice.
    const isSame = naturalKey.map((column) => `${quoted(column)} IS ${parameter(column)}`).join(' AND ')
    const stored = `SELECT id FROM ${quoted(name)} WHERE ${isSame}`
    values[columns.indexOf('id')] = `coalesce((${stored}), ${parameter('id')})`
  }
  return `INSERT OR REPLACE INTO ${quoted(name)} (${columns.map(quoted)}) VALUES (${values}) RETURNING id`
}

/** Reads and writes the rows of one table as entities. */
export class Repository<T extends { id?: number }> {
  /** The name of the table. */
  readonly table: string
  private readonly context: DbContext
  private readonly logger: ILogger
  private readonly definition: Table<T>
  private readonly insertSql: string

  constructor(context: DbContext, logger: ILogger, definition: Table<T>) {
    this.context = context
    this.logger = logger
    this.definition = definition
    this.table = definition.name
    this.insertSql = insertSql(definition)
  }

  /** A row that can't be read is left out, so that the others can still be shown. */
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

  /** Replaces a stored entity with the same id. Returns the id of the row. */
  async insert(entity: T): Promise<number> {
    const [id] = await this.batchInsert([entity])
    return id!
  }

  /** Writes all entities. If one fails, none is written. Returns the ids of the rows. */
  async batchInsert(entities: Iterable<T>): Promise<number[]> {
    const list = [...entities]
    const written = await this.context.run(
      list.map((entity) => ({
        sql: this.insertSql,
        args: Object.values(toRow(this.definition.columns, entity)),
      })),
    )
    const ids = list.flatMap(({ id }) => id ?? [])
    this.context.sendEvent(new DbEvent(DbOperationType.insert, this.table, ids))
    return written.map(([row]) => Number(row!.id))
  }

  /** Returns the number of deleted rows. */
  async delete(where: string, whereArgs: readonly SqlValue[]): Promise<number> {
    const sql = `DELETE FROM ${quoted(this.table)} WHERE ${where} RETURNING id`
    const [deleted = []] = await this.context.run([{ sql, args: whereArgs }])
    this.context.sendEvent(new DbEvent(DbOperationType.delete, this.table))
    return deleted.length
  }

  deleteByIds(ids: readonly number[]): Promise<number> {
    return this.delete(QueryComposer.whereIn('id', ids.length), ids)
  }
}
