import type { AdPlatform } from '#/core/type/ad_platform.ts'
import type { AdPlatformMode } from '#/core/type/ad_platform_mode.ts'

export interface SplashAdPlatformConfig {
  readonly platform: AdPlatform
  readonly enable: boolean
  /** Hours of the day by the phone's clock. */
  readonly startHour?: number
  readonly endHour?: number
  /** How often the platform may show an advert each day. Any number if it is undefined. */
  readonly requestCount?: number
}

/** The settings for adverts of advertising platforms that cover the app when it opens. */
export interface SplashAdModel {
  /** The shortest time between two adverts, in seconds. */
  readonly interval?: number
  /** How many adverts all platforms together may show each day. */
  readonly maxRequestCount?: number
  readonly mode?: AdPlatformMode
  /** How many openings on a new device, and after an update, have no advert. */
  readonly newUserFreeTimes?: number
  readonly platforms: readonly SplashAdPlatformConfig[]
  /** How many of an update's openings without an advert count as used up already on a new device. */
  readonly updateVersionFreeTimes: number
  /** A return to the app may show an advert if the last one was this many seconds ago. */
  readonly hotOpenStaySeconds?: number
  /** After this many seconds the home page is shown, even if no advert has come. */
  readonly loadExpiredTime?: number
  /** Whether a user who comes back within a minute sees no advert. */
  readonly highFrequencyIntercept?: boolean
}

/** The settings for adverts of advertising platforms that stand inside pages. */
export interface NativeAdModel {
  readonly mode?: AdPlatformMode
  readonly displaySeconds?: number
  readonly maxRequestCount?: number
  readonly platforms: readonly SplashAdPlatformConfig[]
  /** The numbers of `NativeAdPlace`. There may be others, which this version of the app doesn't know. */
  readonly adPlaces: readonly number[]
}

export interface WelcomeModel {
  /** Whether the app may show an advert of an advertising platform when it opens. */
  readonly ifThirdAd: boolean
}
