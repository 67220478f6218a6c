import { beforeEach, describe, expect, test, vi } from 'vitest'
import { TestServer } from '#/core/http/test_server.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { dataOrThrow, Failure } from '#/framework/vq/result.ts'
import { BasketballLeagueModel } from '#/match/model/league_model.ts'
import { SelectedLeagueService } from '#/match/service/selected_league_service.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import { BasketballScheduleListType } from '#/match/type/basketball_schedule_list_type.ts'
import {
  BasketballDateLeagues_Kind,
  BasketballDateLeaguesSchema,
  BasketballDateSchedulesSchema,
} from '#/match_score_basketball/protos/match_score_basketball_pb.ts'
import { MatchScoreBasketballRemoteService } from '#/match_score_basketball/service/match_score_basketball_remote_service.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

const { all, hot, jc, nba, cba, custom } = BasketballScheduleListType
const { mandarin, cantonese, crown, english } = LanguageType
const { asian, overUnder, europe } = OddsType

let server: TestServer
let service: MatchScoreBasketballRemoteService

beforeEach(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  server = new TestServer()
  const selectedLeagues = new SelectedLeagueService(memoryStorage(), 'leagues', BasketballLeagueModel)
  await selectedLeagues.add({ id: 5, shortName: 'CBA' })
  service = new MatchScoreBasketballRemoteService(server.client, selectedLeagues)
})

describe('The live list', () => {
  const match = (id: number, leagueId: number) =>
    `${id}^${leagueId}^^20240105200000^0^^主^客${'^'.repeat(26)}`
  const list = `NBA^1^1!CBA^5^1!欧篮^9^0$$${match(1, 1)}!${match(2, 5)}!${match(3, 1)}!${match(4, 9)}`

  test.each([
    [all, 'txt/phone/lqscore/schedule_1_0.txt', [1, 2, 3, 4]],
    [hot, 'txt/phone/lqscore/schedule_1_1.txt', [1, 2, 3, 4]],
    [jc, 'apk/phone/lqschedule.aspx?lang=1&type=2', [1, 2, 3, 4]],
    [nba, 'txt/phone/lqscore/schedule_1_1.txt', [1, 3]],
    [cba, 'txt/phone/lqscore/schedule_1_1.txt', [2]],
    [custom, 'txt/phone/lqscore/schedule_1_0.txt', [1, 2, 3, 4]],
  ])('%i is asked for at %s', async (listType, address, expected) => {
    server.answer = list
    const { schedules, isCutShort } = dataOrThrow(await service.getLiveScore(cantonese, listType))
    expect([schedules.map(({ match }) => match.id), isCutShort]).toEqual([expected, false])
    expect(server.asked).toEqual([address])
    server.answer = list.slice(0, -9)
    expect(dataOrThrow(await service.getLiveScore(cantonese, listType)).isCutShort).toBe(true)
  })

  test('counts the matches of its leagues, and has no names of its own for some languages', async () => {
    server.answer = list
    const leaguesOf = async (listType: BasketballScheduleListType) =>
      dataOrThrow(await service.getLiveScoreLeagueList(crown, listType)).map(({ id, count }) => [id, count])
    expect(await leaguesOf(all)).toEqual([
      [1, 2],
      [5, 1],
      [9, 1],
    ])
    expect(await leaguesOf(custom)).toEqual([[5, 1]])
    expect(server.asked[0]).toBe('txt/phone/lqscore/schedule_0_0.txt')
    expect(await service.getLiveScore(english, all)).toBeInstanceOf(Failure)
  })
})

test('The odds of the lottery come in sections by kind; one that is empty hides no other', async () => {
  server.answer = '1001^a^b^c^1.6^2.2$1001^a^b^c^1.85^1.95^-5.5!7^a^b^c^1.8^2^1.5'
  expect(dataOrThrow(await service.getLiveOdds(0))).toEqual([
    {
      scheduleId: 1001,
      companyId: 0,
      oddsList: [
        { oddsType: asian, handicap: -5.5, firstOdds: 1.85, secondOdds: 1.95 },
        { oddsType: europe, firstOdds: 1.6, secondOdds: 2.2 },
      ],
    },
    {
      scheduleId: 7,
      companyId: 0,
      oddsList: [{ oddsType: asian, handicap: 1.5, firstOdds: 1.8, secondOdds: 2 }],
    },
  ])
  server.answer = '$600001^1.83^1.87^-5.5$600001^1.78^1.92^212.5'
  const [change] = dataOrThrow(await service.getLiveOddsChange(0))
  expect(change!.oddsList).toEqual([
    { oddsType: asian, handicap: -5.5, firstOdds: 1.83, secondOdds: 1.87 },
    { oddsType: overUnder, handicap: 212.5, firstOdds: 1.78, secondOdds: 1.92 },
  ])
  expect(server.asked).toEqual(['txt/phone/odds/odds_jc_lq.txt', 'txt/phone/odds/oddsChange_jc_lq.txt'])
})

describe('The matches of a day', () => {
  const day = new Date('2024-01-05T13:00:00+08:00').getTime()
  const leagueOf = (id: number) => ({ id, shortName: `${id}`, isLevel1: id === 1 })
  const odds = { homeOdds: 1.5, drawOdds: 2.5, awayOdds: 2 }
  const match = {
    id: 1,
    league: leagueOf(1),
    homeTeam: { name: '主' },
    awayTeam: { name: '客' },
    asian: odds,
    jcWl: odds,
  }
  const scheduleOf = async (fields: object, language = mandarin, companyId = 3) => {
    server.answerWith(BasketballDateSchedulesSchema, { matches: [{ ...match, ...fields }] })
    return dataOrThrow(await service.getSchedule({ day, listType: all }, language, companyId))[0]!
  }

  test.each([
    [all, '', [1, 2, 3]],
    [hot, '', [1]],
    [jc, '&kind=1', [1, 2, 3]],
    [nba, '', [1]],
    [cba, '', [2]],
    [custom, '', [2]],
  ])('in list %i are asked for and cut to it', async (listType, kind, expected) => {
    const matches = [1, 5, 9].map((id, index) => ({ ...match, id: index + 1, league: leagueOf(id) }))
    server.answerWith(BasketballDateSchedulesSchema, { matches })
    const schedules = dataOrThrow(await service.getSchedule({ day, listType }, crown, 0))
    expect(schedules.map(({ match }) => match.id)).toEqual(expected)
    const query = `lang=2&ver=2&begintime=1704430800&endtime=1704517200&companyid=-1${kind}`
    expect(server.asked).toEqual([`apk/phone/basketball/lqschedulebydate.aspx?${query}`])
  })

  const { notStarted, second, halftime, end, postpone } = BasketballMatchStatus
  const none = undefined
  test.each([
    [notStarted, {}, [none, none, none, none]],
    [postpone, { score: 2 }, [2, none, none, none]],
    [second, {}, [0, 0, none, '05:00']],
    [second, { score2: 3 }, [0, 0, 3, '05:00']],
    [halftime, {}, [0, 0, none, none]],
    [end, {}, [0, 0, none, none]],
  ])('in status %i with %j show points and clock as %j', async (matchState, homeTeam, expected) => {
    const { match } = await scheduleOf({ matchState, homeTeam, remainTime: '05:00' })
    expect([match.homeScore, match.stHomeScore, match.ndHomeScore, match.remainTimeString]).toEqual(expected)
    expect(match.awayScore === undefined).toBe(match.homeScore === undefined)
  })

  test('are listed without a league too', async () => {
    expect((await scheduleOf({ league: undefined })).league).toMatchObject({ id: 0, shortName: '' })
  })

  test('speak the language, and have the odds of the bookmaker or of the lottery', async () => {
    const fields = {
      textLive: '加时',
      textLiveEn: 'OT',
      homeTeam: { rank: { 0: '西2', 4: 'W2' } },
      singleMap: { 1: true },
    }
    expect(await scheduleOf(fields)).toMatchObject({
      match: { explain: '加时', homeRanking: '西2', isJcSinglePass: true, isRqSinglePass: undefined },
      odds: {
        companyId: 3,
        oddsList: [{ oddsType: asian, handicap: 2.5, firstOdds: 1.5, secondOdds: 2 }, {}, {}],
      },
    })
    expect(await scheduleOf(fields, english, 0)).toMatchObject({
      match: { explain: 'OT', homeRanking: 'W2' },
      odds: { companyId: 0, oddsList: [{}, { oddsType: europe, firstOdds: 1.5, secondOdds: 2 }, {}] },
    })
  })

  test('are narrowed to leagues', async () => {
    const { ALL, JING_CAI } = BasketballDateLeagues_Kind
    const leagueList = [{ kind: ALL, leagues: [leagueOf(1), leagueOf(5)] }]
    server.answerWith(BasketballDateLeaguesSchema, { leagueList })
    const idsOf = async (listType: number) =>
      dataOrThrow(await service.getScheduleLeagueList({ day, listType }, mandarin)).map(({ id }) => id)
    expect([await idsOf(all), await idsOf(custom), await idsOf(jc)]).toEqual([[1, 5], [5], []])
    server.answerWith(BasketballDateLeaguesSchema, {
      leagueList: [{ kind: JING_CAI, leagues: [leagueOf(1)] }],
    })
    expect(await idsOf(jc)).toEqual([1])
    expect(server.asked.at(-1)).toMatch(/\?ver=2&lang=0&datatype=1&begintime=\d+&endtime=\d+&kind=1$/)
  })
})
