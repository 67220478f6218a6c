export enum DbOperationType {
  insert = 'insert',
  delete = 'delete',
}

/** A change of one table, for listeners of `DbContext.events`. */
export class DbEvent {
  readonly operationType: DbOperationType
  /** The name of the table. */
  readonly table: string
  /** The ids of the written entities. Absent if they have none yet, and after a deletion. */
  readonly ids?: readonly number[]

  constructor(operationType: DbOperationType, table: string, ids: readonly number[] = []) {
    this.operationType = operationType
    this.table = table
    if (ids.length > 0) this.ids = ids
  }

  toString(): string {
    const entity = this.table.charAt(0).toUpperCase() + this.table.slice(1)
    const ids = this.ids ? `[${this.ids.join(', ')}]` : null
    return `DbEvent{operationType: DbOperationType.${this.operationType}, table: ${entity}, ids: ${ids}}`
  }
}
