import type { Key, ReactNode } from 'react'

export interface ListSection<T> {
  /** Identifies the section when other sections are added before it. By default this is its index. */
  key?: Key
  /** Stays at the top while rows of the section are in sight. It needs a background. */
  header?: ReactNode
  rows: readonly T[]
}

/** Shows the rows of every section as a grid. */
export interface GridDelegate {
  crossAxisCount: number
  /** The width of a cell divided by its height. */
  childAspectRatio: number
  spacing: number
}

/**
 * A line of a section list: a header, a row, or the cells of a grid that stand side by side. The list builds and
 * measures it as a whole.
 */
export interface SectionLine {
  key: string
  section: number
  /** The index of the line's first row. A header has none. */
  row?: number
}

export interface SectionLines {
  lines: readonly SectionLine[]
  /** The index of the first line of each section. One more number at the end says how many lines there are. */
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
