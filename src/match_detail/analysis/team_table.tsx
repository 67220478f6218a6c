/*
 * Draws a bar with the team's name above a table, and a notice below it if there are no rows; rows
 * are keyed by their position, so they need no id.
 */
import { TeamTitleBar } from '#/match_detail/analysis/team_title_bar.tsx'
import { NoData } from '#/match_detail/view/no_data.tsx'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'

interface Props<R> {
  name: string
  columns: readonly Column<R>[]
  rows: readonly R[]
}

/** A table about one team, with its name above. */
export const TeamTable = <R,>({ name, columns, rows }: Props<R>) => (
  <>
    <TeamTitleBar>{name}</TeamTitleBar>
    <DataTable columns={columns} rows={rows} rowKey={(_, index) => index} rowHeight={30} />
    {rows.length === 0 && <NoData />}
  </>
)
