import type { ReactNode } from 'react'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import styles from './comparison_table.module.css'

interface Figure {
  readonly value: number
  /** The text that is shown for the value. */
  readonly text: string
}

export interface Comparison {
  readonly name: string
  readonly home: Figure
  readonly away: Figure
}

interface FigureProps {
  /** Whether the figure is higher than the other side's. */
  isHigher: boolean
  children: ReactNode
}

/** A figure in a table that compares two sides. */
export const ComparedFigure = ({ isHigher, children }: FigureProps) =>
  isHigher ? <b className={styles.higher}>{children}</b> : children

const columns: readonly Column<Comparison>[] = [
  {
    cell: ({ home, away }) => <ComparedFigure isHigher={home.value > away.value}>{home.text}</ComparedFigure>,
  },
  { cell: ({ name }) => name },
  {
    cell: ({ home, away }) => <ComparedFigure isHigher={away.value > home.value}>{away.text}</ComparedFigure>,
  },
]

/** The figures of both teams side by side. The higher one is highlighted. */
export const ComparisonTable = ({ rows }: { rows: readonly Comparison[] }) => (
  <DataTable
    className={styles.table}
    columns={columns}
    rows={rows}
    rowKey={({ name }, index) => `${index} ${name}`}
  />
)
