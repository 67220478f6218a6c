/*
 * Tests the basketball requests and decoders without a real server. One group calls the request
 * functions against a TestServer and checks the addresses asked or the models made from protobuf
 * answers. The other feeds text answers straight into the decoders. In those texts "$$" separates
 * the parts, and "!" and "^" mostly separate records and fields, so the position of each piece
 * matters.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { TestServer } from '#/core/http/test_server.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { dataOrThrow, type Result } from '#/framework/vq/result.ts'
import { getCupContent } from '#/match_database_basketball/cup/cup_content.ts'
import { getLeaguePointsContent } from '#/match_database_basketball/league/league_points.ts'
import {
  decodeLeagueSchedule,
  getLeagueScheduleContent,
} from '#/match_database_basketball/league/league_schedule.ts'
import {
  decodePlayerStatistics,
  getLeaguePlayerStatistics,
  PlayerStatisticsType,
} from '#/match_database_basketball/league/player_statistics.ts'
import { LeagueSeasonPeriodType } from '#/match_database_basketball/league/season_period.ts'
import {
  decodeTeamStatistics,
  getLeagueTeamStatistics,
} from '#/match_database_basketball/league/team_statistics.ts'
import { InfoCupPointSchema } from '#/match_database_basketball/protos/cup_pb.ts'
import { InfoPointSchema } from '#/match_database_basketball/protos/points_pb.ts'
import { decodeBasketballDatabase } from '#/match_database_basketball/service/basketball_database_content.ts'

const { mandarin, cantonese, crown, english } = LanguageType
const { regular, playoff } = LeagueSeasonPeriodType

let server: TestServer
beforeEach(() => {
  // A new server for each test keeps the list of asked addresses and the prepared answers from
  // leaking into the next one.
  server = new TestServer()
  vi.spyOn(console, 'warn').mockImplementation(() => {})
})

/**
 * The league and season that the requests share. Only the language varies, and it is Cantonese
 * unless a test says otherwise.
 */
const at = (language = cantonese) => ({ language, leagueId: 8, season: '2026-2027' })
/**
 * The names of teams travel as bytes in the protobuf messages, not as strings.
 */
const bytesOf = (text: string) => new TextEncoder().encode(text)

// Each row pairs the exact address with the call that must produce it. The order and the case of
// the parameters count too: one page takes "season", another "Season". The address for the points
// has no language, unlike the others.
test.each<[address: string, ask: () => Promise<Result<unknown>>]>([
  ['LqJifen.aspx?subversion=2&id=8&season=2026-2027', () => getLeaguePointsContent(server.client, at())],
  [
    'LqCupSaiCheng.aspx?subversion=2&lang=1&id=8&season=2026-2027&groupID=5',
    () => getCupContent(server.client, at(), 5),
  ],
  [
    'lqsaicheng2.aspx?lang=1&sclassid=8&season=2026-2027&kind=2&pid=4',
    () => getLeagueScheduleContent(server.client, at(), { period: playoff, stageId: 4 }),
  ],
  [
    'lqsaicheng2.aspx?lang=1&sclassid=8&season=2026-2027&m=2026-12',
    () => getLeagueScheduleContent(server.client, at(), { month: '2026-12' }),
  ],
  [
    'lqteamcount.aspx?lang=1&ID=8&season=2026-2027&kind=1',
    () => getLeagueTeamStatistics(server.client, at(), regular),
  ],
  [
    'LqPlayerTechnic.aspx?lang=1&ID=8&Season=2026-2027&Type=6',
    () => getLeaguePlayerStatistics(server.client, at(), PlayerStatisticsType.assists),
  ],
])('asks for %s', async (address, ask) => {
  await ask()
  // Comparing the whole list also proves that exactly one request was made. The result of the call
  // is ignored here.
  expect(server.asked).toEqual([`apk/phone/${address}`])
})

test('the index has leagues without seasons, and between countries', () => {
  // The part before "$$" lists countries, the part after it leagues. The second league has an
  // empty full name and an empty season field.
  const index = decodeBasketballDatabase(
    '15^美国!101^洲际杯赛$$1^15^北美星盟^北美星盟^1^2026-2027,2025-2026!2^101^^杯^2^',
  )
  expect(index.countryList.map(({ id }) => id)).toEqual([15, 101])
  // '2026-2027,2025-2026' gives two seasons, and the empty field gives none rather than one empty
  // season.
  expect(index.leagueList.map(({ countryId, seasonList }) => [countryId, seasonList.length])).toEqual([
    [15, 2],
    [101, 0],
  ])
})

describe('The tables of a league', () => {
  const points = async (language = cantonese) =>
    dataOrThrow(await getLeaguePointsContent(server.client, at(language)))
  // There is no English name here, which the test of the languages relies on.
  const team = { cn: bytesOf('甲'), hk: bytesOf('甲隊'), sb: bytesOf('甲冠') }

  test('name the teams in the user’s language', async () => {
    // Team 20 has no entry among the names, so it must come out as '-' in each language.
    const pointHash = [{ teamLocationId: 2, detail: [{ teamId: 19, streak: -3 }, { teamId: 20 }] }]
    server.answerAlone(InfoPointSchema, { status: 1, data: { pointHash, language: { team: { 19: team } } } })
    const names = async (language: LanguageType) =>
      (await points(language))[0]?.teamPointsList.map(({ teamName }) => teamName)
    // Crown takes the name under sb. English falls back to the Chinese name, because none is given
    // for it.
    expect(await Promise.all([mandarin, cantonese, crown, english].map(names))).toEqual([
      ['甲', '-'],
      ['甲隊', '-'],
      ['甲冠', '-'],
      ['甲', '-'],
    ])
  })

  test('are a failure when refused, but not when there are none', async () => {
    // The status is 1 here as in the successful answer above. What differs is the message and the
    // missing data, and the message must reach the caller.
    server.answerAlone(InfoPointSchema, { status: 1, errMessage: '维护中' })
    expect((await getLeaguePointsContent(server.client, at())).message).toBe('维护中')
    // An answer with neither data nor a message is a league without tables, so it gives an empty
    // list.
    server.answerAlone(InfoPointSchema, {})
    expect(await points()).toEqual([])
  })
})

test('a cup shows the scores of what has begun, and leaves out what it can’t read', async () => {
  // All four matches share this base, without a home score. The state, or the away score of 2,
  // decides whether the home score of 0 is shown.
  const match = { matchTime: '20261231193000', homeTeamId: 19 }
  server.answerAlone(InfoCupPointSchema, {
    data: {
      pointGroup: { selectedIndex: 1, groupName: [{ cupQualifyId: 5, nameCn: '小组' }, { nameCn: '决赛' }] },
      pointHash: [
        { pointGroupName: 'A', pointDetail: [{ teamId: 19, isQualified: true }] },
        {
          scheduleDetail: [
            { ...match, scheduleId: 70 },
            { ...match, scheduleId: 71, awayScore: 2 },
            { ...match, scheduleId: 72, matchState: -1 },
            { ...match, scheduleId: 73, matchState: 99 },
          ],
        },
      ],
    },
  })
  const cup = dataOrThrow(await getCupContent(server.client, at(english)))
  // The selected index 1 counts from zero, so the second stage is marked. Both names are Chinese
  // because the stages have no English one.
  expect(cup.cupGroups.map(({ name, isSelected }) => [name, isSelected])).toEqual([
    ['小组', false],
    ['决赛', true],
  ])
  // The group with only matches doesn't appear among the rankings.
  expect(cup.rankGroups).toMatchObject([{ name: 'A', teamPoints: [{ teamName: '-', isQualified: true }] }])
  const scores = cup.scheduleGroups.flatMap(({ matches }) => matches.map(({ homeScore }) => homeScore))
  // Match 70 has no state and no points, so its score is undefined. Match 71 keeps 0 because the
  // away team has 2, and match 72 because of its state. Match 73 has the unreadable state 99 and
  // is missing.
  expect(scores).toEqual([undefined, 0, 0])
})

describe('The schedule', () => {
  test('comes by month', () => {
    // The three parts are the periods, the months and the matches. A "^1" after a period or month
    // marks the selected one.
    const { seasonPeriodList, monthProgress, playoffProgress } = decodeLeagueSchedule(
      [
        '1^1!2^0',
        '2026-12^1!2027-01',
        '20261231193000^-1^主队^客队^101^99^83767749!20270102193000^0^主队^客队^^^83833285!20270102193000^77^?^?^^^1',
      ].join('$$'),
    )
    expect(seasonPeriodList).toEqual([
      { type: regular, isSelected: true },
      { type: playoff, isSelected: false },
    ])
    expect(monthProgress?.monthList).toEqual([
      { month: '2026-12', isSelected: true },
      { month: '2027-01', isSelected: false },
    ])
    // The time 19:30 is read as UTC+8, which gives 11:30 UTC. The empty scores of the second match
    // become undefined, and the third match, with state 77, is left out.
    expect(monthProgress?.matchList).toMatchObject([
      { id: 83767749, homeScore: 101, awayScore: 99, matchTime: new Date('2026-12-31T11:30:00Z') },
      { id: 83833285, homeScore: undefined },
    ])
    expect(playoffProgress).toBeUndefined()
  })

  test('comes by series in the play-offs', () => {
    // In the play-offs the second part lists the stages and the third the series, separated by
    // "|". Each series starts with its teams and wins, followed by its matches.
    const { playoffProgress } = decodeLeagueSchedule(
      [
        '1^0!2^1',
        '1^首轮^7!4^总决赛^7^1',
        '甲^乙^4^2!20260601193000^-1^甲^乙^101^99^82767749|!20260603193000^0^丙^丁^^^82833285',
      ].join('$$'),
    )
    expect(playoffProgress?.itemList[1]).toEqual({ id: 4, name: '总决赛', number: 7, isSelected: true })
    // The second series begins with "!", so its info is empty and becomes undefined, but its match
    // is kept.
    expect(playoffProgress?.groupList).toMatchObject([
      { info: { firstTeamName: '甲', secondTeamWins: 2 }, matchList: [{ id: 82767749 }] },
      { info: undefined, matchList: [{ id: 82833285 }] },
    ])
  })

  test('shows the first period where none is marked, and is empty without any', () => {
    // No period carries a mark, so the first one listed, 3, is selected.
    expect(decodeLeagueSchedule('3!1$$2026-10$$')).toMatchObject({
      seasonPeriodList: [{ isSelected: true }, { isSelected: false }],
      monthProgress: { matchList: [] },
    })
    // Three empty parts are a valid empty answer, while a text without any separator is an error.
    expect(decodeLeagueSchedule('$$$$')).toEqual({ seasonPeriodList: [] })
    expect(() => decodeLeagueSchedule('')).toThrow()
  })
})

test('the figures of teams stay as they are written', () => {
  // Here a comma stands inside a period and "^" between periods. The row has 14 fields, the last
  // of which is the team's id.
  const { seasonPeriodList, teamTechList } = decodeTeamStatistics(
    '1,true^2,false$$甲^34^101.2^98.5^48.1%^36.0%^79.2%^44.0^26.1^5.2^7.3^13.9^18.4^64',
  )
  expect(seasonPeriodList[0]).toEqual({ type: regular, isSelected: true })
  // The id is taken off, so 13 figures remain, still as text: '48.1%' isn't turned into a number.
  expect(teamTechList).toMatchObject([{ teamId: 64, dataList: { length: 13, 0: '甲', 4: '48.1%' } }])
  expect(decodeTeamStatistics('$$')).toEqual({ seasonPeriodList: [], teamTechList: [] })
})

test('a player’s team is found by the place of the player’s row, also behind an empty row', () => {
  // The last part holds a pair of ids for each row, in the same order. Its second pair is empty,
  // like the second row of players.
  const { headerList, playerTechList } = decodePlayerStatistics(
    '1,true$$球员^球队^得分!阿洛^甲^612!!比多^乙^600!卡鲁^丙^9$$2048^64!^!2049^65',
  )
  expect(headerList).toEqual(['球员', '球队', '得分'])
  // The empty row is dropped only after the places are matched: the third row still gets the third
  // pair, 65. The fourth row has no pair, so its team id is 0.
  expect(playerTechList.map(({ teamId, dataList }) => [dataList[0], teamId])).toEqual([
    ['阿洛', 64],
    ['比多', 65],
    ['卡鲁', 0],
  ])
  expect(decodePlayerStatistics('$$$$')).toEqual({ seasonPeriodList: [], headerList: [], playerTechList: [] })
})
