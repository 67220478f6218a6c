/*
 * Runs the opening of the app against fake time, fake servers and advertising plugins whose
 * behaviour each test picks. startApp builds a new HomeBloc over the shared storage, so counts of
 * adverts and free openings carry over between starts within one test. The list tried records
 * which platforms got as far as loading an advert, and isShowHome tells when the home page
 * appears.
 */
import { Capacitor } from '@capacitor/core'
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { HomeBloc } from '#/app/app_services/welcome/home_bloc.ts'
import type { SplashAdModel, WelcomeModel } from '#/core/contract/ad_platform_model.ts'
import type { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { CurrentUser } from '#/core/contract/current_user_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { AdPlatform } from '#/core/type/ad_platform.ts'
import { AdPlatformMode } from '#/core/type/ad_platform_mode.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { AdSdkPlugin, splashAdCounts } from '#/ui/ad_sdk/ad_sdk_plugin.ts'

/** For each platform: whether its SDK starts, and whether it gets an advert on the screen. */
type Ways = Partial<Record<AdPlatform, 'shows' | 'fails' | 'hangs' | 'never starts'>>
let ways: Ways
const tried: AdPlatform[] = []

class TestPlugin extends AdSdkPlugin {
  /**
   * Read at the time of the call, so a test can set ways after or before creating the plugin.
   */
  protected startSdk = async () => ways[this.platform] !== 'never starts'
  protected loadAndShowSplash() {
    // A platform whose SDK never starts doesn't get here, so it is missing from tried.
    tried.push(this.platform)
    const way = ways[this.platform]
    // A promise that stays pending leaves only the bloc's own time limit to open the home page.
    return way === 'hangs' ? new Promise<boolean>(() => {}) : Promise.resolve(way === 'shows')
  }
}

const platform = (platform: AdPlatform) => ({ platform, enable: true, startHour: 0, endHour: 24 })
const model: SplashAdModel = {
  mode: AdPlatformMode.time,
  platforms: [platform(AdPlatform.lingye), platform(AdPlatform.taku)],
  updateVersionFreeTimes: 0,
}

const user = new ValueSubject<CurrentUser | undefined>(undefined)
let storage: ReturnType<typeof memoryStorage>
const setIsInForeground = vi.fn()

/** Starts the app. The servers answer after `configAfterMs` milliseconds. */
function startApp(
  more: Partial<SplashAdModel> = {},
  { configAfterMs = 0, versionName = '1.0', isConfigured = true } = {},
) {
  // Both subjects start without a value, as they do before the servers have answered.
  const splashAdModel = new ValueSubject<SplashAdModel>()
  const welcome = new ValueSubject<WelcomeModel>()
  const setup = new Promise<void>((resolve) => {
    setTimeout(() => {
      splashAdModel.next({ ...model, ...more })
      welcome.next({ ifThirdAd: true })
      // Resolves after both values are set, because the bloc reads them as soon as setup ends.
      resolve()
    }, configAfterMs)
  })
  const config = { splashAdModel, welcome, isConfigured, setup: () => setup } as unknown as IAppConfigService
  const plugins = new Map(
    [AdPlatform.lingye, AdPlatform.taku].map((it) => [it, new TestPlugin(storage, it, `${it}.`)]),
  )
  const ads = { getPlugin: (it: AdPlatform) => plugins.get(it)!, setIsInForeground }
  return new HomeBloc(config, ads, { user }, storage, versionName)
}

/**
 * The async variant also lets promises settle between timers, which the chain of awaits in the
 * bloc needs.
 */
const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000)

beforeEach(() => {
  // Noon keeps the short tests within one day, so the daily counts don't start afresh midway.
  vi.useFakeTimers({ now: new Date(2026, 0, 5, 12) })
  storage = memoryStorage()
  ways = { lingye: 'shows' }
  tried.length = 0
  user.next(undefined)
})
afterEach(() => void vi.useRealTimers())

// An advert that ends at once still leaves the welcome page its full second. One that hangs is cut
// off after the default of four seconds. In the second row the first platform isn't listed as
// tried, since its SDK didn't start.
test.each<{ name: string; ways: Ways; tried: AdPlatform[]; homeAfter: number }>([
  { name: 'an advert', ways: { lingye: 'shows' }, tried: [AdPlatform.lingye], homeAfter: 1 },
  {
    name: 'the other platform after one that fails',
    ways: { lingye: 'never starts', taku: 'shows' },
    tried: [AdPlatform.taku],
    homeAfter: 1,
  },
  {
    name: 'no advert when each platform has failed once',
    ways: { lingye: 'fails', taku: 'fails' },
    tried: [AdPlatform.lingye, AdPlatform.taku],
    homeAfter: 1,
  },
  {
    name: 'no advert after four seconds',
    ways: { lingye: 'hangs' },
    tried: [AdPlatform.lingye],
    homeAfter: 4,
  },
])('the app opens with $name', async ({ homeAfter, ...it }) => {
  ways = it.ways
  const bloc = startApp()
  void bloc.mayShowOpenAd()
  // Looks a tenth of a second before and after the expected moment, at 0.9 and 1.1 seconds for a
  // homeAfter of 1.
  await pass(homeAfter - 0.1)
  expect(bloc.isShowHome.value).toBe(false)
  await pass(0.2)
  expect(bloc.isShowHome.value).toBe(true)
  expect(tried).toEqual(it.tried)
})

test('the home page waits three seconds for the servers, and not for adverts that the user has paid to remove', async () => {
  const offline = startApp({}, { configAfterMs: 60_000 })
  void offline.mayShowOpenAd()
  await pass(2.9)
  expect(offline.isShowHome.value).toBe(false)
  await pass(0.1)
  expect(offline.isShowHome.value).toBe(true)

  // The remaining wait is then the second of the welcome page: the model has arrived, but closeAd
  // ends the search before a platform is chosen.
  user.next({ closeAd: true } as CurrentUser)
  const paid = startApp()
  void paid.mayShowOpenAd()
  await pass(1)
  expect(paid.isShowHome.value).toBe(true)
  expect(tried).toEqual([])
})

// Two waits of up to three seconds follow each other: first for the configuration, then for the
// welcome data. An answer after 5 seconds misses the first but ends the second, so home opens at
// 5. With an answer after 60 seconds both run out, at 3 + 3 = 6.
test.each([
  { answer: 'soon', configAfterMs: 2000, homeAfter: 2 },
  { answer: 'late', configAfterMs: 5000, homeAfter: 5 },
  { answer: 'too late', configAfterMs: 60_000, homeAfter: 6 },
])('the first start waits for the tabs that come $answer', async ({ configAfterMs, homeAfter }) => {
  const bloc = startApp({}, { configAfterMs, isConfigured: false })
  void bloc.mayShowOpenAd()
  await pass(homeAfter - 0.1)
  expect(bloc.isShowHome.value).toBe(false)
  await pass(0.2)
  expect(bloc.isShowHome.value).toBe(true)
})

test('a phone without any advertising SDK waits for no servers', async () => {
  // On a native platform neither advert plugin counts as supported here, so the bloc returns
  // before it waits for the configuration.
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true)
  onTestFinished(() => void vi.restoreAllMocks())
  const bloc = startApp({}, { configAfterMs: 60_000 })
  void bloc.mayShowOpenAd()
  await pass(1)
  expect(bloc.isShowHome.value).toBe(true)
})

test('a new device and a new version open without adverts for a while, and a day has its limit', async () => {
  const opensWithAdvert = async (more: Partial<SplashAdModel>, versionName?: string) => {
    tried.length = 0
    void startApp(more, { versionName }).mayShowOpenAd()
    await pass(10)
    return tried.length > 0
  }
  const free = { newUserFreeTimes: 2, updateVersionFreeTimes: 2 }
  const opened = []
  for (const version of ['1.0', '1.0', '1.0', '1.1+2', '1.1+2', '1.1+2'])
    opened.push(await opensWithAdvert(free, version))
  // Openings one and two use up the new device's free times, and the stored version count is set
  // to 2, so the third shows an advert. Version 1.1+2 starts counting at 1 and 2, both free, and
  // reaches 3 on the sixth. The plus in its name checks that the count is read behind the whole
  // version name.
  expect(opened).toEqual([false, false, true, false, false, true])

  // Two adverts have been shown today, which reaches this limit of 2.
  expect(await opensWithAdvert({ ...free, maxRequestCount: 2 }, '1.1+2')).toBe(false)
  // The last advert was about 20 seconds ago, less than the interval of 60.
  expect(await opensWithAdvert({ ...free, interval: 60 }, '1.1+2')).toBe(false)
  // Yesterday's adverts don't count towards today's limit of a platform.
  const limited = { ...free, platforms: [{ ...platform(AdPlatform.lingye), requestCount: 2 }] }
  expect(await opensWithAdvert(limited, '1.1+2')).toBe(false)
  vi.setSystemTime(new Date(2026, 0, 6, 12))
  expect(await opensWithAdvert(limited, '1.1+2')).toBe(true)
})

// The limits lie on either side of a comparison: 600 seconds away is enough, while exactly 60
// still counts as a quick return and 61 doesn't.
test.each([
  { name: 'soon after the last', awaySeconds: 500, hasAdvert: false },
  { name: 'ten minutes after the last', awaySeconds: 600, hasAdvert: true },
  {
    name: 'within a minute, if that is spared',
    awaySeconds: 60,
    highFrequencyIntercept: true,
    hasAdvert: false,
  },
  { name: 'after a minute', awaySeconds: 61, highFrequencyIntercept: true, hasAdvert: true },
])('a return to the app $name: advert $hasAdvert', async ({ awaySeconds, hasAdvert, ...more }) => {
  // A stay of 10 seconds keeps the default of 600 from blocking the advert, so the quick return
  // rule alone decides those rows.
  const hotOpenStaySeconds = 'highFrequencyIntercept' in more ? 10 : undefined
  const bloc = startApp({ ...more, hotOpenStaySeconds })
  // Lets the configuration arrive, which comes by a timer even with a delay of zero.
  await pass(0)
  // Without an earlier advert a return shows none, so one is recorded just before the app leaves.
  splashAdCounts(storage).add(AdPlatform.lingye)
  bloc.handleAppLifecycleState('paused')
  await pass(awaySeconds)
  bloc.handleAppLifecycleState('resumed')
  await pass(0)
  expect(tried).toHaveLength(hasAdvert ? 1 : 0)
  expect(setIsInForeground).toHaveBeenLastCalledWith(true)
})
