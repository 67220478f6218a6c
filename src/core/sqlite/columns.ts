import type { SqlRow, SqlValue } from '#/platform/database.ts'

type Storable = number | string | boolean | Date
type Kind<V> = V extends boolean
  ? 'flag'
  : V extends Date
    ? 'time'
    : V extends string
      ? 'text'
      : 'integer' | 'real'

/**
 * The columns of a table. They have the names of the entity's fields. A question mark means that the column may be
 * empty. Fields that contain other entities are no columns.
 */
export type Columns<T> = {
  readonly [K in keyof T as NonNullable<T[K]> extends Storable ? K : never]-?: undefined extends T[K]
    ? `${Kind<NonNullable<T[K]>>}?`
    : Kind<T[K]>
}

export function toRow<T extends object>(columns: Columns<T>, entity: T): SqlRow {
  const fields = entity as Record<string, Storable | undefined>
  return Object.fromEntries(Object.keys(columns).map((name) => [name, toSql(fields[name])]))
}

function toSql(value: Storable | undefined): SqlValue {
  if (value instanceof Date) return value.getTime()
  if (typeof value === 'boolean') return value ? 1 : 0
  return value ?? null
}

/** Throws if a column contains a value of the wrong kind. */
export function fromRow<T extends object>(columns: Columns<T>, row: SqlRow): T {
  return Object.fromEntries(
    Object.entries<string>(columns as Record<string, string>).map(([name, kind]) => [
      name,
      fromSql(name, kind, row[name] ?? null),
    ]),
  ) as T
}

function fromSql(column: string, kind: string, value: SqlValue): Storable | undefined {
  if (kind.startsWith('flag')) return value === 1
  if (value === null && kind.endsWith('?')) return undefined
  if (typeof value !== (kind.startsWith('text') ? 'string' : 'number'))
    throw new TypeError(`${column} holds no ${kind}`)
  return kind.startsWith('time') ? new Date(value as number) : (value as number | string)
}
