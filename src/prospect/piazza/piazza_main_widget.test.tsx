/*
 * Runs the square's main widget in a real browser with fake services, and checks what the user
 * sees and where it stands on the screen. `show` mounts the widget in a box as large as the window
 * and hands it subjects that a test can push values into later. `articlesOf` puts the number of
 * the filter into every title, so a text such as `text 5-0` tells which filter's list is on the
 * screen. The subjects for switches, notices and the article count live at module level, and
 * `beforeEach` puts them back, so a test has to change `count` before it calls `show`.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import type { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { INoticeService, type NoticeModel, NoticeType } from '#/core/contract/notice_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { IRedDotService, type RedDotModel } from '#/core/contract/red_dot_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { IUmengService } from '#/core/contract/umeng_service.ts'
import { FollowUserService } from '#/core/service/follow_user_service.ts'
import { RedDotType } from '#/core/type/red_dot_type.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Paging } from '#/framework/vq/paging.ts'
import { Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { type HostSettings, HostSettingsContext } from '#/framework/vq_router2/entry_content.tsx'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import type { ArticleSimpleDetailModel } from '#/prospect/model/article_models.ts'
import type { PiazzaItemEntrance } from '#/prospect/model/menu_models.ts'
import { PiazzaMainWidget } from '#/prospect/piazza/piazza_main_widget.tsx'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import type { ArticleFilterType } from '#/prospect/type/article_filter_type.ts'
import { PiazzaItemEntranceType } from '#/prospect/type/piazza_item_entrance_type.ts'
import '#/ui/theme/theme.ts'

/**
 * Titles carry filter and index: `articlesOf(5, 2)` gives `text 5-0` and `text 5-1`. Author ids
 * equal the index, so no two articles of a list share an author.
 */
const articlesOf = (filter: ArticleFilterType, count: number) =>
  Array.from(
    { length: count },
    (_, index) =>
      ({
        author: { id: index, name: `Author ${index}` },
        content: { id: index, title: `text ${filter}-${index}`, brief: '', queryNum: 0, yuanbao: 0 },
      }) as ArticleSimpleDetailModel,
  )
/**
 * One entrance for each way to be shown or hidden: a web address, a path that nobody knows, a path
 * that the host still awaits, and a known path whose feature is closed at first.
 */
const entrances: PiazzaItemEntrance[] = [
  { name: 'Web', route: 'https://kairon.example/ai' },
  { name: 'Nowhere', route: '/nowhere?a=1' },
  { name: 'Loading', route: '/quiz?a=1' },
  { name: 'Closed', route: '/home?channel=9', type: PiazzaItemEntranceType.guess },
]
// Makes `/home` a known path, so that the entrance `Closed` depends on its feature switch alone.
// `/nowhere` is deliberately neither registered here nor awaited by `host`.
PageRouter.register(route(declarePage()('Home'), () => null))
const host = { isPageAwaited: (path) => path === '/quiz' } as Partial<HostSettings> as HostSettings
const control = new ValueSubject({} as OpenControlModel)
const redDots = new ValueSubject<RedDotModel[]>([{ type: RedDotType.prospectFollow, num: 2 }])
const clean = vi.fn()
let notices: ValueSubject<NoticeModel[]>
let count: number

// The first test replaces the whole switch model, which drops `isOpenProspect`. Without the reset
// here the recommended authors would be missing from the tests after it.
beforeEach(() => {
  vi.clearAllMocks()
  count = 30
  notices = new ValueSubject<NoticeModel[]>([])
  control.next({ isOpenProspect: true } as OpenControlModel)
})

/**
 * The fixed box gives the widget a limited height. Without that the list would grow to its full
 * length and setting `scrollTop` would move nothing.
 */
function show() {
  const user = new ValueSubject<User | undefined>({ userId: 1 } as User)
  const services = servicesOf(
    [ILogger, { d() {}, e() {} }],
    [IToastService, { show: () => () => {} }],
    [IUmengService, { addEvent() {} }],
    [IAppConfigService, { openControl: control }],
    [IAppearanceService, { getMonetaryUnit: () => '球币' }],
    [INoticeService, { notices }],
    [IUserLoginManager, { user }],
    [ICurrentUserService, { user }],
    [IFollowUserService, new FollowUserService()],
    [IRedDotService, { redDotListController: redDots, clean }],
    [
      IProspectRemoteService,
      {
        getPiazzaItemEntranceList: async () => new Success(entrances),
        // `count` is read when the request is made, not when the service is set up.
        getPiazzaArticleList: async (filter) => new Success(new Paging(articlesOf(filter, count))),
        getRecommendProspectAuthorList: async () =>
          new Success([{ id: 1, name: 'Recommended', isPush: false, isFocus: false }]),
        dispose() {},
      },
    ],
  )
  mount(
    <div style={{ position: 'fixed', inset: 0, display: 'flex', flexDirection: 'column' }}>
      <HostSettingsContext value={host}>
        <PiazzaMainWidget />
      </HostSettingsContext>
    </div>,
    { services },
  )
}
const button = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * Distance from the top of the window, not of the list, so it changes when the content scrolls or
 * something is inserted above.
 */
const topOf = (name: string) => page.getByText(name, { exact: true }).element().getBoundingClientRect().top

test('only entrances that lead somewhere are shown, even if their area is still loading or their feature opens later', async () => {
  show()
  await expect.element(button('Web')).toBeVisible()
  await expect.element(button('Loading')).toBeVisible()
  await expect.element(button('Nowhere')).not.toBeInTheDocument()
  await expect.element(button('Closed')).not.toBeInTheDocument()
  control.next({ isOpenGuessChannel: true } as OpenControlModel)
  await expect.element(button('Closed')).toBeVisible()
})

test.each([1, 2, 4])(
  'the recommended authors stand after the second of %i articles, or the last',
  async (it) => {
    count = it
    show()
    await expect.element(page.getByText('Recommended')).toBeVisible()
    // True for each article that stands above the authors. With four articles that is true, true,
    // false, false; with one it is just true, hence the `slice` of the expected values.
    const order = Array.from({ length: it }, (_, index) => topOf(`text 1-${index}`) < topOf('Recommended'))
    expect(order).toEqual([true, true, false, false].slice(0, it))
  },
)

test('another filter begins with its first article below the bar, which stays where it is', async () => {
  show()
  await expect.element(page.getByText('text 1-0')).toBeVisible()
  const bar = button('免费')
  // Climbs three elements from the button to the element that scrolls. Another wrapper around the
  // filter buttons, or one fewer, makes this point at the wrong element.
  const scroller = bar.element().parentElement!.parentElement!.parentElement!
  scroller.scrollTop = 1500
  // Waits until the list has followed the scrolling, so that `before` is measured where the bar
  // has come to rest.
  await expect.element(page.getByText('text 1-12')).toBeInTheDocument()
  const before = topOf('免费')
  await bar.click()
  // A ratio of 1 demands that the whole title is in the window. The next line lets the bar move by
  // less than half a pixel, which leaves room for rounding.
  await expect.element(page.getByText('text 5-0')).toBeInViewport({ ratio: 1 })
  expect(topOf('免费')).toBeCloseTo(before, 0)
})

test('new articles of followed authors count as seen once they are shown', async () => {
  show()
  await expect.element(page.getByText('text 1-0')).toBeVisible()
  // The red dot already reports two new articles, but the list on screen is that of filter 1, so
  // nothing may be marked as seen yet.
  expect(clean).not.toHaveBeenCalled()
  await button('关注').click()
  await expect.element(page.getByText('text 0-0')).toBeVisible()
  expect(clean).toHaveBeenCalledExactlyOnceWith(RedDotType.prospectFollow)
  // New articles have come out since.
  await button('关注').click()
  // The button's filter is chosen already, yet pressing it again has to lead to a second call. It
  // is polled because the call follows some time after the click.
  await expect.poll(() => clean.mock.calls.length).toBe(2)
})

test('a banner that comes while the user reads waits until its place is out of sight', async () => {
  show()
  const first = page.getByText('text 1-0')
  await expect.element(first).toBeVisible()
  const before = topOf('text 1-0')
  notices.next([{ type: NoticeType.prospectBanner, title: 'Late', picUrl: 'data:,' } as NoticeModel])
  const banner = button('Late')
  // There is no event to wait for when nothing should happen, so the test gives a wrong shift 300
  // ms to show itself before it compares the positions.
  await new Promise((resolve) => setTimeout(resolve, 300))
  expect(topOf('text 1-0')).toBe(before)
  // Scrolling by 1500 pixels takes the place of the banner out of the window, and only then may
  // the banner be inserted.
  const scroller = button('免费').element().parentElement!.parentElement!.parentElement!
  scroller.scrollTop = 1500
  await expect.element(banner).toBeInTheDocument()
})
