/*
 * Checks the remote service against a `TestServer` in two ways. The first table compares the exact
 * request that each method sends. The tests after it put an encoded reply into the server and
 * compare the models that come out, above all for missing, unknown or unreadable values. Most
 * expectations use `toMatchObject`, which compares only the named fields, so an `undefined` in
 * them is a check of its own.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import { beforeEach, expect, test, vi } from 'vitest'
import { TestServer } from '#/core/http/test_server.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { dataOrThrow } from '#/framework/vq/result.ts'
import { MatchInformationTabType } from '#/pages/type/match_information_tab_type.ts'
import {
  AuthorPageArticleListSchema,
  MyPublishListSchema,
  NewsProListSchema,
  type NewsProSchema,
  ScheduleNewsListSchema,
} from '#/prospect/protos/articles_pb.ts'
import {
  AuthorPageHeadProSchema,
  FocusAuthorListSchema,
  HotAuthorListSchema,
  LinChangPageSchema,
} from '#/prospect/protos/authors_pb.ts'
import { FilterMenuSchema } from '#/prospect/protos/menus_pb.ts'
import { SearchResultsSchema } from '#/prospect/protos/search_pb.ts'
import { ProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { ArticleFilterType } from '#/prospect/type/article_filter_type.ts'
import { AuthorRecordType } from '#/prospect/type/author_record_type.ts'
import { FollowPushType } from '#/prospect/type/follow_push_type.ts'
import { ProspectRankType } from '#/prospect/type/prospect_rank_type.ts'

const { football, basketball } = SportsType

let server: TestServer
let service: ProspectRemoteService

// Every test gets a fresh server, so neither an answer nor the list of sent requests carries over
// to the next.
beforeEach(() => {
  // Keeps warnings that are logged during a test out of its output.
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  server = new TestServer()
  service = new ProspectRemoteService(server.client)
})

// Each first entry is both the name of the test and the request it expects, so the order of the
// parameters counts too. The rows pin down what happens to special values: an `undefined` is left
// out, 0 and an empty `subMenu` are sent, an empty list of ids is left out, and "a&b" arrives as
// `a%26b`. Two endpoints get the word "null" in place of a missing page index.
test.each<[string, () => Promise<unknown>]>([
  ['GET /news/NewsProMenu?api=2', () => service.fetchProspectMenu()],
  ['GET /news/GetFilterMenu?menuId=9', () => service.fetchProspectFilterMenu('9')],
  [
    'GET /news/NewListPro?menu=9&subMenu=&authorIds=3%2C5&api=1',
    () => service.fetchArticleProList({ menu: '9', authorIds: [3, 5], sclassIds: [] }),
  ],
  [
    'GET /news/NewListPro?pageIndex=2&menu=9&subMenu=a&sclassIds=36&articleCatagory=0&api=1',
    () => service.fetchArticleProList({ menu: '9', subMenu: 'a', sclassIds: [36], articleCatagory: 0 }, 2),
  ],
  ['GET /news/HotAuthorListPro', () => service.fetchHotAuthor()],
  ['GET /newsPlus/SquareChannelNavBar', () => service.getPiazzaItemEntranceList()],
  [
    'GET /newsPlus/SquareChannelList?api=3&tag=0',
    () => service.getPiazzaArticleList(ArticleFilterType.following),
  ],
  [
    'GET /newsPlus/SquareChannelList?api=3&pageIndex=2&sportType=2&tag=5',
    () => service.getPiazzaArticleList(ArticleFilterType.free, basketball, 2),
  ],
  ['GET /news/JcHotAuthorListPro', () => service.getRecommendProspectAuthorList()],
  ['GET /newsPlus/SquareChannelList?api=2&sportType=1&tag=-1', () => service.getRandomArticleList(football)],
  ['GET /news/NewListFocus', () => service.fetchFocusAuthorArticles()],
  ['GET /news/FocusAuthors?pageIndex=null', () => service.fetchFocusAuthorList()],
  ['GET /news/FocusAuthors?pageIndex=2', () => service.fetchFocusAuthorList(2)],
  [
    'POST /news/AuthorLike?tagId=12&likeType=-1',
    () => service.followOrPushAuthor(12, FollowPushType.cancelFollow),
  ],
  ['GET /Column/AuthorsJson?writerType=0', () => service.getAllAuthorList()],
  ['GET /news/AuthorPageHeadPro?api=2&tagId=12', () => service.fetchAuthorHome(12)],
  ['GET /news/AuthorPageNewsList?api=3&tagId=12&pageIndex=2', () => service.fetchAuthorArticleList(12, 2)],
  [
    'GET /news/AuthorPageNewsList?api=3&tagId=12&pageSize=30',
    () => service.fetchAuthorArticleList(12, undefined, { pageSize: 30 }),
  ],
  ['GET /newsPlus/MatchWarRecordList?recordId=77', () => service.getAuthorMatchRecord(77)],
  ['GET /news/GetLinchangByAuthorId?AuthorId=12', () => service.fetchSubscribeAuthor(12)],
  ['POST /news/JcDoReward?writerId=12&packageId=3&money=38', () => service.subscribeAuthor(12, 3, 38)],
  ['GET /newsPlus/OpinionExpertList?tag=1', () => service.getProspectRank(ProspectRankType.popular)],
  [
    'GET /newsPlus/OpinionExpertList?tag=3&sportType=2',
    () => service.getProspectRank(ProspectRankType.hit, basketball),
  ],
  ['GET /news/Search?keyword=a%26b&pageIndex=null', () => service.searchArticles('a&b')],
  [
    'GET /info/GetNewsByScheduleId?api=3&sportType=2&scheduleId=9',
    () => service.getMatchInformation(basketball, 9),
  ],
  ['GET /chat/GetChatOwnerArticleInPay?userId=5', () => service.getChatRoomCreatorLastArticle(5)],
  ['GET /newsPlus/MyPublish?pageIndex=2', () => service.getMyPublishArticles(2)],
])('%s', async (request, ask) => {
  // Whether the reply can be read doesn't matter here, because only the request is compared.
  await ask()
  // The cast promises TypeScript that there is a request to take apart.
  const [{ method, uri }] = server.sent as [(typeof server.sent)[number]]
  // The host is cut off, so that the table holds only paths.
  expect(`${method} ${uri.replace('https://api.example', '')}`).toBe(request)
})

// Both ids travel in one request, joined as "3,5" in its body. The refusal also shows that the
// server's `Msg` reaches the caller as the `message` of the result.
test('many authors are followed at once', async () => {
  server.answer = { Result: false, Msg: '请先登录' }
  expect(await service.followUsers([3, 5])).toMatchObject({ message: '请先登录' })
  expect(server.sent).toMatchObject([{ body: { tags: '3,5' } }])
})

/**
 * The smallest set of fields that makes up a match. The rows below spread it and change one thing
 * at a time.
 */
const match = { sportType: 1, scheduleId: 9, hTeam: '狼队', gTeam: '伯恩利' }
// Each row has a name, the fields that the server sends and the part of the model that must come
// out. A discount of 0 means free and has to differ from -1 and from a missing one, which both
// become `undefined`. A 32-bit float holds 8.1 as about 8.10000038, so the model has to bring it
// back to 8.1. Unusable parts, such as the colour "red;", are dropped without losing the rest of
// the article.
test.each<[string, MessageInitShape<typeof NewsProSchema>, object]>([
  ['without a discount', { yuanbao: 38 }, { content: { discountYuanbao: undefined } }],
  ['with -1 for none', { discountYuanbao: -1 }, { content: { discountYuanbao: undefined } }],
  ['free at present', { discountYuanbao: 0 }, { content: { discountYuanbao: 0 } }],
  ['at a float’s price', { discountYuanbao: 8.1 }, { content: { discountYuanbao: 8.1 } }],
  ['on a match', match, { schedule: { match: { scheduleId: 9 }, matchInfo: '狼队 vs 伯恩利' } }],
  ['on match 0', { ...match, scheduleId: 0 }, { schedule: { match: undefined } }],
  ['on an unknown sport', { ...match, sportType: 3 }, { schedule: { match: undefined } }],
  [
    'on a running match',
    { ...match, matchState: 1, hTeamScore: 1, gTeamScore: 0 },
    { schedule: { match: { homeScore: undefined, awayScore: undefined } } },
  ],
  ['in an unknown state', { ...match, matchState: 77 }, { schedule: { match: { matchState: 77 } } }],
  [
    'in a league with a bad colour',
    { sclassName: '英超', sclassColor: 'red;' },
    { schedule: { league: { name: '英超', color: undefined } } },
  ],
])('an article %s', async (_, news, article) => {
  server.answerWith(NewsProListSchema, { newsList: [news], pageIndex: 1, pageCount: 2 })
  const page = dataOrThrow(await service.getPiazzaArticleList(ArticleFilterType.recommended))
  // Page 1 of 2 leads to page 2. The next test has the other case, where page 2 of 2 leads
  // nowhere.
  expect(page).toMatchObject({ items: [article], nextPageIndex: 2 })
})

test('a page also has the promotions, the articles on sale or the authors that come with its rows', async () => {
  // Spread into the replies below, so that each of them is a last page.
  const place = { pageIndex: 2, pageCount: 2 }
  server.answerWith(NewsProListSchema, { ...place, newsList: [{}], articleInsertList: [{ articleId: 7 }] })
  expect(dataOrThrow(await service.fetchArticleProList({ menu: '9' }))).toMatchObject({
    items: [{}],
    promotions: [{ articleId: 7 }],
    nextPageIndex: undefined,
  })
  // Only the first of the two past articles gets these, so the second one has to come out without
  // a `schedule`.
  const told = { matchInfo: '狼队 vs 伯恩利', matchStateStr: '完' }
  const historyList = [{ articleId: 1, playType: 3, ...told }, { articleId: 2 }]
  server.answerWith(AuthorPageArticleListSchema, { ...place, historyList, onSaleList: [{ articleId: 3 }] })
  // Asked without a page index, so the article on sale comes first and isn't marked as history.
  // The `playType` 3 isn't a known one and becomes `undefined`.
  expect(dataOrThrow(await service.fetchAuthorArticleList(12))).toMatchObject({
    items: [
      { isHistory: false, content: { id: 3 } },
      { isHistory: true, content: { id: 1, playType: undefined }, schedule: { stateStr: '完' } },
      { content: { id: 2 }, schedule: undefined },
    ],
  })
  // The server still gives the same answer, but for page 2 the article on sale is left out: two
  // rows instead of three.
  expect(dataOrThrow(await service.fetchAuthorArticleList(12, 2)).items.length).toBe(2)
  // The unknown origin 7 is read as 1, so the author is still shown.
  server.answerWith(SearchResultsSchema, { authors: [{ authorFrom: 7, authorId: 5 }], articles: [{}] })
  expect(dataOrThrow(await service.searchArticles('a'))).toMatchObject({
    items: [{}],
    authors: [{ from: 1, author: { id: 5 } }],
  })
})

test('badges of an unknown kind or sport stay, those without a text are left out', async () => {
  // The first badge has a text but an unknown kind and sport, the second a known kind but no text.
  // Only the first may survive.
  const descList = [{ desc: '5连红', descType: 9, descSportType: 0 }, { descType: 1 }]
  server.answerWith(FocusAuthorListSchema, { list: [{ descList }] })
  const [followed] = dataOrThrow(await service.fetchFocusAuthorList()).items
  expect(followed).toMatchObject({ isFocus: true, records: [{ text: '5连红' }] })
  // An author without any badges gets an empty list, not `undefined`, so views can go through it
  // without a check.
  server.answerWith(HotAuthorListSchema, { list: [{ tagId: 12 }] })
  expect(dataOrThrow(await service.fetchHotAuthor())).toMatchObject([{ id: 12, records: [] }])
  // Here the badge comes without a kind and is still given one.
  server.answerWith(LinChangPageSchema, { descList: [{ desc: '近10中8' }] })
  expect(dataOrThrow(await service.fetchSubscribeAuthor(12)).author.records).toMatchObject([
    { type: AuthorRecordType.leagueWinRate },
  ])
  server.answerWith(AuthorPageHeadProSchema, { recordList: [{ descType: 0 }, {}, { descType: 1 }] })
  const { leagueRecords, normalRecords } = dataOrThrow(await service.fetchAuthorHome(12))
  // None of the three records gets lost: one goes to the league list and two to the normal list.
  expect([leagueRecords.length, normalRecords.length]).toEqual([1, 2])
})

test('menus and tabs keep the server’s order, and an unknown tab hides no other', async () => {
  // The keys are deliberately not in ascending order. A plain object would list such whole-number
  // keys as 3, 9, so this fails if the menu is ever kept in one.
  server.answerWith(FilterMenuSchema, { sclassDic: [{ key: 9, value: '英超' }, { key: 3 }] })
  const { sclassDic } = dataOrThrow(await service.fetchProspectFilterMenu('9'))
  expect([...sclassDic.keys()]).toEqual([9, 3])
  // Key 5 is the unknown tab and is dropped alone. Key 1 has no name and stays with an empty one,
  // still behind key 3.
  const menuMap = [{ key: 3, value: { name: '竞猜' } }, { key: 5 }, { key: 1 }]
  server.answerWith(ScheduleNewsListSchema, { menuMap })
  const { tabs } = dataOrThrow(await service.getMatchInformation(football, 9))
  expect([...tabs]).toEqual([
    [MatchInformationTabType.guess, '竞猜'],
    [MatchInformationTabType.prospect, ''],
  ])
})

test('an author who can’t be read hides no other, and badges without a text are left out', async () => {
  // Of the two notes only the second has a text, so one record is expected. Its `note2Type`
  // decides the type of that record.
  const author = { id: 1140, name: '老王', note: '', note2: '近10中8', note2Type: 2 }
  // The first entry has no id and can't be read. The author after it must still arrive, and so
  // must the last one, who has no notes at all.
  server.answer = { Result: true, data: [{ name: '无号' }, author, { id: 1141, name: '小李' }] }
  expect(dataOrThrow(await service.getAllAuthorList())).toMatchObject([
    { id: 1140, records: [{ text: '近10中8', type: AuthorRecordType.recentRecord }] },
    { id: 1141, records: [] },
  ])
})

test('the user’s own article always has its price', async () => {
  // The reply names no `payType`, yet the model has to have one. The `status` is sent but has to
  // come out as `undefined`.
  server.answerWith(MyPublishListSchema, { articleList: [{ articleId: 4, status: 1, sportType: 2 }] })
  expect(dataOrThrow(await service.getMyPublishArticles()).items).toMatchObject([
    { article: { content: { id: 4, payType: 3 } }, status: undefined },
  ])
})
