export enum DbOperationType {
  insert = 'insert',
  delete = 'delete',
}

/** A change of one table. */
export class DbEvent {
  readonly operationType: DbOperationType
  /** The name of the table's entity. */
  readonly table: string
  /** What was written, as far as it had an id before. */
  readonly ids?: readonly number[]

  constructor(operationType: DbOperationType, table: string, ids?: readonly number[]) {
    this.operationType = operationType
    this.table = table
    this.ids = ids
  }

  toString(): string {
    const ids = this.ids ? `[${this.ids.join(', ')}]` : null
    return `DbEvent{operationType: DbOperationType.${this.operationType}, table: ${this.table}, ids: ${ids}}`
  }
}
