import { type ReactNode, useMemo } from 'react'
import type { TableProps } from '#/match_database/league/table_props.ts'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import styles from './table_page.module.css'

interface Props<R> {
  /** Above the titles: what the rows are chosen by. */
  bar?: ReactNode
  columns: readonly Column<R>[]
  /** `TableRows`, or why there are none. */
  children: ReactNode
}

/** Fills its parent: the titles of the columns stay, and all below them scrolls. */
export const TablePage = <R,>({ bar, columns, children }: Props<R>) => (
  <div className={styles.page}>
    {bar}
    <DataTable columns={columns} rows={[]} rowKey={() => 0} className={styles.table} />
    <div className={styles.rows}>{children}</div>
  </div>
)

/** One of the tables on a `TablePage` with the same columns. */
export function TableRows<R>({ columns, ...table }: TableProps<R> & { rows: readonly R[] }) {
  const untitled = useMemo(() => columns.map((column) => ({ ...column, title: undefined })), [columns])
  return <DataTable {...table} columns={untitled} className={styles.table} />
}
