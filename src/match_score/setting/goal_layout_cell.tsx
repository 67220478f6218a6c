import { useTexts } from '#/core/intl/texts.ts'
import { scoreSettingTexts } from '#/match_score/intl/score_setting_texts.ts'
import type { LiveSettingService } from '#/match_score/setting/live_setting_service.ts'
import { ChoiceRow } from '#/match_score/setting/setting_controls.tsx'

interface Props {
  service: LiveSettingService
  /** On the pages of other areas. */
  title?: string
  onChosen?: (isVerticalMode: boolean) => void
}

/** Whether the teams stand side by side in the rows, or one above the other. */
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
