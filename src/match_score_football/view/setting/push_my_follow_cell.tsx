/*
 * Draws the switch for notifications about followed matches and, when asked, one checkbox per kind
 * of event below it. The switch and the checkboxes write through the same `update`, while the
 * ticks come from the setting that the football service publishes. One table ties each setting
 * field to its label and its push type, so the checkboxes and the list of types handed to
 * `useMatchPush` cannot drift apart.
 */
import { PushSendType } from '#/core/contract/push_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { scoreSettingTexts } from '#/match_score/intl/score_setting_texts.ts'
import { useMatchPush } from '#/match_score/setting/use_match_push.ts'
import { matchScoreFootballTexts } from '#/match_score_football/intl/match_score_football_texts.ts'
import { IFootballLiveSettingService } from '#/match_score_football/service/service_keys.ts'
import { TitleCheckbox } from '#/ui/view_kit/control/title_checkbox.tsx'
import { HelpButton } from '#/ui/view_kit/setting/help_button.tsx'
import { SwitchRow } from '#/ui/view_kit/setting/switch_row.tsx'
import styles from './push_my_follow_cell.module.css'

/**
 * `as const` keeps the names and title keys as literal types, so the compiler checks
 * `setting[name]` and `texts[titleKey]`. A new row adds both a checkbox and a push type.
 */
const kinds = [
  { name: 'isMatchStartPush', titleKey: 'maScFoSettingPushStart', type: PushSendType.matchStart },
  { name: 'isGoalPush', titleKey: 'maScFoSettingPushGoal', type: PushSendType.goal },
  { name: 'isMatchHalfOrEndPush', titleKey: 'maScFoSettingPushHTOrFT', type: PushSendType.halfOrEnd },
  { name: 'isRedCardPush', titleKey: 'maScFoSettingPushRedCard', type: PushSendType.redCard },
] as const

interface Props {
  /** Replaces the usual title on the pages of other areas. */
  title?: string
  /**
   * Without a text, the row gets no help button.
   */
  helpText?: string
  /** Also lets the user choose the events that they get notifications for. */
  isShowPushDetail?: boolean
}

/** The switch for notifications about followed football matches. */
export function PushMyFollowCell({ title, helpText, isShowPushDetail }: Props) {
  const texts = useTexts(matchScoreFootballTexts)
  const { maScSettingLabelPushFollowed } = useTexts(scoreSettingTexts)
  const service = useService(IFootballLiveSettingService)
  const setting = useSubject(service.settingController)
  // Kinds that are off become empty arrays, which `flatMap` drops. If only `isGoalPush` and
  // `isRedCardPush` are true, the result is `[goal, redCard]`.
  const { isOn, update, ...progress } = useMatchPush(SportsType.football, service, (wanted) =>
    kinds.flatMap(({ name, type }) => (wanted[name] ? [type] : [])),
  )
  // While the switch is off, the checkboxes show no tick and get no handler, whatever `setting`
  // holds. They also lose their handler while `progress.isDisabled` is true.
  return (
    <>
      <SwitchRow
        title={title ?? maScSettingLabelPushFollowed}
        titleTail={helpText && <HelpButton text={helpText} />}
        value={isOn}
        onChanged={(isFollowPush) => update({ isFollowPush })}
        {...progress}
      />
      {isShowPushDetail && (
        <div className={styles.kinds}>
          {kinds.map(({ name, titleKey }) => (
            <TitleCheckbox
              key={name}
              title={texts[titleKey]}
              value={isOn && setting[name]}
              onChanged={isOn && !progress.isDisabled ? (value) => update({ [name]: value }) : undefined}
            />
          ))}
        </div>
      )}
    </>
  )
}
