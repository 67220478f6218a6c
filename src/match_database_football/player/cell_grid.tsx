import { fitted } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './cell_grid.module.css'

interface Cell {
  /** A value that is too long is written in smaller letters. */
  readonly value: string
  /** Stands below the value. */
  readonly note: string | undefined
}

interface Props {
  columns: number
  /** The height in pixels. A cell with more text is higher. */
  cellHeight: number
  cells: readonly Cell[]
}

/** A grid with lines between its cells. The last row is filled up with empty cells. */
export const CellGrid = ({ columns, cellHeight, cells }: Props) => (
  <ul className={styles.grid} style={{ '--columns': columns, '--cell-height': `${cellHeight}px` }}>
    {Array.from({ length: Math.ceil(cells.length / columns) * columns }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: two cells may have the same content.
      <li key={index} className={styles.cell}>
        {cells[index] && (
          <>
            <span>{fitted(cells[index].value)}</span>
            <span>{cells[index].note}</span>
          </>
        )}
      </li>
    ))}
  </ul>
)
