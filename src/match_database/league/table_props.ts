import type { Key, ReactNode } from 'react'
import type { Column } from '#/ui/view_kit/list/data_table.tsx'

/** What a `DataTable` needs besides its rows. */
export interface TableProps<R> {
  columns: readonly Column<R>[]
  rowKey: (row: R, index: number) => Key
  rowHeight: number
  onRowTap?: (row: R) => void
  noteOf?: (row: R) => ReactNode
  isStriped?: boolean
}
