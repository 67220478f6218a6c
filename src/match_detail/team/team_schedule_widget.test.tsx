/*
 * Runs the schedule in a browser, from the router down to the rows, with `ask` in place of the
 * server. The fake sport hands `ask` to the real bloc, so loading, sorting, filtering and drawing
 * are tested together. Each test prepares the answers before it calls `open`, because the first
 * page is requested as soon as the widget is mounted. `answerFrom` makes up the long lists for the
 * paging tests, and the others give their own rows.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IAppService } from '#/core/contract/app_service.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Failure } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { route } from '#/framework/vq_router2/router_page.ts'
import { FootballLatestStates } from '#/match/service/live_service_keys.ts'
import type {
  TeamHomepageScheduleModel,
  TeamSchedulePage,
} from '#/match_detail/team/team_homepage_schedule_model.ts'
import { TeamScheduleBloc } from '#/match_detail/team/team_schedule_bloc.ts'
import type { TeamScheduleSport } from '#/match_detail/team/team_schedule_sport.ts'
import { TeamScheduleWidget } from '#/match_detail/team/team_schedule_widget.tsx'
import { MatchStateKind } from '#/match_detail/type/match_state_kind.ts'
import { installThemes } from '#/ui/theme/theme.ts'
import { scrollerOf } from '#/ui/view_kit/refresh/scroller_of.ts'
import { pull } from '#/ui/view_kit/refresh/test_pull.ts'

const teamId = 7
/**
 * The other states in these tests, 0, 3 and -14, all count as not ended.
 */
const ended = -1

/** A match against opponent number `id`. The team plays odd numbers at home and even numbers away. */
function match(id: number, changed: Partial<TeamHomepageScheduleModel> = {}): TeamHomepageScheduleModel {
  const isHome = id % 2 === 1
  const [own, other] = [
    [teamId, '本队'],
    [1000 + id, `对手${id}号`],
  ] as const
  // Match 1 is the team at home against opponent 1001, and match 2 is opponent 1002 at home
  // against the team.
  const [home, guest] = isHome ? [own, other] : [other, own]
  // The score of 2-1 lets the team win odd matches and lose even ones, and 0-1 at half-time turns
  // this round. The id is also the day counted from January 1, so match 101 falls on April 10 and
  // the order of time is the order of the ids.
  return {
    id,
    homeTeamId: home[0],
    homeTeamName: home[1],
    guestTeamId: guest[0],
    guestTeamName: guest[1],
    homeScore: '2',
    guestScore: '1',
    homeHalfScore: '0',
    guestHalfScore: '1',
    state: ended,
    matchTime: new Date(2024, 0, id, 20),
    sclassNameShort: '英星联',
    letGoal: { panKou: 0.5, result: '赢', kind: MatchStateKind.full },
    letGoalHalf: undefined,
    ou: { panKou: 2.5, result: '大', kind: MatchStateKind.full },
    ouHalf: { panKou: 1.5, result: '小', kind: MatchStateKind.half },
    ...changed,
  }
}

const ask = vi.fn<(year?: number, page?: string) => Promise<TeamSchedulePage>>()
// The reset also drops answers queued for one call, so none is left over for the next test.
beforeEach(() => void ask.mockReset())

const sport: TeamScheduleSport = {
  sportsType: SportsType.football,
  // The outer `_` is the team and the inner one is the language. `ask` sees only the year and the
  // page, which is what the tests compare.
  createBloc: (services, _, year) =>
    new TeamScheduleBloc(services, { dispose() {} }, (_, page) => ask(year, page)),
  matchPage: vi.fn(),
  hasEnded: (state) => state === ended,
  // The two texts differ so that a row shows which line it wrote: 让0.5 is the handicap and 2.5球 is
  // the total.
  handicapText: (line) => `让${line}`,
  totalText: (line) => `${line}球`,
}

const Team = declarePage()('Team')
beforeAll(() => {
  installThemes()
  PageRouter.register(route(Team, () => <TeamScheduleWidget sport={sport} teamId={teamId} />))
})

const prompt = vi.fn()
/**
 * `get` knows no live state, so a running match falls back on the score in its row. `watch`
 * returns a function that does nothing, in place of one that ends the watching.
 */
const watch = vi.fn((_matchId: number) => () => {})

function open() {
  const services = servicesOf(
    [IAppService, { languageType: new ValueSubject<LanguageType | undefined>(LanguageType.mandarin) }],
    [IToastService, { show: prompt }],
    [ITimeService, { now: () => new Date(2024, 0, 3, 12) }],
    [FootballLatestStates, { get: () => undefined, watch }],
  )
  // The path is set before the host is mounted, so the team's page is the first that it shows. The
  // box below has a fixed size, which keeps the number of visible rows small.
  router.setNewRoutePath(new RoutePageStack('/team'))
  mount(
    <div style={{ position: 'fixed', inset: '0 auto auto 0', width: 390, height: 600 }}>
      <RouterHost isLoggedIn loginPage={() => null} homeLocation="/" failure={() => 'failure'} />
    </div>,
    { services },
  )
}

/**
 * A string must match the whole text of an element, while an expression such as /暂无/ may match a
 * part.
 */
const named = (text: string | RegExp) => page.getByText(text, { exact: true })
const opponent = (id: number) => named(`对手${id}号`)

/** A page of twenty matches out of matches 1 to 200. The first page begins at match 101. */
function answerFrom(year: number | undefined, flag = 'after=100'): TeamSchedulePage {
  // A flag is a side and a match id. `after=120` begins at 121, and `before=101` gives 81 to 100.
  const [side, id] = flag.split('=')
  const first = side === 'after' ? Number(id) + 1 : Number(id) - 20
  const rows = Array.from({ length: 20 }, (_, index) =>
    match(first + index, year ? { sclassNameShort: `${year}年` } : {}),
  )
  // The page from 1 has no previous one, and the page from 181 has no next one, since 201 is past
  // the end. Only the first page names the years, so the menu has to keep them when later pages
  // come without.
  return {
    rows,
    previous: first > 1 ? `before=${first}` : undefined,
    next: first + 20 <= 200 ? `after=${first + 19}` : undefined,
    years: flag === 'after=100' ? [2024, 2023] : [],
  }
}

test('pulled down three times and scrolled on three times, with a failure between, it has every match once', async () => {
  ask.mockImplementation(async (year, flag) => answerFrom(year, flag))
  open()
  // The element is looked up each time, because a virtual list may replace it while rows are added
  // above.
  const top = async (id: number) => (await opponent(id).findElement()).getBoundingClientRect().top
  await expect.element(opponent(101)).toBeVisible()
  const scroller = scrollerOf(opponent(101).element())

  // Each round starts at the earliest loaded match and loads the twenty before it, so the list
  // reaches back to 81, 61 and then 41.
  for (const first of [101, 81, 61]) {
    scroller.scrollTop = 0
    await expect.element(opponent(first)).toBeVisible()
    const before = await top(first)
    if (first === 81) {
      // Only the next request fails. The same page is then pulled again below, which shows that a
      // failure doesn't use up the page.
      ask.mockRejectedValueOnce(new Failure({ message: '没有网络' }))
      await pull(opponent(first).element(), 200)
      await expect.poll(() => prompt.mock.calls.map(([text]) => text)).toEqual(['没有网络'])
      // The list must have sprung back before the next pull, or the place measured before wouldn't
      // hold.
      await expect.poll(() => top(first), { timeout: 3000 }).toBe(before)
    }
    await pull(opponent(first).element(), 200)
    await expect.element(opponent(first - 1)).toBeInTheDocument()
    await expect
      .poll(() => top(first), { message: 'the match stays under the eye', timeout: 3000 })
      .toBe(before)
  }

  const seen = new Set<number>()
  // Only the rows near the visible part are in the document, so the ids are collected over many
  // steps. Buttons without an opponent, such as the menu, are left out.
  const look = () => {
    const ids = Array.from(
      scroller.querySelectorAll('button'),
      (row) => /对手(\d+)号/.exec(row.textContent)?.[1],
    )
      .filter(Boolean)
      .map(Number)
    expect(new Set(ids).size, 'no match stands there twice').toBe(ids.length)
    for (const id of ids) seen.add(id)
  }
  scroller.scrollTop = 0
  await expect.element(opponent(41)).toBeVisible()
  // A step of 250 is less than the height of the box, so no row is jumped over. The limit of 200
  // steps ends the loop if match 160 never comes.
  for (let step = 0; !seen.has(160) && step < 200; step++) {
    look()
    scroller.scrollTop += 250
    await new Promise((resolve) => setTimeout(resolve, 30))
  }
  // The last look may already reach past 160, so only the first 120 ids count, which are 41 to
  // 160.
  expect([...seen].sort((a, b) => a - b).slice(0, 120)).toEqual(
    Array.from({ length: 120 }, (_, index) => 41 + index),
  )
})

test('another year has its own pages at both ends, and a late one of the year before changes nothing', async () => {
  ask.mockImplementation(async (year, flag) => answerFrom(year, flag))
  open()
  await expect.element(opponent(101)).toBeVisible()
  let answerLate = () => {}
  // This one answer waits until `answerLate` is called, which happens after the year has changed.
  ask.mockImplementationOnce(
    (year, flag) => new Promise((resolve) => (answerLate = () => resolve(answerFrom(year, flag)))),
  )
  const pulled = pull(opponent(101).element(), 200)
  await expect.poll(() => ask.mock.calls.at(-1)).toEqual([undefined, 'before=101'])
  await pulled

  await userEvent.click(page.getByRole('button', { name: '全部' }))
  await userEvent.click(page.getByRole('option', { name: '2023' }))
  await expect.element(named('2023年').first()).toBeVisible()
  // Rows of all years carry this league name, and rows of a chosen year carry the year instead.
  // One league name here would mean that old rows got in.
  await expect.element(named('英星联')).not.toBeInTheDocument()
  answerLate()
  await pull(opponent(101).element(), 200)
  await expect.element(opponent(100)).toBeInTheDocument()
  await expect.element(named('英星联')).not.toBeInTheDocument()
  // The first two calls are the opening page and the late one. The new year starts without a page
  // and then uses its own flag.
  expect(ask.mock.calls.slice(2)).toEqual([
    [2023, undefined],
    [2023, 'before=101'],
  ])
})

test('a team without matches is told from a failure, which a tap repairs', async () => {
  ask.mockRejectedValueOnce(new Failure({ message: '没有网络' }))
  open()
  await expect.element(named('没有网络').first()).toBeVisible()
  ask.mockResolvedValue({ rows: [], previous: undefined, next: undefined, years: [] })
  await userEvent.click(named('没有网络').first())
  await expect.element(named(/暂无/)).toBeVisible()
  // One call failed and one came from the tap, so nothing was asked again unprompted.
  expect(ask).toHaveBeenCalledTimes(2)
})

test('rows stand in the order of their time; the filter and the half-time box apply to those that are there', async () => {
  // Match 2 comes before match 1 to test the sorting. The others are to come, running and
  // postponed.
  const rows = [
    match(2),
    match(1),
    match(3, { state: 0, homeScore: '', guestScore: '', letGoal: undefined }),
    match(4, { state: 3, letGoal: undefined }),
    match(5, { state: -14, homeScore: '', guestScore: '', letGoal: undefined }),
  ]
  ask.mockResolvedValue({ rows, previous: undefined, next: undefined, years: [2024] })
  open()
  const topOf = (id: number) => opponent(id).element().getBoundingClientRect().top
  // The colour is set on the element around the one that holds the text.
  const colorOf = (id: number, name: string) =>
    page
      .getByRole('button', { name: `对手${id}号` })
      .getByText(name)
      .element().parentElement!.style.color
  await expect.element(opponent(1)).toBeVisible()
  expect(topOf(1)).toBeLessThan(topOf(2))
  expect([colorOf(1, '本队'), colorOf(1, '对手1号'), colorOf(2, '本队'), colorOf(3, '本队')]).toEqual([
    'var(--win-color)',
    '',
    'var(--loss-color)',
    '',
  ])
  const texts = (id: number) => page.getByRole('button', { name: `对手${id}号` }).element().textContent
  expect([1, 3, 4, 5].map(texts)).toEqual([
    '24-01-01 20:00英星联本队2-1(0-1)对手1号让0.5赢2.5球大',
    '24-01-03 20:00英星联本队vs对手3号2.5球大',
    '24-01-04 20:00英星联对手4号2-1本队2.5球大',
    '24-01-05 20:00英星联本队 推迟 对手5号2.5球大',
  ])

  await userEvent.click(page.getByRole('checkbox'))
  // There is no handicap for the half, so that column is empty. The printed score stays, but the
  // colour below follows 0-1.
  expect(texts(1)).toBe('24-01-01 20:00英星联本队2-1(0-1)对手1号1.5球小')
  expect(colorOf(1, '本队')).toBe('var(--loss-color)')
  await userEvent.click(page.getByRole('radio', { name: '客场' }))
  await expect.element(opponent(1)).not.toBeInTheDocument()
  await expect.element(opponent(2)).toBeVisible()
})

test('the servers are asked how a running match stands, also if the list told its score', async () => {
  const rows = [match(1), match(2, { state: 3 })]
  ask.mockResolvedValue({ rows, previous: undefined, next: undefined, years: [] })
  open()
  // Match 2 is running and has a listed score of 2-1, yet it must still be watched.
  await vi.waitFor(() => expect(watch).toHaveBeenCalledWith(2))
})
