import { beforeEach, expect, test } from 'vitest'
import { IVisibleService } from '#/core/contract/visible_service.ts'
import { HomePageChannel } from '#/core/type/home_page_channel.ts'
import { InjectorObjectContainer, Ioc } from '#/framework/vq/object_container.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { PageRouterHelper } from '#/ui/view/page_router_helper.ts'

const channels = [HomePageChannel.score, HomePageChannel.cat]
const current = new ValueSubject(HomePageChannel.score)

beforeEach(() => {
  const container = new InjectorObjectContainer()
  container.registerSingleton(IVisibleService, () => ({
    homePageChannels: new ValueSubject(channels),
    currentHomePageChannel: current,
    setCurrentHomePageChannel(channel) {
      if (channels.includes(channel)) current.next(channel)
      return channels.includes(channel)
    },
  }))
  Ioc.use(container)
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
  void PageRouterHelper.navigatePath(path)
  expect(router.stack.map(({ location }) => location)).toEqual(pages)
  expect(current.value).toBe(channel)
})
