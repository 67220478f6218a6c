/*
 * Checks the page of one league or cup in a browser, with stub tabs in place of a sport's real
 * ones. A test first sets what the server says and whether odds are switched on, then calls open,
 * which builds the services and mounts the page for id 8. The stub tab prints the id and season it
 * is given, so the text on screen proves what the page passed down. The user's own leagues sit in
 * a real service, through which tests and page see each other's changes.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { TestServer } from '#/core/http/test_server.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { basketballMatches } from '#/match/basketball_matches.ts'
import { BasketballLeagueModel } from '#/match/model/league_model.ts'
import {
  IBasketballSelectedLeagueService,
  SelectedLeagueService,
} from '#/match/service/selected_league_service.ts'
import { DetailMainPage } from '#/match_database/league/detail_main_page.tsx'
import type { LeaguePageSport, LeagueTabProps } from '#/match_database/league/league_page_sport.ts'
import { TablePage } from '#/match_database/league/table_page.tsx'
import { LeagueDetails_Kind, LeagueDetailsSchema } from '#/match_database/protos/database_pb.ts'
import type { SportDatabase } from '#/match_database/sport_database.ts'
import { installThemes } from '#/ui/theme/theme.ts'
import { finger } from '#/ui/view_kit/test_finger.ts'

beforeAll(() => installThemes())
afterEach(() => vi.restoreAllMocks())

const Tab = ({ leagueId, season }: LeagueTabProps) => (
  <TablePage columns={[]}>
    <p>{`table of ${leagueId} in ${useSubject(season)}`}</p>
  </TablePage>
)
/**
 * Only matches is filled in the database, so its other fields read as undefined. The first tab has
 * no isOffered and is there in both cases.
 */
const sport: LeaguePageSport = {
  database: { matches: basketballMatches } as Partial<SportDatabase> as SportDatabase,
  tabs: [
    { key: 'table', title: () => 'table', View: Tab },
    {
      key: 'lines',
      title: () => 'lines',
      isOffered: ({ isOpenDatabaseOddsData }) => isOpenDatabaseOddsData,
      View: Tab,
    },
  ],
  Cup: () => <p>groups</p>,
}

let server: TestServer
let own: SelectedLeagueService<BasketballLeagueModel>
let hasLines: boolean

beforeEach(() => {
  server = new TestServer()
  own = new SelectedLeagueService(memoryStorage(), 'own', BasketballLeagueModel)
  hasLines = true
  vi.spyOn(HttpService, 'createHttpClient').mockReturnValue(server.client)
})

/**
 * Call it before open or before the tap on retry, as the page loads at those moments. The default
 * seasons run from the newest to the oldest.
 */
const answer = (kind = LeagueDetails_Kind.LEAGUE, seasonList = ['2027', '2026']) =>
  server.answerAlone(LeagueDetailsSchema, { id: 8, name: 'Star', kind, seasonList })

function open() {
  // hasLines is read here, once, so a later change to it doesn't reach the mounted page.
  const openControl = new ValueSubject({ isOpenDatabaseOddsData: hasLines } as never)
  const services = servicesOf(
    [IAppService, { languageType: new ValueSubject(undefined) }],
    [IAppConfigService, { openControl }],
    [IToastService, { show: () => () => {} }],
    [IBasketballSelectedLeagueService, own],
  )
  mount(
    <div style={{ position: 'fixed', inset: 0 }}>
      <DetailMainPage sport={sport} leagueId={8} />
    </div>,
    { services },
  )
}

const star = () => page.getByRole('button', { name: '选择联赛' })
/**
 * Reads the tabs without waiting, so await something visible first. Before the load, an empty list
 * could pass for a page without tabs.
 */
const titles = () =>
  page
    .getByRole('tab')
    .elements()
    .map(({ textContent }) => textContent)

test.each([
  [true, ['table', 'lines']],
  [false, ['table']],
])(
  'A league opens on its first tab and newest season; with odds switched on (%s) it has %j',
  async (isOn, tabs) => {
    hasLines = isOn
    answer()
    open()
    await expect.element(page.getByText('table of 8 in 2027')).toBeVisible()
    await expect.element(page.getByRole('heading', { name: 'Star 2027赛季' })).toBeVisible()
    expect(titles()).toEqual(tabs)
  },
)

test.each([
  ['a cup', LeagueDetails_Kind.CUP, ['2027'], 'groups'],
  ['a league that has no season yet', LeagueDetails_Kind.LEAGUE, [], '暂无数据'],
])('%s has no tabs', async (_, kind, seasons, shown) => {
  answer(kind, seasons)
  open()
  await expect.element(page.getByText(shown)).toBeVisible()
  expect(titles()).toEqual([])
})

test('A finger that swipes across a table turns to the next tab', async () => {
  answer()
  open()
  await expect.element(page.getByText('table of 8 in 2027')).toBeVisible()
  // The finger moves 260 pixels to the left at a constant height, from x = 350 to 90, which turns
  // forward.
  await finger.flick({ x: 350, y: 400 }, { x: 90, y: 400 })
  await expect.element(page.getByRole('tab', { name: 'lines' })).toHaveAttribute('aria-selected', 'true')
})

test('The star marks a league once its name is known, and follows changes made on other pages', async () => {
  // A lone byte like this is a Protobuf tag cut short, so decoding fails and the page has no name
  // to store with a mark.
  server.answer = Uint8Array.of(0xff)
  open()
  const retry = page.getByRole('main').getByRole('button')
  await expect.element(retry).toBeVisible()
  await userEvent.click(star())
  expect(own.leagueListController.value).toEqual([])

  answer()
  await userEvent.click(retry)
  await expect.element(page.getByText('table of 8 in 2027')).toBeVisible()
  await userEvent.click(star())
  expect(own.leagueListController.value).toEqual([{ id: 8, shortName: 'Star' }])
  await expect.element(star()).toHaveAttribute('aria-pressed', 'true')
  // Not awaited: the star has to follow the service's subject, and the expectation below polls
  // until it does.
  void own.remove(8)
  await expect.element(star()).toHaveAttribute('aria-pressed', 'false')

  // click() on the element runs the handlers at once, with nothing awaited in between. The list
  // goes from [] to league 8 and back to []; if the second tap still saw the old state, league 8
  // would remain.
  const element = star().element() as HTMLElement
  element.click()
  element.click()
  expect(own.leagueListController.value, 'after two quick taps').toEqual([])
})
