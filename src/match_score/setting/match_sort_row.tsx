/*
 * Lets the user sort the matches of a list by time or by league. `ChoiceRow` reads the present
 * value from the service and stores the new one there, so this row has no state of its own.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { scoreSettingTexts } from '#/match_score/intl/score_setting_texts.ts'
import { type LiveSettingService, ScheduleListSortType } from '#/match_score/setting/live_setting_service.ts'
import { ChoiceRow } from '#/match_score/setting/setting_controls.tsx'

export function MatchSortRow({ service }: { service: LiveSettingService }) {
  const texts = useTexts(scoreSettingTexts)
  return (
    <ChoiceRow
      service={service}
      title={texts.maScSettingLabelMatchSort}
      name="scheduleListSortType"
      choices={[
        [ScheduleListSortType.time, texts.maScSettingMatchSortTime],
        [ScheduleListSortType.league, texts.maScSettingMatchSortLeague],
      ]}
    />
  )
}
