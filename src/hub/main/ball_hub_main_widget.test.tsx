import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { type BlacklistModel, IBlacklistService } from '#/core/contract/blacklist_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { IUmengService } from '#/core/contract/umeng_service.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Paging } from '#/framework/vq/paging.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import type { ChatRoomModel } from '#/hub/chat_room/chat_room_model.ts'
import { BallHubMainWidget } from '#/hub/main/ball_hub_main_widget.tsx'
import { chatRoomTab, type HubTabModel } from '#/hub/main/hub_tab_model.ts'
import type { MatchInfoModel } from '#/hub/main/match_info_model.ts'
import type { NewsModel } from '#/hub/news/news_model.ts'
import { IHubRemoteService } from '#/hub/service/hub_remote_service.ts'
import '#/ui/theme/theme.ts'
import { scrollerOf } from '#/ui/view_kit/refresh/scroller_of.ts'
import { finger, middleOf } from '#/ui/view_kit/test_finger.ts'

const tabs: HubTabModel[] = [
  { tab: 2, name: 'Football', isDefault: false },
  { tab: chatRoomTab, name: 'Rooms', isDefault: false },
  { tab: 1, name: 'Best', isDefault: true },
]
const match = (scheduleId: number): MatchInfoModel => ({
  sportsType: SportsType.football,
  scheduleId,
  sclassName: 'Cup',
  homeTeam: `Home ${scheduleId}`,
  awayTeam: 'Away',
  newsNum: 2,
  headerPicList: [],
  infoCatNum: 0,
})
const newsOf = (tag: number, newsId: number): NewsModel => ({
  newsId,
  title: `news ${tag}-${newsId}`,
  publishTime: 'now',
  browseNum: 0,
  commentNum: 0,
  author: { userId: newsId, userName: 'Ann', isFollowed: false },
  route: newsId === 2 ? '/footballmatchdetail?matchId=7' : undefined,
  isTop: false,
})
const room = {
  roomId: 'r',
  homeTeam: 'A',
  awayTeam: 'B',
  records: [],
  sportsType: SportsType.football,
} as unknown

const never = new Promise<never>(() => {})
const control = new ValueSubject({ isOpenHubLive: true } as OpenControlModel)
const blocked = new ValueSubject<readonly BlacklistModel[]>([])
const getHubTabs = vi.fn<() => Promise<Result<HubTabModel[]>>>()
const getHotMatchList = vi.fn<() => Promise<Result<MatchInfoModel[]>>>()
const getNewsList = vi.fn<IHubRemoteService['getNewsList']>()

beforeEach(() => {
  control.next({ isOpenHubLive: true } as OpenControlModel)
  blocked.next([])
  getHubTabs.mockResolvedValue(new Success(tabs))
  getHotMatchList.mockResolvedValue(new Success([match(1), match(2)]))
  getNewsList.mockImplementation(async (tag) => {
    const news = Array.from({ length: 30 }, (_, index) => newsOf(tag, index + 1))
    return new Success(new Paging(news))
  })
})

function show() {
  const services = servicesOf(
    [ILogger, { d() {}, e() {} }],
    [ITimeService, { now: () => new Date() }],
    [IToastService, { show: () => () => {} }],
    [IUmengService, { addEvent() {} }],
    [IAppConfigService, { openControl: control }],
    [IBlacklistService, { blacklists: () => blocked }],
    [
      IHubRemoteService,
      {
        getHubTabs,
        getHotMatchList,
        getNewsList,
        getChatRooms: async () => new Success(new Paging([room as ChatRoomModel])),
        dispose() {},
      },
    ],
  )
  mount(
    <div style={{ position: 'fixed', inset: 0 }}>
      <BallHubMainWidget />
    </div>,
    { services },
  )
}

const row = (title: string) => page.getByText(title, { exact: true })
const topOf = (title: string) => row(title).element().getBoundingClientRect().top
const tab = (name: string) => page.getByRole('tab', { name })

test('neither tabs nor rows move when the hot matches come late', async () => {
  let answer = (_: Result<MatchInfoModel[]>) => {}
  getHotMatchList.mockReturnValue(new Promise((resolve) => (answer = resolve)))
  show()
  await expect.element(row('news 1-1')).toBeVisible()
  const top = topOf('news 1-1')
  answer(new Success([match(1)]))
  await expect.element(row('Home 1')).toBeVisible()
  expect(topOf('Home 1')).toBeLessThan(top)
  expect(topOf('news 1-1')).toBe(top)
})

test('without a hot match, their card disappears, but its room stays while the user sees it', async () => {
  let answer = (_: Result<MatchInfoModel[]>) => {}
  getHotMatchList.mockReturnValue(new Promise((resolve) => (answer = resolve)))
  show()
  await expect.element(row('news 1-1')).toBeVisible()
  const top = topOf('news 1-1')
  const isCardSeen = () =>
    document.querySelector('[style*="--count"]')!.checkVisibility({ opacityProperty: true })
  expect(isCardSeen()).toBe(true)
  answer(new Success([]))
  await expect.poll(isCardSeen).toBe(false)
  expect(topOf('news 1-1')).toBe(top)
})

test('hot matches that failed to load are asked for again without a tap', async () => {
  getHotMatchList.mockResolvedValueOnce(new Failure())
  show()
  await expect.element(row('news 1-1')).toBeVisible()
  window.dispatchEvent(new Event('online'))
  await expect.element(row('Home 1')).toBeInTheDocument()
})

test('a finger on a hot match scrolls the news below, and the cards only sideways', async () => {
  show()
  const news = scrollerOf(await row('news 1-1').findElement())
  const navigate = vi.spyOn(router, 'navigate').mockResolvedValue(undefined)
  const card = middleOf(row('Home 1').element())
  await finger.flick(card, { ...card, x: card.x - 100 })
  await expect.poll(() => row('Home 1').element().getBoundingClientRect().left).toBeLessThan(0)
  expect(news.scrollTop).toBe(0)
  // The cards are still moving after the first swipe.
  await finger.flick(card, { ...card, y: card.y - 60 })
  await expect.poll(() => news.scrollTop).toBeGreaterThan(60)
  expect(navigate).not.toHaveBeenCalled()
})

test('a tab that never answers blocks no other; a chosen tab that is closed makes way for the default one', async () => {
  getHotMatchList.mockReturnValue(never)
  const answer = getNewsList.getMockImplementation()!
  getNewsList.mockImplementation((tag) => (tag === 1 ? never : answer(tag)))
  show()
  await expect.element(tab('Best')).toHaveAttribute('aria-selected', 'true')
  await userEvent.click(tab('Football'))
  await expect.element(row('news 2-1')).toBeVisible()
  await userEvent.click(tab('Rooms'))
  await expect.element(row('A VS B')).toBeVisible()
  control.next({ isOpenHubLive: false } as OpenControlModel)
  await expect.element(tab('Rooms')).not.toBeInTheDocument()
  await expect.element(tab('Best')).toHaveAttribute('aria-selected', 'true')
})

test('the name of the chosen tab stays on its line while its logo is missing', async () => {
  const logos = { lightLogoUrl: '/missing.svg', darkLogoUrl: '/missing.svg' }
  getHubTabs.mockResolvedValue(new Success(tabs.map((it) => ({ ...it, ...logos }))))
  show()
  await expect.element(tab('Best')).toHaveAttribute('aria-selected', 'true')
  expect(topOf('Best')).toBeCloseTo(topOf('Football'), 0)
})

test('when the tabs can’t be loaded, the reason stands under the hot matches, and a tap asks for them again', async () => {
  getHubTabs.mockResolvedValueOnce(new Failure({ message: 'down' }))
  show()
  await expect.element(row('Home 1')).toBeVisible()
  await userEvent.click(page.getByRole('button', { name: 'down' }))
  await expect.element(row('news 1-1')).toBeVisible()
})

test('a row opens its article or its own route, and disappears when its author is blocked', async () => {
  const opened = vi.spyOn(router, 'navigate').mockResolvedValue(undefined)
  const openedPath = vi.spyOn(router, 'navigatePath').mockResolvedValue(undefined)
  show()
  await userEvent.click(row('news 1-1'))
  expect(opened).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ newsId: 1 }))
  await userEvent.click(row('news 1-2'))
  expect(opened).toHaveBeenCalledOnce()
  expect(openedPath).toHaveBeenCalledExactlyOnceWith('/footballmatchdetail?matchId=7')
  blocked.next([{ id: 2, name: 'Ann' }])
  await expect.element(row('news 1-2')).not.toBeInTheDocument()
  await expect.element(row('news 1-1')).toBeVisible()
})
