/*
 * Runs the football score page in a real browser against a world of test services and checks what
 * the user sees. Before a test, the switches, five matches and two adverts are put in place and
 * the page is mounted. A test then taps tabs or sends new values through the world's subjects, and
 * polls the document until the expected rows or words appear. The order of the rows is compared as
 * one string of match numbers and the word advert. Checks that something has not happened come
 * after a wait or after another element has appeared, as they would otherwise pass too early.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { type Locator, page, userEvent } from 'vitest/browser'
import type { AdvertListModel } from '#/core/contract/advert_model.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { type CurrentUser, ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { IUmengService } from '#/core/contract/umeng_service.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Failure } from '#/framework/vq/result.ts'
import { wait } from '#/framework/vq/wait.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { IMatchRemoteService } from '#/match/service/match_remote_service.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'
import { SportMainPage } from '#/match_score/main/sport_main_page.tsx'
import { createTestSportList, scheduleOf } from '#/match_score/test_sport_list.tsx'
import { ProspectRandomArticleList } from '#/pages/prospect.ts'
import '#/ui/theme/theme.ts'

const { notStarted, half, end } = FootballMatchStatus
const addEvent = vi.fn((_id: string) => {})
/**
 * The request for the top leagues fails in these tests, so the page has to show its rows without
 * them.
 */
const remote = { getTopLeagueIds: async () => new Failure(), dispose: () => {} }
let world: ReturnType<typeof createTestSportList>

/** The matches and adverts of the list on screen, from top to bottom. */
const shown = () => {
  // Panels of other tabs can stay in the document. The one without inert is the one in use.
  const panel = document.querySelector('[role=tabpanel]:not([inert])')!
  const rows = [...panel.querySelectorAll<HTMLElement>('[data-index]')]
  // Rows are ordered by their index, as their order in the document need not be that on screen.
  // The number after 主队 stands for the match, so 主队3 gives 3, and a row without such a name counts
  // as an advert.
  return rows
    .toSorted((one, other) => Number(one.dataset.index) - Number(other.dataset.index))
    .map((row) => /主队(\d+)/.exec(row.textContent)?.[1] ?? 'advert')
    .join(' ')
}
/**
 * The name matches as a part of the label, so 关注 still finds the tab after its badge has turned
 * the label into 关注1.
 */
const tab = (name: string) => page.getByRole('tab', { name }).first()

beforeEach(() => {
  world = createTestSportList({
    container: servicesOf([IUmengService, { addEvent }], [IMatchRemoteService, remote]),
  })
  // The switches and adverts come before the page is mounted. Later ones would be held back while
  // the user looks, as the test of late values shows.
  world.openControl.next({ isOpenScoreOdds: true, isOpenAdBanner: true } as OpenControlModel)
  // Ids start at 1: matches 1, 2 and 4 have not started, 3 is at half-time and 5 is over.
  const matches = [notStarted, notStarted, half, notStarted, end].map((status, index) =>
    scheduleOf(index + 1, { status }),
  )
  world.server.list = async () => matches
  const liveSoccer = [1, 2].map((id) => ({ id, imageUrl: 'data:,', isOutside: false }))
  world.advertList.next({ liveSoccer } as unknown as AdvertListModel)
  // The fixed box gives the page the size of the viewport, on which the measured positions of a
  // later test depend.
  mount(
    <div style={{ position: 'fixed', inset: 0 }}>
      <SportMainPage sport={world.sport} />
    </div>,
    { services: world.container },
  )
  // Vitest runs the returned function after the test, so no world outlives its test.
  return () => world.dispose()
})

test('The first tab has all matches and adverts between them, the second what runs, the third what is followed', async () => {
  // Match 3 comes first because it is running. The adverts follow the third and the fifth match.
  await expect.poll(shown).toBe('3 1 2 advert 4 5 advert')
  await userEvent.click(tab('进行中'))
  // One running match is too few to keep the adverts apart, yet both are still shown.
  await expect.poll(shown).toBe('3 advert advert')
  await expect.element(page.getByRole('button', { name: '筛选' })).not.toBeInTheDocument()

  await userEvent.click(tab('关注'))
  await world.services.follow.followMatch(4)
  // The badge is part of the tab's text, so one followed match turns 关注 into 关注1.
  await expect.element(tab('关注')).toHaveTextContent('关注1')
  await expect.element(page.getByRole('button', { name: '回查' })).toBeVisible()
})

test('The tab of followed matches brings those of the cloud, and says under the rows why they are old', async () => {
  const sync = vi.spyOn(world.container.getRequired(world.sport.sync), 'sync')
  const user = { userId: 7, isVip: true } as CurrentUser
  world.container.getRequired(ICurrentUserService).user.next(user)
  // Rows and a failure are set together: the old rows must stay and the message must appear with
  // them.
  world.services.follow.followedScheduleListController.next([scheduleOf(4)])
  world.services.follow.loadFailureController.next(new Failure({ message: '网络请求失败' }))
  // Waiting for the tab bar proves that the page has been drawn. Without it, the next check could
  // pass before anything had a chance to sync.
  await expect.element(tab('关注')).toBeVisible()
  expect(sync).not.toHaveBeenCalled()
  await userEvent.click(tab('关注'))
  await expect.poll(shown).toBe('4')
  await expect.element(page.getByText('网络请求失败')).toBeVisible()
  expect(sync).toHaveBeenCalled()
})

test('On a low phone, too, the articles below an empty list leave in sight what it says', async () => {
  await page.viewport(320, 568)
  // The viewport outlives the test, so its size is put back even if the test fails.
  onTestFinished(() => page.viewport(390, 844))
  // The route draws a section of exactly the height that it is given, so that its top edge can be
  // measured.
  PageRouter.register(
    route(ProspectRandomArticleList, ({ height }) => <section style={{ height }}>Articles</section>),
  )
  // Looks the panel up at each call, because a tap on a tab makes another panel the current one.
  const panel = () => document.querySelector('[role=tabpanel]:not([inert])')!
  // Pixels between the bottom of the words and the top of the articles. Words that end at 300
  // above a section that starts at 280 give -20, which means that they are covered.
  const roomBelow = (words: Locator) =>
    panel().querySelector('section')!.getBoundingClientRect().top -
    words.element().getBoundingClientRect().bottom
  world.services.live.setScheduleListType(FootballScheduleListType.custom)
  const setting = page.getByRole('button', { name: '自选设置' }).last()
  await expect.element(setting).toBeVisible()
  await expect.poll(() => roomBelow(setting)).toBeGreaterThanOrEqual(0)

  world.services.follow.followedScheduleListController.next([])
  await userEvent.click(tab('关注'))
  const words = page.getByText('点击星星按钮关注赛事')
  await expect.element(words).toBeVisible()
  await expect.poll(() => roomBelow(words)).toBeGreaterThanOrEqual(0)
})

test('What the servers open late pushes nothing from under the finger: it comes when nobody looks', async () => {
  const predictions = page.getByRole('button', { name: 'AI' })
  // The list must be on screen before the new values are sent, or they would not be late.
  await expect.poll(shown).toBe('3 1 2 advert 4 5 advert')
  world.openControl.next({ ...world.openControl.value, isOpenAiPredict: true })
  const liveSoccer = [{ id: 1, imageUrl: 'data:,', isOutside: false }]
  world.advertList.next({ liveSoccer } as unknown as AdvertListModel)
  // Gives a wrong change time to show itself. The checks after it don't poll, since the old state
  // has to be there still.
  await wait(300)
  expect(predictions.elements()).toHaveLength(0)
  expect(shown()).toBe('3 1 2 advert 4 5 advert')

  // Hiding the element that holds the page puts all of it out of sight at once. The pause before
  // it is shown again leaves time for this to be noticed.
  const app = document.body.lastElementChild as HTMLElement
  app.hidden = true
  await wait(100)
  app.hidden = false
  await expect.element(predictions).toBeVisible()
  // Only one advert was sent the second time, so the place after match 5 is now empty.
  await expect.poll(shown).toBe('3 1 2 advert 4 5')
})

test('A user who waits for odds in the first run is told that they failed, until the switches have come', async () => {
  const config = world.container.getRequired(IAppConfigService) as { isConfigured: boolean }
  const line = page.getByText('指数加载失败')
  await expect.poll(shown).toBe('3 1 2 advert 4 5 advert')
  // The flag is changed before the switches are sent, so that whoever reacts to them already finds
  // the new flag.
  config.isConfigured = false
  world.openControl.next({ ...world.openControl.value, isOpenScoreOdds: false })
  await expect.element(line).toBeVisible()
  config.isConfigured = true
  world.openControl.next({ ...world.openControl.value, isOpenScoreOdds: true })
  await expect.element(line).not.toBeInTheDocument()
})

test('The analytics hear that the page was opened, and that its list has been looked at', async () => {
  const told = () => addEvent.mock.calls.map(([id]) => id)
  await expect.poll(told).toContain(UmengEventType.football_score_main)
  // Checked as soon as the first event is there: opening the page alone must not count as looking
  // at the list.
  expect(told()).not.toContain(UmengEventType.scoreFootballLivePage)
  // The event for looking comes only after a while, so this poll gets more time than the default.
  await expect.poll(told, { timeout: 8000 }).toContain(UmengEventType.scoreFootballLivePage)
})
