import { type ReactNode, useMemo, useState } from 'react'
import { SectionWidget } from '#/match_database/league/section_widget.tsx'
import type { TableProps } from '#/match_database/league/table_props.ts'
import { DataTable } from '#/ui/view_kit/list/data_table.tsx'
import styles from './grouped_tables.module.css'

export interface TableGroup<R> {
  /** Without one it has no header, and can't be folded. */
  readonly name?: string
  readonly rows: readonly R[]
}

interface Props<R> extends TableProps<R> {
  groups: readonly TableGroup<R>[]
  /** Below all groups. */
  children?: ReactNode
}

/** Fills its parent with the tables of several groups, which scroll under common titles. */
export function GroupedTables<R>({ groups, children, columns, ...table }: Props<R>) {
  const [folded, setFolded] = useState<readonly number[]>([])
  const untitled = useMemo(() => columns.map((column) => ({ ...column, title: undefined })), [columns])
  const toggle = (group: number) =>
    setFolded(folded.includes(group) ? folded.filter((other) => other !== group) : [...folded, group])
  return (
    <div className={styles.page}>
      <DataTable columns={columns} rows={[]} rowKey={table.rowKey} className={styles.table} />
      <div className={styles.groups}>
        {groups.map(({ name, rows }, index) => (
          <SectionWidget
            // biome-ignore lint/suspicious/noArrayIndexKey: a group is known by its place.
            key={index}
            title={name}
            isExpanded={!folded.includes(index)}
            onTap={() => toggle(index)}
          >
            <DataTable {...table} columns={untitled} rows={rows} className={styles.table} />
          </SectionWidget>
        ))}
        {children}
      </div>
    </div>
  )
}
