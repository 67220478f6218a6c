import type { ReactNode } from 'react'
import { SectionWidget } from '#/match_database/league/section_widget.tsx'
import { TablePage, TableRows } from '#/match_database/league/table_page.tsx'
import type { TableProps } from '#/match_database/league/table_props.ts'

export interface TableGroup<R> {
  /** The header of the group. A group without a name has no header and can't be folded. */
  readonly name?: string
  readonly rows: readonly R[]
}

interface Props<R> extends TableProps<R> {
  groups: readonly TableGroup<R>[]
  /** Stands below all groups. */
  children?: ReactNode
}

/**
 * Fills its parent with one table for each group. They scroll below the titles of the columns, which all tables share.
 */
export const GroupedTables = <R,>({ groups, children, ...table }: Props<R>) => (
  <TablePage columns={table.columns}>
    {groups.map(({ name, rows }, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a group is identified by its place.
      <SectionWidget key={index} title={name}>
        <TableRows {...table} rows={rows} />
      </SectionWidget>
    ))}
    {children}
  </TablePage>
)
