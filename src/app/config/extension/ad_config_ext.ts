/*
 * Turns the advertising sections of the downloaded configuration into the models for splash and
 * native adverts. Both share one conversion for their platforms, which drops those with an unknown
 * name.
 */
import { create } from '@bufbuild/protobuf'
import {
  type InitConfig_Platform,
  InitConfig_ThirdAdConfigSchema,
  InitConfig_ThirdAdFluidConfigSchema,
} from '#/app/config/protos/init_config_pb.ts'
import type {
  NativeAdModel,
  SplashAdModel,
  SplashAdPlatformConfig,
} from '#/core/contract/ad_platform_model.ts'
import { AdPlatform } from '#/core/type/ad_platform.ts'
import { AdPlatformMode } from '#/core/type/ad_platform_mode.ts'
import { enumLookup } from '#/framework/vq/enum_lookup.ts'

const findAdPlatform = enumLookup<AdPlatform>(AdPlatform)

/**
 * An absent section is replaced by an empty message, which gives a model without platforms. Fields
 * the server left out stay undefined, except updateVersionFreeTimes, which becomes 0.
 */
export const toSplashAdModel = (config = create(InitConfig_ThirdAdConfigSchema)): SplashAdModel => ({
  interval: config.interval,
  maxRequestCount: config.maxRequestCount,
  mode: AdPlatformMode.of(config.mode),
  newUserFreeTimes: config.newUserFreeTimes,
  platforms: config.platforms.flatMap(toSplashAdPlatformConfig),
  updateVersionFreeTimes: config.updateVersionFreeTimes ?? 0,
  hotOpenStaySeconds: config.hotOpenStaySeconds,
  loadExpiredTime: config.loadExpiredTime,
  highFrequencyIntercept: config.highFrequencyIntercept,
})

export const toNativeAdModel = (config = create(InitConfig_ThirdAdFluidConfigSchema)): NativeAdModel => ({
  mode: AdPlatformMode.of(config.mode),
  displaySeconds: config.displaySeconds,
  maxRequestCount: config.maxRequestCount,
  platforms: config.platforms.flatMap(toSplashAdPlatformConfig),
  adPlaces: config.adPlaces,
})

/** Returns an empty list for a platform that this version of the app doesn't know. */
function toSplashAdPlatformConfig(config: InitConfig_Platform): SplashAdPlatformConfig | [] {
  // The lookup decides whether the entry survives: flatMap in the callers unpacks a single object
  // as one entry and an empty list as none. Order and duplicates are kept, so a platform listed
  // twice appears twice.
  const platform = findAdPlatform(config.name)
  if (!platform) return []
  const { enable, startHour, endHour, requestCount } = config
  return { platform, enable, startHour, endHour, requestCount }
}
