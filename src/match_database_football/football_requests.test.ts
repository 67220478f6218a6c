/*
 * Checks the football database's requests against a test server: which address each one asks for,
 * and what becomes of the reply. Most tests follow one path: give the server an answer, call the
 * request function with the server's client, and compare the decoded model. The answers are mostly
 * built from the protobuf schemas, so decoding is tested along with the conversion. The index of
 * countries and leagues is plain text and is decoded without a server.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import { timestampFromDate } from '@bufbuild/protobuf/wkt'
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { TestServer } from '#/core/http/test_server.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { dataOrThrow, Failure, type Result } from '#/framework/vq/result.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { getCupContent } from '#/match_database_football/cup/cup_content.ts'
import { getLeaguePointsContent, LeaguePointsType } from '#/match_database_football/league/league_points.ts'
import { getLeagueScheduleContent } from '#/match_database_football/league/league_schedule.ts'
import {
  getTeamLetGoalList,
  getTeamOverUnderList,
  LeagueLineType,
} from '#/match_database_football/league/line_records.ts'
import { getShooterList } from '#/match_database_football/league/shooter_list.ts'
import { getPlayerInfo } from '#/match_database_football/player/player_info.ts'
import { getPlayerMatchData } from '#/match_database_football/player/player_matches.ts'
import { getPlayerYearTechStatsList } from '#/match_database_football/player/player_stats.ts'
import { CupScheduleSchema } from '#/match_database_football/protos/cup_pb.ts'
import { PlayerInfo2Schema } from '#/match_database_football/protos/player_info_pb.ts'
import { PlayerScheduleSchema } from '#/match_database_football/protos/player_schedule_pb.ts'
import { PlayerTecStatsSchema } from '#/match_database_football/protos/player_tec_stats_pb.ts'
import { PointsSchema } from '#/match_database_football/protos/points_pb.ts'
import { LeagueScheduleSchema, type ScheduleSchema } from '#/match_database_football/protos/schedule_pb.ts'
import { ShooterListSchema } from '#/match_database_football/protos/scorers_pb.ts'
import { decodeFootballDatabase } from '#/match_database_football/service/football_database_content.ts'

const { mandarin, cantonese, english } = LanguageType
const { all, home, away } = LeagueLineType

/**
 * Made anew before each test, so `asked` holds just the addresses of the test that is running.
 */
let server: TestServer
beforeEach(() => {
  server = new TestServer()
  vi.spyOn(console, 'warn').mockImplementation(() => {})
})

/**
 * The default language is Cantonese, which appears as `lang=1` in the addresses below.
 */
const at = (language = cantonese) => ({ language, leagueId: 8, season: '2026-2027' })
const league = 'apk/Phone/FBDataBase'

// The addresses are compared as whole strings, so the order of the query fields counts too. For
// the over-under list, `all` uses another path and sends no `ifHome`, while `away` sends
// `ifHome=false`.
test.each<[address: string, ask: () => Promise<Result<unknown>>]>([
  [
    `${league}/LeaguePoints.aspx?sclassid=8&season=2026-2027&lang=1&pointsKind=1`,
    () => getLeaguePointsContent(server.client, at(), LeaguePointsType.half),
  ],
  [
    `${league}/LeagueSchedules.aspx?sclassid=8&season=2026-2027&subid=3&round=7&lang=1`,
    () => getLeagueScheduleContent(server.client, at(), 3, 7),
  ],
  [
    `${league}/CupInfo.aspx?id=8&season=2026-2027&groupid=5&lang=1`,
    () => getCupContent(server.client, at(), 5),
  ],
  [`${league}/InfoShooterList.aspx?id=8&season=2026-2027&lang=1`, () => getShooterList(server.client, at())],
  [
    'api/info/leagueletgoal?id=8&season=2026-2027&lang=1&ifHome=true',
    () => getTeamLetGoalList(server.client, at(), home),
  ],
  [
    'apk/phone/fbdatabase/leagueou.aspx?id=8&season=2026-2027&lang=1',
    () => getTeamOverUnderList(server.client, at(), all),
  ],
  [
    'api/info/leagueou?id=8&season=2026-2027&lang=1&ifHome=false',
    () => getTeamOverUnderList(server.client, at(), away),
  ],
])('the request for %s fails when it is refused', async (address, ask) => {
  // The encoded message `{status: 3, message: 'no'}`.
  server.answer = Uint8Array.of(0x08, 3, 0x12, 2, 0x6e, 0x6f)
  // The promise resolves although the server refuses: the refusal comes back as a result with the
  // server's message.
  expect((await ask()).message).toBe('no')
  // One address in the list also means that a refused request isn't repeated.
  expect(server.asked).toEqual([address])
})

test('the index leaves out what can’t be read, and begins with the countries that are looked up most', () => {
  // The sections are joined by `$$`, records by `!` and fields by `^`. The flaws are deliberate:
  // an id that isn't a number, an empty record between two `!`, a missing image, an empty image
  // and a surplus field.
  const index = decodeFootballDatabase(
    [
      '0^国际赛事!1^欧洲!x^?',
      '10^1^瑞士!!53^1^德国^/53.svg!97^2^巴西^!54^1^西班牙^/54.svg^more',
      '1^53^英格兰星耀联赛^英星联^1^2026-2027,2025-2026!2^53^^杯^2^^/2.png!3^53^?^?^3^2026',
    ].join('$$'),
  )
  expect(index.continentList).toEqual([
    { id: 0, name: '国际赛事' },
    { id: 1, name: '欧洲' },
  ])
  // The reply's order is 10, 53, 97, 54. The last three move ahead in that same order, and 10 ends
  // up behind them. An empty image (97) and a missing one (10) both become undefined.
  expect(index.countryList.map(({ id, image }) => [id, image])).toEqual([
    [53, '/53.svg'],
    [97, undefined],
    [54, '/54.svg'],
    [10, undefined],
  ])
  // The second league sets `image` after the spread, which replaces the undefined from here. Its
  // empty full name becomes undefined and its empty seasons an empty list, while the third league
  // is left out.
  const shared = { countryId: 53, image: undefined }
  expect(index.leagueList).toEqual([
    {
      ...shared,
      id: 1,
      fullName: '英格兰星耀联赛',
      name: '英星联',
      type: 1,
      seasonList: ['2026-2027', '2025-2026'],
    },
    { ...shared, id: 2, fullName: undefined, name: '杯', type: 2, seasonList: [], image: '/2.png' },
  ])
  // Text without any `$$` must throw, or a notice sent in place of the data would pass for an
  // empty index.
  expect(() => decodeFootballDatabase('维护中')).toThrow()
})

describe('A league’s table', () => {
  // Needs an answer on the server first. `dataOrThrow` turns a failed result into an exception, so
  // a test stops there and not at a later comparison.
  const points = async (language = mandarin) =>
    dataOrThrow(await getLeaguePointsContent(server.client, at(language), LeaguePointsType.all))

  test('keeps the order of the conferences and says everything in the user’s language', async () => {
    server.answerWith(PointsSchema, {
      conferenceName: [
        { key: 2, value: '西部' },
        { key: 1, value: '东部' },
      ],
      cupQualitys: [{ color: '#123456', nameCn: '升级', nameEn: 'Up' }],
      teamPoints: [{ teamId: 19, name: '甲', totalPoints: 9, explainCn: '扣3分', explainEn: '3 off' }],
    })
    const content = await points()
    // 2 before 1 is the point of the check: an object with these numbers as its keys would list
    // them as 1, 2.
    expect(content.conferenceNames.map(({ key }) => key)).toEqual([2, 1])
    expect(content.teamPoints).toMatchObject([{ teamId: 19, points: 9, explain: '扣3分' }])
    const names = async (language: LanguageType) => (await points(language)).qualifyExplains[0]?.name
    // The answer has just a Chinese and an English name. Cantonese gets the Chinese one.
    expect([await names(cantonese), await names(english)]).toEqual(['升级', 'Up'])
  })

  // In Chinese the spaces in the text go, and a line break becomes a break tag with two wide
  // spaces. Inside a tag nothing may change. The title with a ">" in quotes proves that a tag
  // doesn't end at the first such sign. English keeps its spaces, and an empty rule becomes
  // undefined.
  test.each([
    [
      mandarin,
      '各队 双循环。\r\n <a href="/x" title="a > b">详 情</a>',
      '各队双循环。<br>&emsp;&emsp;<a href="/x" title="a > b">详情</a>',
    ],
    [english, 'Two rounds <b class="c">each</b>', 'Two rounds <b class="c">each</b>'],
    [cantonese, '', undefined],
  ])('in %s cleans the rules between their tags', async (language, rule, shown) => {
    // The language's number is the index of its rule. The other places hold "?", so a wrong index
    // would show up in the result.
    const rules = Array.from({ length: 5 }, (_, index) => (index === language ? rule : '?'))
    server.answerWith(PointsSchema, { sclassRule: rules })
    expect((await points(language)).rule).toBe(shown)
  })
})

describe('A round', () => {
  // The time is in seconds and a bigint. The model has a `Date`, so 1,800,000,000 is expected as
  // 1,800,000,000,000 milliseconds.
  const match = { id: 70, matchTime: 1_800_000_000n, homeTeam: '甲', awayTeam: '乙' }
  const round = async (...schedules: MessageInitShape<typeof ScheduleSchema>[]) => {
    server.answerWith(LeagueScheduleSchema, { schedules })
    return dataOrThrow(await getLeagueScheduleContent(server.client, at()))
  }
  const { end, notStarted, firstHalf } = FootballMatchStatus

  // None of these answers sets a score of the home team, so what is shown depends on the state and
  // on the away score. Before the start there is no score, unless the other team already has one:
  // with 2 for the away team the home team shows 0. The half-time score stays undefined in the
  // first half and is 0 at the end.
  test.each([
    [notStarted, {}, [undefined, undefined]],
    [notStarted, { awayScore: 2 }, [0, undefined]],
    [firstHalf, {}, [0, undefined]],
    [end, {}, [0, 0]],
  ])('in the state %i with %j shows the home team’s scores %j', async (matchState, scores, shown) => {
    const { matches, round: rounds } = await round({ ...match, ...scores, matchState })
    expect([matches[0]?.homeScore, matches[0]?.homeHalfScore, rounds]).toEqual([...shown, undefined])
  })

  test('leaves out a match in an unknown state', async () => {
    // State 99 is unknown, so match 70 is dropped without failing the whole round. Match 71 stays,
    // and its place 3 becomes the text "3".
    const { matches } = await round({ ...match, matchState: 99 }, { ...match, id: 71, homeOrder: 3 })
    expect(matches).toMatchObject([{ id: 71, homeRanking: '3', matchTime: new Date(1_800_000_000_000) }])
  })
})

test('a cup can be opened before its draw, and in a language that lacks a name', async () => {
  server.answerWith(CupScheduleSchema, {
    cupGroups: [{ id: 5, nameMap: { cn: '决赛' }, isSelected: true }],
    schedules: [{ sches: [{ id: 70 }] }],
  })
  // The group has no English name and takes the Chinese one. Missing ranks become an empty list, a
  // schedule without a name gets undefined, and teams without names show "-".
  expect(dataOrThrow(await getCupContent(server.client, at(english)))).toMatchObject({
    cupGroups: [{ id: 5, name: '决赛', isSelected: true }],
    rankGroups: [],
    scheduleGroups: [{ name: undefined, matches: [{ homeTeam: '-', awayTeam: '-' }] }],
  })
  // With neither an English name nor a "-" needed, the `cn` name wins over the `hk` one. The
  // second scorer has no name at all and shows "-".
  server.answerWith(ShooterListSchema, { details: [{ playerName: { cn: '阿洛', hk: '阿洛2' } }, {}] })
  const scorers = dataOrThrow(await getShooterList(server.client, at(english)))
  expect(scorers.map(({ playerName }) => playerName)).toEqual(['阿洛', '-'])
})

describe('A player', () => {
  test('is shown without what the servers don’t know, and with the latest transfer first', async () => {
    server.answerAlone(PlayerInfo2Schema, {
      baseInfo: { playerName: '阿洛', height: 180, birthDay: timestampFromDate(new Date(0)) },
      currentTeam: [{ teamId: 19, number: 0 }, { number: -1 }],
      transferInfo: [{ tranTeamName: 'first' }, { tranTeamName: 'second', money: 120.5 }],
    })
    const player = dataOrThrow(await getPlayerInfo(server.client, cantonese, 77))
    const { age, height, birthday, contractTime } = player.baseInfo
    // The birthday at time 0 must survive: a check for a truthy timestamp would lose it. The age
    // and the end of the contract aren't in the answer and become undefined, not 0.
    expect([age, height, birthday, contractTime]).toEqual([undefined, 180, new Date(0), undefined])
    // 0 is a valid number and is kept, while -1 means that there is none.
    expect(player.currentTeams.map(({ number }) => number)).toEqual([0, undefined])
    // The answer lists the transfers in the opposite order. An amount that isn't given is
    // undefined, so it can't be mistaken for a transfer for 0.
    expect(player.transfers).toMatchObject([
      { tranTeamName: 'second', money: 120.5, transferTime: undefined },
      { tranTeamName: 'first', money: undefined },
    ])
    expect(server.asked).toEqual(['pcf/bfmatch/api/info/fb/player?lang=1&playerId=77'])
  })

  test('keeps a match whose league isn’t listed', async () => {
    server.answerAlone(PlayerScheduleSchema, {
      leagues: [{ leagueId: 8, leagueNameShort: '杯' }],
      matchList: [{ leagueId: 8 }, { leagueId: 9, homeScore: 1 }],
    })
    const { matches } = dataOrThrow(await getPlayerMatchData(server.client, mandarin, 77))
    // League 9 isn't in the list, so its match gets an empty name and isn't dropped.
    expect(matches.map(({ leagueShortName }) => leagueShortName)).toEqual(['杯', ''])
  })

  test('has figures for all seasons together and for each', async () => {
    server.answerAlone(PlayerTecStatsSchema, {
      statsList: [
        { year: '0', stats: { startingCount: 3, points: 7.5, attack: { shoot: 4 } } },
        { year: '2026' },
      ],
    })
    const years = dataOrThrow(await getPlayerYearTechStatsList(server.client, mandarin, 77))
    // The round trip through JSON reduces the models to plain data and drops undefined values.
    // Year "0" stands for all seasons together, so that entry has no `year`. A season without
    // figures keeps an empty `normal` and has no `attack`.
    expect(JSON.parse(JSON.stringify(years))).toEqual([
      { normal: { startingCount: 3, points: 7.5 }, attack: { shoot: 4 } },
      { year: '2026', normal: {} },
    ])
  })
})

test('a server that never answers is given up', async () => {
  // The fake clock must be in place before the request starts, or its time limit would run on the
  // real one.
  vi.useFakeTimers()
  // `until` has to return this same client, because the request would otherwise go through another
  // object and miss the mock of `getFromBytes` below.
  vi.spyOn(server.client, 'until').mockReturnValue(server.client)
  vi.spyOn(server.client, 'getFromBytes').mockReturnValue(new Promise(() => {}))
  // Not awaited yet: the reply never comes, and the clock is moved only by the next line, so
  // waiting here would hang.
  const asked = getShooterList(server.client, at())
  await vi.advanceTimersByTimeAsync(15_000)
  // After 15 seconds the request must have ended by itself, with a `Failure` as its result and not
  // with an exception.
  expect(await asked).toBeInstanceOf(Failure)
  vi.useRealTimers()
})
