import type { Key } from 'react'

/**
 * The places of a list's rows on the screen. A row keeps its place while it is shown. Then another row gets the place.
 */
export class Slots {
  private keys: (Key | undefined)[] = []

  /** Returns the rows in the order of their places. Some places may be free. */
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
