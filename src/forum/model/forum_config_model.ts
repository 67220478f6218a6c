import type { ForumSettings } from '#/forum/protos/settings_pb.ts'
import { toIntOrNull } from '#/framework/vq/value_ext.ts'

/** The servers' settings for topics and promotions. Prices are in coins. */
export interface ForumConfigModel {
  /** The price of an hour of promotion. */
  readonly themeTopYuanbao: number
  /** The longest promotion, in hours. */
  readonly themeTopMaxHours: number
  /**
   * Each day there is a time without promotions. It starts at this hour in Beijing, and lasts for `closeThemeAdHours`.
   */
  readonly closeThemeAdBegin: number
  readonly closeThemeAdHours: number
  /** Whether a topic with a hidden part needs a match. */
  readonly isNeedMatch: boolean
  /** The highest number of matches in a topic. */
  readonly themeMatchNum: number
  readonly themeSetMinPay: number
  readonly themeSetMaxPay: number
  /** The prices to choose from. A new topic has the first one. */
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
