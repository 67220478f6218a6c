/*
 * Opens web pages through the real router while a fake takes the place of the platform's web view.
 * Opening a page hands its callbacks to that fake, which keeps them in `web`; a test then plays
 * the web view's part by calling them, or the page's part by posting bridge messages. Results are
 * read from the bar, the router's stack and the calls recorded on `view`. The fakes live as long
 * as the file, so their state is set back before each test, and `web` has no value until a page
 * has been opened.
 */
import { beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { IAppService } from '#/core/contract/app_service.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { type BlacklistModel, IBlacklistService } from '#/core/contract/blacklist_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { FollowUserService } from '#/core/service/follow_user_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import type { ThemeMode } from '#/core/type/theme_mode.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { type ArgumentsOf, page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { route } from '#/framework/vq_router2/router_page.ts'
import { Web } from '#/pages/web.ts'
import { gallery } from '#/platform/gallery.ts'
import { replaceSide } from '#/platform/port.ts'
import { type WebViewOptions, webViews } from '#/platform/web_view.ts'
import { installThemes } from '#/ui/theme/theme.ts'
import { FloatingWindowHelper } from '#/ui/view/floating_window/floating_window_helper.tsx'
import { webRoutes } from '#/ui/web/router.tsx'

/**
 * The server's pages share their origin with the app under test, and the path tells them apart:
 * `/api/a` is shown as a web page, while `/recharge` counts as a place in the app.
 */
const own = `${location.origin}/api`
const other = 'https://other.example/'

const show = vi.fn()
const token = new ValueSubject<string | undefined>()
const blocked = new ValueSubject<readonly BlacklistModel[]>([])
/**
 * Holds at most one entry: adding replaces the whole list and removing empties it, which is enough
 * for the one author that the tests block.
 */
const blacklist = {
  blacklists: () => blocked,
  addBlacklist: vi.fn(async (_type, model: BlacklistModel) => blocked.next([model])),
  removeBlacklist: vi.fn(async () => blocked.next([])),
}
/**
 * Clearing the mocks forgets their calls but keeps these implementations, so `runScript` goes on
 * resolving to undefined unless a test queues another answer.
 */
const view = {
  load: vi.fn(),
  setUserAgent: vi.fn(),
  runScript: vi.fn(async (_script: string): Promise<unknown> => undefined),
  takePicture: vi.fn(),
  dispose: vi.fn(),
}
/** The options with which the latest web view was opened. */
let web: WebViewOptions
let channel: string

/**
 * Cuts the address off where its `_t` parameter starts, so that `/api/a?_t=5` compares equal to
 * `/api/a`. Parameters after `_t` are lost too.
 */
const addressOf = (call?: readonly unknown[]) => String(call?.[0]).replace(/[?&]_t=.*/, '')
const back = page.getByRole('button', { name: '返回' })

/** Chooses in the newest menu, since an earlier one may still be closing. */
const choose = (name: string) => page.getByRole('menuitem', { name, exact: true }).last().click()

/**
 * Speaks as the main frame of an own page, whatever address the web view was last sent to. Without
 * `params` the message has no such key, as JSON leaves out undefined.
 */
function post(method: string, params?: unknown) {
  web.channels!.JsBridge!(JSON.stringify({ method, params }), { url: `${own}/a`, isMainFrame: true })
}

/**
 * Leaves a page that has loaded. The wait is needed because an effect of the widget starts the
 * load after the router has drawn the page. The loads are forgotten at the end, so that a test
 * sees just those it causes itself.
 */
async function open(options?: Partial<ArgumentsOf<typeof Web>>) {
  void router.navigate(new Web({ url: `${own}/a`, ...options }))
  await expect.poll(() => view.load.mock.calls.length).toBeGreaterThan(0)
  web.onProgress!(100)
  view.load.mockClear()
}

beforeAll(() => {
  installThemes()
  PageRouter.register(webRoutes)
  PageRouter.register(route(declarePage()('Home'), () => 'home'))
})
// The subjects and `channel` outlive a test and are set back here, while the services, the storage
// and the route stack are made anew.
beforeEach(() => {
  vi.clearAllMocks()
  blocked.next([])
  channel = 'store'
  token.next(undefined)
  const services = servicesOf(
    [
      IAppService,
      {
        versionName: '5.1.0',
        channel: 'store',
        languageType: new ValueSubject<LanguageType | undefined>(LanguageType.mandarin),
        // Reads the variable at each call, so a test can change the channel while the page is
        // open. The `channel` property above stays `store`.
        isGooglePlayChannel: () => channel === 'googleplay1',
        isAppStoreChannel: () => false,
      },
    ],
    [IAppearanceService, { themeMode: new ValueSubject<ThemeMode>('light') }],
    [IHttpAuthenticationTokenManager, { authenticationToken: token }],
    [IFollowUserService, new FollowUserService()],
    [IBlacklistService, blacklist],
    [IToastService, { show }],
    [ILogger, { d() {}, e() {} }],
    [IStorage, memoryStorage()],
    [ICurrentUserService, { user: new ValueSubject(undefined) }],
  )
  // Every page gets the same `view`, but `web` belongs to the one opened last.
  const openView = (options: WebViewOptions) => {
    web = options
    return view
  }
  replaceSide(webViews, { open: openView, clearCookies: async () => {} } as never)
  // With home at the bottom, a stack of 2 means that the web page is open, and 1 that it has
  // closed. Many expectations below count on this.
  router.setNewRoutePath(new RoutePageStack('/home'))
  mount(
    <div style={{ position: 'fixed', inset: 0, background: 'white' }}>
      <RouterHost isLoggedIn={false} loginPage={() => null} homeLocation="/home" failure={() => 'broken'} />
    </div>,
    { services },
  )
})

test('the servers recognise the app from the first request', async () => {
  let userAgent: unknown
  // Notes the user agent at the moment of the first load. A check after `open()` alone would also
  // pass if it were set too late for that request.
  view.load.mockImplementationOnce(() => {
    userAgent = view.setUserAgent.mock.lastCall?.[0]
  })
  await open()
  expect(userAgent).toBe(`${navigator.userAgent} (kairon;1;5.1.0;store;0;1;2)`)
})

test('back shows what the page has shown before, then closes it', async () => {
  await open()
  // Puts a second address into the history, so the first press of back loads `/api/a` again and
  // only the second one closes the page.
  web.onNavigationRequest!(other)
  await back.click()
  expect(addressOf(view.load.mock.lastCall)).toBe(`${own}/a`)
  await back.click()
  await expect.element(page.getByText('home')).toBeVisible()
  await expect.element(back).not.toBeInTheDocument()
  expect(router.stack).toHaveLength(1)

  // The history again has two addresses, but with this option a single press closes the page.
  await open({ isImmediateClose: true })
  web.onNavigationRequest!(other)
  await back.click()
  expect(router.stack).toHaveLength(1)
})

test('the phone’s own "back" closes the page unless it forbids that', async () => {
  await open()
  post('setDisableGesturePop', true)
  await expect.element(back).toBeVisible()
  // An own page that has loaded may put an empty back handler in place, so nothing closes here.
  // The page's own `navigator.pop` still works.
  router.back()
  expect(router.stack).toHaveLength(2)
  post('navigator.pop')
  await expect.poll(() => router.stack.length).toBe(1)
})

// The leads are functions because `web` has no value yet when this table is built.
test.each([
  { name: 'a foreign page', lead: () => web.onNavigationRequest!(other) },
  { name: 'a page that has failed', lead: () => web.onError!('offline') },
])('$name is left by the bar and by "back", whatever was wished before', async ({ lead }) => {
  await open({ isNoAppBar: true, isDisableGesturePop: true })
  await expect.element(back).not.toBeInTheDocument()
  router.back()
  expect(router.stack).toHaveLength(2)
  // Either lead takes away what hiding the bar depends on: the newest address is no longer an own
  // one, or the page counts as stuck. A failure does so at once, without the wait of 3 seconds.
  lead()
  await expect.element(back).toBeVisible()
  router.back()
  expect(router.stack).toHaveLength(1)
})

test('a page without an answer soon gets a back button, then counts as failed, and is shown if it comes after all', async () => {
  // Has to come before the navigation, so that the waits of the page and the widget start on the
  // fake clock. The real timers come back even if an expectation fails.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] })
  onTestFinished(() => void vi.useRealTimers())
  const failure = page.getByText('加载失败')
  void router.navigate(new Web({ url: `${own}/a`, isNoAppBar: true, isDisableGesturePop: true }))
  await expect.poll(() => view.load.mock.calls.length).toBeGreaterThan(0)
  // Two waits run from the start of the load: 3 seconds until the back button and 15 until
  // failure. At 2.9 seconds neither is over, at 14 just the first.
  await vi.advanceTimersByTimeAsync(2900)
  await expect.element(back).not.toBeInTheDocument()
  await vi.advanceTimersByTimeAsync(11_100)
  await expect.element(back).toBeVisible()
  // Any progress starts the 15 seconds again, so the page fails at 14 + 15 = 29 seconds and not at
  // 15.
  web.onProgress!(10)
  await vi.advanceTimersByTimeAsync(14_000)
  await expect.element(failure).not.toBeInTheDocument()
  await vi.advanceTimersByTimeAsync(1000)
  await expect.element(failure).toBeVisible()
  // The retry takes the failure away, but the page stays stuck until it has loaded, so the back
  // button remains until progress reaches 100.
  await page.getByRole('button', { name: '加载失败' }).click()
  await expect.element(failure).not.toBeInTheDocument()
  await expect.element(back).toBeVisible()
  web.onProgress!(100)
  await expect.element(back).not.toBeInTheDocument()
})

test('a foreign page can’t hide whose it is, and the app itself is no web page', async () => {
  await open({ url: 'https://kairon.example.evil.test/login', title: 'Given' })
  await expect.element(page.getByRole('heading')).toHaveTextContent('Givenkairon.example.evil.test')
  web.onNavigationRequest!(`${own}/a`)
  // A plain string would match a part of the heading. The anchored pattern proves that the host is
  // gone.
  await expect.element(page.getByRole('heading')).toHaveTextContent(/^Given$/)

  // Returning false keeps the web view from following the link. Opened directly, as below, such an
  // address counts as failed without any load.
  expect(web.onNavigationRequest!(`${location.origin}/recharge`)).toBe(false)
  expect(router.stack).toHaveLength(2)
  view.load.mockClear()
  void router.navigate(new Web({ url: `${location.origin}/recharge` }))
  await expect.element(page.getByText('加载失败')).toBeVisible()
  expect(view.load).not.toHaveBeenCalled()
})

test('links of the page open the right page', async () => {
  token.next('mine')
  await open()
  // Gives the answer to the request, followed by the addresses loaded because of it. `[true]` lets
  // the web view go on, `[false, address]` replaces the request by a load with the token, and
  // `[false]` alone means that the app took the link.
  const follow = (url: string) => {
    view.load.mockClear()
    return [web.onNavigationRequest!(url), ...view.load.mock.calls.flat()]
  }
  expect(follow(`${own}/b?x=1`)).toEqual([false, `${own}/b?x=1&app_token=mine`])
  // An address that already has a token is left alone, even if its value differs from the current
  // one.
  expect(follow(`${own}/b?app_token=old`)).toEqual([true])
  // Author links count only on the own server, in the path and with a number. Another host, a link
  // inside a query and `abc` stay web addresses.
  expect(follow(`${other}author/7.html`)).toEqual([true])
  expect(follow(`${other}?next=${own}/author/7.html`)).toEqual([true])
  expect(follow(`${own}/author/abc.html`)).toEqual([false, `${own}/author/abc.html?app_token=mine`])
  expect(router.stack).toHaveLength(2)

  expect(follow(`${own}/author/12345.html`)).toEqual([false])
  expect(router.stack.at(-1)!.location).toBe('/prospectauthorhome?authorTagId=12345&isFromChatRoom=false')
})

test('the page decides about the bar above it', async () => {
  await open({ isNoAppBar: true, title: 'Given' })
  await expect.element(back).not.toBeInTheDocument()
  // Sent without a value, this brings the bar back: what the page says goes before the option it
  // was opened with.
  post('setNoAppBar')
  await expect.element(page.getByRole('heading', { name: 'Given' })).toBeVisible()
  post('setPageTitle', 'Own')
  await expect.element(page.getByRole('heading', { name: 'Own' })).toBeVisible()

  // The author appears in the bar when their name has left the screen.
  post('setPageTitleWithUser', { id: 7, name: 'Seven', avatarPath: '/7.png', isFollowed: false })
  const follow = page.getByRole('button', { name: '+关注' })
  await expect.element(follow).not.toBeInTheDocument()
  // The limit lies between these two calls: 81 shows the author, 80 hides them again.
  post('onScroll', 81)
  await follow.click()
  expect(view.runScript).toHaveBeenLastCalledWith('SetFocus()')
  post('onScroll', 80)
  await expect.element(follow).not.toBeInTheDocument()
})

test('the page’s menu has the entries that the page wants and the app store allows', async () => {
  const more = page.getByRole('button', { name: '更多' })
  const floating = page.getByRole('button', { name: '浮窗' })
  await open()
  post('setPageActions', { actions: [3, 4] })
  await expect.element(floating).toBeVisible()
  await expect.element(more).not.toBeInTheDocument()

  // A page that can't describe itself gets no floating window, and the button can be pressed again
  // afterwards.
  view.runScript.mockRejectedValueOnce(new Error('GetArticleInfo is not defined'))
  await floating.click()
  expect(FloatingWindowHelper.floatingWindowList.value).toEqual([])
  view.runScript.mockResolvedValueOnce({ title: 'Article' })
  await floating.click()
  await expect.element(floating).toHaveAttribute('aria-pressed', 'true')
  expect(FloatingWindowHelper.floatingWindowList.value).toMatchObject([{ title: 'Article', image: '' }])
  await floating.click()
  await expect.element(floating).toHaveAttribute('aria-pressed', 'false')

  // Changing the variable draws nothing by itself, so it comes before the messages that change the
  // bar.
  channel = 'googleplay1'
  post('setPageActions', { actions: [1, 2, 4], id: 12 })
  post('setPageTitleWithUser', { id: 7, name: 'Seven', avatarPath: '/7.png', isFollowed: false })
  // The order matters: the first round blocks author 7, and only then does the menu offer to lift
  // the block.
  for (const [action, isBlocked] of [
    ['屏蔽', true],
    ['取消屏蔽', false],
  ] as const) {
    await more.click()
    await choose(action)
    expect(blocked.value.map(({ id }) => id)).toEqual(isBlocked ? [7] : [])
  }
  // Without a `target` the report entry opens nothing. With one, `target` and `id` become `kind`
  // and `id` of the report page.
  await more.click()
  await choose('举报')
  expect(router.stack).toHaveLength(2)
  post('setPageActions', { actions: [2], target: 1, id: 12 })
  await more.click()
  await choose('举报')
  await expect.poll(() => router.stack.at(-1)!.location).toBe('/report?kind=1&id=12')
})

test('a page that doesn’t load can be tried again, or left for the page before it', async () => {
  await open()
  // Without fake timers, on a slow machine the second address could count as a redirect of the first.
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  onTestFinished(() => void vi.useRealTimers())
  for (const way of [page.getByRole('button', { name: '加载失败' }), back]) {
    web.onNavigationRequest!(other)
    web.onError!('offline')
    await expect.element(page.getByText('加载失败')).toBeVisible()
    await way.click()
    await expect.element(page.getByText('加载失败')).not.toBeInTheDocument()
  }
  // The retry loads the failed address, back the one before it. If the repeated request had
  // entered the history twice, back would have loaded `other` again.
  expect(view.load.mock.calls.map(addressOf)).toEqual([other, `${own}/a`])

  web.onError!('gone')
  await expect.element(page.getByText('加载失败')).toBeVisible()
  // Here nobody presses anything: the request for a new address is enough to lift the failure.
  web.onNavigationRequest!(other)
  await expect.element(page.getByText('加载失败')).not.toBeInTheDocument()
})

test('after every picture of a page the user is told whether it was saved', async () => {
  await open()
  // Each row has the picture, the gallery's answer and the message. In the first row the gallery
  // would succeed, but there is no picture to save.
  const outcomes: [unknown, { isSuccess: boolean; errorMessage?: string }, string][] = [
    [undefined, { isSuccess: true }, '保存失败'],
    [new Uint8Array(1), { isSuccess: false, errorMessage: 'full' }, 'full'],
    [new Uint8Array(1), { isSuccess: true }, '已保存到相册'],
  ]
  for (const [picture, result, message] of outcomes) {
    view.takePicture.mockResolvedValueOnce(picture)
    replaceSide(gallery, { save: async () => result })
    post('onScreenshot')
    // The second request arrives while the first picture is under way and is dropped, hence 3
    // pictures for 6 messages. The texts differ, so the poll can't be content with the round
    // before.
    post('onScreenshot')
    await expect.poll(() => show.mock.lastCall?.[0]).toBe(message)
  }
  expect(view.takePicture).toHaveBeenCalledTimes(3)
})
