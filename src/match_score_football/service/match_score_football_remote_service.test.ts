/*
 * Checks the football remote service against a fake server that hands back a prepared answer and
 * records the addresses it was asked for. Most tests set `server.answer` or `answerWith`, call one
 * method, and compare both the decoded models and the list in `server.asked`. The selected leagues
 * are real but kept in memory, with league 8 as the single chosen one, and the custom lists depend
 * on that. Server and service are created anew before each test, so recorded addresses do not
 * carry over.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { TestServer } from '#/core/http/test_server.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { dataOrThrow, Failure } from '#/framework/vq/result.ts'
import { FootballLeagueModel } from '#/match/model/league_model.ts'
import { SelectedLeagueService } from '#/match/service/selected_league_service.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'
import {
  ConditionFilterSchema,
  DateLeagues_Kind,
  DateLeaguesSchema,
  DateSchedulesSchema,
} from '#/match_score_football/protos/match_score_football_pb.ts'
import { MatchScoreFootballRemoteService } from '#/match_score_football/service/match_score_football_remote_service.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

const { all, hot, zc, jc, bd, custom, euroCup } = FootballScheduleListType
const { mandarin, cantonese, english } = LanguageType

let server: TestServer
let service: MatchScoreFootballRemoteService

beforeEach(async () => {
  // Keeps warnings out of the test output, since some answers below are malformed on purpose.
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  server = new TestServer()
  const selectedLeagues = new SelectedLeagueService(memoryStorage(), 'leagues', FootballLeagueModel)
  // League 8 is the one the user has chosen. Tests of the custom list expect just the matches or
  // leagues with this id.
  await selectedLeagues.add({ id: 8, shortName: '德甲' })
  service = new MatchScoreFootballRemoteService(server.client, selectedLeagues)
})

// Each row holds the list type, the number in the file name, the text before the leagues, and the
// ids expected back. Custom shares file 0 with the full list and comes back whole, while the euro
// cup shares file 1 with the hot list and is cut to league 67, which leaves match 2.
test.each([
  [all, 0, '', [1, 2]],
  [hot, 1, '', [1, 2]],
  [zc, 2, '20240105$$', [1, 2]],
  [jc, 3, '20240105$$', [1, 2]],
  [bd, 4, '20240105$$', [1, 2]],
  [custom, 0, '', [1, 2]],
  [euroCup, 1, '', [2]],
])(
  'The live list %i is file %i, and what it begins with is left out',
  async (listType, kind, head, expected) => {
    // A match record is split by `^`, and the 32 trailing separators stand for empty fields, so
    // the record has its full length.
    const match = (id: number, leagueId: number) =>
      `${id}^${leagueId}^0^20240105193000^^主^客${'^'.repeat(32)}`
    const leagues = '英超^36^1^^1^英格兰^1!欧洲杯^67^1^^1^欧洲^1'
    const list = `${head}${leagues}$$${match(1, 36)}!${match(2, 67)}`
    server.answer = list
    const { schedules, isCutShort } = dataOrThrow(await service.getLiveScore(cantonese, listType))
    expect([schedules.map(({ match }) => match.id), isCutShort]).toEqual([expected, false])
    expect(server.asked).toEqual([`txt/phone/schedule_1_${kind}.txt`])
    // Drops the last nine separators, so the final record ends too early. The matches are still
    // returned, but marked as cut short.
    server.answer = list.slice(0, -9)
    expect(dataOrThrow(await service.getLiveScore(cantonese, listType)).isCutShort).toBe(true)
    // The same answer is refused for English, whatever the list type, and the refusal arrives as a
    // `Failure` and not as an exception.
    expect(await service.getLiveScore(english, listType)).toBeInstanceOf(Failure)
  },
)

test('Each source has its odds, and those that have moved, in files of its own', async () => {
  // Fields five to eight give handicap -1 and the odds 2.1, 3.3 and 2.9. The second entry of the
  // result has a type but no numbers, and the closing `!` does not produce another match.
  server.answer = '7^^^^-1^2.1^3.3^2.9^more!'
  expect(dataOrThrow(await service.getLiveOdds(0))).toEqual([
    {
      scheduleId: 7,
      companyId: 0,
      oddsList: [
        {
          oddsType: OddsType.asian,
          handicap: -1,
          firstOdds: 2.1,
          drawOdds: 3.3,
          secondOdds: 2.9,
          isJc: true,
        },
        { oddsType: OddsType.europe },
      ],
    },
  ])
  // A handicap of 0 is left out of the first result, and so are the `-` and the empty field of the
  // second. `toEqual` treats a missing property and an undefined one alike.
  server.answer = '123^0^1.85^3.1^4.2!9^-1^1.85^-^'
  expect(dataOrThrow(await service.getLiveOdds(-600)).map(({ oddsList }) => oddsList)).toEqual([
    [{ oddsType: OddsType.asian, firstOdds: 1.85, drawOdds: 3.1, secondOdds: 4.2, isBd: true }],
    [{ oddsType: OddsType.asian, handicap: -1, firstOdds: 1.85, isBd: true }],
  ])
  // An empty answer is enough from here on, because the remaining calls are made just to record
  // their addresses.
  server.answer = ''
  for (const companyId of [0, -600, 3]) await service.getLiveOddsChange(companyId)
  await service.getLiveOdds(3)
  await service.getLiveScoreChange(mandarin)
  await service.getLiveScoreChange(english)
  expect(server.asked).toEqual([
    'txt/phone/txt/odds_jc.txt',
    'txt/phone/odds/odds_beidan.txt',
    'txt/phone/txt/change_jc.txt',
    'txt/phone/odds/oddschange_beidan.txt',
    'txt/phone/ch_goal3.xml',
    'txt/phone/goal3.xml',
    'txt/phone/livechange.txt',
    'txt/phone/livechange_en.txt',
  ])
})

// Covers the two forms of the event feed: the full one with team ids, and the one for changes
// without them.
test('What happens in a match comes whole, and then what is new', async () => {
  const goal = { teamId: 19, minute: 12, dataType: 3, eventType: 1 }
  // An event reads index, data type, team, event type, minute. So `1,3,19,1,12` becomes key
  // `t:3_i:1` for team 19 in minute 12. The broken record `oops` is skipped without spoiling the
  // rest, and match 5, which was asked for but not answered, is simply absent.
  server.answer = '2400001^^^^19^24^^^1^^^v7!!!!1,3,19,1,12^2,7,24,0,18$oops$'
  expect(dataOrThrow(await service.getSimpleProcess([2400001, 5]))).toEqual([
    {
      scheduleId: 2400001,
      homeTeamId: 19,
      awayTeamId: 24,
      version: 'v7',
      status: FootballMatchStatus.firstHalf,
      events: [
        { key: 't:3_i:1', ...goal },
        { key: 't:7_i:2', teamId: 24, minute: 18 },
      ],
    },
  ])
  // In the changes feed the status is the fourth field and the version the sixth, and the events
  // follow after two `!` instead of four.
  server.answer = '2400001^^^1^^v7!!1,3,19,1,12'
  expect(dataOrThrow(await service.getSimpleProcessChange([2400001]))).toEqual([
    { scheduleId: 2400001, version: 'v7', status: 1, events: [{ key: 't:3_i:1', ...goal }] },
  ])
  expect(server.asked).toEqual([
    'txt/flashdata/get?convert=3&id=2400001%2C5',
    'txt/flashdata/get?chid=2400001',
  ])
})

describe('The matches of a day', () => {
  // The range asked for starts at this very moment and not at midnight: 1704421800 is 10:30 at
  // +08:00, and the end is 86400 seconds later.
  const day = new Date('2024-01-05T10:30:00+08:00').getTime()
  const team = { id: 1, name: '主', score: 0, cornerKicksNumber: '5', rankStr: { 0: '英超3', 1: '' } }
  const odds = { homeOdds: 1.5, drawOdds: -0.25, awayOdds: 2.5, polyGoal: -1 }
  const match = {
    id: 1,
    leagueId: 36,
    matchState: 0,
    homeTeam: team,
    guestTeam: team,
    asian: odds,
    jcSf: odds,
  }
  const leagues = [
    { id: 36, shortName: '英超', isLevel1: true },
    { id: 8, shortName: '德甲' },
    { id: 67, shortName: '欧洲杯' },
  ]
  // One match per league, so the ids tell which league passed a filter. Match 4 belongs to league
  // 5, which is not among the leagues, and it is therefore missing from each expected list.
  const matches = [
    match,
    { ...match, id: 2, leagueId: 8 },
    { ...match, id: 3, leagueId: 67 },
    { ...match, id: 4, leagueId: 5 },
  ]

  test.each([
    [all, 0, [1, 2, 3]],
    [hot, 0, [1]],
    [zc, 1, [1, 2, 3]],
    [jc, 2, [1, 2, 3]],
    [bd, 3, [1, 2, 3]],
    [custom, 0, [2]],
    [euroCup, 0, [3]],
  ])('in list %i are asked for by kind %i and cut to it', async (listType, kind, expected) => {
    // The last argument 1 does not stop these matches from being read. With an empty reply, as in
    // a later test, it leads to a failure.
    server.answerWith(DateSchedulesSchema, { matches, leagues }, 1)
    const schedules = dataOrThrow(await service.getSchedule({ day, listType }, cantonese, 3))
    expect(schedules.map(({ match }) => match.id)).toEqual(expected)
    expect(server.asked).toEqual([
      `apk/phone/scheduleByDate.aspx?subversion=4&kind=${kind}&beginTime=1704421800&endTime=1704508200&lang=1&companyid=3`,
    ])
  })

  const scoreless = [undefined, undefined, undefined]
  // The expected triples are score, half-time score and corners. A score of 0 is hidden before the
  // start and in a match that was cancelled or cut, but 2 is shown even before the start.
  test.each([
    [FootballMatchStatus.notStarted, 0, scoreless],
    [FootballMatchStatus.notStarted, 2, [2, undefined, undefined]],
    [FootballMatchStatus.cancel, 0, scoreless],
    [FootballMatchStatus.cut, 0, [undefined, 1, 5]],
    [FootballMatchStatus.firstHalf, 0, [0, undefined, 5]],
    [FootballMatchStatus.end, 0, [0, 1, 5]],
  ])(
    'in status %i with the score %i show score, half-time score and corners as %j',
    async (matchState, score, expected) => {
      // The half-time score is 1 in each row, so where the expected value is undefined, the status
      // has hidden it.
      const homeTeam = { ...team, score, halfScore: 1 }
      server.answerWith(DateSchedulesSchema, { matches: [{ ...match, matchState, homeTeam }], leagues })
      const [schedule] = dataOrThrow(await service.getSchedule({ day, listType: all }, mandarin, 3))
      const { homeScore, homeHalfScore, homeCornerKick, homeRanking } = schedule!.match
      expect([homeScore, homeHalfScore, homeCornerKick]).toEqual(expected)
      expect(homeRanking).toBe('英超3')
    },
  )

  test('have the odds of the bookmaker, or of the lottery', async () => {
    server.answerWith(DateSchedulesSchema, { matches: [match], leagues })
    const oddsOf = async (companyId: number) => {
      const [schedule] = dataOrThrow(await service.getSchedule({ day, listType: all }, mandarin, companyId))
      return schedule!.odds
    }
    // For a bookmaker the middle number -0.25 is the handicap. For company 0 the same number is
    // the draw odds, and the handicap comes from `polyGoal`, which is -1.
    expect(await oddsOf(3)).toMatchObject({
      companyId: 3,
      oddsList: [{ handicap: -0.25, firstOdds: 1.5, secondOdds: 2.5 }, {}, {}],
    })
    expect(await oddsOf(0)).toMatchObject({
      companyId: 0,
      oddsList: [{ handicap: -1, firstOdds: 1.5, drawOdds: -0.25, secondOdds: 2.5, isJc: true }, {}],
    })
    // Company 0 is sent to the server as -1, while the returned odds still carry 0.
    expect(server.asked.at(-1)).toMatch(/companyid=-1$/)
  })

  test('are a failure when the server refuses, or none can be read', async () => {
    server.answerWith(DateSchedulesSchema, {}, 1)
    const query = { day, listType: all }
    expect(await service.getSchedule(query, mandarin, 3)).toMatchObject({ message: '维护中' })
    // The match has no league in this reply, so nothing can be read and the result is a failure
    // instead of an empty list.
    server.answerWith(DateSchedulesSchema, { matches: [match] })
    expect(await service.getSchedule(query, mandarin, 3)).toBeInstanceOf(Failure)
  })

  test('are narrowed to leagues by kind, the chosen ones in the custom list', async () => {
    // Kinds that the reply lacks become empty lists, as the two empty arrays in the expectations
    // show.
    const leaguesInKind = [
      { kind: DateLeagues_Kind.JING_CAI, leagues: leagues.slice(0, 1) },
      { kind: DateLeagues_Kind.ALL, leagues },
    ]
    server.answerWith(DateLeaguesSchema, { leaguesInKind })
    const idsOf = async (listType: number) => {
      const lists = dataOrThrow(await service.getScheduleLeagueAndCountryList({ day, listType }, mandarin))
      const { allLeagueList, zcLeagueList, jcLeagueList, bdLeagueList } = lists
      return [allLeagueList, zcLeagueList, jcLeagueList, bdLeagueList].map((list) => list.map(({ id }) => id))
    }
    expect(await idsOf(all)).toEqual([[36, 8, 67], [], [36], []])
    // Choosing the custom list cuts the list of all leagues to league 8 and leaves the others as
    // they are.
    expect(await idsOf(custom)).toEqual([[8], [], [36], []])
    expect(server.asked[0]).toBe(
      'apk/phone/scheduleByDate.aspx?subversion=4&beginTime=1704421800&endTime=1704508200&leagueList=1&lang=0',
    )
  })
})

test('The live list is narrowed to leagues, countries, lines and conditions', async () => {
  // The `$` signs separate sections: the leagues come first, the countries last. With the custom
  // list just league 8 remains, while the country is kept.
  server.answer = '英超^36^1^4!德甲^8^1^2$$$$$$$$1^英格兰^4'
  const lists = dataOrThrow(await service.getLiveScoreLeagueAndCountryList(mandarin, custom))
  expect(lists.allLeagueList.map(({ id }) => id)).toEqual([8])
  expect(lists.countryList).toHaveLength(1)
  server.answer = '-0.5^1,2$$'
  expect(dataOrThrow(await service.getLiveScoreOddsFilterList()).letGoalList).toHaveLength(1)
  const option = { title: '三连胜', matches: [{ id: 5 }, { id: 6 }] }
  server.answerWith(ConditionFilterSchema, { itemFilters: [{ title: '主队', options: [option] }] })
  expect(dataOrThrow(await service.getLiveScoreConditionFilterList(mandarin, jc))).toEqual([
    { title: '主队', options: [{ title: '三连胜', scheduleIds: [5, 6] }] },
  ])
  // The condition filter uses the numbers of the live list, so this list is 3 here although the
  // schedule of a day asks for it as 2.
  expect(server.asked).toEqual([
    'apk/Phone/RefreshAspx/ZqItemSelect.aspx?lang=0',
    'txt/phone/filter/oddsfilter.txt',
    'apk/Phone/RefreshAspx/MatchConditionFilter.aspx?lang=0&mt=3',
  ])
})
