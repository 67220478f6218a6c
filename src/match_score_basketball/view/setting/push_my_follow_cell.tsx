/*
 * Renders one switch row whose value and updates come from `useMatchPush`, called for basketball
 * with the live setting service.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { scoreSettingTexts } from '#/match_score/intl/score_setting_texts.ts'
import { useMatchPush } from '#/match_score/setting/use_match_push.ts'
import { IBasketballLiveSettingService } from '#/match_score_basketball/service/service_keys.ts'
import { HelpButton } from '#/ui/view_kit/setting/help_button.tsx'
import { SwitchRow } from '#/ui/view_kit/setting/switch_row.tsx'

interface Props {
  /** Replaces the usual title on the pages of other areas. */
  title?: string
  /**
   * With `undefined` or an empty text, no help button is drawn.
   */
  helpText?: string
}

/** The switch for notifications about followed basketball matches. */
export function PushMyFollowCell({ title, helpText }: Props) {
  const { maScSettingLabelPushFollowed } = useTexts(scoreSettingTexts)
  const service = useService(IBasketballLiveSettingService)
  // Whatever the hook returns besides `isOn` and `update` goes on to the row through `progress`.
  // It is spread after the named props, so a field with the same name would win over them.
  const { isOn, update, ...progress } = useMatchPush(SportsType.basketball, service, () => [])
  return (
    <SwitchRow
      title={title ?? maScSettingLabelPushFollowed}
      titleTail={helpText && <HelpButton text={helpText} />}
      value={isOn}
      onChanged={(isFollowPush) => update({ isFollowPush })}
      {...progress}
    />
  )
}
