import { fitted } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './cell_grid.module.css'

interface Cell {
  /** Written smaller where it has too little room. */
  readonly value: string
  /** Below the value. */
  readonly note: string | undefined
}

interface Props {
  columns: number
  /** In pixels; a cell with more text is higher. */
  cellHeight: number
  cells: readonly Cell[]
}

/** Cells with lines between them. Empty ones fill the last row. */
export const CellGrid = ({ columns, cellHeight, cells }: Props) => (
  <ul className={styles.grid} style={{ '--columns': columns, '--cell-height': `${cellHeight}px` }}>
    {Array.from({ length: Math.ceil(cells.length / columns) * columns }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: two cells may say the same.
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
