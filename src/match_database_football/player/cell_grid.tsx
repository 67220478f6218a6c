import type { ReactNode } from 'react'
import styles from './cell_grid.module.css'

interface Props {
  columns: number
  /** In pixels; a cell with more text is higher. */
  cellHeight: number
  /** Each is a line over another. */
  cells: readonly (readonly [ReactNode, ReactNode])[]
}

/** Cells with lines between them. Empty ones fill the last row. */
export const CellGrid = ({ columns, cellHeight, cells }: Props) => (
  <ul className={styles.grid} style={{ '--columns': columns, '--cell-height': `${cellHeight}px` }}>
    {Array.from({ length: Math.ceil(cells.length / columns) * columns }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: two cells may say the same.
      <li key={index} className={styles.cell}>
        {cells[index]?.map((line, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a line is known by its place.
          <span key={place}>{line}</span>
        ))}
      </li>
    ))}
  </ul>
)
