/*
 * Checks the guess service against a test server: which requests it sends and how it reads the
 * replies. Each test gets a new server and service, calls a method and looks at `server.sent` or
 * at the result. JSON replies are set through `answer` and protobuf replies through `answerWith`.
 * The expectations are mostly partial, so a case names just the fields that it is about.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import { beforeEach, expect, test, vi } from 'vitest'
import { TestServer } from '#/core/http/test_server.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { dataOrThrow } from '#/framework/vq/result.ts'
import { toPayGuessResultModel } from '#/guess/model/prediction_models.ts'
import {
  HotUserJoinListSchema,
  type HotUserJoinSchema,
  UserJoinListSchema,
} from '#/guess/protos/predictions_pb.ts'
import { GuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import { RankingType } from '#/guess/type/ranking_type.ts'
import { PlayType } from '#/match/type/play_type.ts'

const { football, basketball } = SportsType
const { mandarin, english } = LanguageType

let server: TestServer
let service: GuessRemoteService

// A new server for each test keeps `sent` free of earlier requests. The table of addresses below
// relies on this, because it compares the first entry.
beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  server = new TestServer()
  service = new GuessRemoteService(server.client)
})

/**
 * Although `hasGuess` is true here, only the request for GetStraightWin carries hasGuess=1. For
 * the other two rankings the service filters the reply instead.
 */
const ranked = { sportsType: football, hasGuess: true }
// Each row pairs the expected method and address with the call that must produce them. The calls
// are wrapped in functions because `service` is still unassigned when the table is built. Rows
// without a page index also prove that an undefined field is left out of the address instead of
// being sent as a text.
test.each<[string, () => Promise<unknown>]>([
  ['POST /match/MatchList', () => service.getGameList(football, mandarin)],
  ['POST /BasketBall/MatchList', () => service.getGameList(basketball, mandarin)],
  ['POST /match/getguessodds?guesstype=2&matchID=9', () => service.getSingleGameModel(basketball, 9)],
  [
    'POST /match/guessmatch?guesstype=1&gid=7&result=u&goal=2.5',
    () => service.guess(football, 7, { type: PlayType.dx, line: 2.5 }, 1),
  ],
  [
    'POST /match/guessmatch?guesstype=1&gid=7&result=h&goal=0.0',
    () => service.guess(football, 7, { type: PlayType.rq, line: 0 }, 0),
  ],
  ['GET /match/GetHotUserJoin3?guesstype=1', () => service.getHotGuessInfoPaging2(mandarin, football)],
  [
    'GET /match/GetLatestGuess2?guesstype=2&pageIndex=2',
    () => service.getFollowedGuessInfoPaging(mandarin, basketball, 2),
  ],
  [
    'GET /match/UserJoinList2?guesstype=1&matchID=9',
    () => service.getMatchDetailGuessInfoPaging2(football, 9),
  ],
  [
    'POST /Member/UserGuess?kind=4&guesstype=1&otherUserId=5&JoinType=2&pageIndex=3',
    () =>
      service.getUserGuessInfoPaging(
        { userId: 5, sportsType: football, language: mandarin, kind: PlayType.dx },
        3,
      ),
  ],
  ['POST /member/guessrecord?kind=4&guesstype=1', () => service.getMyGuessInfoPaging(mandarin, football)],
  ['POST /member/guessrecord?kind=3&pageIndex=2', () => service.getMyPaidGuessInfoPaging(mandarin, 2)],
  [
    'POST /match/Rank?guesstype=1&kind=2&ranktype=3',
    () => service.getUserRanking({ ...ranked, type: RankingType.winRateSeason }),
  ],
  [
    'POST /match/GetStraightWin?guesstype=1&pageIndex=2&hasGuess=1',
    () => service.getUserRanking({ ...ranked, type: RankingType.seriesWin }, 2),
  ],
  [
    'POST /match/GetPopularRank?guesstype=1',
    () => service.getUserRanking({ ...ranked, type: RankingType.popularity }),
  ],
  ['GET /match/GetFocusUsers', () => service.getFollowedUserPaging(false)],
  ['GET /match/GetFocusUsers?pageIndex=2&hasGuess=1', () => service.getFollowedUserPaging(true, 2)],
  ['GET /match/GetRecommandUser?guesstype=1', () => service.getRandomHotUserList(football)],
  ['GET /Match/GetGuessUserRecommend', () => service.getRecommendUserList()],
  ['GET /match/GetHotRank?ranktype=0', () => service.getHotRanking()],
  ['POST /match/SearchUser?UserName=a%26b', () => service.getSearchUserList('a&b')],
  [
    'POST /Member/GetUserInfoByUserId?guesstype=1&otherUserId=5',
    () => service.getUserHomepageInfo(football, 5),
  ],
  ['POST /match/QueryMatch?guid=3', () => service.payGuess(3)],
  [
    'POST /match/QueryMatch?guid=3&ticketId=4&ticketYuanbao=12.0',
    () => service.payGuess(3, { ticketId: 4, ticketYuanbao: 12, price: 15, realCost: 12 }),
  ],
  ['GET /Account/GetResetQiuBi', () => service.getResetGuessRecordCost()],
  ['POST /member/resetdata?api=2', () => service.resetGuessRecord()],
])('%s', async (request, ask) => {
  // The outcome of the call is ignored here, since only the request counts.
  await ask()
  // The cast tells the type checker that there is a first entry. If nothing had been sent, the
  // destructuring would throw and the test would fail.
  const [{ method, uri }] = server.sent as [(typeof server.sent)[number]]
  expect(`${method} ${uri.replace('https://api.example', '')}`).toBe(request)
})

// The id has to travel in the body and not in the address. A reply with a false Result must come
// back with the servers' message, so that it can be shown to the user.
test('the request to follow a predictor is a form', async () => {
  server.answer = { Result: false, Msg: '请先登录' }
  expect(await service.setIsFollow(5, false)).toMatchObject({ message: '请先登录' })
  expect(server.sent).toMatchObject([{ uri: 'https://api.example/match/unlikeUser', body: { likeId: 5 } }])
})

/**
 * The common base of the cases below. Its qiubi of 8.9 is expected as a price of 8, so the
 * fraction is cut off and not rounded. The team has two spellings, and Mandarin takes the one in
 * `hTeamJ`. The empty `gScore` must become undefined and not 0.
 */
const join = {
  userId: 5,
  scheduleId: 9,
  sportType: 1,
  matchTime: '20250301193000',
  hTeam: '狼隊',
  hTeamJ: '狼队',
  hScore: '2',
  gScore: '',
  joinList: [{ id: 3, kind: 1, odds: 1.95, qiubi: 8.9 }],
}
// The spread in the test is shallow, so a case's `joinList` replaces the default list as a whole,
// and its id, odds and qiubi are gone. The pick 主 turns into the name of the home team, while 大
// stays as it is. A `winOrLose` of 0 means that there is no result yet, but 4 is passed on. A play
// of the unknown kind 3 disappears without taking its neighbour along.
test.each<[string, MessageInitShape<typeof HotUserJoinSchema>, object]>([
  [
    'hidden',
    {},
    { plays: [{ id: 3, price: 8, odds: 1.95, pickText: undefined }], match: { homeScore: undefined } },
  ],
  [
    'on the home team',
    { joinList: [{ kind: 1, result: '主' }] },
    { plays: [{ pickText: '狼队', price: undefined }] },
  ],
  [
    'over',
    { joinList: [{ kind: 2, result: '大', winOrLose: 4 }] },
    { plays: [{ pickText: '大', result: 4 }] },
  ],
  ['not settled', { joinList: [{ kind: 2, winOrLose: 0 }] }, { plays: [{ result: undefined }] }],
  ['after the end', { isEnd: true }, { match: { homeScore: 2, awayScore: undefined } }],
  ['beside one of an unknown kind', { joinList: [{ kind: 3 }, { id: 4, kind: 2 }] }, { plays: [{ id: 4 }] }],
])('a prediction %s', async (_, sent, shown) => {
  // The first record has a sport that can't be read and must be dropped. As `toMatchObject` also
  // compares the length of arrays, the single expected item proves that only the second record
  // came through.
  const list = [
    { ...join, sportType: 7 },
    { ...join, ...sent },
  ]
  // Page 2 of 3 must give 3 as the next page.
  server.answerWith(HotUserJoinListSchema, { list, pageIndex: 2, pageCount: 3 })
  const page = dataOrThrow(await service.getHotGuessInfoPaging2(mandarin, football))
  expect(page).toMatchObject({ items: [shown], nextPageIndex: 3 })
})

/**
 * Kind is a number but Odds is a text, which must be read as the number 1.95. In English the name
 * comes from `H_Team`, unlike in the Mandarin cases above.
 */
const record = { GUID: 3, Kind: 1, Odds: '1.95', H_Team: '狼隊', G_Team: '伯恩利', H_Team_J: '狼队' }
test('paid predictions are read without their predictor, and an odd record hides no other', async () => {
  const match = { ScheduleID: 9, matchTime: '20250301193000', IsEnd: true, H_Score: 2, G_Score: 1 }
  // The record of kind 5 must be left out. The other one has no UserID, so the service fills in 0,
  // which the expectation checks.
  const ResultList = [
    { ...record, Kind: 5 },
    { ...record, ...match, Result: '主' },
  ]
  // PageIndex is a text and PageCount a number, and both must be understood: page 1 of 2 leads to
  // page 2.
  server.answer = { Result: true, data: { ResultList, PageIndex: '1', PageCount: 2 } }
  expect(dataOrThrow(await service.getMyPaidGuessInfoPaging(english))).toMatchObject({
    items: [{ user: { userId: 0 }, match: { homeScore: 2 }, plays: [{ pickText: '狼隊', odds: 1.95 }] }],
    nextPageIndex: 2,
  })
})

/**
 * A match that hasn't started. The servers send a HomeScore of 0 even then, and this must not be
 * shown as a score. There is no score for the guests at all, so `awayScore` stays undefined even
 * during play.
 */
const game = {
  GuessID: 7,
  ScheduleID: 9,
  MatchSate: 0,
  SclassID: 36,
  SclassName_J: '英超',
  MatchTime: '20250301193000',
  H_Team_J: '狼队',
  G_Team_J: '伯恩利',
  HomeScore: 0,
  IsEnd: false,
  IsHasOrder: false,
  LetGoal: -0.25,
  TotalGoal: 2.5,
}
// The same HomeScore of 0 is hidden in state 0 and shown in state 1. Picks become the index of a
// side: 客, the guests, gives 1 and 大, over, gives 0.
test.each<[string, object, object]>([
  ['before the start', {}, { homeScore: undefined, asian: { line: -0.25, pick: undefined } }],
  ['that is played', { MatchSate: 1 }, { homeScore: 0, awayScore: undefined }],
  ['that was predicted', { Order1: '客', Order2: '大' }, { asian: { pick: 1 }, overUnder: { pick: 0 } }],
])('a match %s', async (_, sent, shown) => {
  // The record without a GuessID must vanish from the list, which leaves exactly one match to
  // compare.
  server.answer = {
    Result: true,
    data: [
      { ...game, GuessID: null },
      { ...game, ...sent },
    ],
  }
  expect(dataOrThrow(await service.getGameList(football, mandarin))).toMatchObject([shown])
})

test('in the list of a match a prediction names the team, like one that was just paid for', async () => {
  const joinList = [
    { kind: 1, result: '客' },
    { kind: 2, result: '大' },
  ]
  // The reply contains no names of teams. They come from the `names` argument, so 客 becomes 伯恩利,
  // while 大 needs no name and stays.
  server.answerWith(UserJoinListSchema, { list: [{ userId: 5, sportType: 1, joinList }] })
  const names = { homeName: '狼队', awayName: '伯恩利' }
  const page = dataOrThrow(await service.getMatchDetailGuessInfoPaging2(football, 9, names))
  expect(page.items[0]?.plays).toMatchObject([{ pickText: '伯恩利' }, { pickText: '大' }])
})

test('if wanted, a ranking only has predictors who have predicted today', async () => {
  // The two users differ only in their id and in TodayJoin, so the filter has to keep user 6 and
  // drop user 5. QueryTimes is a text, which must become the number 14 in `rankValue`.
  const user = { UserId: 5, UserName: '老王', TodayJoin: 0, QueryTimes: '14', Rank: 1 }
  server.answer = { Result: true, data: [user, { ...user, UserId: 6, TodayJoin: 2 }] }
  const ask = (hasGuess: boolean) =>
    service.getUserRanking({ sportsType: football, type: RankingType.popularity, hasGuess })
  expect(dataOrThrow(await ask(true)).items).toMatchObject([{ userId: 6, rankValue: 14, rank: 1 }])
  expect(dataOrThrow(await ask(false)).items.length).toBe(2)
})

test('the cost of a reset stands beside the result', async () => {
  // QueryMoney lies next to Result and not under `data`. Without it the result must have no data
  // at all, because a price of 0 would be wrong.
  server.answer = { Result: true, QueryMoney: 18 }
  expect(dataOrThrow(await service.getResetGuessRecordCost())).toBe(18)
  server.answer = { Result: true }
  expect(await service.getResetGuessRecordCost()).not.toHaveProperty('data')
})

test('a free view goes through even if the page has closed, because the servers count it', async () => {
  server.answer = { Result: true, data: { guid: 3, Result: '大', odds: 1.9 } }
  // The order matters: the request is under way when the service is disposed, and only then is the
  // reply awaited. It still has to arrive.
  const look = service.viewFreeGuess(3)
  service.dispose()
  expect(dataOrThrow(await look).guid).toBe(3)
})

test.each([
  ['主', '狼队'],
  ['大', '大'],
])('a prediction that was paid for: %s is %s', (Result, pickText) => {
  // 主 stands for the team, so the name from the same reply replaces it. 大 is already readable and
  // is kept.
  expect(toPayGuessResultModel({ guid: 3, Result, teamName: '狼队', odds: 1.9 })).toMatchObject({ pickText })
})
