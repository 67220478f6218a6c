/*
 * Answers requests for lists of authors, an author's page, results and paid packages, and for the
 * user's own follows and published articles. Figures come from a `Records` built anew in each
 * request that needs them, which the helpers turn into badges, rankings and league entries.
 * Following changes the user's `followed.author` and `announced`, which the list of followed
 * authors and the author's page read back. The league entries on that page carry a number that
 * `MatchWarRecordList` takes to find the matches behind them. Protobuf messages go out in an
 * envelope, the other replies through `result`.
 */
import { timestampFromMs } from '@bufbuild/protobuf/wkt'
import { AuthorPageArticleListSchema, MyPublishListSchema } from '#/prospect/protos/articles_pb.ts'
import {
  AuthorPageHeadProSchema,
  FocusAuthorListSchema,
  HotAuthorListSchema,
  LinChangPageSchema,
  MatchWarRecordListSchema,
  OpinionExpertListSchema,
} from '#/prospect/protos/authors_pb.ts'
import { Review, reviewNames } from '../articles/articles.ts'
import { Readers } from '../articles/readers.ts'
import {
  type AuthorRecord,
  BadgeType,
  badgesOf,
  leagueRecordsOf,
  profitOf,
  Records,
  recentText,
  runOf,
  wonOf,
} from '../articles/records.ts'
import { ShownArticles } from '../articles/shown_articles.ts'
import { type Author, authorOf, authors } from '../cast.ts'
import type { SportCode } from '../chat/chat_rooms.ts'
import { matchNames } from '../forum/match_names.ts'
import { endpoints, get, post } from '../http/endpoint.ts'
import { pageOf } from '../http/page_of.ts'
import { envelope, refusal, result, written } from '../http/reply.ts'
import { languageOf } from '../http/web_page.ts'
import { inLanguage } from '../season/names.ts'
import { pay } from '../wallet/pay.ts'

const pageSize = 20
const hotCount = 12
const rankedCount = 20

/** The values of "likeType". */
const Like = { unfollow: '-1', follow: '1', announce: '2', silence: '3' } as const

/**
 * The question that asks for confirmation is derived from the price, so the two can't differ: 38
 * gives "确认支付38球币？". `JcDoReward` checks the price against the same list.
 */
const packages = [
  { packageId: 3, days: 7, yuanbao: 38 },
  { packageId: 4, days: 30, yuanbao: 128 },
  { packageId: 5, days: 90, yuanbao: 298 },
].map((it) => ({ ...it, popTips: `确认支付${it.yuanbao}球币？` }))

/**
 * Every second author sells additions to their articles in the hour before kick-off. One of them has forgotten to set
 * prices.
 */
const hasService = (author: Author) => authors.indexOf(author) % 2 === 1
/**
 * The author at index 5 passes `hasService`, so their page still offers the service, but the list
 * of packages is empty and no `packageId` can be found for them.
 */
const packagesOf = (author: Author) => (hasService(author) && author !== authors[5] ? packages : [])

/** The sport of an author's badges. One author's badges have the number 0, which stands for no sport. */
const sportOfBadges = (author: Author, { tips }: AuthorRecord) => (author === authors[4] ? 0 : tips[0]?.code)

/** The number of an author's record in one league. It holds the author, the sport and the league. */
const recordIdOf = ({ tag }: Author, code: SportCode, competitionId: number) =>
  (tag * 2 + code - 1) * 2000 + competitionId

/** The experts: who follows them, how their tips ended, and what their services cost. */
export default endpoints((world) => {
  const { articles } = world
  const shown = new ShownArticles(world)
  const readers = new Readers(world)
  // Refuses in the endpoints that answer with a protobuf message: the body is empty and the status
  // is 1. Endpoints that answer with `result` use `refusal` instead.
  const refused = (message: string) => envelope(new Uint8Array(), { status: 1, message })

  // Every badge of an author gets the same sport, that of the first tip in the record. Without
  // tips the sport is undefined, except for the author whose number is fixed at 0.
  const badgeList = (author: Author, record: AuthorRecord) =>
    badgesOf(record).map(({ type, value }) => ({
      desc: value,
      descType: type,
      descSportType: sportOfBadges(author, record),
    }))

  /** The authors who made the highest profit. */
  function hotAuthors() {
    const records = new Records(articles)
    // `map` makes a new array, so sorting leaves the shared `authors` in order. That matters
    // because `hasService` goes by an author's index there. Authors with equal profit keep the
    // order of the cast, and one without badges simply lacks the badge fields.
    const list = authors
      .map((author) => ({ author, record: records.of(author) }))
      .sort((a, b) => profitOf(b.record.tips) - profitOf(a.record.tips))
      .slice(0, hotCount)
      .map(({ author, record }) => ({
        authorName: author.name,
        authorPic: author.picture,
        tagId: author.tag,
        articleNum: record.onSale,
        ...badgeList(author, record)[0],
      }))
    return envelope(written(HotAuthorListSchema, { list }))
  }

  /** The rankings by "tag": the name of the figure, its value for an author, and its unit. */
  const rankings: Readonly<
    Record<string, readonly [key: string, (author: Author, record: AuthorRecord) => number, unit: string]>
  > = {
    1: [
      '人气',
      (author) =>
        articles.listed
          .filter(({ writer }) => writer === author)
          .reduce((sum, article) => sum + readers.browseNum(article), 0),
      '',
    ],
    2: ['连红', (_, { tips }) => runOf(tips), '场'],
    3: ['近10场命中', (_, { tips }) => wonOf(tips.slice(0, 10)) * 10, '%'],
    4: ['盈利', (_, { tips }) => profitOf(tips), '%'],
    5: [
      '带红',
      (_, { tips }) =>
        tips
          .slice(0, 10)
          .reduce((sum, { article, isWon }) => sum + (isWon ? readers.queryNum(article) : 0), 0),
      '人',
    ],
  }

  return [
    get('api', '/news/HotAuthorListPro', hotAuthors),
    get('api', '/news/JcHotAuthorListPro', hotAuthors),

    get('api', '/Column/AuthorsJson', () => {
      const records = new Records(articles)
      return result(
        authors.map((author) => {
          // An author may have fewer than two badges. The notes of a missing one are then
          // undefined.
          const [first, second] = badgesOf(records.of(author))
          return {
            id: author.tag,
            name: author.name,
            picturePath: author.picture,
            descr: author.about,
            note: first?.value,
            noteType: first?.type,
            note2: second?.value,
            note2Type: second?.type,
            ifHot: records.of(author).onSale > 0,
          }
        }),
      )
    }),

    get('api', '/newsPlus/OpinionExpertList', ({ query: { tag = '', sportType }, headers }) => {
      // An empty tag, or a number without a ranking such as 9, falls back to ranking 1. In ranking
      // 3 each win among the first ten tips counts ten points, so 7 wins become "70%".
      const [statsKey, figureOf, unit] = rankings[tag] ?? rankings[1]!
      const records = new Records(articles, sportType ? (Number(sportType) as SportCode) : undefined)
      // Authors whose figure is zero or negative drop out before the cut to 20, so the list can be
      // shorter or even empty. An author with a loss doesn't appear in the ranking by profit.
      const opinionExperts = authors
        .map((author) => ({ author, value: figureOf(author, records.of(author)) }))
        .filter(({ value }) => value > 0)
        .sort((a, b) => b.value - a.value)
        .slice(0, rankedCount)
        .map(({ author, value }) => ({
          writerId: author.tag,
          writerName: author.name,
          writerAvatar: author.picture && `http://${headers.host}/pic${author.picture}`,
          profile: author.about,
          statsKey,
          statsValue: `${value}${unit}`,
        }))
      return envelope(written(OpinionExpertListSchema, { opinionExperts }))
    }),

    /** The authors whom the user follows, those followed last at the top. */
    get('api', '/news/FocusAuthors', ({ query: { pageIndex }, requireUser }) => {
      const { followed, announced } = requireUser()
      // A set keeps the order in which tags were added, so the reverse starts with the latest. The
      // spread makes a copy, which leaves the user's own set as it was. Following someone again
      // doesn't move them up, since the tag is already in the set.
      const ids = [...followed.author].reverse()
      const page = pageOf(ids, pageIndex, pageSize)
      const records = new Records(articles)
      // A followed tag without an author is left out here, after the pages were cut. Such a page
      // has fewer entries, while the page count still includes the tag.
      const list = page.ResultList.flatMap((tag) => {
        const author = authorOf(tag)
        if (!author) return []
        const record = records.of(author)
        return [
          {
            authorName: author.name,
            authorPic: author.picture,
            tagId: tag,
            articleNum: record.onSale,
            isPush: announced.has(tag),
            introduce: author.about,
            descList: badgeList(author, record),
          },
        ]
      })
      const { PageIndex, PageCount } = page
      return envelope(written(FocusAuthorListSchema, { list, pageIndex: PageIndex, pageCount: PageCount }))
    }),

    post('api', '/news/AuthorLike', ({ query: { tagId, likeType }, requireUser }) => {
      const { followed, announced } = requireUser()
      const author = authorOf(Number(tagId))
      if (!author) return refusal('作者不存在')
      // The last branch also runs for an unfollow, so whoever unfollows an author gets no more
      // announcements from them. Following leaves announcements as they are, and announcements can
      // be switched on without following.
      if (likeType === Like.follow) followed.author.add(author.tag)
      else if (likeType === Like.announce) announced.add(author.tag)
      else announced.delete(author.tag)
      // These returns must come before the deletion below. Only a value that is none of the three,
      // such as -1, reaches it and ends the following.
      if (likeType === Like.announce) return result(undefined, '有新文章时会通知您')
      if (likeType === Like.silence) return result(undefined, '不再通知')
      if (likeType === Like.follow) return result(undefined, '关注成功')
      followed.author.delete(author.tag)
      return result(undefined, '已取消关注')
    }),

    post('api', '/news/BatchAuthorLike', ({ form: { tags = '' }, requireUser }) => {
      const { followed } = requireUser()
      // The empty array makes `flatMap` skip a tag that has no author, so one unknown tag doesn't
      // spoil the rest. The request is refused only if nothing remains.
      const chosen = tags.split(',').flatMap((tag) => authorOf(Number(tag)) ?? [])
      if (chosen.length === 0) return refusal('请选择作者')
      for (const { tag } of chosen) followed.author.add(tag)
      return result(undefined, '关注成功')
    }),

    get('api', '/news/AuthorPageHeadPro', (request) => {
      const author = authorOf(Number(request.query.tagId))
      if (!author) return refused('作者不存在')
      // The page can be read without logging in. There is no user then, and `isFocus` and `isPush`
      // are undefined.
      const { user } = request
      const record = new Records(articles).of(author)
      // The leagues come first, each with the `recordId` by which its matches can be asked for.
      // The badges after them have none.
      return envelope(
        written(AuthorPageHeadProSchema, {
          authorId: author.tag,
          authorName: author.name,
          authorPic: author.picture,
          introduce: author.about,
          isFocus: user?.followed.author.has(author.tag),
          isPush: user?.announced.has(author.tag),
          isShowLinChang: hasService(author),
          recordList: [
            ...leagueRecordsOf(record).map(({ code, competition, tips }) => ({
              descType: BadgeType.league,
              descText: inLanguage(competition.shortName, languageOf(request)),
              descValue: recentText(tips),
              recordId: recordIdOf(author, code, competition.id),
            })),
            ...badgesOf(record).map(({ type, value, text }) => ({
              descType: type,
              descText: text,
              descValue: value,
            })),
          ],
        }),
      )
    }),

    get('api', '/newsPlus/MatchWarRecordList', (request) => {
      const id = Number(request.query.recordId)
      // Undoes `recordIdOf`, where each author takes up 4000 numbers, 2000 for each sport. Tag
      // 1102, sport 2 and league 5 give (2204 + 1) * 2000 + 5 = 4410005, and divided by 4000 that
      // is 1102 again. This holds as long as league numbers stay below 2000.
      const author = authorOf(Math.floor(id / 4000))
      // Sport and league aren't decoded. The number is computed again for each league in the
      // author's record and compared, so a number for a league without a record finds nothing.
      const found =
        author &&
        leagueRecordsOf(new Records(articles).of(author)).find(
          ({ code, competition }) => recordIdOf(author, code, competition.id) === id,
        )
      if (!found) return refused('战绩不存在')
      const matchWarRecords = found.tips.map(({ article, code, match, isWon }) => {
        const { sclassName, hTeam, gTeam } = matchNames({ code, match }, languageOf(request))
        const sport = code === 2 ? world.basketball : world.football
        // Relies on the tips in a record being about matches that have a result. If `resultOf`
        // gave nothing for one, this line would throw and the whole list would fail.
        const [hTeamScore, gTeamScore] = sport.resultOf(match)!.score
        return {
          matchTime: timestampFromMs(match.startsAt),
          hTeam,
          gTeam,
          hTeamScore,
          gTeamScore,
          sclassName,
          sclassColor: match.competition.color.replace('#', ''),
          isWin: isWon,
          articleId: article.id,
        }
      })
      return envelope(written(MatchWarRecordListSchema, { matchWarRecords }))
    }),

    /** An author's earlier articles, page by page. Those on sale come along with every page. */
    get('api', '/news/AuthorPageNewsList', (request) => {
      const author = authorOf(Number(request.query.tagId))
      if (!author) return refused('作者不存在')
      const own = articles.all.filter(({ writer }) => writer === author)
      const { pageIndex, pageSize: size } = request.query
      // Only articles no longer on sale are split into pages, so the page count says nothing about
      // those on sale. The request may set its own page size, otherwise it is 20.
      const past = own.filter((article) => !articles.isOnSale(article))
      const { ResultList, PageIndex, PageCount } = pageOf(past, pageIndex, Number(size ?? pageSize))
      const language = languageOf(request)
      return envelope(
        written(AuthorPageArticleListSchema, {
          onSaleList: own
            .filter((article) => articles.isOnSale(article))
            .map((article) => shown.onAuthorPage(article, language)),
          historyList: ResultList.map((article) => shown.onAuthorPage(article, language)),
          pageIndex: PageIndex,
          pageCount: PageCount,
        }),
      )
    }),

    get('api', '/news/GetLinchangByAuthorId', ({ query: { AuthorId } }) => {
      const author = authorOf(Number(AuthorId))
      if (!author) return refused('作者不存在')
      const record = new Records(articles).of(author)
      // `items` is empty for an author who sells no packages. The line of results joins two
      // figures: with no recent text and a run of 0 it reads "暂无战绩，0连红".
      return envelope(
        written(LinChangPageSchema, {
          writerId: author.tag,
          writerName: author.name,
          headerPic: author.picture,
          zhanJi: `${recentText(record.tips) ?? '暂无战绩'}，${runOf(record.tips)}连红`,
          authorSay: author.about,
          footerDesc: '订阅即同意#规则-/help/vip-rules.html#',
          items: packagesOf(author),
          descList: badgeList(author, record),
        }),
      )
    }),

    post('api', '/news/JcDoReward', (request) => {
      const { writerId, packageId, money } = request.query
      const { phone } = request.requireUser()
      if (!phone) return refusal('请先绑定手机', 'bindphone')
      const author = authorOf(Number(writerId))
      const found = author && packagesOf(author).find((it) => String(it.packageId) === packageId)
      // `money` is the price that the request states, and it must equal the current one: for
      // package 3 only 38 passes. A missing `money` becomes NaN, which equals nothing, and is
      // refused too.
      if (found && Number(money) !== found.yuanbao) return refusal('价格已变动，请重新选择')
      // For an unknown author or package `found` is undefined, and `pay` is left to deal with
      // that. Its return value isn't looked at, so only an exception from it keeps the success
      // reply below from being sent.
      pay(
        request,
        found && { name: `订阅${author.name}${found.days}天`, price: found.yuanbao, isPriceUntold: true },
      )
      return result(undefined, '订阅成功')
    }),

    get('api', '/newsPlus/MyPublish', (request) => {
      const { userId } = request.requireUser()
      // `filter` returns a new array, so `reverse` doesn't disturb the shared
      // `articles.published`.
      const own = articles.published.filter(({ article }) => article.writer.userId === userId).reverse()
      const { ResultList, PageIndex, PageCount } = pageOf(own, request.query.pageIndex, pageSize)
      const articleList = ResultList.map((published) => {
        const { article } = published
        // Asked once for each article, so that the status, its name, `canEdit` and the reason for
        // a refusal agree within one reply. Only a refused article can be edited.
        const review = articles.reviewOf(published)
        // An article without a tip has no subject. Its league, teams, match number and match time
        // are then undefined.
        const subject = article.tip?.subject
        const names = subject && matchNames(subject, languageOf(request))
        return {
          articleId: article.id,
          title: article.title,
          status: review,
          statusStr: reviewNames[review],
          yuanbao: article.price,
          canEdit: review === Review.refused,
          lastModifyTime: timestampFromMs(Math.floor(article.at)),
          refuseReason: review === Review.refused ? '内容含有广告' : '',
          sportType: subject?.code,
          scheduleId: subject?.match.id,
          sclassName: names?.sclassName,
          homeTeamName: names?.hTeam,
          awayTeamName: names?.gTeam,
          browseNum: readers.browseNum(article),
          matchTime: subject && timestampFromMs(subject.match.startsAt),
        }
      })
      return envelope(
        written(MyPublishListSchema, { articleList, pageIndex: PageIndex, pageCount: PageCount }),
      )
    }),
  ]
})
