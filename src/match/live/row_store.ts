/** Tells one value of the row of a match. */
type Columns<Row> = { [Name in keyof Row]: (matchId: number) => Row[Name] }

interface ReadRow<Row> {
  row: Row
  readonly listeners: Set<() => void>
}

/**
 * What the rows of a match list show, outside of the views: scores, stars, notes, odds. A change of a thousand matches
 * compares the values of the few rows on screen and wakes only those that differ.
 */
export class RowStore<Row extends object> {
  private readonly columns: Columns<Row>
  private readonly readRows = new Map<number, ReadRow<Row>>()

  constructor(columns: Columns<Row>) {
    this.columns = { ...columns }
  }

  /**
   * Replaces some of the columns. A match that changes in place needs a column whose value is a new object each time,
   * like its live event.
   */
  set(columns: Partial<Columns<Row>>): void {
    Object.assign(this.columns, columns)
    const names = Object.keys(columns) as (keyof Row)[]
    for (const [matchId, readRow] of this.readRows) {
      if (readRow.listeners.size === 0) {
        // Drawn, but never put on screen.
        this.readRows.delete(matchId)
        continue
      }
      if (names.every((name) => Object.is(readRow.row[name], this.columns[name](matchId)))) continue
      readRow.row = this.read(matchId)
      for (const wake of readRow.listeners) wake()
    }
  }

  /** The same object until one of its values changes. */
  getRow(matchId: number): Row {
    return this.open(matchId).row
  }

  /** Gives the function that ends it. */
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

  private read(matchId: number): Row {
    const names = Object.keys(this.columns) as (keyof Row)[]
    return Object.fromEntries(names.map((name) => [name, this.columns[name](matchId)])) as Row
  }
}
