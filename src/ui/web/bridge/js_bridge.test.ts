/*
 * Checks executeMethodWithJsBridge from the message down to the effect, with the platform and the
 * services replaced by mocks. Each test gets a new container and a new bloc, while the mocks at
 * the top are shared and only cleared. The helper call() builds the message and the sender,
 * answers() lists the scripts run in the page, and effects() sums up what a call can touch. The
 * tests on permission compare effects() before and after a call, so a refused call has to leave
 * the sum as it was.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { IAppService } from '#/core/contract/app_service.ts'
import { type BlacklistModel, IBlacklistService } from '#/core/contract/blacklist_service.ts'
import { IShare } from '#/core/contract/share.ts'
import { IUmengService } from '#/core/contract/umeng_service.ts'
import { FollowUserService } from '#/core/service/follow_user_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { InjectorObjectContainer, Ioc } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { externalLinks } from '#/platform/external_links.ts'
import { replaceSide } from '#/platform/port.ts'
import { FloatingWindowHelper } from '#/ui/view/floating_window/floating_window_helper.tsx'
import { BallWeb } from '#/ui/web/ball_web.ts'
import { WebBloc } from '#/ui/web/bloc/web_bloc.ts'
import { executeMethodWithJsBridge } from '#/ui/web/bridge/js_bridge.ts'

const ownPage = 'https://api.kairon.example/news/1.html'

const logger = { d: vi.fn(), e: vi.fn() }
const share = { shareLink: vi.fn(), shareText: vi.fn(), shareImageFromWidget: vi.fn() }
/**
 * The lookups for id 7 answer true and those for id 8 answer false because of this one entry.
 */
const blocked = new ValueSubject<readonly BlacklistModel[]>([{ id: 7, name: 'seven' }])
const blacklist = {
  load: vi.fn(),
  // Takes no notice of the type it is asked for, so every valid target type sees the same list.
  blacklists: () => blocked,
  addBlacklist: vi.fn(),
  removeBlacklist: vi.fn(),
}
const addEvent = vi.fn()
/**
 * Resolves to true, which counts as opened, so openInBrowser logs no failure.
 */
const openLink = vi.fn(async () => true)
const hooks = { onLogout: vi.fn(), onRefreshUser: vi.fn(), onFollowMatch: vi.fn(), onUnfollowMatch: vi.fn() }
const page = {
  onPop: vi.fn(),
  onCloseFlash: vi.fn(),
  showMessage: vi.fn(),
  runJavaScript: vi.fn(async (_script: string) => {}),
}
/**
 * Replaced before each test, so helpers have to read it when they run and not keep an older one.
 */
let bloc: WebBloc

beforeEach(() => {
  // Clears the recorded calls but keeps the implementations, so openLink still resolves to true in
  // the next test.
  vi.clearAllMocks()
  // Only Date is faked. The clock stands still until setSystemTime moves it, while setTimeout
  // stays real, so a test can still wait for pending work.
  vi.useFakeTimers({ toFake: ['Date'] })
  const container = new InjectorObjectContainer()
  container.registerSingleton(ILogger, () => logger)
  container.registerSingleton(IStorage, () => memoryStorage())
  container.registerSingleton(IShare, () => share)
  container.registerSingleton(IBlacklistService, () => blacklist)
  container.registerSingleton(IUmengService, () => ({ addEvent }))
  container.registerSingleton(
    IAppService,
    () => ({ toJson: () => ({ channel: 'store' }) }) as unknown as IAppService,
  )
  Ioc.use(container)
  replaceSide(externalLinks, { open: openLink })
  // BallWeb is shared by all the tests, so its hooks and hosts are set again for each one.
  Object.assign(BallWeb, hooks, {
    trustedHosts: ['partner.example'],
    // Only basketball has a followed match, with the id 5. The same id asked for another sport
    // must therefore give false.
    getFollowedMatchIds: (sport: SportsType) => new ValueSubject(sport === SportsType.basketball ? [5] : []),
  })
  bloc = new WebBloc({
    url: ownPage,
    isDisableToken: false,
    currentUser: { user: new ValueSubject(undefined) },
    tokenManager: { authenticationToken: new ValueSubject() } as never,
    followUserService: new FollowUserService(),
    appService: {} as IAppService,
  })
  // Keeps the real login from running. The spy is also what effects() counts for the login method.
  vi.spyOn(bloc, 'onLogin').mockResolvedValue()
})
afterEach(() => {
  vi.useRealTimers()
  bloc.dispose()
  // The list of floating windows doesn't belong to the bloc. Windows left in it would count
  // towards the limit in the next test.
  for (const { route } of FloatingWindowHelper.floatingWindowList.value) FloatingWindowHelper.remove(route)
})

interface Call {
  url?: string
  isMainFrame?: boolean
  callback?: string
}
/**
 * Sends a call as a page would, by default from the main frame of an own page. JSON.stringify
 * leaves out params and callback when they are undefined, so the message then lacks these keys
 * altogether.
 */
const call = (method: string, params?: unknown, { url = ownPage, isMainFrame = true, callback }: Call = {}) =>
  executeMethodWithJsBridge({ ...page, bloc }, JSON.stringify({ method, params, callback }), {
    url,
    isMainFrame,
  })
const answers = () => page.runJavaScript.mock.calls.flat()

/** A number that grows whenever a call has any effect. */
function effects(): number {
  // Collected anew on each call, because bloc and its spy change with every test. The filter drops
  // plain functions such as blacklists. The logger is left out on purpose of the sum: a refused
  // call is logged, and that must not count as an effect.
  const mocks = [share, blacklist, hooks, page, { addEvent, openLink, onLogin: bloc.onLogin }]
    .flatMap((object): unknown[] => Object.values(object))
    .filter(vi.isMockFunction)
  // Covers the bloc's own subjects, the navigation and the floating windows, so a new subject in
  // the bloc is counted without a change here.
  const subjects = [...Object.values(bloc), router.screen, FloatingWindowHelper.floatingWindowList]
  return [
    ...mocks.map((mock) => mock.mock.calls.length),
    ...subjects.map((subject) => (subject instanceof ValueSubject ? subject.count : 0)),
  ].reduce((sum, count) => sum + count)
}

/**
 * The params are valid, so that a call without effect can only mean a refusal. For getAppInfo the
 * effect is the answer sent to the callback.
 */
const forAll = {
  onScroll: 120,
  getAppInfo: null,
  setPageTitle: 'Title',
  'navigator.pop': null,
  share: { title: 'A' },
  showImageViewer: { images: ['/a.png'] },
  closeFlash: 'x',
  setHasStatusBar: null,
  setImmediateClose: null,
}
/**
 * Flags left out count as false, so setTargetBlacklist removes an entry here and followMatch calls
 * onUnfollowMatch. The methods that only read show their effect through the answer.
 */
const forOwnPages = {
  setNoAppBar: null,
  setDisableGesturePop: null,
  login: null,
  logout: null,
  refreshUser: null,
  browser: 'https://a.example/',
  'navigator.push': '/scanloginconfirm?ticket=1',
  setPageActions: { actions: [1] },
  setPageTitleWithUser: { id: 1, name: 'a', avatarPath: '/a.png', isFollowed: true },
  setUmengEvent: '24',
  onScreenshot: null,
  isPageFloating: null,
  setPageFloating: { isSetFloating: true },
  isTargetBlacklist: { type: 3, id: 7 },
  setTargetBlacklist: { type: 3, id: 7 },
  isMatchFollowing: { sportsType: 1, scheduleId: 5 },
  followMatch: { sportsType: 1, scheduleId: 5 },
}

// The last two columns say whether the open methods and the own methods may run. The foreign
// address carries an own host name in its path, which must not help it, since only the host
// counts.
test.each([
  ['one of the app’s own pages', { url: ownPage }, true, true],
  ['a page of a trusted host', { url: 'https://partner.example/' }, true, true],
  [
    'a trusted host’s page that anybody may have changed on its way',
    { url: 'http://partner.example/' },
    true,
    false,
  ],
  ['a foreign page', { url: 'https://other.example/api.kairon.example' }, true, false],
  ['a frame in a page, even with an own address', { url: ownPage, isMainFrame: false }, false, false],
])('%s reaches what it may', async (_, sender, isOpen, isTrusted) => {
  for (const [methods, isAllowed] of [
    [forAll, isOpen],
    [forOwnPages, isTrusted],
  ] as const) {
    for (const [method, params] of Object.entries(methods)) {
      const before = effects()
      // A foreign page must wait this long before it can cover itself again.
      vi.setSystemTime(Date.now() + 2000)
      // Not awaited, because a call that opens a page only ends when that page closes.
      void call(method, params, { ...sender, callback: 'onAnswer' })
      // This timer is real, so the promise steps of the call that are already due finish before
      // the effects are counted.
      await new Promise((resolve) => setTimeout(resolve))
      // The name is compared along with the result, so that a failure shows which method it was.
      expect([method, effects() > before]).toEqual([method, isAllowed])
    }
  }
})

// The clock stands still during the five calls, so only the first gets its turn. After 2000 ms the
// next one gets through, which makes two.
test('a foreign page leaves time to go back between the things that it lays over itself', async () => {
  const url = 'https://other.example/'
  const open = () => call('share', { title: 'A' }, { url })
  for (let time = 0; time < 5; time++) await open()
  expect(share.shareText).toHaveBeenCalledOnce()
  vi.setSystemTime(Date.now() + 2000)
  await open()
  expect(share.shareText).toHaveBeenCalledTimes(2)
})

// An answer of false still runs a script, whereas undefined runs none. An unknown target type or
// sport belongs to the second kind: the page hears nothing and isn't told false.
test.each([
  ['getAppInfo', undefined, 'on.info({"channel":"store"})'],
  ['isPageFloating', undefined, 'on.info(false)'],
  ['isTargetBlacklist', { type: 3, id: 7 }, 'on.info(true)'],
  ['isTargetBlacklist', { type: 3, id: 8 }, 'on.info(false)'],
  ['isTargetBlacklist', { type: 9, id: 7 }, undefined],
  ['isMatchFollowing', { sportsType: 2, scheduleId: 5 }, 'on.info(true)'],
  ['isMatchFollowing', { sportsType: 1, scheduleId: 5 }, 'on.info(false)'],
  ['isMatchFollowing', { sportsType: 3, scheduleId: 5 }, undefined],
  ['setPageTitle', 'Title', undefined],
])('%s with %j answers %s', async (method, params, answer) => {
  await call(method, params, { callback: 'on.info' })
  expect(answers()).toEqual(answer ? [answer] : [])
})

// Each value fails the pattern for function names or isn't a string. The line break in 'f\n'
// matters, because the pattern has to match up to the very end.
test.each([undefined, '', 'a b', 'alert(1);f', 'a..b', '0', 'f\n', 'a["b"]'])(
  'no script is run for the callback %j',
  async (callback) => {
    await call('getAppInfo', undefined, { callback })
    expect(answers()).toEqual([])
  },
)

// Most of these fail in a reader before anything is passed on. Blocking without a name gets past
// the readers but does nothing, and 'constructor' is found only as an inherited property, which
// Object.hasOwn ignores.
test.each([
  ['onScroll', '120'],
  ['navigator.push', undefined],
  ['share', 'A'],
  ['showImageViewer', { images: [1] }],
  ['setUmengEvent', 24],
  ['setPageActions', { actions: [1, 5] }],
  ['setPageActions', { actions: [1], target: 2 }],
  ['setPageTitleWithUser', { id: 1, name: 'a', avatarPath: '/a.png' }],
  ['followMatch', { isSetFollowing: true, sportsType: 3, scheduleId: 1 }],
  ['setTargetBlacklist', { type: 3, id: 7, isSetBlacklist: true }],
  ['setNoAppBar', 'yes'],
  ['getVersion', undefined],
  ['constructor', undefined],
])('%s with %j changes nothing', async (method, params) => {
  const before = effects()
  await call(method, params)
  expect(effects()).toBe(before)
})

// The first fails to parse, the next two aren't objects, and the last two have no text as their
// method. Each is caught and logged once, hence five errors.
test('a message that isn’t a call is dropped', async () => {
  for (const message of ['', 'null', '[]', '{}', '{"method":1}'])
    await executeMethodWithJsBridge({ ...page, bloc }, message, { url: ownPage, isMainFrame: true })
  expect(logger.e).toHaveBeenCalledTimes(5)
})

// The browser gets the address unchanged, while the log gets it masked. The unknown getVersion
// covers the error log, which repeats the whole call.
test('no token of a page’s own address reaches the log', async () => {
  const url = `${ownPage}?app_token=secret`
  await call('browser', url)
  await call('getVersion', { url })
  expect(openLink).toHaveBeenCalledWith(url)
  expect(JSON.stringify([logger.d.mock.calls, logger.e.mock.calls])).not.toContain('secret')
})

// A link is shared if there is an address, with an empty title if none was sent. An empty address
// counts as none, and then title and content are joined as text.
test.each([
  [
    { url: 'https://a/', content: 'B', imgUrl: '/c.png' },
    share.shareLink,
    ['https://a/', '', { description: 'B', coverUrl: '/c.png' }],
  ],
  [{ title: 'A', content: 'B', url: '' }, share.shareText, ['A || B']],
  [{ content: 'B' }, share.shareText, ['B']],
])('%j is shared', async (params, operation, values) => {
  await call('share', params)
  expect(operation.mock.calls).toEqual([values])
})

// Windows are told apart by route, so each round gives the bloc another one. Five fit, and the
// sixth leads to a message instead of a window.
test('the sixth page that wants to float is told how many are allowed', async () => {
  for (const route of ['a', 'b', 'c', 'd', 'e', 'f']) {
    Object.assign(bloc, { route })
    await call('setPageFloating', { isSetFloating: true })
  }
  expect(page.showMessage.mock.calls).toEqual([['浮窗上限5个，请清理后再新增']])
})
