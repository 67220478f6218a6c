/*
 * Talks to the match servers about leagues, bookmakers, articles, follows, notes and favourites.
 * Each method builds a path or body, names a decoder for the reply and wraps the call in a
 * `Result`, so callers check the outcome instead of catching exceptions. The servers answer in
 * several forms (plain text, JSON, or a protobuf message inside an envelope), and the decoder must
 * fit the endpoint. For favourites the order is to compare first, as the comparison yields the
 * keys for the downloads.
 */
import { create, type MessageInitShape, toBinary } from '@bufbuild/protobuf'
import type { IPushService } from '#/core/contract/push_service.ts'
import { HttpResponseException } from '#/core/http/http_errors.ts'
import { HttpResult } from '#/core/http/http_result.ts'
import { fromPayload, fromText } from '#/core/http/remote_service.ts'
import { toResult, toResultVoid } from '#/core/http/to_result.ts'
import { signRequest } from '#/core/push/request_signature.ts'
import { convertReadable } from '#/core/text/convert_readable.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'
import { toIntOrNull } from '#/framework/vq/value_ext.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { withQuery } from '#/framework/vq_http/uri.ts'
import { OddsCompanyModelListDecoder } from '#/match/feed/odds_feed.ts'
import type { OddsCompanyModel } from '#/match/model/odds_model.ts'
import type { PublishInfoModel } from '#/match/model/publish_info_model.ts'
import {
  MatchFavorites_CompareRequestSchema,
  type MatchFavorites_CompareResponse,
  MatchFavorites_CompareResponseSchema,
  type MatchFavorites_UserFavorites,
  MatchFavorites_UserFavoritesSchema,
  MatchFavorites_UserFavoritesUploadSchema,
} from '#/match/protos/match_favorites_pb.ts'
import { RecommendScheduleListSchema } from '#/match/protos/recommend_schedule_pb.ts'

/**
 * The init shape allows plain objects with fields left out; `create` turns them into full messages
 * before they are encoded.
 */
export type CompareRequest = MessageInitShape<typeof MatchFavorites_CompareRequestSchema>
export type FavoritesUpload = MessageInitShape<typeof MatchFavorites_UserFavoritesUploadSchema>

export interface IMatchRemoteService extends IDispose {
  getTopLeagueIds(sport: SportsType): Promise<Result<number[]>>
  getLiveScoreOddsCompanyList(language: LanguageType, sport: SportsType): Promise<Result<OddsCompanyModel[]>>
  getPublishInfoList(): Promise<Result<PublishInfoModel[]>>
  /** Turns this device's notifications for a match on or off. */
  setIsFollowMatch(sport: SportsType, matchId: number, isFollowed: boolean): Promise<Result>
  /** Stores a note. Without a text, deletes it. */
  updateFavoriteNote(
    note: string | undefined,
    matchId: number,
    sport: SportsType,
    userId: number,
  ): Promise<Result>
  /** Asks how the favourites of the phone and of the cloud differ. */
  compareFavorites(request: CompareRequest): Promise<Result<MatchFavorites_CompareResponse>>
  uploadFavorites(favorites: FavoritesUpload): Promise<Result>
  /** Loads one batch of favourites. The keys come from `compareFavorites`. */
  downloadFavorites(
    key: string,
    sport: SportsType,
    userId: number,
  ): Promise<Result<MatchFavorites_UserFavorites>>
  deleteFavorites(matchIds: readonly number[], sport: SportsType, userId: number): Promise<Result>
}
export const IMatchRemoteService = serviceKey<IMatchRemoteService>('match.IMatchRemoteService')

/**
 * Takes ownership of the client: `dispose` closes it, so it should not be shared with anything
 * that lives longer.
 */
export class MatchRemoteService implements IMatchRemoteService {
  private readonly client: HttpClient
  private readonly pushService: IPushService

  constructor(client: HttpClient, pushService: IPushService) {
    this.client = client
    this.pushService = pushService
  }

  getTopLeagueIds(sport: SportsType): Promise<Result<number[]>> {
    const path = withQuery('/info/GetTopSclass', { sportType: sport })
    // Entries that are not whole numbers are skipped instead of failing the list: "12,top,,34"
    // gives 12 and 34.
    const decode = (text: string) => text.split(',').flatMap((id) => toIntOrNull(id) ?? [])
    return toResult(this.client.getFromBytes(path, fromText(decode)))
  }

  getLiveScoreOddsCompanyList(
    language: LanguageType,
    sport: SportsType,
  ): Promise<Result<OddsCompanyModel[]>> {
    const path = withQuery('/info/company', { lang: language, sportType: sport })
    // Wrapped in an arrow function so that `decode` keeps its `this`.
    const decode = (text: string) => OddsCompanyModelListDecoder.decode(text)
    return toResult(this.client.getFromBytes(path, fromText(decode)))
  }

  getPublishInfoList(): Promise<Result<PublishInfoModel[]>> {
    // Entries are converted one by one, so one that cannot be read, such as one with the unknown
    // sport number 9, is left out while the others stay.
    const decode = fromPayload(RecommendScheduleListSchema, ({ schedules }) =>
      convertReadable(schedules, ({ sportType, scheduleId, articleNum }) => ({
        sportsType: SportsType.of(sportType),
        scheduleId,
        articleNum,
      })),
    )
    return toResult(this.client.getFromBytes('/info/GetRecommendSchedules', decode))
  }

  /**
   * The whole request travels in the query, and the POST has no body. The server confirms with
   * plain text, which `followResultOf` checks.
   */
  setIsFollowMatch(sport: SportsType, matchId: number, isFollowed: boolean): Promise<Result> {
    const matchID = String(matchId)
    // Without a signed-in user the text "null" is sent, not an empty value. The signature is
    // computed over the same text.
    const userID = String(this.pushService.appUserId ?? null)
    // The server expects "1" for following and "2" for no longer following; there is no "0".
    const writh = isFollowed ? '1' : '2'
    const sportKind = String(sport)
    // The signature covers these four texts in this order. A change to how one of them is written
    // must reach both the signature and the query, which is why the strings are made once and used
    // for both.
    const signMsg = signRequest(matchID, userID, writh, sportKind)
    const path = withQuery('/Match/FocusMatch', { matchID, userID, writh, sportKind, signMsg })
    return toResultVoid(this.client.postAsBytes(path, fromText(followResultOf)))
  }

  updateFavoriteNote(
    note: string | undefined,
    matchId: number,
    sport: SportsType,
    userId: number,
  ): Promise<Result> {
    // Shared by both requests below. These endpoints expect capitalised field names, unlike the
    // follow request.
    const owner = { SportsKind: sport, UserID: userId }
    // An empty string is falsy and so deletes the note just as undefined does. The field with the
    // match is called `ScheduleID` when storing but `ScheduleIDs` when deleting, although one id
    // is passed in both cases.
    return toResultVoid(
      note
        ? this.client.postAsJson('/ScheduleReview/UpsertNote', HttpResult.fromJson, {
            ...owner,
            ScheduleID: matchId,
            NoteContent: note,
          })
        : this.client.postAsJson('/ScheduleReview/DeleteNote', HttpResult.fromJson, {
            ...owner,
            ScheduleIDs: matchId,
          }),
    )
  }

  /**
   * Sends a bare message, while the reply is unpacked from the envelope by `fromPayload`.
   */
  compareFavorites(request: CompareRequest): Promise<Result<MatchFavorites_CompareResponse>> {
    const schema = MatchFavorites_CompareRequestSchema
    const body = toBinary(schema, create(schema, request))
    const decode = fromPayload(MatchFavorites_CompareResponseSchema)
    return toResult(this.client.postAsBytes('/ScheduleReview/Compare', decode, body))
  }

  /**
   * The body is a protobuf message like the one for comparing, but the reply is JSON, hence
   * `postAsJson` with `HttpResult.fromJson`.
   */
  uploadFavorites(favorites: FavoritesUpload): Promise<Result> {
    const schema = MatchFavorites_UserFavoritesUploadSchema
    const body = toBinary(schema, create(schema, favorites))
    return toResultVoid(this.client.postAsJson('/ScheduleReview/Push', HttpResult.fromJson, body))
  }

  /**
   * The key may hold any characters, since `withQuery` encodes it: "a b" arrives as `a+b`.
   */
  downloadFavorites(
    key: string,
    sport: SportsType,
    userId: number,
  ): Promise<Result<MatchFavorites_UserFavorites>> {
    const path = withQuery('/ScheduleReview/PullByKey', { sportskind: sport, userid: userId, key })
    return toResult(this.client.getFromBytes(path, fromPayload(MatchFavorites_UserFavoritesSchema)))
  }

  deleteFavorites(matchIds: readonly number[], sport: SportsType, userId: number): Promise<Result> {
    // `join` without an argument puts commas between the ids, so [5, 6] is sent as the single
    // field "5,6".
    const form = { SportsKind: sport, UserID: userId, ScheduleIDs: matchIds.join() }
    return toResultVoid(this.client.postAsJson('/ScheduleReview/Delete', HttpResult.fromJson, form))
  }

  dispose(): void {
    this.client.close()
  }
}

/**
 * Turns the plain reply into the same kind of result as the JSON endpoints. The match is exact, so
 * even "y" throws, and `toResultVoid` hands the exception to the caller as a failure.
 */
function followResultOf(reply: string): HttpResult {
  if (reply !== 'Y') throw new HttpResponseException()
  return new HttpResult({ result: true })
}
