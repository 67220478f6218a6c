/*
 * Runs the player page in a browser against a test server, from the route to the texts on the
 * screen. `open` sets the player's reply, mounts the router and waits for the tabs; a test then
 * sets the reply for another tab before it taps that tab. The checks read the page as texts,
 * through `shownCells` for the cells and `shownRows` for the tables. The server and the router are
 * shared, so the steps of a test must keep their order.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import { timestampFromDate } from '@bufbuild/protobuf/wkt'
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IAppService } from '#/core/contract/app_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { TestServer } from '#/core/http/test_server.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { shownRows } from '#/match_database/league/test_league_tab.tsx'
import { PlayerInfo2Schema } from '#/match_database_football/protos/player_info_pb.ts'
import { PlayerScheduleSchema } from '#/match_database_football/protos/player_schedule_pb.ts'
import { PlayerTecStatsSchema } from '#/match_database_football/protos/player_tec_stats_pb.ts'
import { matchDatabaseFootballRouter } from '#/match_database_football/router.tsx'
import { FootballTeamHomePage } from '#/pages/match_detail_football.ts'
import { installThemes } from '#/ui/theme/theme.ts'

let server: TestServer
// Themes and routes are set up once, since the tests don't change them.
beforeAll(() => {
  installThemes()
  PageRouter.register(matchDatabaseFootballRouter)
})
// A new server for each test, so no reply is left over from the one before. The client must be
// replaced before the page is mounted, because the page asks for its data through it.
beforeEach(() => {
  server = new TestServer()
  vi.spyOn(HttpService, 'createHttpClient').mockReturnValue(server.client)
})

/**
 * Opens the page of player 77. The fields left out of `player` take the defaults of the message,
 * such as 0 and the empty text.
 */
async function open(player: MessageInitShape<typeof PlayerInfo2Schema> = {}) {
  // The reply has to be there before the mount, which starts the request.
  server.answerAlone(PlayerInfo2Schema, player)
  router.setNewRoutePath(new RoutePageStack('/matchdatabasefootballplayerinfo?playerId=77'))
  mount(<RouterHost isLoggedIn loginPage={() => null} homeLocation="/" failure={() => null} />, {
    services: servicesOf(
      [IAppService, { languageType: new ValueSubject<LanguageType | undefined>(LanguageType.mandarin) }],
      [IToastService, { show: () => () => {} }],
    ),
  })
  // The tabs are drawn with the loaded player, so once this one is visible the reply has been used
  // and a test may set the next one.
  await expect.element(tab('资料')).toBeVisible()
}

const tab = (name: string) => page.getByRole('tab', { name })
/**
 * `exact` asks for the whole name; otherwise a part of a longer name would match too.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * `from` is the text that the button shows now, so it must be the present choice, and `to` is the
 * option to tap in the sheet.
 */
async function choose(from: string, to: string) {
  await userEvent.click(button(from))
  const option = page.getByRole('option', { name: to })
  await userEvent.click(option)
  // The page takes no taps until the sheet has closed.
  await expect.poll(() => option.elements()).toEqual([])
}
/** The texts of all cells on the page, with "|" between the lines of a cell. */
const shownCells = () =>
  page
    .getByRole('listitem')
    .elements()
    .map(({ children }) => Array.from(children, ({ textContent }) => textContent).join('|'))

test('Unknown data of a player shows as "-"', async () => {
  // Shirt number 0 must show as "0号", while the missing weight next to the height of 180 shows as
  // "-".
  await open({ baseInfo: { height: 180 }, currentTeam: [{ number: 0, isCountry: true, teamName: '国家队' }] })
  expect(shownCells()).toEqual(['-|-', '0号|-/-', '180cm/-|身高/体重', '-|国籍'])
  await expect.element(page.getByText('国家队')).toBeVisible()
  // The name of a national team is plain text, not a button, so it can't be opened.
  expect(button('国家队').elements()).toEqual([])
})

test('The club comes before the national team, and a tap opens it, like the clubs of the career', async () => {
  // Four seasons, which don't fill the last row of cells: two empty ones are expected after them.
  const won = ['2022', '2023', '2024', '2025'].map((season) => ({ season, teamName: '甲' }))
  await open({
    currentTeam: [
      { teamName: '国家队', isCountry: true, teamId: 1 },
      { teamName: '俱乐部', teamId: 2, number: 9 },
    ],
    transferInfo: [
      { outTeamName: '甲', outTeamId: 3, tranTeamName: '乙', tranTeamId: 4, transferType: '租借' },
      {
        outTeamName: '丙',
        tranTeamName: '丁',
        tranTeamId: 5,
        money: 12345.6,
        transferTime: timestampFromDate(new Date(2026, 0, 5)),
      },
    ],
    playerHonor: [{ honorName: '冠军杯', honorList: won }],
  })
  // The second transfer of the reply comes first. Its 12345.6 is rounded to 12,346, and the arrow
  // between the teams adds no text, which leaves two spaces.
  await expect.poll(shownRows).toEqual(['20260105 丙  丁 12,346万欧', '- 甲  乙 -租借'])
  // The first four cells are the player's basic data, so the honours begin at index 4.
  expect(shownCells().slice(4)).toEqual(['2022|甲', '2023|甲', '2024|甲', '2025|甲', '', ''])

  // The replaced `navigate` records the calls without leaving the page, so the next name can still
  // be tapped.
  const navigate = vi.spyOn(router, 'navigate').mockResolvedValue(undefined)
  for (const name of ['俱乐部', '丙', '丁']) await userEvent.click(page.getByText(name, { exact: true }))
  // Three taps give two calls: 丙 has no team id in the reply, so the tap on it opens nothing.
  expect(navigate.mock.calls).toEqual([2, 5].map((teamId) => [new FootballTeamHomePage({ teamId })]))
})

test('The page begins with all seasons together, and then shows the chosen one', async () => {
  await open()
  // The entry with the year "0" holds all seasons together. It stands second here to show that it
  // is found by its year and not by its place.
  server.answerAlone(PlayerTecStatsSchema, {
    statsList: [
      { year: '2026', stats: { startingCount: 2, points: 7 } },
      { year: '0', stats: { goalFisrt: 5, points: 6.456, attack: { pass: 1234 } } },
    ],
  })
  await userEvent.click(tab('统计'))
  await expect.element(button('全部')).toBeVisible()
  // The six cells that are "-" for both entries, so both checks can use them.
  const normal = ['-/-|替补/进球', '-|点球', '-/-|红牌/黄牌', '-|越位次数', '-/-|上场/缺阵', '-|最佳球员']
  // The cells of the first tab stay on the page after the change of tab, so its four are skipped.
  const ofPage = () => shownCells().slice(4)
  // Ten cells: one, the six of `normal`, the points, where 6.456 becomes 6.46, and the first two
  // of the attack.
  expect(ofPage().slice(0, 10)).toEqual([
    '-/5|首发/进球',
    ...normal,
    '6.46|评分',
    '-/-|射门/射正',
    '1234/-|传球/成功',
  ])

  await choose('全部', '2026')
  // The whole list is compared this time: 2026 has no attack figures, so nothing may follow the
  // points.
  await expect.poll(ofPage).toEqual(['2/-|首发/进球', ...normal, '7|评分'])
  await choose('2026', '全部')
  await expect.element(button('全部')).toBeVisible()
})

test('Without figures for all seasons together, the first season is shown', async () => {
  await open()
  server.answerAlone(PlayerTecStatsSchema, { statsList: [{ year: '2026' }, { year: '2025' }] })
  await userEvent.click(tab('统计'))
  await expect.element(button('2026')).toBeVisible()
})

test('The matches load after a second try, and a chosen league shows only its own', async () => {
  await open()
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  // A single byte 255 can't be read as a message, so the first load fails and the button for
  // another try appears.
  server.answer = new Uint8Array([255])
  await userEvent.click(tab('比赛'))
  const retry = button('加载失败')
  await expect.element(retry).toBeVisible()

  const match = {
    homeTeamName: '甲',
    guestTeamName: '乙',
    matchTime: timestampFromDate(new Date(2026, 0, 5)),
  }
  // Set before the tap on the button, so that the second request gets a readable reply.
  server.answerAlone(PlayerScheduleSchema, {
    leagues: [
      { leagueId: 1, leagueNameShort: '联赛' },
      { leagueId: 2, leagueNameShort: '杯' },
    ],
    matchList: [
      { ...match, scheduleId: 1, leagueId: 1 },
      { ...match, scheduleId: 2, leagueId: 2, homeScore: 3, goals: 2, penalty: 1 },
    ],
  })
  await userEvent.click(retry)
  // A score of 0 shows as 0, but goals and penalties of 0 show as "-".
  const rows = ['26-01-05联赛 甲 0-0 乙 - -', '26-01-05杯 甲 3-0 乙 2 1']
  await expect.poll(shownRows).toEqual(rows)
  await userEvent.click(button('杯'))
  await expect.poll(shownRows).toEqual([rows[1]])
  await userEvent.click(button('全部'))
  await expect.poll(shownRows).toEqual(rows)
})
