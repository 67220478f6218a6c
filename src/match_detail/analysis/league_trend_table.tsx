import { ResultWords } from '#/match_detail/analysis/result_words.tsx'
import { TeamTable } from '#/match_detail/analysis/team_table.tsx'
import type { Column } from '#/ui/view_kit/list/data_table.tsx'
import styles from './league_trend_table.module.css'

interface Props<R> {
  /** The name of the team. It is shown if the trend has none. */
  name: string
  /** The fields that the messages of both sports share. */
  trend?: {
    readonly teamName: string
    readonly panlus: readonly R[]
    readonly near6Letgoal: readonly string[]
    readonly near6Ou: readonly string[]
  }
  columns: readonly Column<R>[]
  /** The text before the results of the last matches. */
  label: string
}

/** How a team's matches in its league ended against the bookmakers' lines, and the results of its last matches. */
export const LeagueTrendTable = <R,>({ name, trend, columns, label }: Props<R>) => (
  <>
    <TeamTable name={trend?.teamName || name} columns={columns} rows={trend?.panlus ?? []} />
    {trend && (
      <p className={styles.last}>
        {label}
        <ResultWords results={trend.near6Letgoal} />
        <ResultWords results={trend.near6Ou} />
      </p>
    )}
  </>
)
