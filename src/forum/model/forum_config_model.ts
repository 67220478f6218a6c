import type { ForumSettings } from '#/forum/protos/settings_pb.ts'
import { toIntOrNull } from '#/framework/vq/value_ext.ts'

/** What the servers allow writers. Prices are in coins. */
export interface ForumConfigModel {
  /** For an hour of promotion. */
  readonly themeTopYuanbao: number
  /** The longest promotion. */
  readonly themeTopMaxHours: number
  /** The hour in Beijing at which promotion ends for a while each day, and for how many hours. */
  readonly closeThemeAdBegin: number
  readonly closeThemeAdHours: number
  /** Whoever hides a part must pick a match. */
  readonly isNeedMatch: boolean
  /** The most matches of a topic. */
  readonly themeMatchNum: number
  readonly themeSetMinPay: number
  readonly themeSetMaxPay: number
  /** To choose from. The first is that of a new topic. */
  readonly themePayNumbers: readonly number[]
}

export const toForumConfigModel = (settings: ForumSettings): ForumConfigModel => ({
  themeTopYuanbao: settings.themeTopYuanbao,
  themeTopMaxHours: settings.themeTopMaxHours,
  closeThemeAdBegin: settings.closeThemeAdBegin,
  closeThemeAdHours: settings.closeThemeAdHours,
  isNeedMatch: settings.isNeedMatch,
  themeMatchNum: settings.themeMatchNum,
  themeSetMinPay: settings.themeSetMinPay,
  themeSetMaxPay: settings.themeSetMaxPay,
  themePayNumbers: settings.themePayNumbers.split(',').flatMap((price) => toIntOrNull(price) ?? []),
})
