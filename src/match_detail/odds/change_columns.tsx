import { format } from 'date-fns'
import { TwoLineCell } from '#/match_detail/analysis/two_line_cell.tsx'
import type { OddsChangeModel } from '#/match_detail/odds/odds_change_model.ts'
import type { Column } from '#/ui/view_kit/list/data_table.tsx'
import { fitted } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './change_columns.module.css'

/**
 * The column with the minute of the match. Some servers write the period before the clock, such as "第四节 1:05"; each
 * gets its own line.
 */
export const minuteColumn = (title: string): Column<OddsChangeModel> => ({
  title,
  cell: ({ minute = '' }) => (
    <span className={styles.minute} data-break={minute.includes('中场')}>
      {minute.split(' ').map((line) => (
        <span key={line} className={styles.line}>
          {fitted(line)}
        </span>
      ))}
    </span>
  ),
})

const DayAndTime = ({ time }: { time: Date }) => (
  <TwoLineCell>
    {format(time, 'MM-dd')}
    {format(time, 'HH:mm')}
  </TwoLineCell>
)

/** The column with the time of a change. Changes before the match need the day as well. */
export const timeColumn = (title: string): Column<OddsChangeModel> => ({
  title,
  cell: ({ minute, time }) => (minute ? format(time, 'HH:mm') : <DayAndTime time={time} />),
})

/** The column with the time of a change, for the low rows beside a list of bookmakers. */
export const dayAndTimeColumn: Column<OddsChangeModel> = {
  width: 70,
  cell: ({ time }) => format(time, 'MM-dd HH:mm'),
}
