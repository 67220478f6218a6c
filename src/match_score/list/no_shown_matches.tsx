import type { ReactNode } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import { NoMatches } from '#/match_score/list/empty_looks.tsx'
import { filterScheduleList, type ScheduleFilterSelectedModel } from '#/match_score/live/schedule_filter.ts'
import type { SportList } from '#/match_score/sport_list.ts'
import { MatchScoreSettingMain } from '#/pages/match_score.ts'
import { NoDataPicture } from '#/ui/view_kit/load_state/no_data_picture.tsx'
import styles from './empty_looks.module.css'

interface Props<S extends SportSchedule> {
  sport: SportList<S>
  /** The matches that would be shown without the filter and the settings. */
  schedules: readonly S[]
  filter: ScheduleFilterSelectedModel | undefined
  onClearFilter: () => void
  /** Shown if there are no matches at all. */
  none?: ReactNode
}

/**
 * For the `empty` of a list. Tells the user whether their filter or their settings hide all matches, and lets them
 * change that.
 */
export function NoShownMatches<S extends SportSchedule>(props: Props<S>) {
  const { sport, schedules, filter, onClearFilter, none = <NoMatches /> } = props
  const texts = useTexts(matchScoreTexts)
  if (schedules.length === 0) return none
  const isFilter = filterScheduleList(schedules, filter, sport.filterKinds).length === 0
  return (
    <>
      <NoDataPicture />
      <p className={styles.text}>{isFilter ? texts.hiddenByFilter : texts.hiddenWithoutOdds}</p>
      <button
        type="button"
        className={styles.button}
        onClick={(event) => {
          // A tap next to this button loads the list again. A tap on the button must not.
          event.stopPropagation()
          if (isFilter) onClearFilter()
          else void router.navigate(new MatchScoreSettingMain())
        }}
      >
        {isFilter ? texts.clearFilter : texts.settings}
      </button>
    </>
  )
}
