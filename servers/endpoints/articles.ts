/*
 * Answers the app's requests for lists of experts' articles, for the menus that filter them and
 * for the search. Most lists begin with articles.listed, are narrowed by the numbers in the query
 * and end in the local function feed, which cuts out a page and encodes it. The keys that the
 * menus send out are the ones that the filters later read back, so both must change together.
 * Records of the authors' tips are made anew for a request, whereas the counter for the random
 * lists lives as long as these endpoints and is shared by all users.
 */
import { NewsProListSchema, NewsProSchema, ScheduleNewsListSchema } from '#/prospect/protos/articles_pb.ts'
import { FilterMenuSchema, NewProMenuSchema, SquareChannelBarListSchema } from '#/prospect/protos/menus_pb.ts'
import { SearchResultsSchema } from '#/prospect/protos/search_pb.ts'
import { type Article, PayType, priceOf } from '../articles/article.ts'
import { Records, runOf, wonOf } from '../articles/records.ts'
import { ShownArticles } from '../articles/shown_articles.ts'
import { authors, personOf } from '../cast.ts'
import type { SportCode } from '../chat/chat_rooms.ts'
import { agoText } from '../clock.ts'
import { counted } from '../counted.ts'
import { isWrittenAbout } from '../experts.ts'
import { PickKind } from '../forum/picks.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { pageOf } from '../http/page_of.ts'
import { envelope, written } from '../http/reply.ts'
import type { ServerRequest } from '../http/request.ts'
import { languageOf } from '../http/web_page.ts'
import { inLanguage, type Names, words } from '../season/names.ts'

const pageSize = 20
const shownLeagues = 24
/**
 * The number of articles in a random list, and also the divisor from which the distance between
 * its picks is worked out.
 */
const randomCount = 10

/** The number of an article's league in the choice of leagues. Leagues of both sports stand there in one list. */
const leagueKey = ({ tip }: Article) =>
  tip && tip.subject.match.competition.id + (tip.subject.code === 2 ? 10_000 : 0)

/** The numbers in these lists aren't in order, and the app must keep the order of the list. */
const menu: readonly (readonly [key: string, name: Names])[] = [
  ['9', ['前瞻', '前瞻', 'Previews']],
  ['3', ['精选', '精選', 'Selected']],
]
/**
 * The second row of choices, repeated below each entry of the menu. The keys come back as subMenu
 * and get their meaning in isOfChip.
 */
const chips: typeof menu = [
  ['9', ['全部', '全部', 'All']],
  ['3', ['足球', '足球', 'Football']],
  ['5', ['篮球', '籃球', 'Basketball']],
  ['1', ['竞彩', '競彩', 'Lottery']],
]

/**
 * Only "3", "5" and "1" narrow the list. Any other key, "9" and a missing one included, lets every
 * article through. An article without a tip belongs to no sport and no lottery, so it shows up
 * only in the full list.
 */
const isOfChip = (chip: string | undefined, { tip }: Article) =>
  chip === '3'
    ? tip?.subject.code === 1
    : chip === '5'
      ? tip?.subject.code === 2
      : chip !== '1' || tip?.kind === PickKind.lottery

/**
 * An article with a fee counts as free while its price is 0. Those for followers and those with a
 * reward don't, so the filter for paid articles contains them too.
 */
const isFree = (article: Article) =>
  article.payType === PayType.free || (article.payType === PayType.fee && priceOf(article) === 0)

/**
 * NewListPro compares these keys: 1 keeps what isFree accepts, 2 keeps the rest, and others don't
 * filter. The order here is the order of display and needn't follow the numbers.
 */
const categories: readonly (readonly [key: number, name: Names])[] = [
  [0, ['全部', '全部', 'All']],
  [2, ['收费', '收費', 'Paid']],
  [1, ['免费', '免費', 'Free']],
]

/**
 * The first promoted article takes the first entry, the second takes the next. Adding an entry
 * here also raises the number of articles that NewListPro promotes.
 */
const promotions = [
  { label: '热门', color: 'FE3B18', place: 3 },
  { label: '推荐', color: '53A6F3', place: 9 },
] as const

/**
 * The position in this list becomes channelType, counted from 1, so moving an entry changes its
 * number as well. A route that begins with "/api/" is a web page and is sent with the host in
 * front; the others are sent as they are.
 */
const entrances: readonly (readonly [name: Names, icon: string, route: string])[] = [
  [['计划', '計劃', 'Plans'], 'list', '/planmain'],
  [['前瞻', '前瞻', 'Previews'], 'eye', '/prospectmain'],
  [['临场', '臨場', 'Soon'], 'stopwatch', '/api/news/Linchang'],
  [['竞猜', '競猜', 'Game'], 'target', '/guessmain'],
  [['AI预测', 'AI預測', 'AI'], 'spark', '/api/aiservice'],
  [['社区', '社區', 'Forum'], 'talk', '/communitymain'],
]

/** What there is to read about a match. Only newer versions of the app know the videos. */
const aboutMatch = words(
  '前瞻 Previews, 计划 計劃 Plans, 竞猜 競猜 Predictions, 话题 話題 Topics, 视频 視頻 Videos',
)

/** The numbers in a text that joins them by commas. There are none for a filter that isn't set. */
const numbersOf = (text: string | undefined) => (text ? new Set(text.split(',').map(Number)) : undefined)

/** A menu with its names in the app's language. */
const told = <Key>(entries: readonly (readonly [key: Key, name: Names])[], request: ServerRequest) =>
  entries.map(([key, name]) => ({ key, value: inLanguage(name, languageOf(request)) }))

/** The lists of experts' articles. */
export default endpoints((world) => {
  const { articles, clock, football, posts } = world
  const shown = new ShownArticles(world)
  // Counts the random lists handed out so far, for all users together. It picks the starting point
  // of the next one.
  let randomBatch = 0

  // Sends one page of the articles found. Promoted articles travel in a list of their own, each
  // with the place where it belongs, and so don't count towards the page size. They are sent with
  // whichever page is asked for.
  const feed = (request: ServerRequest, found: readonly Article[], promoted: readonly Article[] = []) => {
    const { ResultList, PageIndex, PageCount } = pageOf(found, request.query.pageIndex, pageSize)
    const records = new Records(articles)
    const language = languageOf(request)
    return envelope(
      written(NewsProListSchema, {
        newsList: ResultList.map((article) => shown.inFeed(article, records, language)),
        articleInsertList: promoted.map(({ id, title }, index) => {
          // The index is valid only because the caller cuts the promoted articles to the length of
          // promotions. A longer list would fail here.
          const { label, color, place } = promotions[index]!
          return { articleId: id, title, labelName: label, labelBgColor: color, pos: place }
        }),
        pageIndex: PageIndex,
        pageCount: PageCount,
      }),
    )
  }

  const followed = ({ user }: ServerRequest) => {
    // Reading this list has a side effect: it notes the time up to which the user has seen
    // articles. That happens on both ways here, NewListFocus and tag 0 of the square. A guest has
    // no such mark and gets an empty list.
    if (user) user.articlesSeenAt = clock.now
    return articles.listed.filter(({ writer }) => user?.followed.author.has(writer.tag))
  }

  /** The articles for one of the feed's filters, which are numbered. */
  function filtered(request: ServerRequest, sport: SportCode | undefined): readonly Article[] {
    const { tag } = request.query
    if (tag === '0') return followed(request)
    const found = articles.listed
    if (tag === '4') return found.filter(({ tip }) => tip?.kind === PickKind.lottery)
    if (tag === '5') return found.filter(isFree)
    // Tags without a filter of their own, such as -1, and a missing tag get all listed articles.
    // Leaving here also saves making the records, which only the two filters below need.
    if (tag !== '2' && tag !== '3') return found
    // With a sport given, the records are limited to it, so a good run in football doesn't bring
    // an author into the basketball list.
    const records = new Records(articles, sport)
    return found.filter(({ writer }) => {
      const { tips } = records.of(writer)
      // The author is judged, not the single article: whoever passes has all articles shown. Tag 2
      // asks for a run of at least 3; tag 3 asks for at least 6 won among the first ten tips. An
      // author with eight tips still needs six.
      return tag === '2' ? runOf(tips) >= 3 : wonOf(tips.slice(0, 10)) >= 6
    })
  }

  return [
    get('api', '/newsPlus/SquareChannelNavBar', (request) =>
      envelope(
        written(SquareChannelBarListSchema, {
          barList: entrances.map(([name, icon, route], index) => ({
            name: inLanguage(name, languageOf(request)),
            route: route.startsWith('/api/') ? `http://${request.headers.host}${route}` : route,
            iconUrl: `/icon/${icon}.svg`,
            smallIconUrl: route === '/prospectmain' ? '/tab/badge.svg' : '',
            channelType: index + 1,
          })),
        }),
      ),
    ),

    /** A list of articles. With "tag" -1 it has just a few, to fill the space below another list. */
    get('api', '/newsPlus/SquareChannelList', (request) => {
      const { sportType, tag } = request.query
      const sport = sportType ? (Number(sportType) as SportCode) : undefined
      const found = filtered(request, sport).filter(({ tip }) => !sport || tip?.subject.code === sport)
      if (tag !== '-1') return feed(request, found)
      // Spreads the picks over the whole list. With 45 articles the step is 4, and the requests in
      // turn start at 0, 1, 2 and 3; a start at 1 takes 1, 5, 9 and so on, cut to ten. Below
      // twenty articles the step is 1 and each request gets the same first ten. The minimum of 1
      // also keeps an empty list from causing a remainder by zero.
      const step = Math.max(Math.floor(found.length / randomCount), 1)
      // Each request gets other articles.
      const first = randomBatch++ % step
      return feed(request, found.filter((_, index) => index % step === first).slice(0, randomCount))
    }),

    get('api', '/news/NewListFocus', (request) => feed(request, followed(request))),

    get('api', '/news/NewsProMenu', (request) =>
      envelope(
        written(NewProMenuSchema, {
          menuMap: told(menu, request),
          subMenuList: menu.map(([menuId]) => ({ menuId, subMenuMap: told(chips, request) })),
        }),
      ),
    ),

    get('api', '/news/GetFilterMenu', (request) => {
      // The map keeps one entry for a league however many articles it has, in the order in which
      // the leagues first turn up. The menu then takes the first 24 of them. Articles without a
      // tip add nothing.
      const leagues = new Map(
        articles.listed.flatMap((article) => {
          const key = leagueKey(article)
          return key ? [[key, article.tip!.subject.match.competition.shortName] as const] : []
        }),
      )
      return envelope(
        written(FilterMenuSchema, {
          authorDic: authors.map(({ tag, name }) => ({ key: tag, value: name })),
          sclassDic: told([...leagues].slice(0, shownLeagues), request),
          articleCatagory: told(categories, request),
        }),
      )
    }),

    get('api', '/news/NewListPro', (request) => {
      const { subMenu, authorIds, sclassIds, articleCatagory } = request.query
      // Undefined means that the filter isn't set and lets everything pass, which is different
      // from a set that doesn't contain the number.
      const [writers, leagues] = [numbersOf(authorIds), numbersOf(sclassIds)]
      const ofChip = articles.listed.filter((article) => isOfChip(subMenu, article))
      // The three filters must all agree. An article without a match stands for league 0 here, so
      // it drops out as soon as real leagues are chosen.
      const found = ofChip.filter(
        (article) =>
          (!writers || writers.has(article.writer.tag)) &&
          (!leagues || leagues.has(leagueKey(article) ?? 0)) &&
          (articleCatagory === '1' ? isFree(article) : articleCatagory !== '2' || !isFree(article)),
      )
      // Promoted articles are taken from the chip's list, before the choice of authors, leagues
      // and price. They may therefore be ones that those filters have removed from the list
      // itself.
      const promoted = ofChip.filter(({ payType }) => payType === PayType.fee).slice(0, promotions.length)
      return feed(request, found, promoted)
    }),

    get('api', '/info/GetNewsByScheduleId', (request) => {
      const { sportType, scheduleId } = request.query
      const code = sportType === '2' ? 2 : 1
      const records = new Records(articles)
      const found = articles.on(code, Number(scheduleId))
      // One match of the day has videos.
      const first = football.live(clock.now).find((match) => isWrittenAbout(football, match))
      // Cutting at -1 drops the last tab, and undefined keeps them all. This works only while the
      // videos stand last in aboutMatch.
      const tabs = aboutMatch.slice(0, String(first?.id) === scheduleId ? undefined : -1)
      return envelope(
        written(ScheduleNewsListSchema, {
          menuMap: tabs.map((name, index) => ({
            key: index + 1,
            value: { name: inLanguage(name, languageOf(request)), num: index === 0 ? found.length : 0 },
          })),
          newsPlusList: found.map((article) => shown.inFeed(article, records, languageOf(request))),
        }),
      )
    }),

    /** An article that the host of a chat room has on sale. If there is none, the answer has no payload. */
    get('api', '/chat/GetChatOwnerArticleInPay', (request) => {
      const article = articles.listed.find(
        (it) =>
          String(it.writer.userId) === request.query.userId &&
          it.payType === PayType.fee &&
          articles.isOnSale(it),
      )
      if (!article) return envelope(new Uint8Array())
      return envelope(
        written(NewsProSchema, shown.inFeed(article, new Records(articles), languageOf(request))),
      )
    }),

    /** Finds experts, articles and topics of the forum. */
    get('api', '/news/Search', (request) => {
      // An empty keyword is contained in every text, so has would accept everything. That is why
      // the articles and the authors below are each replaced by an empty list when there is no
      // keyword.
      const keyword = (request.query.keyword ?? '').trim().toLowerCase()
      const has = (...texts: string[]) => texts.some((text) => text.toLowerCase().includes(keyword))
      const records = new Records(articles)
      const topics = posts.topics.passed.filter(({ title }) => has(title))
      // Articles come first, then topics. In both lists authorFrom tells which kind of number
      // authorId is: 1 goes with an expert's tag, 2 with the user number of someone from the
      // forum.
      const found = [
        ...articles.listed
          .filter(({ title, writer }) => has(title, writer.name))
          .map(({ id, title, brief, writer, at, tip }) => ({
            authorFrom: 1,
            articleId: id,
            authorId: writer.tag,
            articleTitle: title,
            articleBrief: brief,
            authorName: writer.name,
            publishTime: agoText(at, clock.now),
            projectName: tip?.subject.match.competition.shortName[0] ?? '前瞻',
          })),
        ...topics.map(({ id, title, author, at, board }) => ({
          authorFrom: 2,
          articleId: id,
          authorId: author.userId,
          articleTitle: title,
          articleBrief: '',
          authorName: author.name,
          publishTime: agoText(at, clock.now),
          projectName: board,
        })),
      ]
      // Counts the matching topics for each of their authors and then keeps the people whose name
      // matches too. Someone with a fitting name but no topic with the keyword in its title isn't
      // found, and the count covers just the matching topics.
      const talkers = counted(topics.map(({ author }) => author.userId)).flatMap(([userId, count]) => {
        const person = personOf(userId)
        return person && has(person.name) ? [{ person, count }] : []
      })
      const { ResultList, PageIndex, PageCount } = pageOf(
        keyword ? found : [],
        request.query.pageIndex,
        pageSize,
      )
      // Only the articles and topics are paged. The authors are sent whole with each page.
      return envelope(
        written(SearchResultsSchema, {
          authors: !keyword
            ? []
            : [
                ...authors
                  .filter(({ name }) => has(name))
                  .map((author) => ({
                    authorFrom: 1,
                    authorId: author.tag,
                    authorName: author.name,
                    authorPic: author.picture,
                    articleNum: records.of(author).onSale,
                  })),
                ...talkers.map(({ person, count }) => ({
                  authorFrom: 2,
                  authorId: person.userId,
                  authorName: person.name,
                  authorPic: person.picture,
                  articleNum: count,
                })),
              ],
          articles: [...ResultList],
          pageIndex: PageIndex,
          pageCount: PageCount,
        }),
      )
    }),
  ]
})
