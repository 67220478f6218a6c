import {
  IPushRemoteService,
  IPushService,
  type MatchPush,
  type PushSendType,
} from '#/core/contract/push_service.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { Failure } from '#/framework/vq/result.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import type { LiveSettingModel, LiveSettingService } from '#/match_score/setting/live_setting_service.ts'
import { NoAnswerError, serverInTime } from '#/platform/in_time.ts'
import { showLoadingUntil } from '#/ui/view_kit/prompt/show_loading_until.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'

/**
 * The phone's notifications about the followed matches of one sport. `update` changes the setting once the servers have
 * agreed to it.
 */
export function useMatchPush<M extends LiveSettingModel>(
  sport: SportsType,
  service: LiveSettingService<M>,
  sendTypesOf: (setting: M) => readonly PushSendType[],
) {
  const { showResultMessage } = usePrompt()
  const pushService = useService(IPushService)
  const remote = useService(IPushRemoteService)
  const { isFollowPush } = useSubject(service.settingController)
  // Draws again: meanwhile the servers may have given the device its id.
  useIsPageVisible()

  function pushOf(changes?: Partial<M>): MatchPush {
    const { appUserId, pushToken } = pushService
    const wanted = { ...service.settingController.value, ...changes }
    return {
      pushToken,
      isNeedPush: wanted.isFollowPush,
      sendTypes: sendTypesOf(wanted),
      sport: appUserId === undefined ? undefined : sport,
    }
  }

  async function update(changes: Partial<M>): Promise<void> {
    const answer = serverInTime(remote.setMatchPush(pushOf(changes)))
    const result = await showLoadingUntil(answer.catch(Failure.from))
    if (result instanceof Failure) {
      // Should it still arrive, the servers would go by what the switches don't show.
      if (result.error instanceof NoAnswerError)
        void result.error.late.then(() => remote.setMatchPush(pushOf()))
      return showResultMessage(result)
    }
    pushService.appUserId = result.data
    service.setSetting(changes)
  }
  return { isOn: isFollowPush && pushService.appUserId !== undefined, update }
}
