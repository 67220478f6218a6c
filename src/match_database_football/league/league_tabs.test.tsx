import type { DescMessage, MessageInitShape } from '@bufbuild/protobuf'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import type { LeagueTab } from '#/match_database/league/league_page_sport.ts'
import { openLeagueTab, season, server, shownRows } from '#/match_database/league/test_league_tab.tsx'
import {
  LeagueLetGoalWidget,
  LeagueOverUnderWidget,
} from '#/match_database_football/league/league_line_widgets.tsx'
import { LeaguePointWidget } from '#/match_database_football/league/league_point_widget.tsx'
import { LeagueScheduleWidget } from '#/match_database_football/league/league_schedule_widget.tsx'
import { LeagueShooterRankingWidget } from '#/match_database_football/league/league_shooter_ranking_widget.tsx'
import { LetgoalSchema, OverUnderSchema } from '#/match_database_football/protos/line_records_pb.ts'
import { PointsSchema } from '#/match_database_football/protos/points_pb.ts'
import { LeagueScheduleSchema } from '#/match_database_football/protos/schedule_pb.ts'
import { ShooterListSchema } from '#/match_database_football/protos/scorers_pb.ts'
import { FootballMatchDetail, FootballTeamHomePage } from '#/pages/match_detail_football.ts'

const find = (text: string) => page.getByText(text, { exact: true })
const lastAsked = () => server.asked.at(-1)!.replace(/^.*?season=/, '')

test('Each conference has places of its own; another table keeps the stage, another season doesn’t', async () => {
  const team = (name: string, conference: number) => ({ name, conference, total: 9, totalPoints: 20 })
  server.answerWith(PointsSchema, {
    subs: [{ subId: 1 }, { subId: 2, name: '决赛阶段', isSelected: true }],
    conferenceName: [
      { key: 2, value: '西部' },
      { key: 1, value: '东部' },
    ],
    teamPoints: [team('甲', 1), { ...team('乙', 2), explainCn: '扣3分' }, team('丙', 1), team('丁', 3)],
  })
  openLeagueTab(LeaguePointWidget)
  await expect.element(page.getByRole('button', { name: '决赛阶段' })).toBeVisible()
  const headings = page.getByRole('heading').elements()
  expect(headings.map(({ textContent }) => textContent)).toEqual(['西部', '东部'])
  const figures = '9 0 0 0 0 0 20'
  await expect.poll(shownRows).toEqual([`1 乙 ${figures} 扣3分`, `1 甲 ${figures}`, `2 丙 ${figures}`])

  await userEvent.click(find('客场积分'))
  await expect.poll(lastAsked).toBe('2026-2027&subid=2&lang=0&pointsKind=3')
  season.next('2025-2026')
  await expect.poll(lastAsked).toBe('2025-2026&lang=0&pointsKind=3')
})

test('The rules and the legend are shown before the first team has played', async () => {
  server.answerWith(PointsSchema, {
    cupQualitys: [{ color: '#F5B7B1', nameCn: '升级' }, { nameCn: '降级' }],
    sclassRule: ['双循环'],
  })
  openLeagueTab(LeaguePointWidget)
  await expect.element(find('双循环')).toBeVisible()
  await expect.element(find('注: 升级, 降级')).toBeVisible()
  await expect.element(find('暂无数据')).toBeVisible()
})

test('Two quick taps go on by two rounds, and the last round has no button for a next one', async () => {
  const answerWithRound = (current: number) =>
    server.answerWith(LeagueScheduleSchema, { round: { total: 3, current, curRound: 2 }, schedules: [{}] })
  const [earlier, later] = ['上一轮', '下一轮'].map((name) => page.getByRole('button', { name }))
  answerWithRound(1)
  openLeagueTab(LeagueScheduleWidget)
  await expect.element(find('第1轮')).toBeVisible()
  expect(earlier!.elements()).toEqual([])

  answerWithRound(3)
  const button = later!.element() as HTMLElement
  button.click()
  button.click()
  await expect.element(find('第3轮')).toBeVisible()
  await expect.poll(shownRows).toHaveLength(1)
  expect(lastAsked()).toBe('2026-2027&round=3&lang=0')
  expect(later!.elements()).toEqual([])
  await expect.element(earlier!).toBeVisible()

  server.answerWith(LeagueScheduleSchema, { schedules: [{}] })
  season.next('2025-2026')
  await expect.poll(shownRows).toHaveLength(1)
  expect(page.getByRole('button').elements()).toEqual([])
})

const tables: Record<
  string,
  [LeagueTab['View'], schema: DescMessage, team: object, row: string, opens: string]
> = {
  table: [LeaguePointWidget, PointsSchema, { name: '主队', total: 5 }, '1 主队 5 0 0 0 0 0 0', '主队'],
  'handicap table': [
    LeagueLetGoalWidget,
    LetgoalSchema,
    { name: '主队', total: 5, net: -2, winScale: 66.666 },
    '主队 5 0 0 0 -2 66.7%',
    '主队 5',
  ],
  'over/under table': [
    LeagueOverUnderWidget,
    OverUnderSchema,
    { name: '主队', total: 5, overScale: 50 },
    '主队 5 0 0 0 50% 0% 0%',
    '主队',
  ],
  'list of scorers': [
    LeagueShooterRankingWidget,
    ShooterListSchema,
    { rank: 4, playerName: { cn: '阿洛' }, teamName: '主队', total: 5 },
    '4 阿洛 主队 5 0 0',
    '主队',
  ],
}

test.each(Object.entries(tables))(
  'A tap in the %s opens the team, unless the servers don’t know it',
  async (_, [View, schema, team, row, opens]) => {
    const navigate = vi.spyOn(router, 'navigate').mockResolvedValue(undefined)
    const teams = [{ ...team, teamId: 20 }, team]
    server.answerWith(schema, { details: teams, teamPoints: teams } as MessageInitShape<typeof schema>)
    openLeagueTab(View)
    await expect.poll(() => shownRows()[0]).toBe(row)
    for (const text of row.split(' ').filter((text) => /主队|阿洛|5/.test(text))) {
      navigate.mockClear()
      await userEvent.click(find(text).last())
      await userEvent.click(find(text).first())
      const opened = opens.includes(text) ? [[new FootballTeamHomePage({ teamId: 20 })]] : []
      expect(navigate.mock.calls, text).toEqual(opened)
    }
  },
)

test('A tap on a match opens it, unless it has no number yet', async () => {
  const navigate = vi.spyOn(router, 'navigate').mockResolvedValue(undefined)
  server.answerWith(LeagueScheduleSchema, { schedules: [{ homeTeam: '甲' }, { id: 7, homeTeam: '乙' }] })
  openLeagueTab(LeagueScheduleWidget)
  await userEvent.click(find('甲'))
  await userEvent.click(find('乙'))
  expect(navigate.mock.calls).toEqual([[new FootballMatchDetail({ matchId: 7 })]])
})
