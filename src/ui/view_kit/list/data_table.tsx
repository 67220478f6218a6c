import { type CSSProperties, type Key, memo, type ReactNode, useRef } from 'react'
import { useBuiltWhenNear } from '#/ui/view_kit/list/use_built_when_near.ts'
import { fitted } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './data_table.module.css'

export interface Column<R> {
  readonly title?: ReactNode
  /** In pixels. The column is never narrower, and with a `share` it grows. */
  readonly width?: number
  /** Of the room that the others leave: 1 for a column without a width. */
  readonly share?: number
  /** A text is written smaller where it has too little room, a name in two lines. */
  cell(row: R): ReactNode
  /** Below the rows, such as their sum. */
  foot?(rows: readonly R[]): ReactNode
  /** Begins at the left, as names do. */
  readonly isName?: boolean
}

interface Props<R> {
  /** Keep them from one drawing to the next: a row is drawn again only with new columns or as a new object. */
  columns: readonly Column<R>[]
  rows: readonly R[]
  rowKey: (row: R, index: number) => Key
  /** So many of the first columns, each with a width, stay in place while the others scroll sideways. */
  fixedColumns?: number
  /** With lines between the columns. */
  isRuled?: boolean
  onRowTap?: (row: R) => void
  /** In pixels, the same for all. With it, rows that are far from the screen are built as they come near. */
  rowHeight?: number
  /** May set --row-height, --head and --cell, the backgrounds. */
  className?: string
}

/** As many as can be built within a frame. */
const groupSize = 10

/** Rows of figures under their heads. */
export function DataTable<R>(props: Props<R>) {
  const { columns, rows, rowKey, fixedColumns = 0, onRowTap, rowHeight, ...looks } = props
  const layout = {
    '--columns': columns.map(trackOf).join(' '),
    '--narrowest': `${sum(columns)}px`,
  } as CSSProperties
  const line = { columns, fixedColumns }
  const drawn = rows.map((row, index) => (
    <Row key={rowKey(row, index)} {...line} row={row} onTap={onRowTap as (row: unknown) => void} />
  ))
  const groups = rowHeight
    ? Array.from({ length: Math.ceil(rows.length / groupSize) }, (_, group) =>
        drawn.slice(group * groupSize, (group + 1) * groupSize),
      )
    : [drawn]
  return (
    <div className={`${styles.scroller} ${looks.className ?? ''}`} data-scrolls={fixedColumns > 0}>
      <table className={styles.table} data-ruled={looks.isRuled} style={layout}>
        {columns.some(({ title }) => title !== undefined) && (
          <thead>
            <Line {...line} content={({ title }) => title} isHead />
          </thead>
        )}
        {groups.map((group, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a group is known by its place.
          <RowGroup key={index} rows={group} rowHeight={rowHeight} />
        ))}
        {columns.some(({ foot }) => foot !== undefined) && (
          <tfoot>
            <Line {...line} content={(column: Column<R>) => column.foot?.(rows)} />
          </tfoot>
        )}
      </table>
    </div>
  )
}

const trackOf = ({ width = 0, share = width ? 0 : 1 }: Column<never>) =>
  share ? `minmax(${width}px, ${share}fr)` : `${width}px`

const sum = (columns: readonly Column<never>[]) => columns.reduce((all, { width = 0 }) => all + width, 0)

function RowGroup({ rows, rowHeight }: { rows: readonly ReactNode[]; rowHeight: number | undefined }) {
  const group = useRef<HTMLTableSectionElement>(null)
  const isBuilt = useBuiltWhenNear(group, rowHeight === undefined)
  return (
    <tbody
      ref={group}
      style={
        rowHeight === undefined
          ? undefined
          : { '--row-height': `${rowHeight}px`, minHeight: rows.length * rowHeight }
      }
    >
      {isBuilt && rows}
    </tbody>
  )
}

interface RowProps {
  columns: readonly Column<never>[]
  fixedColumns: number
  row: unknown
  onTap?: (row: unknown) => void
}

const Row = memo(function Row({ row, onTap, ...line }: RowProps) {
  return (
    <Line {...line} content={(column) => column.cell(row as never)} onTap={onTap && (() => onTap(row))} />
  )
})

interface LineProps extends Pick<RowProps, 'columns' | 'fixedColumns'> {
  content: (column: Column<never>) => ReactNode
  isHead?: boolean
  onTap?: () => void
}

function Line({ columns, fixedColumns, content, isHead, onTap }: LineProps) {
  const Cell = isHead ? 'th' : 'td'
  return (
    <tr className={styles.line} onClick={onTap} data-taps={onTap && true}>
      {columns.map((column, index) => {
        const shown = content(column)
        return (
          <Cell
            // biome-ignore lint/suspicious/noArrayIndexKey: a column is known by its place.
            key={index}
            className={styles.cell}
            data-name={column.isName}
            style={
              index < fixedColumns ? { position: 'sticky', left: sum(columns.slice(0, index)) } : undefined
            }
          >
            {typeof shown === 'string' ? written(shown, column) : shown}
          </Cell>
        )
      })}
    </tr>
  )
}

const written = (text: string, { isName }: Column<never>) =>
  isName ? <span className={styles.name}>{text}</span> : fitted(text)
