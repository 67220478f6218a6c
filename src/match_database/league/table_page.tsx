import { type ReactNode, useMemo } from 'react'
import type { TableProps } from '#/match_database/league/table_props.ts'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import styles from './table_page.module.css'

interface Props<R> {
  /** Stands above the titles. It holds the choices that decide which rows are shown. */
  bar?: ReactNode
  columns: readonly Column<R>[]
  /** The tables (`TableRows`), or a message that says why there are none. */
  children: ReactNode
}

/** Fills its parent. The titles of the columns stay in place, and everything below them scrolls. */
export const TablePage = <R,>({ bar, columns, children }: Props<R>) => (
  <div className={styles.page}>
    {bar}
    <DataTable columns={columns} rows={[]} rowKey={() => 0} className={styles.table} />
    <div className={styles.rows}>{children}</div>
  </div>
)

/** A table on a `TablePage`. It must have the same columns as the page. */
export function TableRows<R>({ columns, ...table }: TableProps<R> & { rows: readonly R[] }) {
  const untitled = useMemo(() => columns.map((column) => ({ ...column, title: undefined })), [columns])
  return <DataTable {...table} columns={untitled} className={styles.table} />
}
