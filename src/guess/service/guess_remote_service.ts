/*
 * Turns the calls of the prediction game into HTTP requests and the replies into models. A method
 * typically builds an address with `withQuery` and a reader for the reply, then hands both to an
 * inherited method, which sends the request and returns a Result. Some replies are JSON, mostly in
 * the envelope of HttpResult, and others are protobuf payloads. Private helpers share the reading
 * of predictions. The class adds no fields of its own, and callers get it from the container by
 * the service key.
 */
import type { CouponSelectResult } from '#/core/contract/coupon_select_result.ts'
import { HttpResult } from '#/core/http/http_result.ts'
import {
  fromJsonHttpResult,
  fromPayload,
  pageOf,
  RemoteService,
  refusal,
  toReadablePaging,
} from '#/core/http/remote_service.ts'
import { ticketFields } from '#/core/http/ticket_fields.ts'
import { fields, integer, listOf, type Read } from '#/core/json/read_json.ts'
import { convertReadable } from '#/core/text/convert_readable.ts'
import { doubleText } from '#/core/text/number_text.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import { Paging } from '#/framework/vq/paging.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { HttpFields } from '#/framework/vq_http/http_message.ts'
import { withQuery } from '#/framework/vq_http/uri.ts'
import {
  type GameModel,
  type MarketModel,
  type SingleGameModel,
  toGameModel,
  toSingleGameModel,
} from '#/guess/model/game_models.ts'
import {
  type GuessInfoModel,
  type Names,
  type PayGuessResultModel,
  toGuessInfoModel,
  toGuessInfoOfMatch,
  toGuessInfoOfUser,
  toPayGuessResultModel,
  toUserGuessInfoPaging,
  type UserGuessInfoPaging,
} from '#/guess/model/prediction_models.ts'
import {
  type DataUserModel,
  type RecommendUserModel,
  type SearchUserModel,
  toDataUserModel,
  toFollowedUser,
  toHotUser,
  toRecommendUserModel,
  toSearchUserModel,
  toUserHomeModel,
  type UserHomeModel,
} from '#/guess/model/predictor_models.ts'
import { HotUserJoinListSchema, UserJoinListSchema } from '#/guess/protos/predictions_pb.ts'
import { GuessRecommendUserListSchema, GuessUserFocusListSchema } from '#/guess/protos/predictors_pb.ts'
import type { MarketType, Side } from '#/guess/type/market_type.ts'
import { RankingType } from '#/guess/type/ranking_type.ts'
import { PlayType } from '#/match/type/play_type.ts'

/** Used instead of a sport. */
export const allSports = 0

/** The requests of the prediction game. `language` is the language of the teams' names. */
export interface IGuessRemoteService extends IDispose {
  /** The matches of the day. */
  getGameList(sportsType: SportsType, language: LanguageType): Promise<Result<GameModel[]>>
  getSingleGameModel(sportsType: SportsType, scheduleId: number): Promise<Result<SingleGameModel>>
  /**
   * `side` is 0 for the home team or over, and 1 for the guests or under. The line of the market
   * is sent along with the choice.
   */
  guess(
    sportsType: SportsType,
    guessId: number,
    market: Pick<MarketModel, 'type' | 'line'>,
    side: Side,
  ): Promise<Result>

  /**
   * Here and below, a missing `pageIndex` is left out of the request.
   */
  getHotGuessInfoPaging2(
    language: LanguageType,
    sportsType: typeof allSports | SportsType,
    pageIndex?: number,
  ): Promise<Result<Paging<GuessInfoModel>>>
  getFollowedGuessInfoPaging(
    language: LanguageType,
    sportsType: SportsType,
    pageIndex?: number,
  ): Promise<Result<Paging<GuessInfoModel>>>
  /**
   * Has no page index, since the request knows no pages. With `names`, a pick of 主 or 客 can be
   * shown as the name of the team.
   */
  getMatchDetailGuessInfoPaging2(
    sportsType: SportsType,
    scheduleId: number,
    names?: Names,
  ): Promise<Result<Paging<GuessInfoModel>>>
  getUserGuessInfoPaging(query: UserGuessQuery, pageIndex?: number): Promise<Result<UserGuessInfoPaging>>
  getMyGuessInfoPaging(
    language: LanguageType,
    sportsType: SportsType,
    pageIndex?: number,
  ): Promise<Result<UserGuessInfoPaging>>
  /**
   * Isn't bound to a sport, so none is sent.
   */
  getMyPaidGuessInfoPaging(
    language: LanguageType,
    pageIndex?: number,
  ): Promise<Result<Paging<GuessInfoModel>>>

  getUserRanking(query: UserRankingQuery, pageIndex?: number): Promise<Result<Paging<DataUserModel>>>
  getFollowedUserPaging(hasGuess: boolean, pageIndex?: number): Promise<Result<Paging<DataUserModel>>>
  /** Each call brings other predictors. */
  getRandomHotUserList(sportsType: SportsType): Promise<Result<DataUserModel[]>>
  getRecommendUserList(): Promise<Result<RecommendUserModel[]>>
  getHotRanking(): Promise<Result<RecommendUserModel[]>>
  getSearchUserList(userName: string): Promise<Result<SearchUserModel[]>>
  getUserHomepageInfo(sportsType: SportsType, userId: number): Promise<Result<UserHomeModel>>
  /**
   * `isFollowed` is the state that is wanted, not the present one: false ends the following.
   */
  setIsFollow(userId: number, isFollowed: boolean): Promise<Result>

  /**
   * To be called by the payment service, like `resetGuessRecord`. `toPayGuessResultModel` reads the data of the reply.
   */
  payGuess(guid: number, choice?: CouponSelectResult): Promise<Result<HttpResult>>
  /** Opens a prediction that has no price. Only call it if the user has no free views that it could use up. */
  viewFreeGuess(guid: number): Promise<Result<PayGuessResultModel>>
  /** The price in coins. */
  getResetGuessRecordCost(): Promise<Result<number>>
  resetGuessRecord(choice?: CouponSelectResult): Promise<Result<HttpResult>>
}
/**
 * The key shares its name with the interface, so one import serves both: the type for the checker,
 * and the value for finding the service at run time.
 */
export const IGuessRemoteService = serviceKey<IGuessRemoteService>('guess.IGuessRemoteService')

export interface UserGuessQuery {
  readonly userId: number
  readonly sportsType: SportsType
  readonly language: LanguageType
  /** Undefined for both markets. */
  readonly kind?: MarketType
}

/**
 * Also serves as the props of `UserRankingWidget`, so a new required field must be passed by the
 * ranking page too.
 */
export interface UserRankingQuery {
  readonly sportsType: SportsType
  readonly type: RankingType
  /** Leaves out predictors who haven't predicted today. */
  readonly hasGuess: boolean
}

/**
 * Looked up by the type of the market and then by the side, so each pair must keep the order of
 * `Side`. For example, `dx` with side 1 gives "u", and `rq` with side 0 gives "h".
 */
const sides = { [PlayType.rq]: ['h', 'g'], [PlayType.dx]: ['o', 'u'] } as const

/** Undefined leaves the field out of the request. */
const flagField = (isWanted: boolean) => (isWanted ? 1 : undefined)

/**
 * Reads a list from the data of the JSON envelope. A record that can't be converted, like a match
 * whose GuessID is null, is left out and the rest remains.
 */
const readAll = <T>(convert: Read<T>) => fromJsonHttpResult(listOf(convert))

/**
 * Many parameters bear the names of the servers' fields, such as `guesstype`, `gid` or `likeId`,
 * because they enter the query by shorthand. Renaming one of them would change the request.
 */
export class GuessRemoteService extends RemoteService implements IGuessRemoteService {
  /**
   * The sport isn't part of the query but selects the path, and any sport other than football goes
   * to BasketBall. The reader gets it as an argument.
   */
  getGameList(sportsType: SportsType, language: LanguageType) {
    const area = sportsType === SportsType.football ? 'match' : 'BasketBall'
    const read = readAll((record) => toGameModel(record, sportsType, language))
    return this.readByPost(`/${area}/MatchList`, read)
  }

  getSingleGameModel(guesstype: SportsType, matchID: number) {
    return this.readByPost(
      withQuery('/match/getguessodds', { guesstype, matchID }),
      fromJsonHttpResult(toSingleGameModel),
    )
  }

  /**
   * A line of 2.5 on `dx` with side 1 becomes result=u and goal=2.5. `doubleText` keeps a decimal
   * place even for whole numbers, so a line of 0 is sent as 0.0.
   */
  guess(guesstype: SportsType, gid: number, market: Pick<MarketModel, 'type' | 'line'>, side: Side) {
    const query = { guesstype, gid, result: sides[market.type][side], goal: doubleText(market.line) }
    return this.order(withQuery('/match/guessmatch', query))
  }

  getHotGuessInfoPaging2(
    language: LanguageType,
    guesstype: typeof allSports | SportsType,
    pageIndex?: number,
  ) {
    return this.getPredictions('/match/GetHotUserJoin3', { guesstype, pageIndex }, language)
  }

  getFollowedGuessInfoPaging(language: LanguageType, guesstype: SportsType, pageIndex?: number) {
    return this.getPredictions('/match/GetLatestGuess2', { guesstype, pageIndex }, language)
  }

  /**
   * The Paging is built from the items alone, without page numbers. `convertReadable` leaves out
   * entries that can't be read.
   */
  getMatchDetailGuessInfoPaging2(guesstype: SportsType, matchID: number, names?: Names) {
    const read = fromPayload(
      UserJoinListSchema,
      (page) => new Paging(convertReadable(page.list, (join) => toGuessInfoOfMatch(join, names))),
    )
    return this.getBytes(withQuery('/match/UserJoinList2', { guesstype, matchID }), read)
  }

  /**
   * The fixed `kind` of 4 in the request isn't the `kind` of the query object. The latter goes out
   * as JoinType and is omitted when undefined, which asks for both markets.
   */
  getUserGuessInfoPaging({ userId, sportsType, language, kind }: UserGuessQuery, pageIndex?: number) {
    const query = { kind: 4, guesstype: sportsType, otherUserId: userId, JoinType: kind, pageIndex }
    return this.getPredictionsOfUser('/Member/UserGuess', query, language, sportsType)
  }

  /**
   * Shares its path with the paid predictions below. Only the value of `kind`, 4 here and 3 there,
   * tells the two lists apart.
   */
  getMyGuessInfoPaging(language: LanguageType, guesstype: SportsType, pageIndex?: number) {
    const query = { kind: 4, guesstype, pageIndex }
    return this.getPredictionsOfUser('/member/guessrecord', query, language, guesstype)
  }

  /**
   * The records may lack a predictor, so a UserID of 0 is put in front. Because the record is
   * spread after it, an id that the servers do send wins. No sport is handed to the converter, as
   * the request names none.
   */
  getMyPaidGuessInfoPaging(language: LanguageType, pageIndex?: number) {
    const read = pageOf((record) => toGuessInfoOfUser({ UserID: 0, ...fields(record) }, language))
    return this.readByPost(withQuery('/member/guessrecord', { kind: 3, pageIndex }), read)
  }

  /**
   * Draws on three addresses. The series of wins comes in pages and sends the filter as a flag.
   * The other two rankings come as one list, so `pageIndex` isn't used for them and the filter is
   * applied to the reply.
   */
  getUserRanking({ sportsType, type, hasGuess }: UserRankingQuery, pageIndex?: number) {
    const guesstype = sportsType
    if (type === RankingType.seriesWin) {
      const query = { guesstype, pageIndex, hasGuess: flagField(hasGuess) }
      const read = pageOf((record) => toDataUserModel(record, sportsType, 'MaxWinNum'))
      return this.readByPost(withQuery('/match/GetStraightWin', query), read)
    }
    // `valueKey` names the field that becomes the value of the ranking, so one reader serves both
    // lists. With "QueryTimes", a text of "14" gives a `rankValue` of 14.
    const readRanking = (valueKey: string) =>
      fromJsonHttpResult((data) => {
        // The filter keeps the servers' ranks and doesn't count anew. If the first predictor has a
        // `todayJoin` of 0, the list may start with rank 2.
        const users = listOf((record) => toDataUserModel(record, sportsType, valueKey))(data)
        return new Paging(hasGuess ? users.filter(({ todayJoin }) => todayJoin > 0) : users)
      })
    // The value of the RankingType itself is sent as `ranktype`, for example 3 for the season.
    // Changing these values would therefore ask for another ranking.
    return type === RankingType.popularity
      ? this.readByPost(withQuery('/match/GetPopularRank', { guesstype }), readRanking('QueryTimes'))
      : this.readByPost(
          withQuery('/match/Rank', { guesstype, kind: 2, ranktype: type }),
          readRanking('winRate'),
        )
  }

  /**
   * The page is passed in twice: its list holds the users, and the page itself gives the numbers
   * from which the next page follows.
   */
  getFollowedUserPaging(hasGuess: boolean, pageIndex?: number) {
    const read = fromPayload(GuessUserFocusListSchema, (page) =>
      toReadablePaging(page.list, toFollowedUser, page),
    )
    return this.getBytes(
      withQuery('/match/GetFocusUsers', { pageIndex, hasGuess: flagField(hasGuess) }),
      read,
    )
  }

  getRandomHotUserList(sportsType: SportsType) {
    const read = readAll((record) => toDataUserModel(record, sportsType, 'winRate'))
    const address = withQuery('/match/GetRecommandUser', { guesstype: sportsType })
    return this.getJson(address, read)
  }

  getRecommendUserList() {
    const read = fromPayload(GuessRecommendUserListSchema, (reply) =>
      convertReadable(reply.list, toRecommendUserModel),
    )
    return this.getBytes('/Match/GetGuessUserRecommend', read)
  }

  /**
   * This reply is read as a list straight away, without the envelope that `fromJsonHttpResult`
   * expects elsewhere.
   */
  getHotRanking() {
    return this.getJson(withQuery('/match/GetHotRank', { ranktype: 0 }), listOf(toHotUser))
  }

  /**
   * `withQuery` escapes the name, so "a&b" is sent as a%26b and can't add a second field.
   */
  getSearchUserList(UserName: string) {
    return this.readByPost(withQuery('/match/SearchUser', { UserName }), readAll(toSearchUserModel))
  }

  getUserHomepageInfo(guesstype: SportsType, otherUserId: number) {
    const read = fromJsonHttpResult(toUserHomeModel)
    return this.readByPost(withQuery('/Member/GetUserInfoByUserId', { guesstype, otherUserId }), read)
  }

  /**
   * The address depends on the wanted state, while the id goes into the body of the request.
   */
  setIsFollow(likeId: number, isFollowed: boolean) {
    return this.order(isFollowed ? '/match/likeUser' : '/match/unlikeUser', { likeId })
  }

  /**
   * Uses the same address as `viewFreeGuess`. A choice of ticket adds its fields, such as
   * ticketId=4 and ticketYuanbao=12.0. Without a choice only the guid is sent.
   */
  payGuess(guid: number, choice?: CouponSelectResult) {
    return this.pay(withQuery('/match/QueryMatch', { guid, ...ticketFields(choice) }))
  }

  /**
   * Goes through `orderData` and not through `readByPost`, because the reply must still arrive
   * after the service is disposed: the servers have counted the view by then.
   */
  viewFreeGuess(guid: number) {
    return this.orderData(withQuery('/match/QueryMatch', { guid }), fromJsonHttpResult(toPayGuessResultModel))
  }

  /**
   * The price stands beside the result and not in its data, so the usual reader can't reach it.
   * The envelope is therefore checked by hand, and a refusal is thrown with the servers' message
   * before the price is read.
   */
  getResetGuessRecordCost() {
    const read = (json: unknown) => {
      const { result, msg } = HttpResult.fromJson(json)
      if (!result) throw refusal(msg)
      return integer(fields(json).QueryMoney)
    }
    return this.getJson('/Account/GetResetQiuBi', read)
  }

  resetGuessRecord(choice?: CouponSelectResult) {
    return this.pay(withQuery('/member/resetdata', { api: 2, ...ticketFields(choice) }))
  }

  /**
   * Shared by the hot predictions and those of followed predictors, which differ only in path and
   * query. The page supplies both the list and the page numbers.
   */
  private getPredictions(path: string, query: HttpFields, language: LanguageType) {
    const read = fromPayload(HotUserJoinListSchema, (page) =>
      toReadablePaging(page.list, (join) => toGuessInfoModel(join, language), page),
    )
    return this.getBytes(withQuery(path, query), read)
  }

  /**
   * Shared by the predictions of another user and the user's own. The sport goes to the converter
   * separately, in addition to its place in the query, so that each record is read as one of that
   * sport.
   */
  private getPredictionsOfUser(
    path: string,
    query: HttpFields,
    language: LanguageType,
    sportsType: SportsType,
  ) {
    const read = fromJsonHttpResult((data) =>
      toUserGuessInfoPaging(data, (record) => toGuessInfoOfUser(record, language, sportsType)),
    )
    return this.readByPost(withQuery(path, query), read)
  }
}
