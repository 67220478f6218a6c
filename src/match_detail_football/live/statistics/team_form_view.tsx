/*
 * Draws a table with the name of each figure in the middle, the averages of the last 3 matches
 * before it and those of the last 10 after it. Pair puts a home and an away text side by side,
 * both in the cells and under the titles, so the team names and their figures share one layout.
 */
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'
import { useSelected, useSubject } from '#/framework/vq/use_subject.ts'
import { useMatchPage } from '#/match_detail/match_page.ts'
import type { MatchBaseModel } from '#/match_detail_football/header/match_base_model.ts'
import { footballLiveTexts } from '#/match_detail_football/intl/football_live_texts.ts'
import type { TeamFormModel } from '#/match_detail_football/live/statistics/tech_stat_model.ts'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import { fitted } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './statistic_tables.module.css'

/** Both teams' average figures in their last matches. */
export function TeamFormView({ form }: { form: SeededSubject<readonly TeamFormModel[]> }) {
  const texts = useTexts(footballLiveTexts)
  const { header } = useMatchPage<MatchBaseModel>()
  // The name is an empty text while the header holds no match.
  const homeName = useSelected(header, (match) => match?.homeName ?? '')
  const awayName = useSelected(header, (match) => match?.awayName ?? '')
  // The titles contain the team names, so the names must be dependencies. Otherwise the titles
  // would keep the names of the first render.
  const columns = useMemo<readonly Column<TeamFormModel>[]>(() => {
    const titled = (title: string) => (
      <span className={styles.titled}>
        {title}
        <Pair figures={[homeName, awayName]} />
      </span>
    )
    return [
      { title: titled(texts.maDeFoEventSubTitlelast3), cell: ({ last3 }) => <Pair figures={last3} /> },
      { cell: ({ name }) => name },
      { title: titled(texts.maDeFoEventSubTitlelast10), cell: ({ last10 }) => <Pair figures={last10} /> },
    ]
  }, [texts, homeName, awayName])
  // The index keeps the keys apart if a name occurs twice: "0 Shots" and "3 Shots".
  return (
    <DataTable
      className={styles.comparison}
      columns={columns}
      rows={useSubject(form)}
      rowKey={({ name }, index) => `${index} ${name}`}
    />
  )
}

const Pair = ({ figures: [home, away] }: { figures: readonly [home: string, away: string] }) => (
  <span className={styles.pair}>
    <span className={styles.figure}>{fitted(home)}</span>
    <span className={styles.figure}>{fitted(away)}</span>
  </span>
)
