/*
 * Adds football's own settings for alerts and rows to those that the live lists share, and
 * supplies their defaults.
 */
import { defaultLiveSetting, type LiveSettingModel } from '#/match_score/setting/live_setting_service.ts'
import { GoalSoundType } from '#/match_score_football/type/goal_sound_type.ts'

/**
 * The fields for goals and red cards are separate, so one can be changed without the other. Home
 * and away goals also have a sound each.
 */
export interface FootballLiveSettingModel extends LiveSettingModel {
  readonly isGoalPopup: boolean
  readonly isRedCardVoice: boolean
  readonly isRedCardVibration: boolean
  readonly isRedCardPopup: boolean
  readonly homeGoalSoundType: GoalSoundType
  readonly awayGoalSoundType: GoalSoundType
  readonly isMatchStartPush: boolean
  readonly isGoalPush: boolean
  readonly isMatchHalfOrEndPush: boolean
  readonly isRedCardPush: boolean
  /** Shows the events of a followed match below its row. */
  readonly isIfFollowedShowProgress: boolean
  readonly isShowYellowCard: boolean
  /** This version doesn't use the setting. It stays stored for versions that do. */
  readonly isShowCornerKick: boolean
}

/**
 * Builds a new object on each call, with the shared defaults for the channel first. By default a
 * goal has a popup and a push, while a red card has only the push.
 */
export const defaultFootballLiveSetting = (channel: string): FootballLiveSettingModel => ({
  ...defaultLiveSetting(channel),
  isGoalPopup: true,
  isRedCardVoice: false,
  isRedCardVibration: false,
  isRedCardPopup: false,
  homeGoalSoundType: GoalSoundType.viWell,
  awayGoalSoundType: GoalSoundType.viWell,
  isMatchStartPush: true,
  isGoalPush: true,
  isMatchHalfOrEndPush: true,
  isRedCardPush: true,
  isIfFollowedShowProgress: true,
  isShowYellowCard: true,
  isShowCornerKick: true,
})
