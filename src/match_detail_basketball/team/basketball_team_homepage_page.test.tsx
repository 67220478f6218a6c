/*
 * Opens the whole team page with mocked replies and reads what it shows: the header, the season's
 * table, the players by position, and the page of an unknown team. The requests are replaced on
 * the prototype of the remote, because the page creates its own instance. The replies are built
 * from the real message schemas, so unset fields behave as they do in a message.
 */
import { create, type MessageInitShape } from '@bufbuild/protobuf'
import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { Success } from '#/framework/vq/result.ts'
import { openTab, shownRows, teamServices } from '#/match_detail/team/test_team.ts'
import { VqLqTeamLineupSchema, VqTeamInfoSchema } from '#/match_detail_basketball/protos/team_pb.ts'
import { BasketballTeamRemote } from '#/match_detail_basketball/service/basketball_team_remote.ts'
import { BasketballTeamHomepagePage } from '#/match_detail_basketball/team/basketball_team_homepage_page.tsx'
import { installThemes } from '#/ui/theme/theme.ts'

beforeAll(() => installThemes())
// The spies sit on a shared prototype and would otherwise last into the next test.
afterEach(() => vi.restoreAllMocks())

const remote = BasketballTeamRemote.prototype

/**
 * Sets the reply before mounting, as the page may ask for the team at once.
 */
function open(team: MessageInitShape<typeof VqTeamInfoSchema>) {
  vi.spyOn(remote, 'fetchTeamHomepage').mockResolvedValue(new Success(create(VqTeamInfoSchema, team)))
  mount(
    <div style={{ position: 'fixed', inset: 0 }}>
      <BasketballTeamHomepagePage teamId={20} />
    </div>,
    { services: teamServices() },
  )
}

/**
 * Exact, so that a longer text that merely contains this one doesn't match.
 */
const find = (text: string) => page.getByText(text, { exact: true })

test('A team shows its place, its season without draws, and since when it is in its league', async () => {
  // The same figures serve several rows, so the rows differ only by their kind and their lines.
  const full = { total: 34, win: 20, loss: 14, winScale: 58.8235 }
  open({
    teamName: '湖城',
    teamFullName: '湖城勇者',
    teamOrder: '3',
    locationShort: '西部',
    currentSeasion: '2026-2027',
    joinYear: '1948',
    points: {
      teamPointList: [
        {
          points: [full, { ...full, pointKind: 2 }, { ...full, pointKind: 3 }],
          panLu: [
            { pointKind: 1, win: 9 },
            { win: 18, winScale: 52.5, over: 17, overScale: 50 },
          ],
        },
        { matchKind: 1, points: [full] },
      ],
    },
  })
  await expect.element(find('西部排名')).toBeVisible()
  expect(page.getByRole('heading', { level: 1 }).element().textContent).toBe('湖城勇者')
  await expect.element(find('2026-2027 数据统计')).toBeVisible()
  await expect.element(find('加入联赛: 1948年')).toBeVisible()
  // Of the three kinds, the last has no row. The total takes the second line, 18 and 52.5%, since
  // the first belongs to home games. Away games have no line and show zeros. The block with match
  // kind 1 adds nothing, and 58.8235 is shown as 58.82%.
  expect(shownRows()).toEqual([
    ' 赛 胜 负 胜% 让胜 让% 大分 大%',
    '总 34 20 14 58.82% 18 52.5% 17 50%',
    '客 34 20 14 58.82% 0 0% 0 0%',
  ])
})

test('The players come by position, those without one first', async () => {
  const player = (name: string, positionShortName: string, position: string) => ({
    name,
    positionShortName,
    position,
    values: '1500',
    age: 20,
  })
  // Must be in place before the tab with the players is opened.
  vi.spyOn(remote, 'fetchLqTeamLineup').mockResolvedValue(
    new Success(
      create(VqLqTeamLineupSchema, {
        player: [
          player('甲', 'PF', '大前锋'),
          player('乙', 'G', '后卫'),
          player('丙', 'f', '前锋'),
          { name: '丁', values: '1.5' },
          player('戊', 'F', '前锋'),
          player('己', 'C', '中锋'),
        ],
      }),
    ),
  )
  open({ teamName: '湖城' })
  // Without a location the label speaks of the place in the league.
  await expect.element(find('联赛排名')).toBeVisible()
  await openTab('阵容')
  // The lower-case f sorts with F and keeps its place before it. PF is unknown to the order and
  // comes last, though it was sent first.
  await expect
    .poll(() => shownRows().map((row) => row.split(' ')[0]))
    .toEqual(['', '丁', '前锋', '丙', '戊', '中锋', '己', '后卫', '乙', '大前锋', '甲'])
  // A value of 1500 is shown with its unit, while 1.5 and an unset age become dashes.
  expect(shownRows().slice(1, 4)).toEqual(['丁 -  -', '前锋 年龄 国籍 身价(美元)', '丙 20岁  1500万'])
})

test('A team that the servers don’t know has no tabs', async () => {
  // An empty message has no team name, so it converts to no model at all.
  open({})
  await expect.element(find('暂无数据')).toBeVisible()
  expect(page.getByRole('tab').elements()).toEqual([])
})
