/*
 * Decides which SDK may fill a place for a native advert, and remembers per place that it is done
 * for today. The checks run from the place, through the day's total, to the choice of a platform,
 * and the first that fails ends in undefined. NativeAdBloc uses the same counts and calls
 * closePlace when the advert is closed or its countdown ends.
 */
import type { NativeAdModel } from '#/core/contract/ad_platform_model.ts'
import { StoredDay } from '#/core/storage/stored_day.ts'
import type { AdPlatform } from '#/core/type/ad_platform.ts'
import type { NativeAdPlace } from '#/core/type/native_ad_place.ts'
import { Ioc } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { AdCounts } from '#/ui/ad_sdk/ad_counts.ts'
import { choosePlatform } from '#/ui/ad_sdk/ad_platform_choice.ts'
import { IAdSdkService } from '#/ui/ad_sdk/ad_sdk_service.ts'
import { NativeAdSdkPlugin } from '#/ui/ad_sdk/native_ad_sdk_plugin.ts'

export const nativeAdCounts = (storage: IStorage): AdCounts =>
  new AdCounts(storage, {
    lastTime: 'View.nativeAdLastShowTime',
    total: 'View.nativeAdRequestTotalCount',
    ofPlatform: 'View.nativePlatformShowCount',
  })

const closedDay = (storage: IStorage, place: NativeAdPlace) =>
  new StoredDay(storage, `View.nativeAdPlaceShowTime${place}`)

function getNativeAdPlugin(platform: AdPlatform): NativeAdSdkPlugin | undefined {
  const plugin = Ioc.getRequired(IAdSdkService).getPlugin(platform)
  return plugin instanceof NativeAdSdkPlugin && plugin.isNativeAdAvailable ? plugin : undefined
}

export const NativeAdHelper = {
  /** The SDK that may show an advert at this place now. Undefined if none may. */
  choosePlugin(settings: NativeAdModel, place: NativeAdPlace): NativeAdSdkPlugin | undefined {
    const storage = Ioc.getRequired(IStorage)
    if (!settings.adPlaces.includes(place)) return undefined
    if (closedDay(storage, place).isToday) return undefined
    const counts = nativeAdCounts(storage)
    // The counts must move to the current day before the total is read, or yesterday's adverts
    // would use up today's limit.
    counts.startDay()
    if (counts.total >= (settings.maxRequestCount ?? 0)) return undefined
    // In turn mode the index is the total modulo the number of eligible platforms, so a platform
    // without native adverts must be gone before the choice. Otherwise its turn would show
    // nothing.
    const platforms = settings.platforms.filter(({ platform }) => getNativeAdPlugin(platform))
    const platform = choosePlatform({ ...settings, platforms }, counts)
    return platform && getNativeAdPlugin(platform)
  },

  /** Shows no more adverts at this place today, because the user has closed one there. */
  closePlace(storage: IStorage, place: NativeAdPlace): void {
    closedDay(storage, place).setToday()
  },
}
