/*
 * Runs the articles, their authors and their sale through the servers, as an app signed in as a
 * given user would. The tests read a list, take an id or a price from it and follow that to
 * another address, where the same facts have to appear. Where time or news is needed, `control`
 * moves the clock or adds an article. Many steps change what later ones see, such as reading the
 * followed authors' list or paying, so their order within a test matters.
 */
import { expect, test } from 'vitest'
import { RecommendScheduleListSchema } from '#/match/protos/recommend_schedule_pb.ts'
import {
  AuthorPageArticleListSchema,
  MyPublishListSchema,
  NewsProListSchema,
  NewsProSchema,
  ScheduleNewsListSchema,
} from '#/prospect/protos/articles_pb.ts'
import {
  AuthorPageHeadProSchema,
  FocusAuthorListSchema,
  LinChangPageSchema,
  MatchWarRecordListSchema,
  OpinionExpertListSchema,
} from '#/prospect/protos/authors_pb.ts'
import { FilterMenuSchema } from '#/prospect/protos/menus_pb.ts'
import { SearchResultsSchema } from '#/prospect/protos/search_pb.ts'
import { loneAppOf } from './test_app.ts'
import { startServers } from './test_servers.ts'

const base = await startServers(import.meta.env)

/**
 * Adds two shortcuts to the app. `newArticles` reads the count of channel 2 from the red dots and
 * takes a channel that isn't listed as 0.
 */
async function appOf(userId: number) {
  const app = await loneAppOf(base, userId)
  const feed = (query: string) => app.read(NewsProListSchema, `/newsPlus/SquareChannelList?api=3&${query}`)
  const newArticles = async () =>
    (await app.get('/Member/GetAllRedpots')).find((dot: { Channel: number }) => dot.Channel === 2)?.Num ?? 0
  return { ...app, feed, newArticles }
}

test('The feed has many pages, all kinds of prices, and each article once', async () => {
  const { feed } = await appOf(1003)
  const first = await feed('tag=1')
  expect(first.pageCount).toBeGreaterThan(5)
  // Pages are counted from 1, so the first one is fetched again along with the others.
  const pages = await Promise.all(
    Array.from({ length: first.pageCount }, (_, index) => feed(`tag=1&pageIndex=${index + 1}`)),
  )
  const all = pages.flatMap(({ newsList }) => newsList)
  expect(new Set(all.map(({ articleId }) => articleId)).size).toBe(all.length)
  expect(new Set(all.map(({ articleType }) => articleType))).toEqual(new Set([1, 2, 3, 4]))
  expect(new Set(all.map(({ sportType }) => sportType))).toEqual(new Set([0, 1, 2]))
  const random = async () => (await feed('sportType=1&tag=-1')).newsList.map(({ articleId }) => articleId)
  // `others` is the whole first draw, while the second is spread into `seen`, a flat list of ids.
  // Two draws in a row must not share an article.
  const [others, ...seen] = [await random(), ...(await random())]
  expect(others.filter((id) => seen.includes(id))).toEqual([])
  const discounts = all.map(({ discountYuanbao }) => discountYuanbao)
  // All forms of the discount have to occur: none given, 0, -1 and, in the next line, a real
  // price. Prices are only compared by kind, not by amount.
  expect(discounts).toEqual(expect.arrayContaining([undefined, 0, -1]))
  expect(discounts.some((price) => price! > 0)).toBe(true)
})

test('An author’s record in a league is the matches behind it, with their own results', async () => {
  const { read } = await appOf(1003)
  const { opinionExperts } = await read(OpinionExpertListSchema, '/newsPlus/OpinionExpertList?tag=3')
  expect(opinionExperts.length).toBeGreaterThan(10)
  const { recordList } = await read(
    AuthorPageHeadProSchema,
    `/news/AuthorPageHeadPro?tagId=${opinionExperts[0]!.writerId}`,
  )
  // The entry with `descType` 0 is the record in one league: `descText` names the league and
  // `descValue` sums up the matches.
  const { recordId, descValue, descText } = recordList.find(({ descType }) => descType === 0)!
  const { matchWarRecords } = await read(
    MatchWarRecordListSchema,
    `/newsPlus/MatchWarRecordList?recordId=${recordId}`,
  )
  const won = matchWarRecords.filter(({ isWin }) => isWin)
  // The summary is counted again from the matches: 7 won out of 10 must read `近10中7`.
  expect(descValue).toBe(`近${matchWarRecords.length}中${won.length}`)
  expect(matchWarRecords).toHaveLength(10)
  expect(new Set(matchWarRecords.map(({ sclassName }) => sclassName))).toEqual(new Set([descText]))
})

test('A match that is written about has its articles, which the filters find too', async () => {
  const { payload, read } = await appOf(1003)
  const { schedules } = await read(RecommendScheduleListSchema, '/info/GetRecommendSchedules')
  // 1 and 2 are the two values of `sportType` that are tried. The number promised in the schedule
  // must equal the length of the match's own list.
  for (const code of [1, 2]) {
    const match = schedules.find((it) => it.sportType === code)!
    expect(match.articleNum).toBeGreaterThan(0)
    const shown = await read(
      ScheduleNewsListSchema,
      `/info/GetNewsByScheduleId?sportType=${code}&scheduleId=${match.scheduleId}`,
    )
    expect(shown.newsPlusList).toHaveLength(match.articleNum)
  }
  // Only one of these two hosts has an article on sale.
  expect(await payload('/chat/GetChatOwnerArticleInPay?userId=1002')).toHaveLength(0)
  const article = await read(NewsProSchema, '/chat/GetChatOwnerArticleInPay?userId=1101')
  expect([article.articleType, article.tagId]).toEqual([3, 1102])
  const { sclassDic, authorDic } = await read(FilterMenuSchema, '/news/GetFilterMenu?menuId=9')
  expect([sclassDic.length, authorDic.length]).toEqual([24, 30])
  const { key, value } = sclassDic[0]!
  // The key of the menu's first league is used as the filter, and its label must be the only
  // league name among the articles found.
  const { newsList } = await read(NewsProListSchema, `/news/NewListPro?menu=9&subMenu=9&sclassIds=${key}`)
  expect(new Set(newsList.map(({ sclassName }) => sclassName))).toEqual(new Set([value]))
  // From here one article found by the filter is looked up in two other ways: through its match
  // and through its author's name.
  const { sportType, scheduleId, articleId } = newsList[0]!
  const { newsPlusList } = await read(
    ScheduleNewsListSchema,
    `/info/GetNewsByScheduleId?sportType=${sportType}&scheduleId=${scheduleId}`,
  )
  expect(newsPlusList.map((article) => article.articleId)).toContain(articleId)
  const { writerName } = newsList[0]!
  const found = await read(SearchResultsSchema, `/news/Search?keyword=${writerName}&pageIndex=null`)
  expect(found.articles.map((article) => article.articleId)).toContain(articleId)
})

test('New articles of followed authors are counted until the user has seen them', async () => {
  const { control, read, post, get, newArticles } = await appOf(1001)
  const { list, pageCount } = await read(FocusAuthorListSchema, '/news/FocusAuthors?pageIndex=null')
  expect([list.length, pageCount]).toEqual([20, 2])
  expect(await newArticles()).toBeGreaterThan(0)
  // Reading this list is what marks the articles as seen; the reply itself isn't needed.
  await read(NewsProListSchema, '/news/NewListFocus')
  expect(await newArticles()).toBe(0)
  const unread = async () => (await get('/Member/JsonMessasgeChannel')).data.totalNotread
  const before = await unread()
  const { id } = await control(`article?author=${list[0]!.tagId}`)
  // Both counters are read before the list is opened again, since opening it would set the first
  // back to 0. The unread total is compared with its earlier value because it may hold other
  // messages too.
  expect([await newArticles(), (await unread()) - before]).toEqual([1, 1])
  const { newsList } = await read(NewsProListSchema, '/news/NewListFocus')
  expect(newsList[0]!.articleId).toBe(id)
  expect(await newArticles()).toBe(0)
  // A `likeType` of -1 ends the following, and the author's new article has to leave the list with
  // it.
  await post(`/news/AuthorLike?tagId=${list[0]!.tagId}&likeType=-1`)
  const left = await read(NewsProListSchema, '/news/NewListFocus')
  expect(left.newsList.map(({ articleId }) => articleId)).not.toContain(id)
})

test('A paid article opens for its price, once', async () => {
  const { feed, page, post, get } = await appOf(1001)
  const { newsList } = await feed('tag=1')
  // An article without a discount is chosen so that `yuanbao` is the amount really charged.
  const { articleId, yuanbao, title } = newsList.find(
    (it) => it.articleType === 3 && it.discountYuanbao === undefined,
  )!
  const address = `/news/${articleId}.html`
  const locked = await page(address)
  expect(locked).toContain(`解锁 ${yuanbao}球币`)
  const coins = async () => (await get('/Account/GetUserBaseInfo')).data.yuanbao
  const before = await coins()
  // An amount that differs from the price is turned down. The right one is accepted twice, yet the
  // balance checked below may fall by only one price.
  expect(await post(`${address}?yuanbao=${yuanbao + 1}`)).toMatchObject({ Result: false })
  expect(await post(`${address}?yuanbao=${yuanbao}`)).toMatchObject({ Result: true })
  expect(await post(`${address}?yuanbao=${yuanbao}`)).toMatchObject({ Result: true })
  expect(before - (await coins())).toBe(yuanbao)
  const open = await page(address)
  expect(open).not.toContain('解锁')
  expect(open.length).toBeGreaterThan(locked.length)
  const after = (await feed('tag=1')).newsList.find((it) => it.articleId === articleId)!
  // The page was fetched twice and posted to three times, but the count of readers must rise by
  // exactly 1. `newsList` still holds the value from before.
  expect(after.queryNum).toBe(newsList.find((it) => it.articleId === articleId)!.queryNum + 1)
  expect((await post('/member/qiubidetail?pagesize=1')).data.ResultList[0].Description).toBe(title)
})

test('What an author writes is reviewed; with an advert it is refused', async () => {
  const { control, page, post, read } = await appOf(1002)
  // Takes the first match that the form offers, whose value is 1 or 2, a hyphen and a number.
  const [match] = /(?<=value=")[12]-\d+/.exec(await page('/NewsPlus/PublishArticlePreview'))!
  const write = (text: string) =>
    post('/NewsPlus/PublishArticlePreview', { title: '我的看法', text, match, price: '10' })
  expect(await write('看好主队')).toMatchObject({ Result: true })
  // The advert is accepted at first like any other text; the refusal shows only once the review is
  // over.
  expect(await write('广告')).toMatchObject({ Result: true })
  const states = async () =>
    (await read(MyPublishListSchema, '/newsPlus/MyPublish')).articleList.map(({ statusStr }) => statusStr)
  expect(await states()).toEqual(['审核中', '审核中'])
  await control('clock?forwardMs=61000')
  // After 61 seconds both reviews are done. The latest article comes first, so the refused advert
  // stands before the one written earlier.
  expect(await states()).toEqual(['未通过', '已发布'])
  const { onSaleList } = await read(AuthorPageArticleListSchema, '/news/AuthorPageNewsList?tagId=1102')
  expect(onSaleList.length).toBeGreaterThan(0)
})

test('A subscription costs what its package says', async () => {
  const rich = await appOf(1001)
  const { items } = await rich.read(LinChangPageSchema, '/news/GetLinchangByAuthorId?AuthorId=1102')
  const order = (money: number) => `/news/JcDoReward?writerId=1102&packageId=3&money=${money}`
  expect(items.map(({ yuanbao }) => yuanbao)).toEqual([38, 128, 298])
  // The amount sent has to match the package: 1 is refused, and 38, the first of the three prices,
  // goes through.
  expect(await rich.post(order(1))).toMatchObject({ Result: false })
  expect(await rich.post(order(38))).toMatchObject({ Result: true })
  // The same order from another user fails with the type `recharge`, which tells the app more than
  // a bare refusal.
  expect(await (await appOf(1003)).post(order(38))).toMatchObject({ Result: false, Type: 'recharge' })
})
