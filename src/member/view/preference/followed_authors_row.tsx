/*
 * Shows one switch whose value is loaded and saved by `PreferenceSettingBloc`. The value is loaded
 * for a logged-in user and again whenever the user or the push token changes. A tap runs `change`,
 * which asks for confirmation before switching off, sends the new value and reports a failure.
 * Meanwhile `step` locks the switch or marks it as busy.
 */
import { useEffect, useState } from 'react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { IPushService } from '#/core/contract/push_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { Failure } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { PreferenceSettingBloc } from '#/member/bloc/preference_setting_bloc.ts'
import { preferenceTexts } from '#/member/intl/preference_texts.ts'
import { IMemberRemoteService } from '#/member/service/member_remote_service.ts'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { useRecovery } from '#/ui/view_kit/refresh/use_recovery.ts'
import { SwitchRow } from '#/ui/view_kit/setting/switch_row.tsx'

/** The switch for notifications about the authors whom the user follows. */
export function FollowedAuthorsRow() {
  const texts = useTexts(preferenceTexts)
  const { showResultMessage } = usePrompt()
  const userId = useUserLoginStatus().currentUser?.userId
  const pushToken = useSubject(useService(IPushService).pushTokenController)
  const bloc = useBloc((it) => new PreferenceSettingBloc(it.getRequired(IMemberRemoteService)))
  const isOn = useSubject(bloc.content)
  // `undefined` when no change is under way.
  const [step, setStep] = useState<'asking' | 'sending'>()
  useRecovery(useSubject(bloc.contentEmptyState), () => bloc.load())
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new `pushToken` needs a new answer, as it identifies the phone.
  useEffect(() => {
    // Nothing is loaded for a user who is logged out, so `isOn` can stay undefined for them.
    if (userId !== undefined) void bloc.load()
  }, [bloc, userId, pushToken])

  async function change(isEnabled: boolean) {
    setStep('asking')
    // `||` skips the question when switching on. `'sending'` then replaces `'asking'` before
    // anything is awaited, so React renders just the later step.
    if (isEnabled || (await isSure(texts.mePreferenceSettingDisablePersonalizedRecommendationTips))) {
      setStep('sending')
      const result = await bloc.setPersonalizedRecommendation(isEnabled)
      if (result instanceof Failure) showResultMessage(result)
    }
    // Also reached when the user declines the question or the request fails; otherwise the switch
    // would stay locked.
    setStep(undefined)
  }
  // An unknown value is shown as off. It disables the switch only if there is a user, since for
  // others no answer is on its way.
  return (
    <SwitchRow
      title={texts.mePreferenceSettingLabelEnablePersonalizedRecommendation}
      value={isOn ?? false}
      onChanged={(isEnabled) => void change(isEnabled)}
      isDisabled={step === 'asking' || (isOn === undefined && userId !== undefined)}
      isBusy={step === 'sending'}
    />
  )
}

/**
 * Any result other than `confirm` counts as a no.
 */
const isSure = async (question: string) =>
  (await ConfirmDialog.simple(question)) === ConfirmDialogResult.confirm
