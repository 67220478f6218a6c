import { ChevronDown, ChevronsUpDown, ChevronUp } from 'lucide-react'
import { type CSSProperties, Fragment, type Key, type MouseEvent, memo, type ReactNode, useRef } from 'react'
import { useBuiltWhenNear } from '#/ui/view_kit/list/use_built_when_near.ts'
import { fitted } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './data_table.module.css'

export interface Column<R> {
  readonly title?: ReactNode
  /** In pixels. The column is never narrower, and with a `share` it grows. */
  readonly width?: number
  /** Of the room that the others leave: 1 for a column without a width. */
  readonly share?: number
  /** A text is written smaller where it has too little room. */
  cell(row: R): ReactNode
  /** Below the rows, such as their sum. */
  foot?(rows: readonly R[]): ReactNode
  /** Its texts take a second line before they are written smaller. */
  readonly hasTwoLines?: boolean
  /** Begins at the left, as names do, and has two lines for them. */
  readonly isName?: boolean
  /** Of a cell that differs from its row. */
  backgroundOf?(row: R): string | undefined
  /** A tap on one of its cells; it does not reach the row. */
  onTap?(row: R): void
  /** A tap on its title sorts the rows by it. */
  readonly isSortable?: boolean
}

/** By which column the rows are sorted: the caller sorts them. */
export interface Sorting {
  readonly column: number
  readonly isAscending: boolean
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
  /** Every second row has the background --stripe. */
  isStriped?: boolean
  /** Stands below the row, over its whole width. Keep it like the columns. */
  noteOf?: (row: R) => ReactNode
  /** The titles stay in sight. With fixed columns the table then fills its parent and scrolls by itself both ways. */
  keepsHead?: boolean
  sorting?: Sorting
  onSort?: (sorting: Sorting) => void
  /** In pixels, the same for all. With it, rows that are far from the screen are built as they come near. */
  rowHeight?: number
  /** May set --row-height, --head-height, and the backgrounds --head, --cell and --stripe. */
  className?: string
}

/** As many as can be built within a frame. */
const groupSize = 10

/** Rows of figures under their heads. */
export function DataTable<R>(props: Props<R>) {
  const { columns, rows, rowKey, fixedColumns = 0, onRowTap, noteOf, rowHeight, ...looks } = props
  const layout = {
    '--columns': columns.map(trackOf).join(' '),
    '--narrowest': `${sum(columns)}px`,
  } as CSSProperties
  const line = { columns, fixedColumns }
  const drawn = rows.map((row, index) => (
    <Row key={rowKey(row, index)} {...line} row={row} onTap={onRowTap} noteOf={noteOf} />
  ))
  const groups = rowHeight
    ? Array.from({ length: Math.ceil(rows.length / groupSize) }, (_, group) =>
        drawn.slice(group * groupSize, (group + 1) * groupSize),
      )
    : [drawn]
  return (
    <div
      className={`${styles.scroller} ${looks.className ?? ''}`}
      data-scrolls={fixedColumns > 0}
      data-keeps-head={looks.keepsHead || undefined}
    >
      <table
        className={styles.table}
        data-ruled={looks.isRuled}
        data-striped={looks.isStriped || undefined}
        style={layout}
      >
        {columns.some(({ title }) => title !== undefined) && (
          <Head {...line} sorting={looks.sorting} onSort={looks.onSort} />
        )}
        {groups.map((group, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a group is known by its place.
          <RowGroup key={index} rows={group} rowHeight={rowHeight} />
        ))}
        {columns.some(({ foot }) => foot !== undefined) && (
          <tfoot>
            <tr className={styles.line}>
              {cells(line, (place, column) => (
                <td {...place}>{written(column.foot?.(rows), column)}</td>
              ))}
            </tr>
          </tfoot>
        )}
      </table>
    </div>
  )
}

const trackOf = ({ width = 0, share = width ? 0 : 1 }: Column<never>) =>
  share ? `minmax(${width}px, ${share}fr)` : `${width}px`

const sum = (columns: readonly Column<never>[]) => columns.reduce((all, { width = 0 }) => all + width, 0)

interface LineProps<R> {
  columns: readonly Column<R>[]
  fixedColumns: number
}

/** What the cells of a column have in common. */
interface Place {
  className: string | undefined
  'data-name': boolean | undefined
  'data-fixed': boolean | undefined
  style: CSSProperties | undefined
}

const cells = <R,>(
  { columns, fixedColumns }: LineProps<R>,
  draw: (place: Place, column: Column<R>, index: number) => ReactNode,
) =>
  columns.map((column, index) => {
    const place = {
      className: styles.cell,
      'data-name': column.isName,
      'data-fixed': index < fixedColumns || undefined,
      style: index < fixedColumns ? { left: sum(columns.slice(0, index)) } : undefined,
    }
    // biome-ignore lint/suspicious/noArrayIndexKey: a column is known by its place.
    return <Fragment key={index}>{draw(place, column, index)}</Fragment>
  })

const written = (content: ReactNode, { isName, hasTwoLines = isName }: Column<never>) =>
  typeof content === 'string' ? fitted(content, hasTwoLines) : content

type HeadProps<R> = LineProps<R> & Pick<Props<R>, 'sorting' | 'onSort'>

const Head = <R,>({ sorting, onSort, ...line }: HeadProps<R>) => (
  <thead>
    <tr className={styles.line}>
      {cells(line, (place, column, index) => {
        const title = written(column.title, column)
        if (!column.isSortable) return <th {...place}>{title}</th>
        const direction = index === sorting?.column && (sorting.isAscending ? 'ascending' : 'descending')
        const Arrow = { ascending: ChevronUp, descending: ChevronDown, none: ChevronsUpDown }[
          direction || 'none'
        ]
        // A tap on the same column turns it round, another one begins as this one stands.
        const isAscending = direction ? direction === 'descending' : (sorting?.isAscending ?? false)
        return (
          <th {...place} aria-sort={direction || 'none'}>
            <button
              type="button"
              className={styles.sort}
              onClick={() => onSort?.({ column: index, isAscending })}
            >
              {title}
              <Arrow size={10} />
            </button>
          </th>
        )
      })}
    </tr>
  </thead>
)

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

interface RowProps<R> extends LineProps<R>, Pick<Props<R>, 'noteOf'> {
  row: R
  onTap: ((row: R) => void) | undefined
}

const Row = memo(function Row<R>({ row, onTap, noteOf, ...line }: RowProps<R>) {
  const note = noteOf?.(row)
  return (
    <tr className={styles.line} data-taps={onTap && true} onClick={onTap && (() => onTap(row))}>
      {cells(line, ({ style, ...place }, column) => {
        const background = column.backgroundOf?.(row)
        const tap = (event: MouseEvent) => {
          event.stopPropagation()
          column.onTap!(row)
        }
        return (
          <td
            {...place}
            style={background ? { ...style, background } : style}
            data-taps={column.onTap && true}
            onClick={column.onTap && tap}
          >
            {written(column.cell(row), column)}
          </td>
        )
      })}
      {note && (
        <td className={styles.note} colSpan={line.columns.length}>
          {note}
        </td>
      )}
    </tr>
  )
}) as <R>(props: RowProps<R>) => ReactNode
