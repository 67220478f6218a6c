/*
 * Turns each question about articles and authors into one request and its reply into the app's own
 * models. Most methods follow the same path: `withQuery` builds the address, `fromPayload` pairs a
 * protobuf schema with a conversion, and `getBytes` from the base class loads and reads. Following
 * and paying use other methods of the base class, and one list arrives as JSON. Rows are converted
 * one by one, so a row that can't be read doesn't cost the others. The service itself keeps no
 * state between calls; paging is up to the caller, who passes the index.
 */
import type { HttpResult } from '#/core/http/http_result.ts'
import {
  fromJsonHttpResult,
  fromPayload,
  RemoteService,
  toReadablePaging,
} from '#/core/http/remote_service.ts'
import { listOf } from '#/core/json/read_json.ts'
import { convertReadable } from '#/core/text/convert_readable.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Paging } from '#/framework/vq/paging.ts'
import type { Result } from '#/framework/vq/result.ts'
import { withQuery } from '#/framework/vq_http/uri.ts'
import {
  ArticleFeedModel,
  type ArticleOfAuthorModel,
  type ArticleSimpleDetailModel,
  type MatchInformationModel,
  type MyPublishArticleModel,
  toArticle,
  toArticlesOfAuthor,
  toMatchInformationModel,
  toMyPublishArticleModel,
} from '#/prospect/model/article_models.ts'
import {
  type AuthorHomeModel,
  type AuthorMatchRecordModel,
  type AuthorModel,
  type ProspectRankModel,
  toAuthorHomeModel,
  toAuthorMatchRecordModel,
  toAuthorOfAll,
  toFocusAuthor,
  toHotAuthor,
  toProspectRankModel,
} from '#/prospect/model/author_models.ts'
import {
  type ArticleFilterModel,
  type PiazzaItemEntrance,
  type ProspectMenuModel,
  toArticleFilterModel,
  toPiazzaItemEntrance,
  toProspectMenuModel,
} from '#/prospect/model/menu_models.ts'
import { SearchResultModel } from '#/prospect/model/search_models.ts'
import { type SubscribeAuthorModel, toSubscribeAuthorModel } from '#/prospect/model/subscribe_author_model.ts'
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
  HotAuthorListSchema,
  LinChangPageSchema,
  MatchWarRecordListSchema,
  OpinionExpertListSchema,
} from '#/prospect/protos/authors_pb.ts'
import { FilterMenuSchema, NewProMenuSchema, SquareChannelBarListSchema } from '#/prospect/protos/menus_pb.ts'
import { SearchResultsSchema } from '#/prospect/protos/search_pb.ts'
import type { ArticleFilterType } from '#/prospect/type/article_filter_type.ts'
import type { FollowPushType } from '#/prospect/type/follow_push_type.ts'
import type { ProspectRankType } from '#/prospect/type/prospect_rank_type.ts'

/** Selects articles of a menu. An empty list of ids filters nothing. */
export interface ArticleProQuery {
  /** `menu` and `subMenu` are keys from the `ProspectMenuModel`. */
  readonly menu: string
  /**
   * If it is left out, the request still carries the parameter, with an empty value.
   */
  readonly subMenu?: string
  readonly authorIds?: readonly number[]
  readonly sclassIds?: readonly number[]
  /**
   * 0 is a value of its own and is sent. Only `undefined` leaves the parameter out.
   */
  readonly articleCatagory?: number
}

/**
 * Loads articles and their authors. An author's id is their tag id. The lists include authors whom the user has
 * blocked. The views have to leave them out with `useUnblocked`. Only an author's own page and shop show them.
 */
export interface IProspectRemoteService extends IDispose {
  fetchProspectMenu(): Promise<Result<ProspectMenuModel>>
  fetchProspectFilterMenu(menuId: string): Promise<Result<ArticleFilterModel>>
  /**
   * Besides its rows, the feed holds the promotions that came with the page.
   */
  fetchArticleProList(query: ArticleProQuery, pageIndex?: number): Promise<Result<ArticleFeedModel>>
  fetchHotAuthor(): Promise<Result<AuthorModel[]>>

  getPiazzaItemEntranceList(): Promise<Result<PiazzaItemEntrance[]>>
  /** Without a sport the list has both. */
  getPiazzaArticleList(
    filter: ArticleFilterType,
    sportsType?: SportsType,
    pageIndex?: number,
  ): Promise<Result<Paging<ArticleSimpleDetailModel>>>
  getRecommendProspectAuthorList(): Promise<Result<AuthorModel[]>>
  /** Each call brings other articles. */
  getRandomArticleList(sportsType: SportsType): Promise<Result<ArticleSimpleDetailModel[]>>

  /**
   * As in the other paged methods, leaving out `pageIndex` asks for the first page. The
   * `nextPageIndex` of a page is the value for the next call, and it is `undefined` after the last
   * one.
   */
  fetchFocusAuthorArticles(pageIndex?: number): Promise<Result<Paging<ArticleSimpleDetailModel>>>
  fetchFocusAuthorList(pageIndex?: number): Promise<Result<Paging<AuthorModel>>>
  /**
   * One method for following and for pushes; `type` says which of them is switched and in which
   * direction.
   */
  followOrPushAuthor(authorId: number, type: FollowPushType): Promise<Result>
  getAllAuthorList(): Promise<Result<AuthorModel[]>>
  /**
   * Sends one request for all ids instead of one for each author.
   */
  followUsers(authorIds: readonly number[]): Promise<Result>

  fetchAuthorHome(authorId: number): Promise<Result<AuthorHomeModel>>
  /** The first page begins with the articles on sale. */
  fetchAuthorArticleList(
    authorId: number,
    pageIndex?: number,
    options?: { pageSize?: number },
  ): Promise<Result<Paging<ArticleOfAuthorModel>>>
  getAuthorMatchRecord(recordId: number): Promise<Result<AuthorMatchRecordModel[]>>
  fetchSubscribeAuthor(authorId: number): Promise<Result<SubscribeAuthorModel>>
  /** To be called by the payment service. `money` is the price in coins. */
  subscribeAuthor(authorId: number, packageId: number, money: number): Promise<Result<HttpResult>>

  getProspectRank(type: ProspectRankType, sportsType?: SportsType): Promise<Result<ProspectRankModel[]>>
  /**
   * The result is a page of articles that has the found authors as well. `SearchBloc` takes them
   * from the first page.
   */
  searchArticles(keyword: string, pageIndex?: number): Promise<Result<SearchResultModel>>
  getMatchInformation(sportsType: SportsType, scheduleId: number): Promise<Result<MatchInformationModel>>
  /** The article that the host of a chat room has on sale. Its id is 0 if there is none. */
  getChatRoomCreatorLastArticle(userId: number): Promise<Result<ArticleSimpleDetailModel>>
  getMyPublishArticles(pageIndex?: number): Promise<Result<Paging<MyPublishArticleModel>>>
}
/**
 * Shares its name with the interface: as a type the name means the interface, as a value it is the
 * key under which the service is registered and requested.
 */
export const IProspectRemoteService = serviceKey<IProspectRemoteService>('prospect.IProspectRemoteService')

/** Two endpoints expect the word "null" if there is no page index. */
const orNull = (pageIndex: number | undefined) => pageIndex ?? 'null'

/**
 * Shared by the lists whose reply is a plain page of articles. The page is passed twice, once for
 * its rows and once for its page numbers.
 */
const readArticles = fromPayload(NewsProListSchema, (page) =>
  toReadablePaging(page.newsList, toArticle, page),
)
/**
 * The hot and the recommended authors come in the same format from two addresses. There are no
 * pages, so the result is a plain array.
 */
const readHotAuthors = fromPayload(HotAuthorListSchema, (reply) => convertReadable(reply.list, toHotAuthor))

export class ProspectRemoteService extends RemoteService implements IProspectRemoteService {
  fetchProspectMenu() {
    const read = fromPayload(NewProMenuSchema, toProspectMenuModel)
    return this.getBytes(withQuery('/news/NewsProMenu', { api: 2 }), read)
  }

  fetchProspectFilterMenu(menuId: string) {
    const read = fromPayload(FilterMenuSchema, toArticleFilterModel)
    return this.getBytes(withQuery('/news/GetFilterMenu', { menuId }), read)
  }

  /**
   * Unlike the other article lists, it doesn't use `readArticles`, because that would lose the
   * promotions of the page.
   */
  fetchArticleProList(
    { menu, subMenu = '', authorIds, sclassIds, articleCatagory }: ArticleProQuery,
    pageIndex?: number,
  ) {
    // `join` makes "3,5" of two ids and an empty string of none. `||` turns that empty string into
    // `undefined`, so that the parameter is left out; `??` would let it through. `articleCatagory`
    // has no such step, since its 0 must be sent. The order of the fields is the order in the
    // address, which the tests compare.
    const query = {
      pageIndex,
      menu,
      subMenu,
      authorIds: authorIds?.join() || undefined,
      sclassIds: sclassIds?.join() || undefined,
      articleCatagory,
      api: 1,
    }
    const read = fromPayload(NewsProListSchema, (page) => new ArticleFeedModel(page))
    return this.getBytes(withQuery('/news/NewListPro', query), read)
  }

  fetchHotAuthor() {
    return this.getBytes('/news/HotAuthorListPro', readHotAuthors)
  }

  /**
   * Only the `barList` of the reply is used, and an entry that can't be read is skipped.
   */
  getPiazzaItemEntranceList() {
    const read = fromPayload(SquareChannelBarListSchema, ({ barList }) =>
      convertReadable(barList, toPiazzaItemEntrance),
    )
    return this.getBytes('/newsPlus/SquareChannelNavBar', read)
  }

  /**
   * The names of the parameters go into the address as they are, so renaming `tag` or `sportType`
   * would change the request. A missing sport or page index leaves its parameter out.
   */
  getPiazzaArticleList(tag: ArticleFilterType, sportType?: SportsType, pageIndex?: number) {
    const query = { api: 3, pageIndex, sportType, tag }
    return this.getBytes(withQuery('/newsPlus/SquareChannelList', query), readArticles)
  }

  getRecommendProspectAuthorList() {
    return this.getBytes('/news/JcHotAuthorListPro', readHotAuthors)
  }

  /**
   * Uses the same address as `getPiazzaArticleList`, but another `api` and the tag -1.
   */
  getRandomArticleList(sportType: SportsType) {
    const address = withQuery('/newsPlus/SquareChannelList', { api: 2, sportType, tag: -1 })
    // The reply is read as a page, but its position means nothing for random articles, so only the
    // rows are passed on.
    return this.getBytes(address, (bytes) => readArticles(bytes).items)
  }

  fetchFocusAuthorArticles(pageIndex?: number) {
    return this.getBytes(withQuery('/news/NewListFocus', { pageIndex }), readArticles)
  }

  fetchFocusAuthorList(pageIndex?: number) {
    const read = fromPayload(FocusAuthorListSchema, (page) =>
      toReadablePaging(page.list, toFocusAuthor, page),
    )
    // Here a missing index has to be spelled out as `pageIndex=null`, whereas
    // `fetchFocusAuthorArticles` just leaves it out.
    return this.getBytes(withQuery('/news/FocusAuthors', { pageIndex: orNull(pageIndex) }), read)
  }

  /**
   * The values stand in the address although the request is a POST. Cancelling a follow of author
   * 12 sends `tagId=12&likeType=-1`.
   */
  followOrPushAuthor(tagId: number, likeType: FollowPushType) {
    const address = withQuery('/news/AuthorLike', { tagId, likeType })
    return this.order(address)
  }

  /**
   * The one list that arrives as JSON. `listOf` reads it entry by entry, so an author without an
   * id is dropped and the others stay.
   */
  getAllAuthorList() {
    const address = withQuery('/Column/AuthorsJson', { writerType: 0 })
    return this.getJson(address, fromJsonHttpResult(listOf(toAuthorOfAll)))
  }

  followUsers(authorIds: readonly number[]) {
    // A list of authors can be long, and it goes into the body rather than the address: 3 and 5
    // become `tags` "3,5".
    const form = { tags: authorIds.join() }
    return this.order('/news/BatchAuthorLike', form)
  }

  fetchAuthorHome(tagId: number) {
    const read = fromPayload(AuthorPageHeadProSchema, toAuthorHomeModel)
    return this.getBytes(withQuery('/news/AuthorPageHeadPro', { api: 2, tagId }), read)
  }

  /**
   * The default `{}` lets callers leave out the options. Without a `pageSize` the parameter isn't
   * sent.
   */
  fetchAuthorArticleList(tagId: number, pageIndex?: number, { pageSize }: { pageSize?: number } = {}) {
    // Tells the conversion whether to put the articles on sale in front. The first page is
    // recognised by its missing index, so a caller who passes 1 gets the past articles only.
    const read = fromPayload(AuthorPageArticleListSchema, (page) =>
      toArticlesOfAuthor(page, pageIndex === undefined),
    )
    return this.getBytes(withQuery('/news/AuthorPageNewsList', { api: 3, tagId, pageIndex, pageSize }), read)
  }

  /**
   * `recordId` names the record, not an author. Its matches come all at once, without pages.
   */
  getAuthorMatchRecord(recordId: number) {
    const read = fromPayload(MatchWarRecordListSchema, ({ matchWarRecords }) =>
      convertReadable(matchWarRecords, toAuthorMatchRecordModel),
    )
    return this.getBytes(withQuery('/newsPlus/MatchWarRecordList', { recordId }), read)
  }

  fetchSubscribeAuthor(authorId: number) {
    const read = fromPayload(LinChangPageSchema, toSubscribeAuthorModel)
    // This endpoint spells its parameter with a capital A, so the name is written out instead of
    // using the shorthand.
    return this.getBytes(withQuery('/news/GetLinchangByAuthorId', { AuthorId: authorId }), read)
  }

  /**
   * Goes through `pay` instead of `order` and gives back the whole `HttpResult`. The caller
   * supplies the price: for 38 coins the address ends in `money=38`.
   */
  subscribeAuthor(writerId: number, packageId: number, money: number) {
    return this.pay(withQuery('/news/JcDoReward', { writerId, packageId, money }))
  }

  /**
   * Without a sport the parameter is left out, as for the popular ranking in the tests. The rows
   * keep the order in which the server ranks them.
   */
  getProspectRank(tag: ProspectRankType, sportType?: SportsType) {
    const read = fromPayload(OpinionExpertListSchema, ({ opinionExperts }) =>
      convertReadable(opinionExperts, toProspectRankModel),
    )
    return this.getBytes(withQuery('/newsPlus/OpinionExpertList', { tag, sportType }), read)
  }

  /**
   * The keyword may contain any characters, because `withQuery` encodes them. A missing index is
   * sent as the word "null", as in `fetchFocusAuthorList`.
   */
  searchArticles(keyword: string, pageIndex?: number) {
    const read = fromPayload(SearchResultsSchema, (page) => new SearchResultModel(page))
    return this.getBytes(withQuery('/news/Search', { keyword, pageIndex: orNull(pageIndex) }), read)
  }

  /**
   * The sport is sent along with the id of the match. Tabs of a kind that the app doesn't know are
   * left out by the conversion.
   */
  getMatchInformation(sportType: SportsType, scheduleId: number) {
    const address = withQuery('/info/GetNewsByScheduleId', { api: 3, sportType, scheduleId })
    return this.getBytes(address, fromPayload(ScheduleNewsListSchema, toMatchInformationModel))
  }

  getChatRoomCreatorLastArticle(userId: number) {
    const address = withQuery('/chat/GetChatOwnerArticleInPay', { userId })
    // The reply is a single article and not a list, so `toArticle` reads it directly. Callers have
    // to look at the id before they show it.
    return this.getBytes(address, fromPayload(NewsProSchema, toArticle))
  }

  getMyPublishArticles(pageIndex?: number) {
    // Needs a conversion of its own, because these rows also have a status and always a `payType`,
    // even if the server sends none.
    const read = fromPayload(MyPublishListSchema, (page) =>
      toReadablePaging(page.articleList, toMyPublishArticleModel, page),
    )
    return this.getBytes(withQuery('/newsPlus/MyPublish', { pageIndex }), read)
  }
}
