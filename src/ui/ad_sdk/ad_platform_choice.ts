import type { SplashAdModel, SplashAdPlatformConfig } from '#/core/contract/ad_platform_model.ts'
import type { AdPlatform } from '#/core/type/ad_platform.ts'
import { AdPlatformMode } from '#/core/type/ad_platform_mode.ts'
import type { AdCounts } from '#/ui/ad_sdk/ad_counts.ts'

/** Whether the hour lies in the time window, which may include midnight. If a bound is missing, no hour does. */
export function isInTimeRange(hour: number, startHour?: number, endHour?: number): boolean {
  if (startHour === undefined || endHour === undefined) return false
  if (endHour === startHour + 24) return true
  const [start, end] = [startHour, endHour].map((bound) => (bound > 24 ? bound % 24 : bound)) as [
    number,
    number,
  ]
  return end < start ? hour < end || hour >= start : hour >= start && hour < end
}

/** The platforms that may show an advert now, in the order of the settings. */
export function eligiblePlatforms(
  platforms: readonly SplashAdPlatformConfig[],
  counts: AdCounts,
): AdPlatform[] {
  const hour = new Date().getHours()
  // If a platform is listed twice, its first entry sets the limit.
  const limitOf = (platform: AdPlatform) =>
    platforms.find((other) => other.platform === platform)!.requestCount ?? Number.POSITIVE_INFINITY
  return platforms
    .filter(
      ({ platform, enable, startHour, endHour }) =>
        enable && isInTimeRange(hour, startHour, endHour) && counts.of(platform) < limitOf(platform),
    )
    .map(({ platform }) => platform)
}

export function choosePlatform(
  { mode, platforms }: Pick<SplashAdModel, 'mode' | 'platforms'>,
  counts: AdCounts,
): AdPlatform | undefined {
  const eligible = eligiblePlatforms(platforms, counts)
  if (mode === AdPlatformMode.time) return eligible[0]
  if (mode === AdPlatformMode.turn) return eligible[counts.total % eligible.length]
  return undefined
}
