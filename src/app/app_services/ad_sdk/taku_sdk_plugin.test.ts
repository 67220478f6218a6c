import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { TakuSdkPlugin } from '#/app/app_services/ad_sdk/taku_sdk_plugin.ts'
import { buildSettings } from '#/core/config/build_settings.ts'
import { IUmengService } from '#/core/contract/umeng_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { AdPlatform } from '#/core/type/ad_platform.ts'
import { InjectorObjectContainer, Ioc } from '#/framework/vq/object_container.ts'
import { type NativeAdvertEvent, type SplashEvent, takuAdverts } from '#/platform/adverts.ts'
import { Listeners } from '#/platform/listeners.ts'
import { replaceSide } from '#/platform/port.ts'
import { splashAdCounts } from '#/ui/ad_sdk/ad_sdk_plugin.ts'
import { NativeAdRequest, type NativeAdStatus } from '#/ui/ad_sdk/native_ad_sdk_plugin.ts'

const splashEvents = new Listeners<SplashEvent>()
const nativeEvents = new Listeners<NativeAdvertEvent>()
const sdk = {
  initialise: async () => {},
  loadSplash: async () => {},
  isSplashReady: async () => true,
  showSplash: vi.fn(async () => {}),
  onSplashEvent: (hear: (event: SplashEvent) => void) => splashEvents.add(hear),
  loadNative: vi.fn(async (_placement: string, _attributes: object) => {}),
  removeNative: vi.fn(async () => {}),
  showNative: () => () => {},
  onNativeEvent: (hear: (event: NativeAdvertEvent) => void) => nativeEvents.add(hear),
}

const pass = (ms = 0) => vi.advanceTimersByTimeAsync(ms)
let storage: ReturnType<typeof memoryStorage>
let plugin: TakuSdkPlugin

beforeEach(async () => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  replaceSide(takuAdverts, sdk)
  const container = new InjectorObjectContainer()
  container.registerSingleton(IUmengService, () => ({ addEvent: () => {} }))
  Ioc.use(container)
  storage = memoryStorage()
  plugin = new TakuSdkPlugin(storage)
  await plugin.init()
})
afterEach(() => void vi.useRealTimers())

/** Starts an advert. `isShown` is undefined until the outcome is known. */
function showSplash() {
  const outcome: { isShown?: boolean } = {}
  void plugin.showSplash().then((isShown) => {
    outcome.isShown = isShown
  })
  return outcome
}

test('an advert that is to open the app has six seconds to load, and any time to show', async () => {
  const late = showSplash()
  await pass(5999)
  expect(late.isShown).toBeUndefined()
  await pass(1)
  expect(late.isShown).toBe(false)

  const next = showSplash()
  await pass(3000)
  splashEvents.tell('loaded')
  await pass(9000)
  expect(next.isShown).toBeUndefined()
  splashEvents.tell('shown')
  await pass()
  expect(next.isShown).toBe(true)
  expect(sdk.showSplash).toHaveBeenCalledTimes(1)
  expect(splashAdCounts(storage).of(AdPlatform.taku)).toBe(1)
})

test('an advert that has loaded in the background is not shown, and an advert that never ends disturbs no other', async () => {
  plugin.isInForeground = false
  const hidden = showSplash()
  splashEvents.tell('loaded')
  await pass()
  expect(hidden.isShown).toBe(false)
  expect(sdk.showSplash).not.toHaveBeenCalled()

  plugin.isInForeground = true
  const endless = showSplash()
  splashEvents.tell('loaded')
  await pass(60_000)
  const next = showSplash()
  splashEvents.tell('loaded')
  splashEvents.tell('shown')
  await pass()
  expect([endless.isShown, next.isShown]).toEqual([undefined, true])
  expect(splashAdCounts(storage).total).toBe(1)
})

test('adverts within pages load one after the other, and are given up when nobody wants them', async () => {
  const tell = (event: NativeAdvertEvent['event'], placementId = buildSettings.takuNativeId) =>
    nativeEvents.tell({ placementId, event })
  const heard: [name: string, status: NativeAdStatus][] = []
  const load = async (name: string) => {
    const request = new NativeAdRequest(360, 202.5, (status) => void heard.push([name, status]))
    await plugin.loadNativeAd(request)
    return request
  }
  const [first, second, third] = [await load('first'), await load('second'), await load('third')]
  await pass()
  expect(sdk.loadNative).toHaveBeenCalledTimes(1)

  plugin.disposeNativeAd(first)
  plugin.disposeNativeAd(second)
  sdk.loadNative.mockRejectedValueOnce(new Error('No advert'))
  tell('loaded', 'another placement')
  await pass()
  expect(sdk.loadNative).toHaveBeenCalledTimes(1)
  tell('loaded')
  await pass()
  expect(sdk.loadNative).toHaveBeenCalledTimes(2)
  expect(heard).toEqual([['third', 'failed']])
  expect(sdk.removeNative).toHaveBeenCalledTimes(1)
  plugin.disposeNativeAd(third)

  heard.length = 0
  const last = await load('last')
  await pass()
  for (const event of ['loaded', 'shown', 'clicked'] as const) {
    tell(event)
    await pass()
  }
  expect(heard.map(([, status]) => status)).toEqual(['loaded', 'shown', 'clicked'])
  plugin.disposeNativeAd(last)
  expect(sdk.removeNative).toHaveBeenCalledTimes(2)
})
