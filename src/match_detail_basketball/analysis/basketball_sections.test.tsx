/*
 * Tests the sections in a browser, from the replies of the servers to the lines of text on the
 * screen. Each test gives show() only the fields it is about. That function wraps them in real
 * messages, loads them through a real bloc with a fake remote, and mounts the sections. The tests
 * then compare the visible lines, polling because drawing takes a moment after mounting or a
 * click.
 */
import { create, type MessageInitShape } from '@bufbuild/protobuf'
import { beforeAll, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { Success } from '#/framework/vq/result.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { basketballMatches } from '#/match/basketball_matches.ts'
import { analysisServices, mountSections, shownLines } from '#/match_detail/analysis/test_sections.tsx'
import { matchStorageKey } from '#/match_detail/match_storage_key.ts'
import { MatchStateKind } from '#/match_detail/type/match_state_kind.ts'
import { BasketballMatchDetailAnalysisBloc } from '#/match_detail_basketball/analysis/basketball_match_detail_analysis_bloc.ts'
import { useMatchSections } from '#/match_detail_basketball/analysis/use_match_sections.tsx'
import { useOddsSections } from '#/match_detail_basketball/analysis/use_odds_sections.tsx'
import { useTableSections } from '#/match_detail_basketball/analysis/use_table_sections.tsx'
import { LqJcOddsSchema, VqAnalysisPageSchema } from '#/match_detail_basketball/protos/analysis_pb.ts'
import type { BasketballAnalysisRemote } from '#/match_detail_basketball/service/basketball_analysis_remote.ts'
import { installThemes } from '#/ui/theme/theme.ts'

// The themes are installed once, before the first section is drawn.
beforeAll(() => installThemes())

/** Shows the sections that have data after these replies of the servers. */
async function show(
  message: MessageInitShape<typeof VqAnalysisPageSchema>,
  odds: MessageInitShape<typeof LqJcOddsSchema> = {},
  { quarterCount = 4, services = analysisServices() } = {},
) {
  // Only the two requests that the bloc makes are replaced. The bloc is never disposed here, so
  // the fake needs no dispose().
  const remote: Partial<BasketballAnalysisRemote> = {
    fetchAnalysis: async () => new Success(create(VqAnalysisPageSchema, message)),
    fetchJcOdds: async () => new Success(create(LqJcOddsSchema, odds)),
  }
  const bloc = new BasketballMatchDetailAnalysisBloc(services, remote as BasketballAnalysisRemote, 7)
  // Both replies are in before anything is mounted, so the sections have their data at the first
  // drawing.
  await Promise.all([bloc.load.page.load(), bloc.load.odds.load()])
  // The ids matter to the tests with played matches, and the names appear where a message names no
  // team. A quarterCount of 2 makes it a match in halves.
  const header = {
    homeTeam: { teamId: 1, name: '主队' },
    awayTeam: { teamId: 2, name: '客队' },
    quarterCount,
  }
  // Of the match sections only vsMatches is mounted, so the others can't add lines to the expected
  // text.
  mountSections(services, header, () => ({
    ...useOddsSections(bloc),
    ...useTableSections(bloc),
    vsMatches: useMatchSections(bloc).vsMatches,
  }))
}

const choose = (name: string) => page.getByRole('radio', { name }).click()

test('The lottery has a row for each market that it offers, or the prices of each margin', async () => {
  // The win-loss market is left out and must have no row. The handicap lacks a live win price, and
  // the total lacks its opening prices altogether.
  await show(
    {},
    {
      rfsfOdds: { first: { win: 1.7, lose: 1.666, rf: 6.5 }, live: { lose: 2, rf: -4 } },
      goalsOdds: { live: { win: 1.8, lose: 1.9, rf: 215.5 } },
      scoreOdds: { scoreLive: { home15: 4.2, away26: 35 } },
    },
  )
  // A missing price becomes one dash, and a missing set of prices becomes three. 1.666 is rounded
  // to 1.67.
  await expect.poll(shownLines).toEqual(['让 1.70 +6.5 1.67 - -4 2.00', '总 - - - 1.80 215.5 1.90'])
  await choose('胜分差')
  // Only home15 and away26 were sent. The other prices are 0 in the message and appear as dashes.
  const none = ['胜6-10分-', '胜11-15分-', '胜16-20分-', '胜21-25分-']
  await expect
    .poll(shownLines)
    .toEqual(['主队', '胜1-5分4.20', ...none, '胜26分以上-', '客队', '胜1-5分-', ...none, '胜26分以上35.00'])
})

test('Of the records against the lines the first of the chosen period counts', async () => {
  // Makes a record for the home team only. All figures differ, so a swapped column would show.
  const record = (kind: number, name: string) => ({
    kind,
    homePanlus: {
      teamName: '甲',
      panlus: [{ name, win: 4, zou: 1, loss: 3, winScale: 50, over: 2, zouOu: 5, under: 6, overScale: 100 }],
      near6Letgoal: ['贏', '输', '走'],
      near6Ou: ['大', '小'],
    },
  })
  // The record of kind 2 stands first but belongs to neither period. Two records of kind 0 follow,
  // of which the first must win, and then the one of kind 1 for halves.
  await show({
    leaguePanlu: { nearList: [record(2, '节'), record(0, '总'), record(0, '后'), record(1, '半')] },
  })
  const head = '全场 胜 走 负 让胜率 大 走 小 大率'
  // The home table carries the name from the message. The away team has no record, so it keeps its
  // name from the header and shows the notice. The near-six results 贏, 输 and 走 are drawn as 勝, 负
  // and 平.
  const shown = (name: string) => [
    ...['甲', head, `${name} 4 1 3 50.0% 2 5 6 100.0%`, '近六勝负平大小'],
    ...['客队', head, '暂无数据'],
  ]
  await expect.poll(shownLines).toEqual(shown('总'))
  await page.getByRole('checkbox', { name: '半场' }).click()
  await expect.poll(shownLines).toEqual(shown('半'))
})

test('An average that is rounded to zero has no sign', async () => {
  // The net average of -0.03 would read -0.0 with one decimal if the sign were kept. The rank and
  // the rate are left out and appear as 0 and 0.0%.
  const points = [{ name: '总', total: 9, win: 4, loss: 5, avgGet: 98.25, avgLoss: 98.28, avgNet: -0.03 }]
  await show({ currentPoints: { homePoints: { points } } })
  // The third line is the first row, after the team's name and the titles.
  await expect.poll(() => shownLines().at(2)).toBe('总 9 4 5 98.3 98.3 0.0 0 0.0%')
})

test('Matches with the same line are those of the handicap or of the points', async () => {
  // One match with both kinds of lines. The score 98-105 gives a lead of -7, counted from the
  // match's home team.
  const match = {
    leagueName: '联赛',
    matchTime: 1_790_000_000n,
    homeTeam: { id: 3, name: '丙', score: 98 },
    awayTeam: { id: 2, name: '客队', score: 105 },
    letgoal: { panKou: -3, result: '赢' },
    ou: { panKou: 215.5, result: '小' },
  }
  // The match comes once for the handicap and twice for the points, so the number of rows also
  // tells which list is shown.
  await show({ theSamePanKou: { awayMatches: { letgoalMatches: [match], ouMatches: [match, match] } } })
  const head = (line: string) => `赛事 时间 主队 比分 客队 分差 ${line} 走势`
  const row = (line: string) => `联赛 26-09-21 丙 98-105 客队 -7 ${line}`
  // The home team has no matches and shows the notice. The list ends with the away team's titles,
  // ready for its rows.
  const none = (line: string) => ['主队', head(line), '暂无数据', '客队', head(line)]
  await expect.poll(shownLines).toEqual([...none('让分'), row('-3.0 胜')])
  await choose('总分')
  await expect.poll(shownLines).toEqual([...none('总分'), row('215.5 小'), row('215.5 小')])
})

test('Who has chosen first quarters sees whole matches where there are only halves, and keeps the choice', async () => {
  const services = analysisServices()
  const storage = services.getRequired(IStorage)
  const key = matchStorageKey(basketballMatches, 'basketballAnalysisVsMatchesSectionType')
  // Stored before show() creates the bloc, so the choice is there when the filters are built. The
  // same services are passed on, since others would bring their own storage.
  void storage.putInt(key, MatchStateKind.quarter1)
  const matches = [{ homeTeam: { id: 1, score: 80 }, awayTeam: { id: 2, score: 70 } }]
  // With two periods the match is in halves, so the first quarter isn't offered.
  await show({ vsMatches: { matches } }, {}, { quarterCount: 2, services })
  await expect.element(page.getByRole('radio', { name: '全场' })).toBeChecked()
  await expect.element(page.getByRole('radio', { name: '第一节' })).not.toBeInTheDocument()
  await expect.element(page.getByText('80-70')).toBeVisible()
  // Falling back to the whole match affects only what is shown. The stored choice must survive for
  // matches in quarters.
  expect(storage.getInt(key)).toBe(MatchStateKind.quarter1)
})

test('Starters stand beside reserves, each with their number if there is one', async () => {
  // Without the second argument the number isn't set, which differs from 0.
  const player = (name: string, number?: number) => ({ name, number, position: '后卫' })
  await show({
    lineup: {
      homeLineup: {
        regularPlayers: [player('甲', 0)],
        backupPlayers: [player('乙'), player('丙', -1), player('丁', 12)],
      },
    },
  })
  // One starter and three reserves make three rows. 甲 shows 0, 乙 has no number, the -1 of 丙 is
  // hidden, and 丁 shows 12. The leading spaces come from the empty cells for starters.
  await expect
    .poll(shownLines)
    .toEqual([
      ...['主队', '正选 后备', '0后卫甲 后卫乙', ' 后卫丙', ' 12后卫丁'],
      ...['客队', '正选 后备', '暂无数据'],
    ])
})

test('A section without a row has no data, though its message has come; a team in a league is enough', async () => {
  // Each message is present but lacks what its section needs: records of an unused kind or without
  // rows, teams with only a name, markets without prices. Only the away team's id in currentPoints
  // is enough for a section.
  await show(
    {
      currentPoints: { homePoints: {}, awayPoints: { teamId: 2 } },
      leaguePanlu: {
        nearList: [
          { kind: 2, homePanlus: { panlus: [{}] } },
          { kind: 0, homePanlus: {} },
        ],
      },
      theSamePanKou: { homeMatches: { teamName: '甲' } },
      lineup: { homeLineup: { teamName: '甲' } },
      injury: {},
      xinShuiRecommend: {},
      cupPoints: {},
    },
    { sfOdds: {}, scoreOdds: {} },
  )
  const titles = '类型 赛 胜 负 得 失 净 排名 胜率'
  // The league section is the only one left, with both teams' tables and no rows in them.
  await expect.poll(shownLines).toEqual(['主队', titles, '暂无数据', '客队', titles, '暂无数据'])
})
