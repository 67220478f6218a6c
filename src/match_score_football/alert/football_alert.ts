/*
 * Turns a batch of football events into sounds, vibrations and one popup, as far as the setting
 * allows. Sounds and vibrations are started side by side for each event, while the events for the
 * popup are collected and shown together.
 */
import type { FootballScheduleModel } from '#/match/model/football_match_model.ts'
import type { ScoreEvent } from '#/match_score/alert/live_event_handle_service.ts'
import { FootballPlayAudioHelper } from '#/match_score_football/alert/football_play_audio_helper.ts'
import { LiveEventToast } from '#/match_score_football/alert/live_event_toast.tsx'
import type { FootballLiveSettingModel } from '#/match_score_football/model/football_live_setting_model.ts'
import { FootballLiveChangeType } from '#/match_score_football/type/football_live_change_type.ts'
import { vibration } from '#/platform/vibration.ts'

const { homeScore, awayScore, homeRedCard, awayRedCard } = FootballLiveChangeType

export function alertFootball(
  events: readonly ScoreEvent<FootballScheduleModel, FootballLiveChangeType>[],
  setting: FootballLiveSettingModel,
): void {
  // If both sides have scored in one event, both sounds are started, the home side's first.
  const goalSounds = [
    [homeScore, setting.homeGoalSoundType],
    [awayScore, setting.awayGoalSoundType],
  ] as const
  for (const { changeTypes } of events) {
    for (const [side, sound] of goalSounds) {
      if (!changeTypes.has(side)) continue
      if (setting.isGoalVoice) FootballPlayAudioHelper.playGoalSound(sound)
      // The promise is not awaited, so the loop goes on at once.
      if (setting.isGoalVibration) void vibration.vibrate()
    }
    for (const side of [homeRedCard, awayRedCard]) {
      if (!changeTypes.has(side)) continue
      if (setting.isRedCardVoice) FootballPlayAudioHelper.playRedCardSound()
      if (setting.isRedCardVibration) void vibration.vibrate()
    }
  }
  // An event with a goal and a red card enters the popup once, even if both flags are on.
  const popups = events.filter(
    ({ changeTypes }) =>
      (setting.isGoalPopup && (changeTypes.has(homeScore) || changeTypes.has(awayScore))) ||
      (setting.isRedCardPopup && (changeTypes.has(homeRedCard) || changeTypes.has(awayRedCard))),
  )
  // Calling `show` with an empty list would still close the popup on screen.
  if (popups.length > 0) LiveEventToast.show(popups)
}
