/*
 * Plays a tone and vibrates for changed basketball scores, each only if its setting is on. A
 * change of any other kind stays silent.
 */
import type { BasketballScheduleModel } from '#/match/model/basketball_match_model.ts'
import type { ScoreEvent } from '#/match_score/alert/live_event_handle_service.ts'
import { Tone } from '#/match_score/alert/tone.ts'
import type { LiveSettingModel } from '#/match_score/setting/live_setting_service.ts'
import { BasketballLiveChangeType } from '#/match_score_basketball/type/basketball_live_change_type.ts'
import { vibration } from '#/platform/vibration.ts'

const overtones = [0.35, 0.14, 0.08]
const points = new Tone(
  { at: 0, hertz: 698, length: 0.35, overtones },
  { at: 0.09, hertz: 1047, length: 0.5, overtones },
)

export function alertBasketball(
  events: readonly ScoreEvent<BasketballScheduleModel, BasketballLiveChangeType>[],
  setting: LiveSettingModel,
): void {
  for (const { changeTypes } of events) {
    // The sides are checked separately, so an event that holds both score changes asks for the
    // tone and the vibration twice.
    for (const side of [BasketballLiveChangeType.homeScore, BasketballLiveChangeType.awayScore]) {
      if (!changeTypes.has(side)) continue
      if (setting.isGoalVoice) points.play()
      // The vibration is not awaited, so the loop goes on at once.
      if (setting.isGoalVibration) void vibration.vibrate()
    }
  }
}
