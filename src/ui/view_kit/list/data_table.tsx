import { ChevronDown, ChevronsUpDown, ChevronUp } from 'lucide-react'
import { type CSSProperties, Fragment, type Key, type MouseEvent, memo, type ReactNode, useRef } from 'react'
import { useBuiltWhenNear } from '#/ui/view_kit/list/use_built_when_near.ts'
import { fitted } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './data_table.module.css'

export interface Column<R> {
  readonly title?: ReactNode
  /** The smallest width in pixels. With a `share` the column can be wider. */
  readonly width?: number
  /** The column's part of the free width. It is 1 if the column has no `width`. */
  readonly share?: number
  /** The content of a cell. A text is written in smaller letters if there isn't enough room. */
  cell(row: R): ReactNode
  /** The content of the last row, such as the sum of all rows. */
  foot?(rows: readonly R[]): ReactNode
  /** Lets a long text take a second line before its letters get smaller. */
  readonly hasTwoLines?: boolean
  /** For names: aligns the text to the left and allows two lines. */
  readonly isName?: boolean
  /** The background of a cell, if it isn't that of its row. */
  backgroundOf?(row: R): string | undefined
  /** Called when the user taps a cell of this column. The row doesn't get that tap. */
  onTap?(row: R): void
  /** Whether a tap on the title sorts the rows by this column. */
  readonly isSortable?: boolean
}

/** The column by which the rows are sorted. The caller does the sorting. */
export interface Sorting {
  readonly column: number
  readonly isAscending: boolean
}

interface Props<R> {
  /** Pass the same array each time. A row is only drawn again if the columns or the row are new objects. */
  columns: readonly Column<R>[]
  rows: readonly R[]
  rowKey: (row: R, index: number) => Key
  /** How many of the first columns stay in place while the others scroll sideways. Each of them needs a `width`. */
  fixedColumns?: number
  /** Whether there are lines between the columns. */
  isRuled?: boolean
  onRowTap?: (row: R) => void
  /** Whether every second row has the background --stripe. */
  isStriped?: boolean
  /** A note below the row, over the whole width of the table. Pass the same function each time, as with `columns`. */
  noteOf?: (row: R) => ReactNode
  /**
   * Keeps the titles in sight. If there are fixed columns too, the table fills its parent and scrolls in both
   * directions.
   */
  keepsHead?: boolean
  sorting?: Sorting
  onSort?: (sorting: Sorting) => void
  /** The height of every row in pixels. If it is set, rows far from the screen are only built when they come near. */
  rowHeight?: number
  /** A class that may set --row-height, --head-height, and the backgrounds --head, --cell and --stripe. */
  className?: string
}

/** The number of rows that can be built within one frame. */
const groupSize = 10

/** A table, mostly with figures, below the titles of its columns. */
export function DataTable<R>(props: Props<R>) {
  const { columns, rows, rowKey, fixedColumns = 0, onRowTap, noteOf, rowHeight, ...looks } = props
  const layout = {
    '--columns': columns.map((column, index) => trackOf(column, edgesAt(index, columns))).join(' '),
    '--narrowest': `calc(${sum(columns)}px + 2 * var(--edge))`,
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
          // biome-ignore lint/suspicious/noArrayIndexKey: a group is identified by its place.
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

/** The first and the last column are wider, by their distance to the edges of the table. */
const edgesAt = (index: number, { length }: readonly unknown[]) =>
  Number(index === 0) + Number(index === length - 1)

function trackOf({ width = 0, share = width ? 0 : 1 }: Column<never>, edges: number): string {
  const least = edges ? `calc(${width}px + ${edges} * var(--edge))` : `${width}px`
  return share ? `minmax(${least}, ${share}fr)` : least
}

const sum = (columns: readonly Column<never>[]) => columns.reduce((all, { width = 0 }) => all + width, 0)

const leftOf = (columns: readonly Column<never>[], index: number) =>
  index && `calc(${sum(columns.slice(0, index))}px + var(--edge))`

interface LineProps<R> {
  columns: readonly Column<R>[]
  fixedColumns: number
}

/** The attributes that all cells of a column share. */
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
      style: index < fixedColumns ? { left: leftOf(columns, index) } : undefined,
    }
    // biome-ignore lint/suspicious/noArrayIndexKey: a column is identified by its place.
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
        // A second tap on the same title reverses the order. Another column begins with the present order.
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
