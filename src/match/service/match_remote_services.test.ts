/*
 * Checks the remote services of matches against a fake server: which requests leave the device,
 * and what becomes of good, partly readable and bad replies. One server, push service and remote
 * service are shared by the tests; each test sets `server.answer` before a call and afterwards
 * looks at `server.sent`. The last test adds fake timers to follow the polling of
 * `PublishInfoService` through success, failure and disposal.
 */
import { createHash } from 'node:crypto'
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { buildSettings } from '#/core/config/build_settings.ts'
import type { IPushService } from '#/core/contract/push_service.ts'
import { HttpResponseException } from '#/core/http/http_errors.ts'
import { TestServer } from '#/core/http/test_server.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { MatchFavorites_CompareResponseSchema } from '#/match/protos/match_favorites_pb.ts'
import { RecommendScheduleListSchema } from '#/match/protos/recommend_schedule_pb.ts'
import { MatchRemoteService } from '#/match/service/match_remote_service.ts'
import { PublishInfoService } from '#/match/service/publish_info_service.ts'
import {
  createMatchBasketballRemoteService,
  createMatchFootballRemoteService,
} from '#/match/service/schedule_remote_service.ts'

const { football, basketball } = SportsType

const server = new TestServer()
/**
 * A bare object with the one field that the service reads. The tests change it in place, which
 * works because the service reads the id anew on each call.
 */
const pushService = { appUserId: undefined } as IPushService
const remoteService = new MatchRemoteService(server.client, pushService)

beforeEach(() => {
  // Empties the shared list in place, so indexes such as `sent[0]` refer to the current test. The
  // answer is not reset, so each test has to set its own.
  server.sent.length = 0
  pushService.appUserId = undefined
  // Mutes warnings, as several tests feed in replies that cannot be read.
  vi.spyOn(console, 'warn').mockImplementation(() => {})
})
afterEach(() => {
  // Done here and not at the end of the test with the fake clock, so that real timers return even
  // when an expectation there fails.
  vi.useRealTimers()
})

/**
 * Gives undefined for a failure, so that an unexpected one shows up as a failed comparison.
 */
const dataOf = <T>(result: Result<T>): T | undefined => (result instanceof Success ? result.data : undefined)

const publish = (...schedules: { sportType: number; scheduleId: number; articleNum?: number }[]) =>
  server.answerWith(RecommendScheduleListSchema, { schedules })

describe('The match servers', () => {
  test('name the top leagues and the bookmakers', async () => {
    // "top" and the empty entry are no numbers and must vanish without failing the whole list.
    server.answer = '12,top,,34'
    expect(await remoteService.getTopLeagueIds(basketball)).toEqual(new Success([12, 34]))
    server.answer = '3^皇冠^1^1^0'
    const companies = await remoteService.getLiveScoreOddsCompanyList(LanguageType.cantonese, football)
    expect(companies).toEqual(new Success([{ id: 3, name: '皇冠' }]))
    // Also fixes the numbers sent: 2 for basketball, 1 for football and 1 for Cantonese.
    expect(server.sent.map(({ uri }) => uri)).toEqual([
      'https://api.example/info/GetTopSclass?sportType=2',
      'https://api.example/info/company?lang=1&sportType=1',
    ])
  })

  // One row without a user who follows and one with a user who unfollows, so both texts for the
  // user and both codes are covered.
  test.each([
    [undefined, true, 'null', '1'],
    [900001, false, '900001', '2'],
  ])(
    'are told by the device %s that a match is followed: %s',
    async (appUserId, isFollowed, userID, writh) => {
      pushService.appUserId = appUserId
      server.answer = 'Y'
      expect(await remoteService.setIsFollowMatch(football, 100, isFollowed)).toEqual(new Success())
      // Recomputes the signature independently of `signRequest`: match, user, code, sport and
      // salt, joined without separators. In the first row the text begins with "100null11".
      const signature = createHash('md5')
        .update(`100${userID}${writh}1${buildSettings.requestSalt}`)
        .digest('hex')
      expect(server.sent[0]).toMatchObject({ method: 'POST', body: undefined })
      expect(server.sent[0]!.uri).toBe(
        `https://api.example/Match/FocusMatch?matchID=100&userID=${userID}&writh=${writh}&sportKind=1&signMsg=${signature}`,
      )
      // Differs from the accepted reply in case alone, and must still be a refusal.
      server.answer = 'y'
      const refused = await remoteService.setIsFollowMatch(football, 100, isFollowed)
      expect((refused as Failure).error).toBeInstanceOf(HttpResponseException)
    },
  )

  test('keep a note, and delete it when it is empty', async () => {
    server.answer = '{"Result":true}'
    expect(await remoteService.updateFavoriteNote('看好主队', 100, football, 7)).toEqual(new Success())
    // The empty text must reach the delete endpoint and not store an empty note. Using basketball
    // here shows that the sport is passed on as well.
    await remoteService.updateFavoriteNote('', 100, basketball, 7)
    expect(server.sent.map(({ uri, body }) => [uri, body])).toEqual([
      [
        'https://api.example/ScheduleReview/UpsertNote',
        { SportsKind: 1, UserID: 7, ScheduleID: 100, NoteContent: '看好主队' },
      ],
      ['https://api.example/ScheduleReview/DeleteNote', { SportsKind: 2, UserID: 7, ScheduleIDs: 100 }],
    ])
  })
})

test('The favourites are compared and sent as messages, and fetched and deleted by their keys', async () => {
  // The space in the key is deliberate: it shows below that the key is encoded when it becomes
  // part of the query.
  server.answerWith(MatchFavorites_CompareResponseSchema, { downloadKeys: ['a b'] })
  const favorites = await remoteService.compareFavorites({ userId: 7, idTimes: [{ scheduleId: 5 }] })
  expect(dataOf(favorites)?.downloadKeys).toEqual(['a b'])
  await remoteService.downloadFavorites('a b', basketball, 7)
  // From here on the replies are read as JSON, so the protobuf answer used so far has to be
  // replaced.
  server.answer = '{"Result":true}'
  expect(await remoteService.uploadFavorites({ userId: 7 })).toEqual(new Success())
  await remoteService.deleteFavorites([5, 6], football, 7)
  const address = 'https://api.example/ScheduleReview'
  // The messages are compared byte by byte, so a change to a field's number or type in the schema
  // would fail here. The download sends no body and carries everything in its query.
  expect(server.sent.map(({ method, uri, body }) => [method, uri, body])).toEqual([
    ['POST', `${address}/Compare`, Uint8Array.of(8, 7, 26, 2, 8, 5)],
    ['GET', `${address}/PullByKey?sportskind=2&userid=7&key=a+b`, undefined],
    ['POST', `${address}/Push`, Uint8Array.of(8, 7)],
    ['POST', `${address}/Delete`, { SportsKind: 1, UserID: 7, ScheduleIDs: '5,6' }],
  ])
})

describe('Matches by id', () => {
  // Builds a match record with just the fields that matter here; the repeated separators stand for
  // the many empty fields at its end. The status can be varied, because a status of 6 makes a
  // match unreadable.
  const footballMatch = (id: number, status = 0) =>
    `${id}^36^${status}^20240105193000^^主^客${'^'.repeat(32)}`
  // Puts one league in front of the matches, which are joined with "!".
  const footballReply = (...matches: string[]) => `$$英超^36^1^^1^英格兰^1$$${matches.join('!')}`

  test('come with a note of those that cannot be read', async () => {
    const service = createMatchFootballRemoteService(server.client)
    server.answer = footballReply(footballMatch(5, 6), footballMatch(15))
    // Three different fates: 15 is readable, 5 comes with the unreadable status 6, and 1 is not in
    // the reply at all. Just 5 is reported as unreadable; a match that the server leaves out
    // appears in neither list.
    const list = dataOf(await service.getScheduleList(LanguageType.crown, [15, 5, 1]))
    expect(list?.schedules.map(({ match }) => match.id)).toEqual([15])
    expect(list?.unreadableIds).toEqual([5])
    expect(server.sent[0]!.uri).toMatch(/\/apk.*\/phone\/schedule\.aspx$/)
    expect(server.sent[0]!.body).toEqual({ lang: LanguageType.crown, matchids: '15,5,1' })

    // An empty reply is a failure and not an empty list, so a caller can tell it from a reply
    // whose matches were all unreadable.
    server.answer = ''
    expect(await service.getScheduleList(LanguageType.crown, [1])).toBeInstanceOf(Failure)
    // A reply with nothing but an unreadable match still succeeds, with no schedules and the id
    // noted.
    server.answer = footballReply(footballMatch(5, 6))
    const unreadable = dataOf(await service.getScheduleList(LanguageType.crown, [5]))
    expect(unreadable).toEqual({ schedules: [], unreadableIds: [5] })
    // The same kind of record that was read for `LanguageType.crown` above must fail when asked
    // for in English.
    server.answer = footballReply(footballMatch(15))
    expect(await service.getScheduleList(LanguageType.english, [15])).toBeInstanceOf(Failure)
  })

  test('have no names of their own in basketball', async () => {
    server.answer = `NBA^1^1$$9^1^^20240105200000^0^^主^客${'^'.repeat(26)}`
    const service = createMatchBasketballRemoteService(server.client)
    const list = dataOf(await service.getScheduleList(LanguageType.crown, [9]))
    expect(list?.schedules[0]?.league.shortName).toBe('NBA')
    expect(server.sent[0]!.uri).toMatch(/\/phone\/lqschedule\.aspx$/)
    // The call asks for `crown`, yet the request goes out with `mandarin`: basketball replaces
    // this language before it sends.
    expect(server.sent[0]!.body).toEqual({ lang: LanguageType.mandarin, matchids: '9' })
  })
})

test('Which matches experts write about is known anew every minute, and kept when a request fails', async () => {
  // Must come before the service is created, so that its timers run on the fake clock.
  vi.useFakeTimers()
  // The second entry has the sport number 9, which is not known, and no article count; it must not
  // appear in the list.
  publish({ sportType: 2, scheduleId: 5, articleNum: 3 }, { sportType: 9, scheduleId: 6 })
  const service = new PublishInfoService(remoteService, { d: () => {}, e: () => {} })
  const first = { sportsType: basketball, scheduleId: 5, articleNum: 3 }
  // The service starts with an empty list, and the first request is under way without waiting for
  // the first minute. Advancing by 0 lets its reply arrive.
  expect(service.publishInfoList.value).toEqual([])
  await vi.advanceTimersByTimeAsync(0)
  expect(service.publishInfoList.value).toEqual([first])

  // Not a valid message, so the second request fails. It is counted as sent, but the list from the
  // first one stays.
  server.answer = 'no message'
  await vi.advanceTimersByTimeAsync(60_000)
  expect(server.sent).toHaveLength(2)
  expect(service.publishInfoList.value).toEqual([first])

  // A valid reply with no entries, unlike the failure before it, does replace the list.
  publish()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(service.publishInfoList.value).toEqual([])
  // Two more minutes would bring two more requests if the timer were still running; the count has
  // to stay at the three made before.
  service.dispose()
  await vi.advanceTimersByTimeAsync(120_000)
  expect(server.sent).toHaveLength(3)
})
