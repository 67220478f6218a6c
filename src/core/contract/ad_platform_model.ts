import type { AdPlatform } from '#/core/type/ad_platform.ts'
import type { AdPlatformMode } from '#/core/type/ad_platform_mode.ts'

export interface SplashAdPlatformConfig {
  readonly platform: AdPlatform
  readonly enable: boolean
  /** Hours of the day, by the phone's clock. */
  readonly startHour?: number
  readonly endHour?: number
  /** Showings a day; any number when absent. */
  readonly requestCount?: number
}

/** The adverts of the advertising platforms that cover the app when it opens. */
export interface SplashAdModel {
  /** The seconds between two. */
  readonly interval?: number
  /** Showings a day, of all platforms. */
  readonly maxRequestCount?: number
  readonly mode?: AdPlatformMode
  /** How many starts of a new device, and of a new version, come without one. */
  readonly newUserFreeTimes?: number
  readonly platforms: readonly SplashAdPlatformConfig[]
  /** How many of a new version's free starts a new device has had already. */
  readonly updateVersionFreeTimes: number
  /** The seconds since the last one before a return to the app may show one. */
  readonly hotOpenStaySeconds?: number
  /** The seconds after which the home page shows, advert or not. */
  readonly loadExpiredTime?: number
  /** None for who comes back within a minute. */
  readonly highFrequencyIntercept?: boolean
}

/** The adverts of the advertising platforms that stand inside pages. */
export interface NativeAdModel {
  readonly mode?: AdPlatformMode
  readonly displaySeconds?: number
  readonly maxRequestCount?: number
  readonly platforms: readonly SplashAdPlatformConfig[]
  /** `NativeAdPlace`, or a place of later versions. */
  readonly adPlaces: readonly number[]
}

export interface WelcomeModel {
  /** Whether a start may show an advert of an advertising platform. */
  readonly ifThirdAd: boolean
}
