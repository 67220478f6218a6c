/*
 * Checks where links lead by comparing the router's stack after each call. `beforeEach` installs a
 * fake service for the home tabs and puts four pages on the stack, so a link can be seen to add a
 * page, go back to the home page or change nothing. Links from servers go through `navigatePath`,
 * links written by users through the stricter `openUserLink`.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { IVisibleService } from '#/core/contract/visible_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { HomePageChannel } from '#/core/type/home_page_channel.ts'
import { InjectorObjectContainer, Ioc } from '#/framework/vq/object_container.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { PageRouterHelper } from '#/ui/view/page_router_helper.ts'

const channels = [HomePageChannel.score, HomePageChannel.cat]
const current = new ValueSubject(HomePageChannel.score)

beforeEach(() => {
  // The whole addresses in the last test are built on this same origin.
  vi.stubGlobal('location', new URL('http://localhost:5173/news'))
  const container = new InjectorObjectContainer()
  container.registerSingleton(IVisibleService, () => ({
    homePageChannels: new ValueSubject(channels),
    currentHomePageChannel: current,
    // Answers false for a tab that isn't in `channels`. `switchHomeTab` then leaves the stack as
    // it is.
    setCurrentHomePageChannel(channel) {
      if (channels.includes(channel)) current.next(channel)
      return channels.includes(channel)
    },
  }))
  Ioc.use(container)
  // The subject is shared by the file, and the first case below moves it to `cat`.
  current.next(HomePageChannel.score)
  router.setNewRoutePath(new RoutePageStack('/', '/news', '/match', '/team'))
})

const stay = ['/', '/news', '/match', '/team']

test.each([
  { path: '/HOME?channel=9', channel: HomePageChannel.cat, pages: ['/'] },
  { path: '/home', pages: stay },
  { path: '/home?channel=3', pages: stay },
  { path: '/home?channel=10', pages: stay },
  { path: '/home?channel=nine', pages: stay },
  { path: 'https://a.example/?b=1', pages: [...stay, '/web?url=https%3A%2F%2Fa.example%2F%3Fb%3D1'] },
  { path: 'HTTPS://a.example', pages: [...stay, 'HTTPS://a.example'] },
  { path: '/coupons?kind=1', pages: [...stay, '/coupons?kind=1'] },
])('$path leads to $pages', ({ path, channel = HomePageChannel.score, pages }) => {
  // Not awaited, because the promise gives the result of the opened page. The stack has already
  // changed when the call returns.
  void PageRouterHelper.navigatePath(path)
  expect(router.stack.map(({ location }) => location)).toEqual(pages)
  expect(current.value).toBe(channel)
})

// The last two paths contain an article's path, once in the query and once at the end of a longer
// path. Neither may count as an article: the query is not part of `pathname`, and the longer path
// differs from the rebuilt address.
test.each([
  { path: '/news/7.html', isLoggedIn: true },
  { path: '/author/7.html?from=1', isLoggedIn: true },
  { path: '/member/OprFollow?id=7', isLoggedIn: false },
  { path: '/member/OprFollow?id=/news/7.html', isLoggedIn: false },
  { path: '/member/OprFollow/news/7.html', isLoggedIn: false },
])(
  'when a user’s link leads to $path on our own server, the server learns who the reader is: $isLoggedIn',
  (it) => {
    PageRouterHelper.openUserLink(getMarkUri(HttpRequestUrlType.api, it.path))
    // The argument is text and has the opposite meaning of `isLoggedIn`.
    expect(router.stack.at(-1)?.arguments?.isDisableToken).toBe(`${!it.isLoggedIn}`)
  },
)

test.each([
  { path: '/footballmatchdetail?matchId=7', isOpen: true },
  { path: '/matchdatabasefootballdetailmain?leagueId=7', isOpen: true },
  { path: '/matchdatabasebasketballdetailmain?leagueId=7', isOpen: true },
  { path: '/communitytopicdetail?id=7', isOpen: true },
  { path: '/communitypublishtopic', isOpen: false },
  { path: '/recharge', isOpen: false },
  { path: '/scanloginconfirm?ticket=7', isOpen: false },
])('a link of a user opens $path: $isOpen, also as a whole address', ({ path, isOpen }) => {
  // The `/api/..` part cancels out when the address is resolved, so both links mean the same
  // location. A refused one must not open as a web page either, although it begins with `http`.
  for (const link of [path, `http://localhost:5173/api/..${path}`]) {
    // Both links run in one test, so the page opened by the first has to go.
    router.setNewRoutePath(new RoutePageStack('/'))
    PageRouterHelper.openUserLink(link)
    expect(router.stack.map(({ location }) => location)).toEqual(isOpen ? ['/', path] : ['/'])
  }
})
