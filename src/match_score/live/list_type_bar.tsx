/*
 * Shows a sport's list types as segments, with an extra button for lottery types and for the
 * custom list. The chosen type is kept in the live service, not here. A tap goes through
 * `bloc.resetFilter`, which sets the type and restores its stored filter, and the new type comes
 * back through the subject.
 */
import { ArrowLeftRight, Plus } from 'lucide-react'
import { useEffect } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import type { LiveScoreBloc } from '#/match_score/live/live_score_bloc.ts'
import type { SportList } from '#/match_score/sport_list.ts'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import styles from './list_type_bar.module.css'

interface Props<S extends SportSchedule> {
  sport: SportList<S>
  bloc: LiveScoreBloc<S>
  onSelectLeagues: () => void
}

/** Lets the user choose which of the day's matches the live list shows. */
export function ListTypeBar<S extends SportSchedule>({ sport, bloc, onSelectLeagues }: Props<S>) {
  const texts = useTexts(matchScoreTexts)
  const live = useService(sport.live)
  const oddsSetting = useService(sport.oddsSetting)
  const listType = useSubject(live.scheduleListTypeController)
  const { isMatchingCompany } = useSubject(oddsSetting.settingController)
  // While this is false, the control has a value that none of its segments carries, until the
  // effect below changes the type.
  const isOffered = sport.listTypes.includes(listType)

  // The filter for a single cup sets a list type that is not in this bar. The list of all matches shows the same with
  // that filter.
  useEffect(() => {
    // Goes to the service directly, because `bloc.resetFilter` would replace the cup filter in
    // force with the one stored for the list of all matches.
    if (!isOffered) live.setScheduleListType(sport.allListType)
  }, [live, sport, isOffered])

  // Both buttons depend on the type that the service reports, so they also follow a change made
  // elsewhere.
  return (
    <div className={styles.bar}>
      <SegmentedControl
        className={styles.types}
        segments={sport.listTypes}
        value={listType}
        onChanged={(chosen) => bloc.resetFilter(chosen)}
        titleBuilder={(type) => sport.listTypeTitle(type)}
      />
      {sport.lotteryListTypes.includes(listType) && (
        <button
          type="button"
          className={styles.button}
          aria-label={texts.ownOdds}
          aria-pressed={isMatchingCompany}
          onClick={() => oddsSetting.setSetting({ isMatchingCompany: !isMatchingCompany })}
        >
          <ArrowLeftRight size={18} />
        </button>
      )}
      {listType === sport.customListType && (
        <button
          type="button"
          className={styles.button}
          aria-label={texts.maScScoreListEmptySelectSettingButton}
          onClick={onSelectLeagues}
        >
          <Plus size={20} />
        </button>
      )}
    </div>
  )
}
