/*
 * Runs the configuration service against a mocked server, a fake clock and a storage that lives in
 * a map. A test usually sets the server's answers, starts the service and looks at the values it
 * publishes. Starting a second service on the same map plays a restart of the app, which shows
 * what was stored. Answers held back in open promises and steps of the clock show the order in
 * which values arrive.
 */
import { create, type MessageInitShape } from '@bufbuild/protobuf'
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { InitConfigSchema } from '#/app/config/protos/init_config_pb.ts'
import { AppConfigService } from '#/app/config/service/app_config_service.ts'
import type { IConfigRemoteService } from '#/app/config/service/config_remote_service.ts'
import { IUmengService } from '#/core/contract/umeng_service.ts'
import { AppService } from '#/core/service/app_service.ts'
import { TimeService } from '#/core/service/time_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { InjectorObjectContainer, Ioc } from '#/framework/vq/object_container.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { HttpRequestException } from '#/framework/vq_http/problem_details.ts'
import { replaceLifeCycle } from '#/platform/test_life_cycle.ts'

type Config = MessageInitShape<typeof InitConfigSchema>

/**
 * Holds what the phone has stored. It is new for each test but shared by the starts within one.
 */
let phone: Map<string, string>
let token: ValueSubject<string | undefined>
/**
 * The mapped type asks for a mock for each method of the remote service, so a method added to the
 * interface must be added here too.
 */
let remote: { [K in keyof IConfigRemoteService]: ReturnType<typeof vi.fn<IConfigRemoteService[K]>> }
const addEvent = vi.fn()

beforeEach(() => {
  // The time of day matters to the tests that count days or wait 24 hours.
  vi.useFakeTimers({ now: new Date('2024-03-01T12:00:00') })
  replaceLifeCycle()
  phone = new Map()
  token = new ValueSubject()
  // By default each request fails, as without a network. A test replaces only the answers it is
  // about.
  const fail = async () => new Failure()
  remote = {
    getAppConfig: vi.fn(fail),
    getPopupAdvert: vi.fn(fail),
    getNoticeList: vi.fn(fail),
    getSpot: vi.fn(fail),
    getIsOldUser: vi.fn(fail),
    activeApp: vi.fn(fail),
  }
  // This mock outlives the single test, so its earlier calls must be forgotten.
  addEvent.mockClear()
  const container = new InjectorObjectContainer()
  container.registerSingleton(IUmengService, () => ({ addEvent }))
  // start() passes no usage reporting to the constructor. Events reach addEvent through this
  // container.
  Ioc.use(container)
})
afterEach(() => {
  vi.useRealTimers()
})

/** Starts the app with what the phone has stored. */
function start(channel = 'kairon') {
  const appService = new AppService({
    channel,
    appName: 'Kairon',
    packageName: 'app',
    versionName: '1.0.0',
    versionCode: '100',
    device: '',
  })
  return new AppConfigService({
    remoteService: remote,
    appService,
    deviceService: { getDeviceId: async () => 'device' },
    storage: memoryStorage(phone),
    timeService: new TimeService(),
    tokenManager: {
      authenticationToken: token,
      createAuthenticationToken: vi.fn(),
      setAuthenticationToken: vi.fn(),
      cleanAuthenticationToken: vi.fn(),
      unclaimedToken: undefined,
      restoreAuthenticationToken: vi.fn(),
      onChangeElsewhere: vi.fn(),
    },
  })
}

/**
 * The answer stays in place for later starts in the same test, until another one replaces it. The
 * service is returned after setup, when slower answers may still be open.
 */
async function startWith(config: Config, channel?: string) {
  remote.getAppConfig.mockResolvedValue(new Success(create(InitConfigSchema, config)))
  const service = start(channel)
  await service.setup()
  return service
}

/**
 * Closes the given features but sets openMode, with which an old user or the user's own actions
 * can open them again.
 */
const closing = (...fns: number[]) => ({ fns, openMode: true })
/**
 * Lets waiting promises finish without moving the clock, so retries and delays don't start.
 */
const settle = () => vi.advanceTimersByTimeAsync(0)

describe('What is open', () => {
  // Code 5 closes the match probability and 6 the live odds, while 17 and 99 belong to no switch
  // and change nothing. With versionType 2 both open in spite of the list. In the App Store the
  // fixed values win: probability stays closed and odds stay open, whatever the list says.
  test.each([
    { fnList: { fns: [5] }, shop: 'kairon', probability: false, odds: true, isOpen: false },
    { fnList: { fns: [5, 6] }, shop: 'kairon', probability: false, odds: false, isOpen: false },
    { fnList: { fns: [17, 99] }, shop: 'kairon', probability: true, odds: true, isOpen: false },
    { fnList: { fns: [5, 6], versionType: 2 }, shop: 'kairon', probability: true, odds: true, isOpen: true },
    {
      fnList: { fns: [5, 6], versionType: 2 },
      shop: 'AppStore',
      probability: false,
      odds: true,
      isOpen: true,
    },
    { fnList: { fns: [6] }, shop: 'AppStore', probability: false, odds: true, isOpen: false },
    { fnList: closing(5, 6), isOldUser: true, shop: 'kairon', probability: true, odds: true, isOpen: true },
    { fnList: closing(6), isOldUser: false, shop: 'kairon', probability: true, odds: false, isOpen: false },
  ])('with $fnList in $shop', async ({ fnList, shop, isOldUser, probability, odds, isOpen }) => {
    // In the other rows the request about an old user goes on failing, which opens nothing.
    if (isOldUser) remote.getIsOldUser.mockResolvedValue(new Success())
    const service = await startWith({ fnList }, shop)
    // The answer about an old user may come after setup has ended.
    await settle()
    expect(service.openControl.value).toMatchObject({
      isOpenMatchProbability: probability,
      isOpenLiveOdds: odds,
    })
    expect(service.isOpen).toBe(isOpen)
  })

  test('is remembered for a start without a network, and closed again by a download without switches', async () => {
    // Nothing is stored yet, and a missing switch counts as closed.
    expect(start().openControl.value).toMatchObject({ isOpenLiveOdds: false, isOpenVideoLive: false })
    const fnList = { fns: [6], versionType: 1, disableAppOpenChannels: ['oppo', 'vivo'] }
    const { openControl } = await startWith({ fnList })
    expect(openControl.value).toMatchObject({ isOpenLiveOdds: false, isOpenVideoLive: true })
    // A new service on the same storage must read back an equal model, including the two channels
    // and the switch that is stored under another name.
    expect(start().openControl.value).toEqual(openControl.value)

    // A failed download must leave both the published and the stored switches alone.
    remote.getAppConfig.mockResolvedValue(new Failure())
    const offline = start()
    await offline.setup()
    expect(offline.openControl.value).toEqual(openControl.value)
    expect(start().openControl.value).toEqual(openControl.value)

    // A configuration without a list keeps the switches for the current run, but the next start
    // finds them closed.
    const withoutList = await startWith({})
    expect(withoutList.openControl.value).toEqual(openControl.value)
    expect(withoutList.hasSwitchList).toBe(false)
    expect(start().openControl.value).toMatchObject({ isOpenVideoLive: false })
  })

  test('is known some seconds after a first start whose first requests were lost', async () => {
    const service = start()
    await service.setup()
    expect(service.openControl.value.isOpenLiveOdds).toBe(false)
    const config = create(InitConfigSchema, { fnList: closing(6) })
    remote.getAppConfig.mockResolvedValue(new Success(config))
    // The first request about an old user is lost with status 0 and the next succeeds. The switch
    // below can only open if the request is sent again.
    remote.getIsOldUser.mockResolvedValueOnce(
      new Failure({ error: new HttpRequestException({ title: '', status: 0 }) }),
    )
    remote.getIsOldUser.mockResolvedValue(new Success())
    // Five seconds are enough for both the configuration and the question about the user to be
    // repeated.
    await vi.advanceTimersByTimeAsync(5000)
    expect(service.advertList.hasValue).toBe(true)
    expect(service.openControl.value.isOpenLiveOdds).toBe(true)
  })

  test('is published at once, whatever the server says later about an old user', async () => {
    // The promise runs its callback at once, so answer is set before its first use. The compiler
    // can't see that, hence the exclamation mark.
    let answer!: (result: Result) => void
    remote.getIsOldUser.mockReturnValue(new Promise((resolve) => (answer = resolve)))
    const service = await startWith({ fnList: closing(6) })
    // The answer is still open here, so setup didn't wait for it. Code 6 is closed and a feature
    // that isn't listed is open.
    expect(service.openControl.value).toMatchObject({ isOpenLiveOdds: false, isOpenPlan: true })
    answer(new Success())
    await settle()
    expect(service.openControl.value.isOpenLiveOdds).toBe(true)
    // The opening is remembered for the next start.
    expect(start().openControl.value.isOpenLiveOdds).toBe(true)

    // With versionType 1 the list applies even though the phone remembers an old user.
    const forced = await startWith({ fnList: { ...closing(6), versionType: 1 } })
    expect(forced.openControl.value.isOpenLiveOdds).toBe(false)
  })

  test('stays as a newer configuration forces it when the answer about an old user comes late', async () => {
    // This start leaves a configuration on the phone that would let an old user open the features.
    // The next one forces them closed while the question is still unanswered.
    await startWith({ fnList: closing(6) })
    let answer!: (result: Result) => void
    remote.getIsOldUser.mockReturnValue(new Promise((resolve) => (answer = resolve)))
    const service = await startWith({ fnList: { ...closing(6), versionType: 1 } })
    answer(new Success())
    await settle()
    expect(service.openControl.value.isOpenLiveOdds).toBe(false)
    // The late answer must not be stored either, or it could open the features in a later run.
    expect(phone.has('isUnlimitedSet')).toBe(false)
  })

  test('grows by what the user does, but not in every app store', async () => {
    // The list names 'oppo', so the same call has no effect in that channel and opens the switches
    // in the default one.
    const fnList = { ...closing(6), disableAppOpenChannels: ['oppo'] }
    const inOppo = await startWith({ fnList }, 'oppo')
    inOppo.setIsOpen()
    expect(inOppo.openControl.value.isOpenLiveOdds).toBe(false)
    const service = await startWith({ fnList })
    service.setIsOpen()
    expect(service.openControl.value.isOpenLiveOdds).toBe(true)
  })
})

describe('The professional toggle', () => {
  const fnList = closing(25)
  // Follows the matches one after the other and returns the state of the toggle after the last.
  const follow = (service: AppConfigService, ...matchIds: number[]) => {
    for (const id of matchIds) service.followMatchToOpenProfessionalToggleButton(SportsType.football, id)
    return service.openControl.value.isOpenProfessionalToggleButton
  }

  test('opens with the eleventh match followed on one day', async () => {
    const service = await startWith({ fnList })
    // Twelve calls but only ten different matches, as 10 and 1 are repeated. Repeats don't count,
    // so the toggle stays closed.
    expect(follow(service, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 10, 1)).toBe(false)
    // The count starts again on a new day. The next ten matches aren't added to the ten of the day
    // before.
    vi.setSystemTime(new Date('2024-03-02T12:00:00'))
    expect(follow(service, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20)).toBe(false)
    // The football match 11 was already followed on this day. The same id in basketball is another
    // match and makes the eleventh.
    service.followMatchToOpenProfessionalToggleButton(SportsType.basketball, 11)
    expect(service.openControl.value.isOpenProfessionalToggleButton).toBe(true)
  })

  test('opens in every run after the first day, and the user is told once', async () => {
    const told = vi.fn()
    // Plays one run of the app at the given time. The toggle is still closed 9999 ms after the
    // start, and the result is its state one millisecond later, at ten seconds.
    const isOpenAfter = async (time: string) => {
      vi.setSystemTime(new Date(time))
      const service = await startWith({ fnList })
      service.professionalToggleButtonOpened.subscribe(told)
      await vi.advanceTimersByTimeAsync(9999)
      expect(service.openControl.value.isOpenProfessionalToggleButton).toBe(false)
      await vi.advanceTimersByTimeAsync(1)
      return service.openControl.value.isOpenProfessionalToggleButton
    }
    expect(await isOpenAfter('2024-03-01T12:00:00')).toBe(false)
    // The first run was at noon, so one minute is missing to a full day. The next line is exactly
    // 24 hours after it.
    expect(await isOpenAfter('2024-03-02T11:59:00')).toBe(false)
    expect(await isOpenAfter('2024-03-02T12:00:00')).toBe(true)
    expect(await isOpenAfter('2024-03-03T12:00:00')).toBe(true)
    // Four services were subscribed to and two of them opened the toggle, so that the user was
    // told must be remembered in storage.
    expect(told).toHaveBeenCalledTimes(1)
  })

  // Closing code 25 reports '69'. With openMode '70' follows as well, unless versionType 1 forces
  // the list. Without a list nothing is reported.
  test.each([
    [{}, []],
    [{ fns: [25] }, ['69']],
    [{ fns: [25], openMode: true }, ['69', '70']],
    [{ fns: [25], openMode: true, versionType: 1 }, ['69']],
  ])('with %j reports %j', async (fnList, events) => {
    await startWith({ fnList })
    await vi.advanceTimersByTimeAsync(5000)
    expect(addEvent.mock.calls.map(([id]) => id)).toEqual(events)
  })
})

test('Adverts come without waiting for the popup, which joins them when it is due', async () => {
  let answer!: (result: Awaited<ReturnType<IConfigRemoteService['getPopupAdvert']>>) => void
  // The popup's request stays open until the test answers it, which shows that the other adverts
  // don't depend on it.
  remote.getPopupAdvert.mockReturnValue(new Promise((resolve) => (answer = resolve)))
  const slot = { website: '', imageName: 'https://pic/a.png', id: 3 }
  const service = await startWith({
    adverts: {
      topSetting: slot,
      analysisSoccerEvent: [{ ...slot, isInside: true, route: '/mycoupon' }, slot],
    },
  })
  // The empty website becomes undefined, which toEqual treats like a missing member. Of the two
  // entries for analysisSoccerEvent the first is taken, and its isInside turns into isOutside:
  // false.
  const adverts = {
    liveSoccer: [],
    liveBasketball: [],
    topSetting: { id: 3, imageUrl: 'https://pic/a.png', isOutside: true },
    analysisSoccerEvent: { id: 3, imageUrl: 'https://pic/a.png', isOutside: false, route: '/mycoupon' },
  }
  expect(service.advertList.value).toEqual(adverts)
  const popup = { id: 7, url: 'https://api/popup', isOutside: false }
  answer(new Success(popup))
  await settle()
  // The popup is added to the adverts already published, and these stay as they were.
  expect(service.advertList.value).toEqual({ ...adverts, popup })
})

test('Settings that the server leaves out are undefined, not zero', async () => {
  // toEqual ignores members that are undefined, so a setting that wrongly became 0 would fail
  // here. Only updateVersionFreeTimes is meant to be 0.
  const empty = await startWith({})
  expect(empty.splashAdModel.value).toEqual({ platforms: [], updateVersionFreeTimes: 0 })
  expect(empty.nativeAdModel.value).toEqual({ platforms: [], adPlaces: [] })
  // The subject has published although its value is undefined. Listeners can thus tell a missing
  // limit from a configuration that hasn't arrived.
  expect(empty.nonVipMaxFollowMatchCount).toMatchObject({ hasValue: true, value: undefined })
  expect(empty.updateSettingModel.value).toBeUndefined()
  expect(empty.appVersion.value?.hasVersion).toBe(false)

  const taku = { name: 'taku', enable: true, startHour: 0 }
  // Zeros and false are set on purpose, since a careless test for truth would drop them. The
  // platform 'later' is unknown to the app, and 'taku' is listed twice.
  const service = await startWith({
    focusMatchNum: 0,
    adConfig: {
      mode: 3,
      interval: 0,
      highFrequencyIntercept: false,
      platforms: [taku, { name: 'later' }, taku],
    },
    updateSettings: { mode: 1, intervalMinutes: 60, startHour: 0, endDate: { seconds: 86_400n } },
  })
  expect(service.nonVipMaxFollowMatchCount.value).toBe(0)
  const platform = { platform: 'taku', enable: true, startHour: 0 }
  // The unknown platform is gone and both entries for 'taku' remain. The mode 3 is missing from
  // the result, so it was read as undefined.
  expect(service.splashAdModel.value).toEqual({
    interval: 0,
    highFrequencyIntercept: false,
    updateVersionFreeTimes: 0,
    platforms: [platform, platform],
  })
  // The server counts in seconds and Date in milliseconds: 86,400 seconds become 86,400,000.
  const setting = { mode: 1, intervalMinutes: 60, startHour: 0, endDate: new Date(86_400_000) }
  expect(service.updateSettingModel.value).toEqual(setting)
  // The settings must survive the way through JSON, with endDate coming back as a Date and
  // startHour as 0.
  expect(start().updateSettingModel.value).toEqual(setting)
})
