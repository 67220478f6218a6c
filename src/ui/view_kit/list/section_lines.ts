import type { Key, ReactNode } from 'react'

export interface ListSection<T> {
  /** What it is known by when other sections come before it; its place unless given. */
  key?: Key
  /** Stays on top while rows of its section can be seen. It needs a background. */
  header?: ReactNode
  rows: readonly T[]
}

/** Lays the rows of every section out as a grid. */
export interface GridDelegate {
  crossAxisCount: number
  /** Width over height of a cell. */
  childAspectRatio: number
  spacing: number
}

/** What a section list builds and measures at once: a header, a row, or the cells that stand side by side. */
export interface SectionLine {
  key: string
  section: number
  /** The first of its rows; a header has none. */
  row?: number
}

export interface SectionLines {
  lines: readonly SectionLine[]
  /** Where each section begins among the lines, and at last where the lines end. */
  starts: readonly number[]
}

export function layOutLines<T>(
  sections: readonly ListSection<T>[],
  rowsOfLine: number,
  rowKey: (row: T, index: number) => Key,
): SectionLines {
  const lines: SectionLine[] = []
  const starts = sections.map(({ key, header, rows }, section) => {
    const start = lines.length
    const sectionKey = key ?? section
    if (header) lines.push({ key: `${sectionKey}`, section })
    for (let row = 0; row < rows.length; row += rowsOfLine) {
      lines.push({ key: `${sectionKey}/${rowKey(rows[row]!, row)}`, section, row })
    }
    return start
  })
  return { lines, starts: [...starts, lines.length] }
}
