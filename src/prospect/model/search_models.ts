/*
 * Turns the server's answer to a search into one page of articles with the authors found beside
 * them. `SearchResultModel` takes the message apart and hands each list to `convertReadable` with
 * its own converter. Only the articles take part in the paging, while the authors are a plain list
 * on the same object.
 */
import { convertReadable } from '#/core/text/convert_readable.ts'
import { Paging, pageAfter } from '#/framework/vq/paging.ts'
import type { AuthorModel } from '#/prospect/model/author_models.ts'
import type { ArticleResult, AuthorResult, SearchResults } from '#/prospect/protos/search_pb.ts'
import { AuthorFromType } from '#/prospect/type/author_from_type.ts'

export interface SearchAuthorModel {
  readonly from: AuthorFromType
  readonly author: AuthorModel
}

export interface SearchArticleModel {
  readonly from: AuthorFromType
  readonly articleId: number
  readonly authorId: number
  readonly articleTitle: string
  readonly articleBrief: string
  readonly authorName: string
  /** The time in the server's words. */
  readonly publishTime: string
  readonly projectName: string
}

/** A page of the articles that a search has found, together with the authors that it has found. */
export class SearchResultModel extends Paging<SearchArticleModel> {
  readonly authors: readonly SearchAuthorModel[]

  /**
   * `place` is what remains of the message without its two lists, and `pageAfter` works out the
   * next page from it. The authors are set after `super`, because `this` doesn't exist before that
   * call.
   */
  constructor({ authors, articles, ...place }: SearchResults) {
    super(convertReadable(articles, toSearchArticleModel), pageAfter(place))
    this.authors = convertReadable(authors, toSearchAuthorModel)
  }
}

/**
 * `isPush` and `isFocus` are constants here and not read from the result, so they don't tell
 * whether the user follows the author.
 */
const toSearchAuthorModel = (result: AuthorResult): SearchAuthorModel => ({
  from: AuthorFromType.of(result.authorFrom),
  author: {
    id: result.authorId,
    name: result.authorName,
    avatar: result.authorPic,
    articleNum: result.articleNum,
    isPush: false,
    isFocus: false,
  },
})

const toSearchArticleModel = (result: ArticleResult): SearchArticleModel => ({
  from: AuthorFromType.of(result.authorFrom),
  articleId: result.articleId,
  authorId: result.authorId,
  articleTitle: result.articleTitle ?? '',
  articleBrief: result.articleBrief ?? '',
  authorName: result.authorName ?? '',
  publishTime: result.publishTime,
  projectName: result.projectName ?? '',
})
