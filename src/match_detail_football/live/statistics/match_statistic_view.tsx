/*
 * Shows the figures of the current match as a comparison table, cut down to the important ones
 * while that choice is on.
 */
import { useMemo } from 'react'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { ComparisonTable } from '#/match_detail/live/comparison_table.tsx'
import { NoData } from '#/match_detail/view/no_data.tsx'
import type { MatchStatistics } from '#/match_detail_football/live/statistics/match_statistics.ts'

/** The statistics of both teams in this match. */
export function MatchStatisticView({ statistics }: { statistics: MatchStatistics }) {
  const all = useSubject(statistics.techStat)
  const isOnlyImportant = useSubject(statistics.isImportant.chosen)
  const rows = useMemo(
    () => (isOnlyImportant ? all.filter(({ isImportant }) => isImportant) : all),
    [all, isOnlyImportant],
  )
  // The filter can leave nothing of a list that has rows, so the filtered rows decide here.
  return rows.length > 0 ? <ComparisonTable rows={rows} /> : <NoData />
}
