/*
 * Tests the header and the pictures of a match against a server that replies with whatever
 * `answer` holds. `answerWith` encodes a running match, with a few fields changed where a test
 * needs it, and `read` fetches and unwraps it. The answer has to be set before the request is
 * made.
 */
import { create, type MessageInitShape, toBinary } from '@bufbuild/protobuf'
import { beforeEach, expect, test, vi } from 'vitest'
import { TestServer } from '#/core/http/test_server.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { dataOrThrow, Failure } from '#/framework/vq/result.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import {
  type VqAnalysisHeaderDetailSchema,
  VqAnalysisHeaderSchema,
} from '#/match_detail_basketball/protos/header_pb.ts'
import { MatchDetailBasketballService } from '#/match_detail_basketball/service/match_detail_basketball_service.ts'

const { mandarin, cantonese, crown, english } = LanguageType
const { cancel, interrupt, notStarted, second } = BasketballMatchStatus

let server: TestServer
let service: MatchDetailBasketballService

// A new server for each test, so that `asked` and `answer` carry nothing over.
beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  server = new TestServer()
  service = new MatchDetailBasketballService(server.client)
})

const utf8 = (text: string) => new TextEncoder().encode(text)
/**
 * The message holds each name as bytes, once per language, so the texts are encoded first.
 */
const named = (cn: string, hk: string, en: string) => ({ cn: utf8(cn), hk: utf8(hk), en: utf8(en) })

type Detail = MessageInitShape<typeof VqAnalysisHeaderDetailSchema>

/**
 * `changed` is spread last and so wins over the defaults. The away team is left without a total, a
 * second score and an order, to show what missing fields turn into.
 */
function answerWith(changed: Detail = {}, kaironLive = '10') {
  const header = create(VqAnalysisHeaderSchema, {
    detail: {
      scheduleID: 600001,
      leagueID: 1,
      homeTeamID: 20,
      awayTeamID: 21,
      matchState: second,
      matchTime: '20240511193000',
      homeScore: 30,
      homeScore1: 30,
      homeScore2: 0,
      awayScore1: 0,
      homeFlag: '/flag/20.svg',
      awayFlag: '/flag/21.svg',
      quarterCount: 4,
      remainTime: '09:12',
      ...changed,
    },
    language: {
      sclass: { 1: named('美职篮', '美職籃', 'NBA') },
      team: { 20: named('主队', '主隊', 'Home'), 21: named('客队', '客隊', 'Away') },
      order: { 20: named('西部1', '西部1', 'West 1') },
      qualify: { 600001: named('第3轮', '第3輪', 'Round 3') },
    },
    controller: { isHaveAnimation: true, kaironLive },
  })
  server.answer = toBinary(VqAnalysisHeaderSchema, header)
}
const read = async (language = mandarin) =>
  dataOrThrow(await service.fetchMatchDetailHeader(language, 600001))

test('A header tells what is known of a running match', async () => {
  answerWith()
  // A missing total reads as 0, but a missing part score stays undefined: the home side's `score2`
  // was sent as 0 and is kept, the away side's was not sent. The time has no zone in the reply and
  // is taken as UTC+8.
  expect(await read()).toEqual({
    leagueId: 1,
    leagueName: '美职篮',
    homeTeam: {
      teamId: 20,
      name: '主队',
      orderName: '西部1',
      score: 30,
      score1: 30,
      score2: 0,
      score3: undefined,
      logo: '/flag/20.svg',
    },
    awayTeam: {
      teamId: 21,
      name: '客队',
      orderName: '',
      score: 0,
      score1: 0,
      score2: undefined,
      score3: undefined,
      logo: '/flag/21.svg',
    },
    matchTime: new Date('2024-05-11T19:30:00+08:00'),
    quarterCount: 4,
    isHaveAnimation: true,
    isHavePoint: false,
    status: second,
    qualifyName: '第3轮',
    remainTime: '09:12',
    liveFlag1: true,
    liveFlag2: false,
    liveFlag3: false,
  })
  expect(server.asked).toEqual(['txt/phone/txt/lqanalysisheader/6/00/600001.txt'])
})

test('One reply has the names in all languages', async () => {
  answerWith()
  // `read` has one parameter, so the index that `map` also passes is ignored. Crown gets the same
  // name as Cantonese here, not the Mandarin one.
  const names = await Promise.all([cantonese, crown, english].map(read))
  expect(names.map(({ leagueName }) => leagueName)).toEqual(['美職籃', '美職籃', 'NBA'])
})

// The reply has 30 points in all three cases. They are dropped for a match that has not started or
// is cancelled, and kept for an interrupted one.
test.each([
  [notStarted, undefined],
  [cancel, undefined],
  [interrupt, 30],
])('In status %i the score is %s', async (matchState, score) => {
  answerWith({ matchState })
  expect((await read()).homeTeam.score).toBe(score)
})

test('A header without a match, with an unknown status or without a time fails', async () => {
  // Each function overwrites the server's answer, so it has to run just before its own request.
  // Empty bytes still decode, but to a header without a match.
  const replies = [
    () => (server.answer = new Uint8Array()),
    () => answerWith({ matchState: 77 }),
    () => answerWith({ matchTime: '' }),
  ]
  for (const reply of replies) {
    reply()
    // The failure is returned and not thrown, so the call resolves and the result's class is
    // checked.
    expect(await service.fetchMatchDetailHeader(mandarin, 1)).toBeInstanceOf(Failure)
  }
})

test('Pictures replace those of the header where there are any', async () => {
  answerWith()
  const header = await read()
  const pictures = {
    ScheduleID: 600001,
    guestTeamID: 21,
    GTeamICon: '',
    hometeamID: 20,
    HTeamIcon: '/image/team/20.svg',
    sclassID: 1,
  }
  // The away picture is empty, so the header's own flag is expected to stay.
  server.answer = pictures
  // The result is a function, which is applied to the header read earlier.
  const { homeTeam, awayTeam } = dataOrThrow(await service.fetchPictures(600001))(header)
  expect([homeTeam.logo, awayTeam.logo]).toEqual(['/image/team/20.svg', '/flag/21.svg'])
  expect(server.asked.at(-1)).toBe('apk/phone/basketball/schedule.aspx?sid=600001&from=2')
  // An id sent as text fails the whole reply, even though the pictures in it are usable.
  server.answer = { ...pictures, sclassID: '1' }
  expect(await service.fetchPictures(600001)).toBeInstanceOf(Failure)
})
