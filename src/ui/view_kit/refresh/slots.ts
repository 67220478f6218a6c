import type { Key } from 'react'

/** Places for the rows of a list. A row keeps its place while it is shown; then another takes it over. */
export class Slots {
  private keys: (Key | undefined)[] = []

  /** The rows in the order of their places, some of which may be free. */
  fill<Row extends { key: Key }>(rows: readonly Row[]): (Row | undefined)[] {
    const coming = new Map(rows.map((row) => [row.key, row]))
    const filled = this.keys.map((key) => {
      const row = coming.get(key!)
      coming.delete(key!)
      return row
    })
    let free = 0
    for (const row of coming.values()) {
      while (filled[free]) free++
      filled[free] = row
    }
    this.keys = filled.map((row) => row?.key)
    return filled
  }
}
