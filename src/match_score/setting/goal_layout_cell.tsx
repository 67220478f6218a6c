import { useTexts } from '#/core/intl/texts.ts'
import { scoreSettingTexts } from '#/match_score/intl/score_setting_texts.ts'
import type { LiveSettingService } from '#/match_score/setting/live_setting_service.ts'
import { ChoiceRow } from '#/match_score/setting/setting_controls.tsx'

interface Props {
  service: LiveSettingService
  /** Replaces the usual title on the pages of other areas. */
  title?: string
  onChosen?: (isVerticalMode: boolean) => void
}

/** The setting for rows that show the teams side by side or one above the other. */
export function GoalLayoutCell({ service, title, onChosen }: Props) {
  const texts = useTexts(scoreSettingTexts)
  return (
    <ChoiceRow
      service={service}
      title={title ?? texts.maScSettingLabelMatchLayoutMode}
      name="isVerticalMode"
      choices={[
        [false, texts.maScSettingMatchLayoutModeHorizontal],
        [true, texts.maScSettingMatchLayoutModeVertical],
      ]}
      onChosen={onChosen}
    />
  )
}
