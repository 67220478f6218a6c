import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { IAppService } from '#/core/contract/app_service.ts'
import type { CurrentUser } from '#/core/contract/current_user_service.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { replaceSide } from '#/platform/port.ts'
import { webViews } from '#/platform/web_view.ts'
import { BallWeb } from '#/ui/web/ball_web.ts'
import { WebBloc } from '#/ui/web/bloc/web_bloc.ts'

const own = 'https://api.kairon.example'
const common = 'webversion=2&fromKind=1&version=1.0&MarketName=store'

let user: SeededSubject<CurrentUser | undefined>
let token: ValueSubject<string | undefined>
let clearCookies = vi.fn<() => Promise<void>>()
let bloc: WebBloc

function open(url: string, isDisableToken = false): WebBloc {
  bloc = new WebBloc({
    url,
    isDisableToken,
    currentUser: { user },
    tokenManager: { authenticationToken: token } as never,
    followUserService: { setFollowUser: vi.fn() } as never,
    appService: { versionName: '1.0', channel: 'store' } as IAppService,
  })
  return bloc
}

/** Returns a mock that is called whenever the page is loaded again. */
function reloads(bloc: WebBloc) {
  const hear = vi.fn()
  bloc.reloadSubject.subscribe(hear)
  return hear
}

const paths = () => bloc.historySubject.value.map((url) => new URL(url).pathname)
const settle = () => vi.advanceTimersByTimeAsync(2000)

beforeEach(() => {
  vi.useFakeTimers({ now: 1_700_000_000_000 })
  token = new ValueSubject<string | undefined>()
  clearCookies = vi.fn(async () => {})
  replaceSide(webViews, { clearCookies } as never)
  user = new ValueSubject<CurrentUser | undefined>(undefined)
  BallWeb.onRefreshUser = undefined
})
afterEach(() => {
  bloc.dispose()
  vi.useRealTimers()
  vi.restoreAllMocks()
})

test.each([
  ['/news/1.html', `${own}/news/1.html?_t=1700000000000&${common}`],
  [
    'https://a.example/?a=1&a=2&version=9#top',
    'https://a.example/?a=1&a=2&version=9&_t=1700000000000&webversion=2&fromKind=1&MarketName=store#top',
  ],
  ['http://', `http://?_t=1700000000000&${common}`],
])('%s is opened with what pages want to know of the app, and keeps what it has', (url, opened) => {
  expect(open(url).currentUrl).toBe(opened)
})

test('redirects leave no trace in the history, and "back" skips them', async () => {
  open(`${own}/a`)
  await settle()
  bloc.tryAddToHistory(`${own}/redirect`)
  bloc.tryAddToHistory(`${own}/b`)
  bloc.tryAddToHistory(`${own}/b`)
  expect(paths()).toEqual(['/a', '/redirect', '/b'])
  await settle()
  expect(paths()).toEqual(['/a', '/b'])

  expect(bloc.goBack()).toContain('/a')
  bloc.tryAddToHistory(`${own}/redirect`)
  bloc.tryAddToHistory(`${own}/c`)
  await settle()
  expect(paths()).toEqual(['/a', '/c'])
  expect(bloc.goBack()).toContain('/a')
  expect(bloc.goBack()).toBeUndefined()
  expect(paths()).toEqual(['/a'])
})

test('only the app’s own pages learn the token, and not where the caller forbids it', () => {
  token.next('a+b=')
  open('/a')
  expect(bloc.currentUrl).toMatch(/&app_token=a%2Bb%3D$/)
  expect(bloc.canAddTokenUrl(`${own}/b?x=1&x=2#c`)).toBe(`${own}/b?x=1&x=2&app_token=a%2Bb%3D#c`)
  for (const url of [
    `${own}/b?app_token=old`,
    'http://api.kairon.example/b',
    'https://api.kairon.example.evil.example/b',
    'https://api.kairon.example@evil.example/b',
    'about:blank',
  ])
    expect(bloc.canAddTokenUrl(url)).toBeUndefined()
  bloc.dispose()
  expect(open('/a', true).currentUrl).not.toContain('app_token')
})

test.each([
  '/Member/OprFollow?foType=4&likeId=1&opr=1',
  '/account//domodifyusername/?newUserName=a',
  '/member%2F%4FprFollow?likeId=1',
  '/jump?to=%2Fmember%2FOprFollow%3FlikeId%3D1',
])('a link to %s orders nothing in the user’s name, not even after a later login', async (link) => {
  open(link)
  token.next('mine')
  expect(bloc.currentUrl).not.toContain('mine')
  await vi.advanceTimersByTimeAsync(0)
  expect(bloc.currentUrl).not.toContain('mine')
})

test('a login adds the token to the page’s history; a logout removes it everywhere and loads the page again', async () => {
  open(`${own}/a`)
  const hear = reloads(bloc)
  bloc.tryAddToHistory('https://other.example/?app_token=theirs')
  await vi.advanceTimersByTimeAsync(0)
  token.next('mine')
  await vi.advanceTimersByTimeAsync(0)
  const tokens = () => bloc.historySubject.value.map((url) => new URL(url).searchParams.get('app_token'))
  expect(tokens()).toEqual(['mine', 'theirs'])
  expect(hear).not.toHaveBeenCalled()

  token.next(undefined)
  await vi.advanceTimersByTimeAsync(0)
  expect(tokens()).toEqual([null, null])
  expect(clearCookies).toHaveBeenCalledOnce()
  expect(hear).toHaveBeenCalledOnce()
})

test('a page that opens while nobody is logged in loads once', async () => {
  token.next(undefined)
  const hear = reloads(open('/a'))
  await settle()
  expect(clearCookies).not.toHaveBeenCalled()
  expect(hear).not.toHaveBeenCalled()
})

test('a closed page changes nothing any more', async () => {
  token.next('mine')
  open('/a')
  bloc.tryAddToHistory(`${own}/b`)
  await vi.advanceTimersByTimeAsync(0)
  const publish = vi.spyOn(bloc.historySubject, 'next')
  token.next(undefined)
  bloc.dispose()
  await settle()
  expect(publish).not.toHaveBeenCalled()
  expect(vi.getTimerCount()).toBe(0)
})

test('when the page asks for a login, the login page opens, and after the login the page loads again', async () => {
  let closeLogin = () => {}
  const openLogin = vi.spyOn(router, 'navigate').mockImplementation(
    () =>
      new Promise((resolve) => {
        closeLogin = () => resolve(undefined)
      }),
  )
  const hear = reloads(open('/a'))

  // The user closes the login page without logging in.
  void bloc.onLogin()
  closeLogin()
  await vi.advanceTimersByTimeAsync(0)
  expect(hear).not.toHaveBeenCalled()

  // The page may ask twice while the login page is open.
  void bloc.onLogin()
  void bloc.onLogin()
  user.next({} as CurrentUser)
  token.next('mine')
  closeLogin()
  await vi.advanceTimersByTimeAsync(0)
  expect(openLogin).toHaveBeenCalledTimes(2)
  expect(clearCookies).toHaveBeenCalledOnce()
  expect(hear).toHaveBeenCalledOnce()
})

test('a page that asks for a login again and again is only loaded once', async () => {
  user.next({} as CurrentUser)
  token.next('mine')
  const hear = reloads(open('/a', true))
  hear.mockImplementation(() => setTimeout(() => void bloc.onLogin(), 100))
  await bloc.onLogin()
  await vi.advanceTimersByTimeAsync(1000)
  expect(hear).toHaveBeenCalledOnce()
})

test('a page whose server refuses the token opens the login page, and not an endless loop', async () => {
  const openLogin = vi.spyOn(router, 'navigate').mockResolvedValue(undefined)
  user.next({} as CurrentUser)
  token.next('refused')
  BallWeb.onRefreshUser = vi.fn(async () => token.next(undefined))
  const hear = reloads(open('/a'))

  await bloc.onLogin()
  expect(openLogin).not.toHaveBeenCalled()
  expect(BallWeb.onRefreshUser).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1000)
  expect(hear).toHaveBeenCalledOnce()

  await bloc.onLogin()
  expect(BallWeb.onRefreshUser).toHaveBeenCalledOnce()
  expect(openLogin).toHaveBeenCalledOnce()
})
