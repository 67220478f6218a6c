/*
 * Turns the server's list of bought articles into a page of models for the app. Each entry's kind
 * decides whether it carries a board, and the page numbers of the reply give the index of the next
 * page.
 */
import { convertReadable } from '#/core/text/convert_readable.ts'
import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'
import { getNextPageIndex, Paging } from '#/framework/vq/paging.ts'
import type { BoughtArticle, BoughtArticleList } from '#/wallet/protos/bought_articles_pb.ts'

/**
 * The numbers are compared with `kind` in the server's message, so they can't be changed freely.
 */
export enum PayedArticleType {
  /** An expert's article. */
  prospect = 1,
  /** A topic of the forum. */
  ballPub = 2,
}

const typeOf = strictEnumLookup<PayedArticleType>('kind of article', PayedArticleType)

export interface PayedArticleModel {
  readonly type: PayedArticleType
  readonly articleId: number
  readonly userId: number
  readonly userName: string
  readonly userAvatarPath: string
  readonly payTime: Date
  readonly title: string
  readonly cost: number
  /** The board to which a topic belongs. Absent for an article. */
  readonly ballPub?: { readonly id: number; readonly name: string }
}

/**
 * The server counts the time in seconds and `Date` in milliseconds, so 1700000000 becomes
 * 1700000000000.
 */
function toPayedArticle(article: BoughtArticle): PayedArticleModel {
  const type = typeOf(article.kind)
  return {
    type,
    articleId: article.articleId,
    userId: article.userId,
    userName: article.userName,
    userAvatarPath: article.photo,
    payTime: new Date(article.unixCheckTime * 1000),
    title: article.title,
    cost: article.yuanbao,
    ballPub: type === PayedArticleType.ballPub ? { id: article.pubId, name: article.pubName } : undefined,
  }
}

/**
 * The page numbers are renamed because `getNextPageIndex` takes them with capital letters.
 */
export const toPayedArticlePaging = ({ articleList, pageIndex, pageCount }: BoughtArticleList) =>
  new Paging(
    convertReadable(articleList, toPayedArticle),
    getNextPageIndex({ PageIndex: pageIndex, PageCount: pageCount }),
  )
