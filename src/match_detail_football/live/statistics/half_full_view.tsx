/*
 * Draws the half-time and full-time counts as one table, with the home figures left of the
 * result's name and the guest figures right of it. The rows come from the subject passed in, and
 * the columns are rebuilt with them, because two of the titles carry sums over all rows.
 */
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { teamTexts } from '#/match_detail/intl/team_texts.ts'
import { footballLiveTexts } from '#/match_detail_football/intl/football_live_texts.ts'
import type { HalfFullStatisticModel } from '#/match_detail_football/live/statistics/half_full_statistic_model.ts'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import styles from './statistic_tables.module.css'

/** A table of how often each result at half-time led to each result at the end. */
export function HalfFullView({ halfFull }: { halfFull: SeededSubject<readonly HalfFullStatisticModel[]> }) {
  const texts = useTexts(footballLiveTexts)
  const { maDeTeamHomepageStatisticTypeTotal } = useTexts(teamTexts)
  const rows = useSubject(halfFull)
  const columns = useMemo<readonly Column<HalfFullStatisticModel>[]>(() => {
    // Adds up one side over all rows, starting from 0, so an empty list gives 0. Rows with 2, 0
    // and 3 in halfHome put 5 in the title.
    const sum = (side: 'halfHome' | 'halfGuest') => rows.reduce((all, row) => all + row[side], 0)
    return [
      {
        title: texts.maDeFoHalfFullStatisticSubTitleHome(sum('halfHome')),
        cell: ({ halfHome }) => halfHome,
      },
      { title: maDeTeamHomepageStatisticTypeTotal, cell: ({ allHome }) => allHome },
      { width: 92, cell: ({ type }) => type && texts[`maDeFo${type}`] },
      { title: maDeTeamHomepageStatisticTypeTotal, cell: ({ allGuest }) => allGuest },
      {
        title: texts.maDeFoHalfFullStatisticSubTitleAway(sum('halfGuest')),
        cell: ({ halfGuest }) => halfGuest,
      },
    ]
  }, [rows, texts, maDeTeamHomepageStatisticTypeTotal])
  // The position is the key, because type can be undefined and so can't identify a row.
  return <DataTable className={styles.sides} columns={columns} rows={rows} rowKey={(_, index) => index} />
}
