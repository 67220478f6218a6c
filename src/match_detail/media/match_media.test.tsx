/*
 * Drives the real `useMatchMedia` inside a small page, in a browser, with fakes for the video
 * player, the display and the services. The fake players note each order they get and never report
 * anything themselves, so a test plays the part of the platform by calling `onPlaying`, `onSize`,
 * `onFailed` and the like. Before each test the page is mounted anew and the list of players
 * emptied, while `bloc` points to the bloc of the page just mounted. Since `setTimeout` is faked,
 * tests advance the clock themselves to reach the retry and the reports to the server.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { type CurrentUser, ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import { FollowUserService } from '#/core/service/follow_user_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { Success } from '#/framework/vq/result.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { footballMatches } from '#/match/football_matches.ts'
import { IChatRemoteService } from '#/match_detail/chat/chat_remote_service.ts'
import { MatchDetailHeaderBloc } from '#/match_detail/header/match_detail_header_bloc.ts'
import { IMatchHeaderFeeds } from '#/match_detail/header/match_header_feed.ts'
import type { MatchSport } from '#/match_detail/match_sport.ts'
import type { LiveItem } from '#/match_detail/media/live_item.ts'
import {
  IMatchDetailAnimateBloc,
  MatchDetailAnimateBloc,
} from '#/match_detail/media/match_detail_animate_bloc.ts'
import { useMatchMedia } from '#/match_detail/media/use_match_media.tsx'
import { IMatchDetailService } from '#/match_detail/service/match_detail_service.ts'
import { MatchDetailVideoType } from '#/match_detail/type/match_detail_video_type.ts'
import { type DisplayPort, display } from '#/platform/display.ts'
import { followBox } from '#/platform/phone/follow_box.ts'
import { replaceSide } from '#/platform/port.ts'
import { type VideoPlayerOptions, videoPlayers } from '#/platform/video_player.ts'
import { type WebViewOptions, webViews } from '#/platform/web_view.ts'
import { installThemes } from '#/ui/theme/theme.ts'
import { FoldingPage } from '#/ui/view_kit/folding_page/folding_page.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { EasyRefresh } from '#/ui/view_kit/refresh/easy_refresh.tsx'
import { middleOf } from '#/ui/view_kit/test_finger.ts'

const Match = declarePage()('Match')
const News = declarePage()('News')

/**
 * The name serves as tag, header and last part of the address, so an expectation can tell from any
 * of them which source was used.
 */
const sourceOf = (name: string, chatRoomId?: string): LiveItem => ({
  name,
  url: `https://live.test/${name}`,
  order: 0,
  headers: { from: name },
  chatRoomId,
  tag: name,
})
/**
 * 'wide' and 'upright' share a chat room, so the room alone can't tell which of them was chosen;
 * the tag must. 'outside' comes first and is therefore the one that opens without a choice.
 */
const sources = [sourceOf('outside'), sourceOf('wide', 'r1'), sourceOf('upright', 'r1')]
const sport = {
  matches: footballMatches,
  // The names give the title 'Leeds VS Hull', and `isExternalVideo` comes back as `isExternal` in
  // the report to the server.
  summary: () => ({
    match: { homeName: 'Leeds', awayName: 'Hull' },
    hasAnimation: true,
    hasVideo: true,
    isExternalVideo: true,
  }),
  tabs: [],
  // The two kinds differ in one part of the path, '2d' or '3d', which the animation test reads
  // back.
  animationUrl: (_header: object, _matchId: number, is3D: boolean) => `https://draw.test/${is3D ? 3 : 2}d/`,
} as unknown as MatchSport<object>

/** The players that were opened, each with the orders that it got. */
const players: { readonly options: VideoPlayerOptions; readonly orders: string[] }[] = []
/**
 * The player opened last. After a change of source, the one before it is at -2.
 */
const player = () => players.at(-1)!
const isFullScreen = vi.fn()
/**
 * Replaced when the page starts to listen for the end of the full screen. A test calls it to act
 * as the browser.
 */
let leaveFullScreen = () => {}

const videoStatistic = vi.fn()
const getHdLiveData = vi.fn()
const header = new ValueSubject({})
let bloc: MatchDetailHeaderBloc<object>

/**
 * The row shows whether the rest of the page is visible, and the text area is there for the
 * keyboard test.
 */
function MatchPage() {
  const shown = useBloc((it) => {
    // Kept outside the component too, so that tests can give the bloc orders directly.
    bloc = new MatchDetailHeaderBloc(sport, { matchId: 7 }, it)
    return bloc
  })
  const tabs = useTabs(['live'], 'live', () => {})
  return (
    <FoldingPage tabs={tabs} bar="bar" tabBar="tabs" {...useMatchMedia(shown, 7)}>
      {() => (
        <EasyRefresh onRefresh={() => {}}>
          <p>rows</p>
          <textarea />
        </EasyRefresh>
      )}
    </FoldingPage>
  )
}
installThemes()
PageRouter.register({ ...route(Match, () => <MatchPage />), ...route(News, () => 'the news') })

const button = (name: string) => page.getByRole('button', { name })
/**
 * Another tap on the video would hide tools that are already open. So the mute button, which is
 * there whenever the tools are, is looked up first.
 */
const openTools = async () => {
  if (!button('静音').query()) await userEvent.click(button('视频控制栏'))
}
const tap = async (name: string) => {
  await openTools()
  await userEvent.click(button(name))
}
/**
 * Waits until the list has gone, so that it can't lie over whatever the test taps next.
 */
const choose = async (name: string) => {
  const option = page.getByRole('option', { name })
  await userEvent.click(option)
  await expect.element(option).not.toBeInTheDocument()
}
/**
 * The server now answers with an empty list, and loading again brings that answer to the page.
 */
const loseSources = () => {
  getHdLiveData.mockResolvedValue(new Success([]))
  return bloc.video.loadLiveItems()
}
/**
 * Measures the button that lies over the video, since it has a name to find it by.
 */
const heightOfVideo = () => button('视频控制栏').element().getBoundingClientRect().height

beforeEach(async () => {
  // This also removes the answers given to the mocks, such as the empty list of `loseSources`.
  // `getHdLiveData` therefore gets its answer again below.
  vi.resetAllMocks()
  // With a fake clock, the tools stay visible until a test lets time pass.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  players.length = 0
  replaceSide(videoPlayers, {
    // Each player has its own list of orders, so what an old player is told stays apart from what
    // the new one is told.
    open(options) {
      const orders: string[] = []
      players.push({ options, orders })
      const take = (order: string) => () => void orders.push(order)
      return {
        play: async (url) => void orders.push(`play ${url.split('/').at(-1)}`),
        setMuted: (isMuted) => void orders.push(isMuted ? 'silent' : 'loud'),
        pause: take('pause'),
        resume: take('resume'),
        getSize: async () => undefined,
        dispose: take('dispose'),
      }
    },
  })
  const screen: Partial<DisplayPort> = {
    setFullScreen: async (it) => isFullScreen(it),
    // Hands the page's listener to the tests. Nothing has to be undone, because the next page that
    // listens replaces it.
    onFullScreenLeft(hear) {
      leaveFullScreen = hear
      return () => {}
    },
  }
  replaceSide(display, screen as DisplayPort)
  onTestFinished(() => {
    vi.useRealTimers()
    replaceSide(videoPlayers, undefined)
    replaceSide(display, undefined)
  })
  getHdLiveData.mockResolvedValue(new Success(sources))
  const storage = memoryStorage()
  // Requests whose promises never settle stay pending, so no answer of theirs can change the page
  // during a test. The user id 5 and the channel 'shop' return in the expected report.
  const services = servicesOf(
    [IMatchHeaderFeeds, { feedOf: () => ({ header }) as never }],
    [IChatRemoteService, { getMatchChatConfig: () => new Promise(() => {}), dispose: () => {} } as never],
    [
      IMatchDetailService,
      { getIsShowCat: () => new Promise(() => {}), getHdLiveData, videoStatistic } as never,
    ],
    [IStorage, storage],
    [ICurrentUserService, { user: new ValueSubject<CurrentUser | undefined>({ userId: 5 } as CurrentUser) }],
    [
      IAppConfigService,
      { openControl: new ValueSubject({ isOpenVideoLive: true } as OpenControlModel) } as never,
    ],
    [ITimeService, { now: () => new Date() }],
    [IAppService, { channel: 'shop', languageType: new ValueSubject(undefined) } as never],
    [IAppearanceService, { themeMode: new ValueSubject('light') } as never],
    [IHttpAuthenticationTokenManager, { authenticationToken: new ValueSubject(undefined) } as never],
    [IFollowUserService, new FollowUserService()],
    [IMatchDetailAnimateBloc, new MatchDetailAnimateBloc(storage) as never],
  )
  mountAt('/match', { services })
  await expect.element(page.getByText('rows')).toBeVisible()
})

/**
 * Brings the page to the state in which live video plays. The loading text must appear first and
 * go once the player reports that it plays, which shows that the page heard the report.
 */
async function openVideo() {
  bloc.video.setVideoType(MatchDetailVideoType.live)
  await expect.element(page.getByText('直播源加载中', { exact: false })).toBeVisible()
  player().options.onSize!({ width: 1280, height: 720 })
  player().options.onPlaying!()
  await expect.element(page.getByText('直播源加载中', { exact: false })).not.toBeInTheDocument()
}

// Each row is a way to leave the full screen. Whichever is taken, the display must be told, and
// the page must show its rows again.
test.each<[string, () => unknown]>([
  ['its button', () => tap('全屏')],
  ['its bar', () => tap('返回')],
  ['"back"', () => router.back()],
  ["the browser's own way", () => leaveFullScreen()],
  [
    'the end of all sources, while one is chosen',
    async () => {
      // Opens the list of sources and leaves it open. When the sources are lost, the list must
      // close along with the video.
      await tap('outside')
      await expect.element(page.getByRole('option').first()).toBeVisible()
      await loseSources()
      await expect.element(page.getByRole('option').first()).not.toBeInTheDocument()
    },
  ],
  ['another page', () => void router.navigate(new News())],
])('the full screen ends by %s, and the page is there again', async (_way, leave) => {
  await openVideo()
  // Compared at the end: neither entering nor leaving the full screen may open another player, as
  // that would interrupt the stream.
  const opened = players.length
  await tap('全屏')
  await expect.element(page.getByText('rows')).not.toBeVisible()
  // `lastCall` is the list of arguments, hence `[true]` for `setFullScreen(true)`.
  expect([heightOfVideo(), isFullScreen.mock.lastCall]).toEqual([window.innerHeight, [true]])
  await openTools()
  await expect.element(page.getByText('Leeds VS Hull')).toBeVisible()

  await leave()
  await expect.poll(() => isFullScreen.mock.lastCall).toEqual([false])
  // Needed only after the way that opened another page. The other ways, "back" included, must
  // leave the match page as the single entry in the stack.
  if (router.stack.length > 1) router.back()
  await expect.element(page.getByText('rows')).toBeVisible()
  expect(players.length).toBe(opened)
})

test('another source goes on in the full screen and as silent as the last; each is told to the server', async () => {
  await openVideo()
  // The first 'loud' comes from opening the player, before it plays; the second from the effect
  // that follows `isMuted` and also runs once on mounting.
  expect(player().orders).toEqual(['loud', 'play outside', 'loud'])
  await tap('静音')
  await tap('全屏')
  await tap('outside')
  await choose('upright')
  await expect.poll(() => player().orders[1]).toBe('play upright')
  expect(players.at(-2)!.orders.at(-1)).toBe('dispose')
  // 'silent' has to be the very first order. If it came after 'play', the new source could be
  // heard for a moment.
  expect([player().orders[0], player().options.headers]).toEqual(['silent', { from: 'upright' }])
  expect([heightOfVideo(), bloc.selectedLiveTag.value]).toEqual([window.innerHeight, 'upright'])
  const view = { matchId: 7, userId: 5, channel: 'shop', isExternal: true }
  // The report waits for a timer without delay. On the fake clock, advancing by 0 runs the timers
  // that are already due.
  vi.advanceTimersByTime(0)
  expect(videoStatistic.mock.calls).toEqual([[view], [view]])

  // Choosing the source that already plays must not open it again, so the number of players stays
  // the same to the end.
  const opened = players.length
  await tap('upright')
  await choose('upright')
  await tap('全屏')
  // By its shape this video would be 100 * 1280 / 720 = 177.8vw high. Outside the full screen it
  // has to stop at half the window's height.
  player().options.onSize!({ width: 720, height: 1280 })
  await expect.poll(heightOfVideo).toBe(window.innerHeight / 2)
  expect(players.length).toBe(opened)
})

test('a tap on the video leaves the keyboard open, or the page would move away under it', async () => {
  await openVideo()
  const field = page.getByRole('textbox')
  await userEvent.click(field)
  // This makes two taps, one on the video to open the tools and one on the mute button. Neither
  // may take the focus from the field.
  await tap('静音')
  await expect.element(field).toHaveFocus()
})

test('a stream that had to start silent shows so; one that fails is tried again; a covered one rests', async () => {
  await openVideo()
  player().options.onSilenced!()
  await openTools()
  await expect.element(button('静音')).toHaveAttribute('aria-pressed', 'true')
  // Drops the orders from opening, so the lists below hold only what the cover and the retry
  // cause.
  player().orders.length = 0

  void router.navigate(new News())
  await expect.poll(() => player().orders).toEqual(['pause'])
  router.back()
  await expect.poll(() => player().orders).toEqual(['pause', 'resume'])

  player().options.onFailed!()
  await expect.element(page.getByText('直播源加载中', { exact: false })).toBeVisible()
  void router.navigate(new News())
  await expect.poll(() => player().orders.at(-1)).toBe('pause')
  // The whole pause passes while the page is covered, and still no 'play' may follow. It also
  // outlasts the 3000 ms of the tools, which disappear.
  vi.advanceTimersByTime(5000)
  expect(player().orders.at(-1)).toBe('pause')
  router.back()
  await expect.poll(() => player().orders.at(-1)).toBe('resume')
  // The orders are now pause, resume, pause, resume. Keeping the first two makes the next
  // expectation show only what the retry adds.
  player().orders.splice(2)
  vi.advanceTimersByTime(5000)
  expect(player().orders).toEqual(['pause', 'resume', 'play outside'])
  await expect.element(button('静音')).not.toBeInTheDocument()
  // `tap` has to open the tools again first. Closing the video then disposes of the player.
  await tap('收起')
  await expect.poll(() => player().orders.at(-1)).toBe('dispose')
})

test('a player that goes while another page covers it is left alone from then on', async () => {
  await openVideo()
  // Holds on to the list of this one player, whatever is opened later.
  const { orders } = player()
  void router.navigate(new News())
  await expect.poll(() => orders.at(-1)).toBe('pause')
  await loseSources()
  // Looks for 'dispose' anywhere in the list, and the next line then demands that it is the last
  // order. A 'resume' sent after it would be caught there.
  await expect.poll(() => orders).toContain('dispose')
  expect(orders.at(-1)).toBe('dispose')
})

test('a phone, which draws the video under the page, can show it there and only there', async () => {
  await openVideo()
  const { container } = player().options
  const place = vi.fn()
  onTestFinished(followBox(container, place))
  // Looks at every element under the middle of the given one, since a single background with
  // colour would hide what is drawn below the page. `rgba(0, 0, 0, 0)` is how the browser reports
  // a background without colour.
  const isOpaque = (element: Element) => {
    const { x, y } = middleOf(element)
    const colours = document.elementsFromPoint(x, y).map((it) => getComputedStyle(it).backgroundColor)
    return colours.some((colour) => colour !== 'rgba(0, 0, 0, 0)')
  }
  // Nothing may cover the video, whereas the rows need an opaque background or the video would
  // show through them.
  expect([isOpaque(container), isOpaque(page.getByText('rows').element())]).toEqual([false, true])
  void router.navigate(new News())
  await expect.poll(() => isOpaque(page.getByText('the news').element())).toBe(true)
  // Once covered, the container must be reported with no size, so that the phone doesn't draw the
  // video under the other page.
  await expect.poll(() => place.mock.lastCall![0]).toMatchObject({ width: 0, height: 0 })
})

test('the animation loads anew for the other kind only; until it has come, nothing lies over its page', async () => {
  const pages: (WebViewOptions & { url?: string })[] = []
  replaceSide(webViews, {
    open(options: WebViewOptions) {
      const opened = { ...options, url: '' }
      pages.push(opened)
      return { load: (url: string) => (opened.url = url), setUserAgent() {}, dispose() {} }
    },
  } as never)
  onTestFinished(() => replaceSide(webViews, undefined))
  const addresses = () => [...new Set(pages.map(({ url }) => url?.split('/')[3]))]

  bloc.video.setVideoType(MatchDetailVideoType.animate)
  await expect.poll(addresses).toEqual(['2d'])
  // The page has not loaded, so no touch layer lies over it and the button to try again can be
  // tapped.
  pages.at(-1)!.onError!('offline')
  await userEvent.click(button('加载失败'))
  pages.at(-1)!.onProgress!(100)
  await expect.element(button('动画类型')).toBeVisible()
  const opened = pages.length
  // A new header makes the page render again. The open animation must keep its address, so the
  // number of web pages stays the same.
  header.next({})
  await userEvent.click(button('动画类型'))
  expect(pages.length).toBe(opened)
  await userEvent.click(button('3D'))
  await expect.poll(addresses).toEqual(['2d', '3d'])
  await expect.element(button('3D')).not.toBeInTheDocument()

  // The other kind is a new web page, and the layer that takes taps is absent again until this one
  // has loaded too.
  pages.at(-1)!.onProgress!(100)
  await userEvent.click(button('动画类型'))
  // Two buttons have this name: the shade, which only hides the choice of kinds, and the cross
  // after it, which closes the animation.
  await userEvent.click(button('关闭').last())
  await expect.element(button('动画类型')).not.toBeInTheDocument()
  expect(bloc.video.shownVideoType.value).toBeUndefined()
})
