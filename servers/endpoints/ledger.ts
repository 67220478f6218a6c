/*
 * Lists the movements of a user's purse, and the articles and topics among them that were bought.
 * Both lists take the same path: the movements are cut to the last days, filtered, and only then
 * divided into pages, so the page count fits what the filter left. A third request gives the
 * reasons to filter by, whose numbers the list of movements takes back as selectType.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import { BoughtArticleListSchema, type BoughtArticleSchema } from '#/wallet/protos/bought_articles_pb.ts'
import { chinaTime } from '../clock.ts'
import { endpoints, get, post } from '../http/endpoint.ts'
import { pageOf } from '../http/page_of.ts'
import { envelope, result, written } from '../http/reply.ts'
import { dateOf } from '../season/calendar.ts'
import { type Movement, reasons } from '../wallet/purse.ts'

/**
 * The order ties two requests together: getselecttype sends "all" as 0 and the reasons from 1 in
 * the order of the same object, so value 3 is the name at index 2 here. Reordering `reasons`
 * changes what each value selects.
 */
const reasonNames = Object.keys(reasons)

/** The length in days for each value of "period". */
const periods: Readonly<Record<string, number>> = { 1: 1, 2: 7, 3: 30, 4: 92 }

const articlesOnPage = 10

/** What the user spent and received. All of it is read off the purse, so it always agrees with the balance. */
export default endpoints(({ accounts, articles, clock, posts }) => {
  /** The purse's movements in the last days, the newest first. */
  const lastDays = (movements: readonly Movement[], days: number) =>
    movements.filter(({ at }) => dateOf(at) > dateOf(clock.now) - days).reverse()

  // Takes only movements with a `bought` that is an article or a topic, which the filter in
  // MyArticle sees to. Topics are looked up among the posts, anything else among the articles.
  function shownArticle({ bought, coins, at }: Movement): MessageInitShape<typeof BoughtArticleSchema> {
    const { id, kind } = bought!
    // Spending is a negative movement, so the sign is turned: -30 coins are shown as a price of
    // 30. The time goes out both in whole seconds and as text.
    const paid = {
      articleId: id,
      yuanbao: -coins,
      unixCheckTime: Math.floor(at / 1000),
      checkTime: chinaTime(at),
    }
    if (kind === 'topic') {
      const { title, author, boardId, board } = posts.topics.find(id)!
      const { userId, name, picture } = accounts.faceOf(author.userId)
      return {
        ...paid,
        pubId: boardId,
        pubName: board,
        kind: 2,
        title,
        userId,
        userName: name,
        photo: picture,
      }
    }
    const { title, writer } = articles.find(id)!
    return { ...paid, kind: 1, title, userId: writer.tag, userName: writer.name, photo: writer.picture }
  }

  return [
    get('api', '/member/getselecttype', ({ requireUser }) => {
      // The list is the same for everybody. The call is here only because the request needs a
      // user.
      requireUser()
      return result(['全部', ...Object.values(reasons)].map((Text, Value) => ({ Text, Value })))
    }),
    post('api', '/member/qiubidetail', ({ query, requireUser }) => {
      // Value 0 gives index -1 and a missing value NaN. Both yield undefined, which the filter
      // below takes as every reason.
      const reason = reasonNames[Number(query.selectType) - 1]
      // An unknown or missing period counts as 92 days, like period 4. Days are compared by date,
      // not by hours: a period of 1 means today, not the last 24 hours.
      const rows = lastDays(requireUser().purse.movements, periods[query.period ?? ''] ?? 92)
        .filter((it) => !reason || it.reason === reason)
        .map((it) => ({
          QiuBi: Math.abs(it.coins),
          OprTime: chinaTime(it.at),
          Sign: it.coins > 0 ? 1 : -1,
          Description: it.description,
          Type: reasons[it.reason],
          Balance: it.balance,
        }))
      return result(pageOf(rows, query.pageIndex, Number(query.pagesize)))
    }),

    /**
     * The articles and topics that the user bought in the last thirty days. Predictions and plans have their own lists.
     */
    get('api', '/BallPub/MyArticle', ({ query, requireUser }) => {
      const rows = lastDays(requireUser().purse.movements, 30).filter(
        ({ bought }) => bought?.kind === 'article' || bought?.kind === 'topic',
      )
      // Paging comes before shownArticle, so that only the rows of this page are looked up.
      const { ResultList, PageIndex, PageCount } = pageOf(rows, query.pageIndex, articlesOnPage)
      return envelope(
        written(BoughtArticleListSchema, {
          pageIndex: PageIndex,
          pageCount: PageCount,
          articleList: ResultList.map(shownArticle),
        }),
      )
    }),
  ]
})
