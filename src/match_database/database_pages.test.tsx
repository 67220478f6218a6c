/*
 * Runs the home, the country page and the choice of leagues in a browser against in-memory
 * services and a fake server. The setup rebuilds the container before each test, and mount hands
 * it to the page. Three variables link tests and setup: answer decides how the index loads,
 * server.answer decides what HTTP returns, and opened collects the routes that the pages ask for.
 * A test has to set the answers before it mounts a page or triggers a reload, since they are read
 * at load time.
 */
import type { ReactNode } from 'react'
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IAppService } from '#/core/contract/app_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { TestServer } from '#/core/http/test_server.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { type ObjectContainer, serviceKey } from '#/framework/vq/object_container.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { RouterPageExt } from '#/framework/vq_router2/router_page.ts'
import { VisibleContext } from '#/framework/vq_router2/use_router.ts'
import { basketballMatches } from '#/match/basketball_matches.ts'
import { footballMatches } from '#/match/football_matches.ts'
import { SelectedLeagueService } from '#/match/service/selected_league_service.ts'
import { DatabaseMainPage } from '#/match_database/home/database_main_page.tsx'
import { LeagueSelectPage } from '#/match_database/league_select/league_select_page.tsx'
import type { DatabaseContentModel } from '#/match_database/model/database_content_model.ts'
import { LeagueResultPage } from '#/match_database/result/league_result_page.tsx'
import { DatabaseContentService } from '#/match_database/service/database_content_service.ts'
import { type SportDatabase, sportDatabases } from '#/match_database/sport_database.ts'
import { LeagueType } from '#/match_database/type/league_type.ts'
import { MatchDatabaseFootballDetailMain } from '#/pages/match_database_football.ts'
import { FootballTodayHotLeagues } from '#/pages/match_score_football.ts'
import { LeagueSelectPageType } from '#/pages/type/league_select_page_type.ts'
import { Web } from '#/pages/web.ts'
import { installThemes } from '#/ui/theme/theme.ts'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'

const league = { type: LeagueType.league, seasonList: [] }
/**
 * One continent with two countries. Both leagues belong to country 1, so country 2 has none, and
 * league 8 lacks a full name; several tests rest on these gaps.
 */
const index: DatabaseContentModel = {
  continentList: [{ id: 1, name: '欧洲' }],
  countryList: [
    { id: 1, continentId: 1, name: '英格兰' },
    { id: 2, continentId: 1, name: '德国' },
  ],
  leagueList: [
    { ...league, id: 7, countryId: 1, name: '英星联', fullName: '英格兰星耀联赛' },
    { ...league, id: 8, countryId: 1, name: '英曦联' },
  ],
}
const offline = new Failure({ message: '没有网络' })

/**
 * The search, country and league routes carry their argument, so the recorded address shows which
 * keyword, country or league was meant.
 */
const databaseOf = (matches: SportDatabase['matches'], openCountryId?: number): SportDatabase => ({
  matches,
  content: serviceKey(`test.${matches.storageName}`),
  searchPath: 'fb',
  searchRoute: (keyword) => new Web({ url: keyword }),
  countryRoute: ({ name }) => new Web({ url: name }),
  leagueRoute: (leagueId) => new MatchDatabaseFootballDetailMain({ leagueId }),
  teamRoute: () => new Web({ url: 'team' }),
  hotLeaguesRoute: () => new FootballTodayHotLeagues(),
  usualHotLeagues: 4,
  openCountryId,
})
const football = databaseOf(footballMatches)
const basketball = databaseOf(basketballMatches, 1)

let answer: Result<DatabaseContentModel>
let server: TestServer
let services: ObjectContainer
let opened: string[]

beforeAll(() => installThemes())
beforeEach(() => {
  answer = new Success(index)
  server = new TestServer()
  server.answer = { Result: true, data: [] }
  vi.spyOn(HttpService, 'createHttpClient').mockReturnValue(server.client)
  opened = []
  // Records the decoded address instead of turning the page, so the page under test stays mounted
  // and a test can tap several links in a row. Decoding lets the expectations hold Chinese text as
  // written.
  vi.spyOn(router, 'navigate').mockImplementation(async (page) => {
    opened.push(decodeURIComponent(RouterPageExt.route(page)))
    return undefined as never
  })
  const app = {
    languageType: new ValueSubject<LanguageType | undefined>(LanguageType.mandarin),
  } as IAppService
  const storage = memoryStorage()
  const selectedOf = ({ matches }: SportDatabase) =>
    new SelectedLeagueService(storage, matches.storageName, matches.leagueForm)
  // The loader looks at answer each time it runs, so a test can turn a failure into a success
  // between two loads. On success it returns the content passed in here, not the one inside
  // answer; that is how each sport keeps its own index.
  const contentOf = (content: DatabaseContentModel) =>
    new DatabaseContentService(app, memoryStorage(), 'index', async () =>
      answer instanceof Success ? new Success(content) : answer,
    )
  services = servicesOf(
    [IAppService, app],
    [IToastService, { show: () => () => {} }],
    [sportDatabases[SportsType.football], football],
    [sportDatabases[SportsType.basketball], basketball],
    [footballMatches.selectedLeagues, selectedOf(football)],
    [basketballMatches.selectedLeagues, selectedOf(basketball)],
  )
  services.registerSingleton(football.content, () => contentOf(index))
  // Basketball has the same countries and leagues but no continents.
  services.registerSingleton(basketball.content, () => contentOf({ ...index, continentList: undefined }))
})
afterEach(() => vi.restoreAllMocks())

const button = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * Matches a tab only while it isn't selected, so a click through it is a real switch.
 */
const tab = (name: string) => page.getByRole('tab', { name, exact: true, selected: false })
/**
 * Reads the ids from the service itself, so the tests check what it holds and not what is drawn.
 */
const selectedIn = ({ matches }: SportDatabase) =>
  services.getRequired(matches.selectedLeagues).leagueListController.value.map(({ id }) => id)

const Home = () => (
  <DatabaseMainPage sport={football} regionsOf={({ continentList = [] }) => continentList}>
    {(continents) => continents.map(({ id, name }) => <p key={id}>{name}</p>)}
  </DatabaseMainPage>
)
const show = (view: ReactNode) =>
  mount(<div style={{ position: 'fixed', inset: 0 }}>{view}</div>, { services })

test('a league is found by its continent and country, marked, and taken out again', async () => {
  show(
    <LeagueSelectPage
      defaultSportsType={SportsType.football}
      defaultLeagueSelectPageType={LeagueSelectPageType.mark}
    />,
  )
  await userEvent.click(button('欧洲'))
  expect(button('英星联').elements()).toHaveLength(0)
  await userEvent.click(button('英格兰'))
  // Country 1 lists leagues 7 and 8 in this order, so the first button belongs to 7.
  await userEvent.click(button('选择').first())
  expect(selectedIn(football)).toEqual([7])

  await userEvent.click(tab('已选联赛'))
  await userEvent.click(button('英星联'))
  expect(opened).toEqual(['/matchdatabasefootballdetailmain?leagueId=7'])
  await userEvent.click(button('取消'))
  expect(selectedIn(football)).toEqual([])
  await expect.element(page.getByText('暂无关注赛事，马上标记赛事')).toBeVisible()
})

test('a user without own leagues of a sport is led to the list of all its leagues', async () => {
  show(<LeagueSelectPage defaultSportsType={SportsType.football} />)
  await userEvent.click(tab('篮球'))
  await userEvent.click(button('去设置').last())
  await expect.element(page.getByRole('tab', { name: '篮球', selected: true }).last()).toBeVisible()
  await expect.element(button('英星联')).toBeVisible()
  // Basketball is set up with country 1 open, so its leagues are in sight without a tap, while
  // country 2 stays folded.
  expect(button('德国').element().getAttribute('aria-expanded')).toBe('false')
})

test.each([
  ['after a yes', ConfirmDialogResult.confirm, []],
  ['not after a no', ConfirmDialogResult.cancel, [7, 8]],
])('the leagues of the sport in sight are all taken out %s', async (_, answer, left) => {
  vi.spyOn(ConfirmDialog, 'simple').mockReturnValue(Promise.resolve(answer) as never)
  await services.getRequired(footballMatches.selectedLeagues).add({ id: 7, shortName: '英星联' })
  for (const id of [7, 8])
    await services.getRequired(basketballMatches.selectedLeagues).add({ id, shortName: `${id}` })
  show(<LeagueSelectPage defaultSportsType={SportsType.football} />)
  await userEvent.click(tab('篮球'))
  await userEvent.click(button('清除选择'))
  // Football keeps its league 7 in both cases: clearing touches the sport whose tab is open and
  // not the other.
  expect([selectedIn(football), selectedIn(basketball)]).toEqual([[7], left])
  // When no league is left, there is nothing to take out.
  await expect.element(button('清除选择')).toHaveProperty('disabled', left.length === 0)
})

test('the home shows the leagues that the user has chosen, on whatever page', async () => {
  show(<Home />)
  await userEvent.click(button('前往设置>'))
  await userEvent.click(button('编辑'))
  // The first Enter submits an empty field and must open nothing, which the list below proves by
  // holding a single search route. The second sends the keyword with its leading space.
  await userEvent.type(page.getByRole('searchbox'), '{Enter} 英{Enter}')
  const selected = services.getRequired(footballMatches.selectedLeagues)
  // The league is added through the service while the home is already mounted, so its button
  // appears only if the page listens to the service.
  await selected.add({ id: 8, shortName: '英曦联' })
  await userEvent.click(button('英曦联'))
  expect(opened).toEqual([
    '/matchdatabaseleagueselect?defaultSportsType=1&defaultLeagueSelectPageType=2',
    '/matchdatabaseleagueselect?defaultSportsType=1',
    expect.stringContaining('url= 英'),
    '/matchdatabasefootballdetailmain?leagueId=8',
  ])
  await selected.remove(8)
  await expect.element(button('前往设置>')).toBeVisible()
})

test('hot leagues that load late don’t move the regions as long as the user sees them', async () => {
  // With a failed answer, room is kept for the usual 4 leagues, which is one row.
  server.answer = { Result: false }
  const homeIn = (isVisible: boolean) => (
    <VisibleContext value={isVisible}>
      <Home />
    </VisibleContext>
  )
  // This show renders again into the same mount, so the page keeps its state while its visibility
  // changes. The outer show would mount a second page.
  const { show } = mount(homeIn(true), { services })
  const leaveAndReturn = async () => {
    show(homeIn(false))
    // Leaves the page hidden for a moment, so that it can react to being unseen before it returns.
    await wait(50)
    show(homeIn(true))
  }
  const region = page.getByText('欧洲')
  await expect.element(region).toBeVisible()
  const top = () => region.element().getBoundingClientRect().top
  const firstTop = top()

  const names = ['世界杯', '英星联', '西星联', '德星联', '意星联']
  server.answer = { Result: true, data: names.map((name, sclassID) => ({ sclassID, name, kind: 1 })) }
  await leaveAndReturn()
  await expect.element(button('世界杯')).toBeVisible()
  // Five leagues need ceil(5 / 4) = 2 rows, but they arrived with the page in sight, so one row
  // stays and the regions keep their place.
  expect(top()).toBe(firstTop)
  // Leaving once more lets the room grow to two rows out of sight, which pushes the regions down.
  await leaveAndReturn()
  expect(top()).toBeGreaterThan(firstTop)
})

test.each([
  ['the home', <Home key="" />, '欧洲'],
  [
    'a country',
    <LeagueResultPage key="" sport={football} countryName="英格兰" countryId={1} />,
    '英格兰星耀联赛',
  ],
  [
    'the choice of leagues',
    <LeagueSelectPage key="" defaultSportsType={SportsType.football} defaultLeagueSelectPageType={2} />,
    '欧洲',
  ],
])('without the index %s says what is wrong, and a tap fills it', async (_, view, content) => {
  answer = offline
  show(view)
  await expect.element(button('没有网络')).toBeVisible()
  // Set before the tap, because the tap on the message starts the load that reads it.
  answer = new Success(index)
  await userEvent.click(button('没有网络'))
  await expect.element(page.getByText(content, { exact: true })).toBeVisible()
})

test('a league without a full name is listed by its short one, and a country without leagues is empty', async () => {
  // The id is the key as well, so going from country 1 to 2 mounts a new page rather than updating
  // the old one.
  const country = (id: number) => (
    <LeagueResultPage key={id} sport={football} countryName="英格兰" countryId={id} />
  )
  const { show } = mount(country(1), { services })
  await userEvent.click(button('英曦联'))
  expect(opened).toEqual(['/matchdatabasefootballdetailmain?leagueId=8'])
  show(country(2))
  await expect.element(page.getByText('暂无数据')).toBeVisible()
})
