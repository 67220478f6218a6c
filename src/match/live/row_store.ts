/**
 * For each value of a row, a function that reads it for a match. `shown` is the value that the row on screen has now, so
 * that a function can leave it as it is.
 */
export type RowColumns<Row> = { [Name in keyof Row]: (matchId: number, shown?: Row[Name]) => Row[Name] }

interface ReadRow<Row> {
  row: Row
  readonly listeners: Set<() => void>
}

/**
 * Holds what the rows of a match list show, such as scores, stars, notes and odds. When a thousand matches change, only
 * the values of the few rows on screen are compared, and only the rows that differ are drawn again.
 */
export class RowStore<Row extends object> {
  private readonly columns: RowColumns<Row>
  private readonly readRows = new Map<number, ReadRow<Row>>()

  constructor(columns: RowColumns<Row>) {
    this.columns = { ...columns }
  }

  /**
   * Replaces some of the columns. Matches are changed in place, so a changed match is still the same object. Its row is
   * only drawn again if another column, such as the live event, has a new object for each change.
   */
  set(columns: Partial<RowColumns<Row>>): void {
    Object.assign(this.columns, columns)
    const names = Object.keys(columns) as (keyof Row)[]
    for (const [matchId, readRow] of this.readRows) {
      if (readRow.listeners.size === 0) {
        // This row was read while drawing but never came on screen.
        this.readRows.delete(matchId)
        continue
      }
      const { row } = readRow
      if (names.every((name) => Object.is(row[name], this.columns[name](matchId, row[name])))) continue
      readRow.row = this.read(matchId, row)
      for (const wake of readRow.listeners) wake()
    }
  }

  /** Returns the same object until one of its values changes. */
  getRow(matchId: number): Row {
    return this.open(matchId).row
  }

  /** Returns a function that ends the subscription. */
  subscribe(matchId: number, wake: () => void): () => void {
    const { listeners } = this.open(matchId)
    listeners.add(wake)
    return () => {
      listeners.delete(wake)
      if (listeners.size === 0) this.readRows.delete(matchId)
    }
  }

  private open(matchId: number): ReadRow<Row> {
    let readRow = this.readRows.get(matchId)
    if (!readRow) {
      readRow = { row: this.read(matchId), listeners: new Set() }
      this.readRows.set(matchId, readRow)
    }
    return readRow
  }

  private read(matchId: number, shown?: Row): Row {
    const names = Object.keys(this.columns) as (keyof Row)[]
    return Object.fromEntries(names.map((name) => [name, this.columns[name](matchId, shown?.[name])])) as Row
  }
}
