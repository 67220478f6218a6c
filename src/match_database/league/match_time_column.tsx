/*
 * Stacks the month and day of a match over its local 24-hour time, such as 08-24 over 19:30.
 */
import { format } from 'date-fns'
import type { MatchModel } from '#/match/model/match_model.ts'
import type { Column } from '#/ui/view_kit/list/data_table.tsx'

export const matchTimeColumn: Column<MatchModel> = {
  width: 50,
  cell: ({ matchTime }) => (
    <time>
      {format(matchTime, 'MM-dd')}
      <br />
      {format(matchTime, 'HH:mm')}
    </time>
  ),
}
