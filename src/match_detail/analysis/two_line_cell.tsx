import { format } from 'date-fns'
import type { ReactNode } from 'react'
import { FittingText, fitted } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './two_line_cell.module.css'

interface Props {
  color?: string
  children: [ReactNode, ReactNode]
}

/** Two lines of text in one cell of a table. The rows must be high enough for both. */
export const TwoLineCell = ({ color, children: [first, second] }: Props) => (
  <span className={styles.lines} style={{ color }}>
    <span className={styles.line}>{first}</span>
    <span className={styles.line}>{second}</span>
  </span>
)

/** The league of a match, with the date below it. */
export const MatchDay = ({ league, time }: { league: string; time: Date | number }) => (
  <TwoLineCell>
    <FittingText className={styles.league} isYielding>
      {league}
    </FittingText>
    {fitted(format(time, 'yy-MM-dd'))}
  </TwoLineCell>
)
