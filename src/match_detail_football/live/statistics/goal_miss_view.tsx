/*
 * Shows in which periods of a match the two teams score and concede, over the last 30 or the last
 * 50 matches. The subject holds one list for each number of matches; the switch sets local state,
 * and the matching list becomes the rows. The shares and the marks for the higher one are ready in
 * the rows, so nothing is compared here.
 */
import { useMemo, useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { ComparedFigure } from '#/match_detail/live/comparison_table.tsx'
import { NoData } from '#/match_detail/view/no_data.tsx'
import { SectionSwitch } from '#/match_detail/view/section_switch.tsx'
import { footballLiveTexts } from '#/match_detail_football/intl/football_live_texts.ts'
import { footballSectionTexts } from '#/match_detail_football/intl/football_section_texts.ts'
import {
  type GoalMiss,
  type GoalMissEvent,
  GoalMissType,
} from '#/match_detail_football/live/statistics/goal_miss_event.ts'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import styles from './statistic_tables.module.css'

/** A table of the periods in which both teams score and concede. */
export function GoalMissView({ goalMiss }: { goalMiss: SeededSubject<readonly GoalMissEvent[]> }) {
  const texts = useTexts(footballLiveTexts)
  const { maDeFoEventGoalMissTitle } = useTexts(footballSectionTexts)
  // Kept only while the view is mounted, so it starts from the last 30 matches each time, unlike
  // the choices for the odds.
  const [type, setType] = useState(GoalMissType.last30)
  // An event with an unknown number of matches has the type undefined and is never found. If no
  // event fits, the list is empty and `NoData` is shown.
  const rows = useSubject(goalMiss).find((event) => event.type === type)?.list ?? []
  const columns = useMemo(() => {
    // Builds the two columns of one team. The computed key in each cell takes that team's half of
    // the row, so both sides share the code.
    const side = (team: 'home' | 'away'): Column<GoalMiss>[] => [
      {
        title: texts.maDeFoEventGoalMissSubTitleGoal,
        // With shares of 20% and 15%, only the 20% is marked as higher. Equal shares leave both
        // unmarked.
        cell: ({ [team]: it }) => <ComparedFigure isHigher={it.isGoalHigher}>{it.goalRate}</ComparedFigure>,
      },
      {
        title: texts.maDeFoEventGoalMissSubTitleMiss,
        cell: ({ [team]: it }) => <ComparedFigure isHigher={it.isMissHigher}>{it.missRate}</ComparedFigure>,
      },
    ]
    const time: Column<GoalMiss> = { title: texts.maDeFoEventGoalMissSubTitleTime, cell: ({ time }) => time }
    // Gives five columns: the home team's two, the period in the middle, and the away team's two.
    return [...side('home'), time, ...side('away')]
  }, [texts])
  return (
    <>
      <div className={styles.choice}>
        <SectionSwitch
          label={maDeFoEventGoalMissTitle}
          choices={[
            [GoalMissType.last30, texts.maDeFoEventGoalMissFilterLast30],
            [GoalMissType.last50, texts.maDeFoEventGoalMissFilterLast50],
          ]}
          value={type}
          onChanged={setType}
        />
      </div>
      {rows.length > 0 ? (
        <DataTable className={styles.sides} columns={columns} rows={rows} rowKey={({ time }) => time} />
      ) : (
        <NoData />
      )}
    </>
  )
}
