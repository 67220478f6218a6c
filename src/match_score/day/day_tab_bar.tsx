import { useTexts } from '#/core/intl/texts.ts'
import { WeekdayHelper } from '#/match/helper/weekday_helper.ts'
import { matchTexts } from '#/match/intl/match_texts.ts'
import { ScheduleQueryDaysHelper } from '#/match_score/day/schedule_query_days_helper.ts'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import type { Tabs } from '#/ui/view_kit/list/use_tabs.ts'
import styles from './day_tab_bar.module.css'

/**
 * A bar with one tab for each match day, which shows the weekday above the date. Create `tabs` with `useTabs(days, day,
 * setDay)`.
 */
export function DayTabBar({ tabs }: { tabs: Tabs<number> }) {
  const texts = useTexts(matchTexts)
  return (
    <TabBar
      tabs={tabs}
      className={styles.bar}
      titleBuilder={(day) => {
        const date = ScheduleQueryDaysHelper.getDate(day)
        return (
          <span className={styles.day}>
            {WeekdayHelper.getText(texts, date)}
            <span className={styles.date}>{date.toISOString().slice(8, 10)}</span>
          </span>
        )
      }}
    />
  )
}
