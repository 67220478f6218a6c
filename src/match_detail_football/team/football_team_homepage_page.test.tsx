/*
 * Runs the whole team page in a browser with the requests of FootballTeamRemote replaced, and
 * checks what a user sees and which calls go out. A test sets up its replies through show or its
 * own spies, then mounts the page with open and reads tabs, rows and texts from it. The spies must
 * be in place before the page or tab that uses them opens, because opening starts the loading.
 */
import { create, type MessageInitShape } from '@bufbuild/protobuf'
import { timestampFromDate } from '@bufbuild/protobuf/wkt'
import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { LanguageType } from '#/core/type/language_type.ts'
import { mount } from '#/framework/vq/mount.tsx'
import { Failure, Success } from '#/framework/vq/result.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { openTab, shownRows, teamServices } from '#/match_detail/team/test_team.ts'
import {
  VqTeamTransferDetail_VqTeamTransferType as TransferType,
  VqTeamLineupSchema,
  VqTeamSchedulesSchema,
  VqTeamTransferDetailSchema,
} from '#/match_detail_football/protos/team_pb.ts'
import { FootballTeamRemote } from '#/match_detail_football/service/football_team_remote.ts'
import { FootballTeamHomepagePage } from '#/match_detail_football/team/football_team_homepage_page.tsx'
import { MatchDatabaseFootballPlayerInfo } from '#/pages/match_database_football.ts'
import { installThemes } from '#/ui/theme/theme.ts'

beforeAll(() => installThemes())
// The spies sit on a prototype shared by the tests, so a replaced method would leak into the next
// test if it were not restored.
afterEach(() => vi.restoreAllMocks())

/**
 * The page makes its own remote, which the tests cannot reach. Replacing methods on the prototype
 * affects that instance too.
 */
const remote = FootballTeamRemote.prototype

type Team = MessageInitShape<typeof VqTeamSchedulesSchema>

/**
 * The coach consists of spaces and clubRanking is left out. Both are expected to show as a dash.
 */
const club = {
  teamName: '主队',
  teamNameEn: 'Home',
  leagueName: '英超',
  season: '2026-2027',
  establish: '1878',
  city: { cn: '伦敦', hk: '倫敦' },
  coach: { cn: '   ' },
  ranking: { cn: '3' },
} satisfies Team

/**
 * Replaces the homepage request at once but leaves the mounting to open, so a test can still
 * change the reply or add spies in between.
 */
function show(team: Team = club, language?: LanguageType) {
  const homepage = vi
    .spyOn(remote, 'fetchTeamHomepage')
    .mockResolvedValue(new Success(create(VqTeamSchedulesSchema, team)))
  const services = teamServices(language)
  const open = () =>
    mount(
      <div style={{ position: 'fixed', inset: 0 }}>
        <FootballTeamHomepagePage teamId={20} matchId={7} />
      </div>,
      { services },
    )
  return { homepage, open }
}

const shownTabs = () =>
  page
    .getByRole('tab')
    .elements()
    .map(({ textContent }) => textContent)
const find = (text: string) => page.getByText(text, { exact: true })

test('A club shows its two ranks, its season, its data, its style and its titles', async () => {
  const point = { total: 20, win: 12, draw: 4, loss: 4, winScale: 33.333 }
  // The second entry of points has no pointsKind, which protobuf reads as 0, and is expected as
  // the row 总 with 0 for the figures it lacks. Type 9 is not a TeamFeatureType, so its group must
  // vanish. The text given only in English must drop out of type 2, which leaves 防空.
  show({
    ...club,
    points: [{ ...point, pointsKind: 1, panKouWin: 8, panKouWinScale: 40, over: 9, overScale: 45 }, point],
    teamCharacter: [
      { type: 2, characters: [{ characterContent: { cn: '防空' } }, { characterContent: { en: 'air' } }] },
      { type: 9, characters: [{ characterContent: { cn: '未知' } }] },
      { type: 3, characters: [{ characterContent: { cn: '控球' } }, { characterContent: { cn: '短传' } }] },
    ],
    teamHonor: [{ names: { cn: '联赛杯' }, season: ['2025-2026', '2023-2024'] }, { season: ['2020'] }],
  }).open()
  await expect.element(find('英超排名: 3')).toBeVisible()
  await expect.element(find('俱乐部排名: -')).toBeVisible()
  expect(shownTabs()).toEqual(['资料', '赛程', '阵容', '转会'])
  expect(shownRows()).toEqual([
    ' 赛 胜 平 负 胜% 让胜 让% 大分 大%',
    '主 20 12 4 4 33.33% 8 40% 9 45%',
    '总 20 12 4 4 33.33% 0 0% 0 0%',
  ])
  // The first section is the table of the season, which shownRows has covered, so slice(1) skips
  // it.
  const sections = page.getByRole('tabpanel').first().element().querySelectorAll('section')
  expect(Array.from(sections, ({ textContent }) => textContent).slice(1)).toEqual([
    '球队信息所在城市: 伦敦球场: -成立时间: 1878教练: -',
    '球队特点弱点防空风格控球、短传',
    '球队荣誉联赛杯2次2025-20262023-20241次2020',
  ])
})

test('A national team has a world rank, no transfers and no strong points', async () => {
  // The rank has only an hk text, so 5 can appear only if Cantonese reaches the key that the model
  // reads with.
  const team = { ...club, isNational: true, ranking: { hk: '5' }, teamCharacter: [{ type: 1 }] }
  show(team, LanguageType.cantonese).open()
  await expect.element(find('世界排名: 5')).toBeVisible()
  expect(shownTabs()).toEqual(['资料', '赛程', '阵容'])
  await expect.element(find('所在城市: 倫敦')).toBeVisible()
  // A club with the same empty group would still show this title above a note that there is no
  // data. For a national team the whole section is left out.
  expect(find('球队特点').elements()).toEqual([])
})

// In the first case the host is replaced while the path and its query stay. The other two have no
// slash after the scheme is removed, so they give an empty address.
test.each([
  ['https://old.example/team/12.png?v=2', '/team/12.png?v=2'],
  ['http://', undefined],
  ['12.png', undefined],
])('The picture of %s comes from the host of pictures', async (teamImageUrl, path) => {
  show({ ...club, teamImageUrl }).open()
  await expect.element(find('主队').first()).toBeInTheDocument()
  const [picture] = document.querySelectorAll('img')
  // With a path, the left side is true if the picture ends in it, and otherwise the address
  // itself, which makes a failure readable. Without a path there must be no img element, since
  // even one without a source would give an empty string instead of undefined.
  expect(picture?.src.endsWith(`/info${path}`) || picture?.src).toBe(path ? true : undefined)
})

test('A page that failed says why, and comes after a tap', async () => {
  const { homepage, open } = show()
  // Only the next call fails. The one after the tap falls back to the Success from show.
  homepage.mockResolvedValueOnce(new Failure({ message: '维护中' }))
  open()
  await page.getByRole('button', { name: '维护中' }).click()
  await expect.element(find('英超排名: 3')).toBeVisible()
  expect(homepage.mock.lastCall).toEqual([LanguageType.mandarin, 20, 7])
})

test('A team that the servers don’t know has no tabs', async () => {
  // An empty message has an empty teamName, which the model reads as an unknown team.
  show({}).open()
  await expect.element(find('暂无数据')).toBeVisible()
  expect(shownTabs()).toEqual([])
})

test('The name comes into the bar as the header folds away', async () => {
  show().open()
  const title = page.getByRole('heading', { level: 1 })
  const opacity = () => Number(getComputedStyle(title.element()).opacity)
  await expect.element(title).toHaveTextContent('主队')
  expect(opacity()).toBe(0)
  // Going up from a section to the nearest ancestor with "tab" in its class finds the element that
  // scrolls.
  const tab = page.getByRole('tabpanel').first().element().querySelector('section')!.closest('[class*=tab]')!
  // The title fades in over 60, so a scroll of 30 gives 30 / 60 = 0.5. At 300 the opacity must
  // stop at 1.
  tab.scrollTop = 30
  await expect.poll(opacity).toBeCloseTo(0.5)
  tab.scrollTop = 300
  await expect.poll(opacity).toBe(1)
})

test('The squad opens its players, but not those of the last group', async () => {
  const navigate = vi.spyOn(router, 'navigate').mockResolvedValue(undefined)
  // Both players share the id 5. 老贝 is tapped first, so if that tap opened a page there would be
  // two equal calls instead of the one expected at the end.
  const player = { name: '阿洛', playerId: 5, country: ['巴西', '葡萄牙'] }
  vi.spyOn(remote, 'getTeamLineup')
    .mockResolvedValueOnce(new Failure())
    .mockResolvedValue(
      new Success(
        create(VqTeamLineupSchema, {
          position: [
            {
              name: '前锋',
              positionId: 1,
              player: [{ ...player, number: 9, expectedValue: 3500.5, age: 24 }],
            },
            {
              name: '教练',
              positionId: 7,
              player: [{ ...player, name: '老贝', expectedValue: 0.4, age: 0 }],
            },
          ],
        }),
      ),
    )
  show().open()
  await openTab('阵容')
  await page.getByRole('button', { name: '加载失败' }).click()
  await find('老贝').click()
  await find('阿洛').click()
  // 3500.5 is rounded to 3501, and 0.4 to 0, which shows as a dash just like the age 0.
  expect(shownRows()).toEqual([
    '前锋 年龄 国籍 身价(欧元)',
    '9阿洛 24岁 巴西,葡萄牙 3501万',
    '教练 年龄 国籍 身价(欧元)',
    '老贝 - 巴西,葡萄牙 -',
  ])
  expect(navigate.mock.calls).toEqual([[new MatchDatabaseFootballPlayerInfo({ playerId: 5 })]])
})

test('Transfers can be narrowed down to those who came or left, without another request', async () => {
  // This is 23:30 in local time and must come back as the same day. Formatted in UTC, it would be
  // 1 February in a zone behind UTC.
  const transferTime = timestampFromDate(new Date(2026, 0, 31, 23, 30))
  const transfers = vi.spyOn(remote, 'getTeamTransfer').mockResolvedValue(
    new Success(
      create(VqTeamTransferDetailSchema, {
        transferDetail: [
          { playerName: '阿洛', tranType: TransferType.OUT, age: 24, position: 'FW', transferTime },
          { playerName: '老贝', tranType: TransferType.NONE, tranTeamName: '客队', tranKindName: '租借' },
        ],
      }),
    ),
  )
  show().open()
  await openTab('转会')
  const titles = '球员 去向 球队/时间 类型'
  // The second transfer has neither direction nor time, so its direction is blank and a dash
  // stands for the date. It belongs to 全部 alone.
  const all = [titles, '阿洛24/FW 转出 2026-01-31 ', '老贝  客队- 租借']
  await expect.poll(shownRows).toEqual(all)
  await page.getByRole('radio', { name: '转入' }).click()
  await expect.poll(shownRows).toEqual([titles])
  await expect.element(page.getByRole('tabpanel', { name: '转会' }).getByText('暂无数据')).toBeVisible()
  await page.getByRole('radio', { name: '转出' }).click()
  await expect.poll(shownRows).toEqual(all.slice(0, 2))
  await page.getByRole('radio', { name: '全部' }).click()
  await expect.poll(shownRows).toEqual(all)
  // Three changes of the filter must leave a single request, whose season comes from the homepage
  // reply.
  expect(transfers.mock.calls).toEqual([[LanguageType.mandarin, 20, '2026-2027']])
})
