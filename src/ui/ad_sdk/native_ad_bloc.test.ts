/*
 * Checks when a native advert may appear, when it leaves its place and how its countdown runs,
 * with NativeAdBloc, NativeAdHelper and storage in memory working together. No real SDK takes
 * part: a test calls setStatus on the recorded request to report what an SDK would. Each test
 * starts with new storage, new plugins and a clock at noon, and moves time by hand.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { NativeAdModel } from '#/core/contract/ad_platform_model.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { AdPlatform } from '#/core/type/ad_platform.ts'
import { AdPlatformMode } from '#/core/type/ad_platform_mode.ts'
import { NativeAdPlace } from '#/core/type/native_ad_place.ts'
import { InjectorObjectContainer, Ioc } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { AdSdkPlugin } from '#/ui/ad_sdk/ad_sdk_plugin.ts'
import { IAdSdkService } from '#/ui/ad_sdk/ad_sdk_service.ts'
import { NativeAdBloc } from '#/ui/ad_sdk/native_ad_bloc.ts'
import { NativeAdHelper, nativeAdCounts } from '#/ui/ad_sdk/native_ad_helper.ts'
import { type NativeAdRequest, NativeAdSdkPlugin } from '#/ui/ad_sdk/native_ad_sdk_plugin.ts'

class TakuPlugin extends NativeAdSdkPlugin {
  readonly isNativeAdAvailable = true
  readonly requests: NativeAdRequest[] = []
  protected startSdk = async () => true
  protected loadAndShowSplash = async () => true
  protected onLoadNativeAd = (request: NativeAdRequest) => void this.requests.push(request)
  protected onDisposeNativeAd = () => {}
  showNativeAd = () => () => {}
}
class LingyePlugin extends AdSdkPlugin {
  protected startSdk = async () => true
  protected loadAndShowSplash = async () => true
}

const place = NativeAdPlace.footballMatchDetailLive
const platform = (platform: AdPlatform) => ({ platform, enable: true, startHour: 0, endHour: 24 })
/**
 * With a total of 0, taking turns picks index 0. Lingye stands there, so the choice would yield no
 * plugin if it weren't filtered out first.
 */
const settings: NativeAdModel = {
  mode: AdPlatformMode.turn,
  maxRequestCount: 2,
  // The first platform has no native adverts, so it must not take a turn.
  platforms: [platform(AdPlatform.lingye), platform(AdPlatform.taku)],
  adPlaces: [1, 2],
}

let storage: IStorage
let taku: TakuPlugin
const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000)
const choose = (more: Partial<NativeAdModel> = {}, at = place) =>
  NativeAdHelper.choosePlugin({ ...settings, ...more }, at)

/**
 * Waiting for 0 seconds lets the promises of init settle. Only then has the plugin recorded the
 * request that is returned here.
 */
async function open(displaySeconds = 2) {
  const bloc = new NativeAdBloc(storage, taku, place, displaySeconds)
  bloc.load(360)
  await pass(0)
  return { bloc, request: taku.requests.at(-1)! }
}

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 0, 5, 12) })
  storage = memoryStorage()
  taku = new TakuPlugin(storage, AdPlatform.taku)
  const lingye = new LingyePlugin(storage, AdPlatform.lingye)
  const container = new InjectorObjectContainer()
  container.registerSingleton(IStorage, () => storage)
  container.registerSingleton(IAdSdkService, () => ({
    getPlugin: (platform) => (platform === AdPlatform.taku ? taku : lingye),
    setIsInForeground: () => {},
  }))
  Ioc.use(container)
})
afterEach(() => {
  vi.useRealTimers()
})

test('an advert may show only where and as often as the configuration wants', () => {
  expect(choose()).toBe(taku)
  expect(choose({}, NativeAdPlace.basketballMatchDetailLive)).toBeUndefined()
  // A missing limit counts as 0, and a total of 0 already reaches it.
  expect(choose({ maxRequestCount: undefined })).toBeUndefined()

  const counts = nativeAdCounts(storage)
  counts.add(AdPlatform.taku)
  expect(choose()).toBe(taku)
  counts.add(AdPlatform.taku)
  expect(choose()).toBeUndefined()
  vi.setSystemTime(new Date(2026, 0, 6))
  expect(choose()).toBe(taku)
})

test('a closed advert stays away from its place until midnight, whatever the SDK still reports', async () => {
  const { bloc, request } = await open()
  expect([request.width, request.height]).toEqual([360, 202.5])
  request.setStatus('loaded')
  expect(bloc.isVisible.value).toBe(true)
  bloc.close()
  // Closing has made the request unwanted, so this status is dropped. The bloc is closed too, so
  // the new width loads nothing.
  request.setStatus('shown')
  bloc.load(700)
  await pass(0)
  expect(bloc.isVisible.value).toBe(false)
  expect(taku.requests).toHaveLength(1)

  expect(choose()).toBeUndefined()
  expect(choose({}, NativeAdPlace.footballMatchDetailAnalyze)).toBe(taku)
  vi.setSystemTime(new Date(2026, 0, 6))
  expect(choose()).toBe(taku)
})

test('the countdown runs only while the advert is on screen, and one second after 0 its time is over for the day', async () => {
  const { bloc, request } = await open()
  bloc.setIsOnScreen(true)
  // Nothing has loaded yet, so these ten seconds leave the countdown at 2.
  await pass(10)
  request.setStatus('loaded')
  await pass(1)
  expect(bloc.secondsLeft.value).toBe(1)
  bloc.setIsOnScreen(false)
  await pass(10)
  expect(bloc.secondsLeft.value).toBe(1)
  bloc.setIsOnScreen(true)
  await pass(1)
  expect([bloc.secondsLeft.value, bloc.isVisible.value]).toEqual([0, true])
  // The tick that finds 0 ends the countdown. It closes the place for today but leaves the advert
  // visible until close is called.
  await pass(1)
  expect([bloc.isOver.value, bloc.isVisible.value]).toEqual([true, true])
  expect(choose()).toBeUndefined()
  bloc.close()
  expect(bloc.isVisible.value).toBe(false)
})

test('an advert counts once, and another width needs another advert', async () => {
  const { bloc, request } = await open()
  // The second 'shown' differs from the 'clicked' before it, so it reaches the bloc, which has
  // already counted this request.
  for (const status of ['loaded', 'shown', 'clicked', 'shown'] as const) request.setStatus(status)
  expect(nativeAdCounts(storage).total).toBe(1)
  bloc.load(700)
  expect(bloc.isVisible.value).toBe(false)
  await pass(0)
  // The new width has replaced this request, so its status no longer makes the advert visible.
  request.setStatus('loaded')
  expect(bloc.isVisible.value).toBe(false)
  taku.requests[1]!.setStatus('loaded')
  expect(bloc.isVisible.value).toBe(true)
  bloc.dispose()
  // Disposing, unlike closing, doesn't block the place, and a total of 1 is still under the limit
  // of 2.
  expect(choose()).toBe(taku)
})
