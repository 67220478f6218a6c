import {
  IPushRemoteService,
  IPushService,
  type MatchPush,
  type PushSendType,
} from '#/core/contract/push_service.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { Failure } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import type { LiveSettingModel, LiveSettingService } from '#/match_score/setting/live_setting_service.ts'
import { NoAnswerError, serverInTime } from '#/platform/in_time.ts'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'

/**
 * The sport whose change is being sent, even if the user has left its page. Only one change is sent at a time, because
 * each request holds all settings and the id that the device got from the first answer.
 */
const changing = new ValueSubject<SportsType | undefined>(undefined)

/**
 * The setting for notifications about the followed matches of one sport. `update` changes it after the servers have
 * accepted the change.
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
  const changingSport = useSubject(changing)
  // Draws the view again when the user returns to the page. By then the servers may have given the device its id.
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
    if (changing.value !== undefined) return
    changing.next(sport)
    const result = await serverInTime(remote.setMatchPush(pushOf(changes))).catch(Failure.from)
    changing.next(undefined)
    if (result instanceof Failure) {
      // The change may still reach the servers. So tell them again what the switches show.
      if (result.error instanceof NoAnswerError)
        void result.error.late.then(() => remote.setMatchPush(pushOf()))
      return showResultMessage(result)
    }
    pushService.appUserId = result.data
    service.setSetting(changes)
  }
  return {
    isOn: isFollowPush && pushService.appUserId !== undefined,
    isBusy: changingSport === sport,
    isDisabled: changingSport !== undefined,
    update,
  }
}
