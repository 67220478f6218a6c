import { useTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { Ioc } from '#/framework/vq/object_container.ts'
import { scoreSettingTexts } from '#/match/score_kit/intl/score_setting_texts.ts'
import { HelpButton, SwitchRow } from '#/match/score_kit/setting/setting_controls.tsx'
import { useMatchPush } from '#/match/score_kit/setting/use_match_push.ts'
import { IBasketballLiveSettingService } from '#/match_score_basketball/service/service_keys.ts'

interface Props {
  /** On the pages of other areas. */
  title?: string
  helpText?: string
}

/** The phone's notifications about followed basketball matches. */
export function PushMyFollowCell({ title, helpText }: Props) {
  const { maScSettingLabelPushFollowed } = useTexts(scoreSettingTexts)
  const service = Ioc.getRequired(IBasketballLiveSettingService)
  const { isOn, update } = useMatchPush(SportsType.basketball, service, () => [])
  return (
    <SwitchRow
      title={title ?? maScSettingLabelPushFollowed}
      titleTail={helpText && <HelpButton text={helpText} />}
      value={isOn}
      onChanged={(isFollowPush) => update({ isFollowPush })}
    />
  )
}
