import { fromBinary } from '@bufbuild/protobuf'
import type { CouponSelectResult } from '#/core/contract/coupon_select_result.ts'
import { toFilePart } from '#/core/http/file_part.ts'
import { HttpResponseException } from '#/core/http/http_errors.ts'
import type { HttpResult } from '#/core/http/http_result.ts'
import {
  fromJsonHttpResult,
  fromPayload,
  getPayload,
  ignoringStatus,
  RemoteService,
  refusal,
  toReadablePaging,
} from '#/core/http/remote_service.ts'
import { ticketFields } from '#/core/http/ticket_fields.ts'
import { toResult } from '#/core/http/to_result.ts'
import { fields, filledText, integer, listOf, orElse, text } from '#/core/json/read_json.ts'
import { convertReadable } from '#/core/text/convert_readable.ts'
import { doubleText } from '#/core/text/number_text.ts'
import { TextWormDateDecoder } from '#/core/text/text_decoder.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import {
  type CommunityHeadModel,
  type ForumTopicItemModel,
  type PlateHeadModel,
  toCommunityHeadModel,
  toForumTopicItemModel,
  toPlateHeadModel,
} from '#/forum/model/feed_models.ts'
import { type ForumConfigModel, toForumConfigModel } from '#/forum/model/forum_config_model.ts'
import {
  type MatchModel,
  type MatchRecommendInfoModel,
  type PublishTopicMatchModel,
  pickSides,
  toRecommendInfoList,
  toSelectableMatch,
} from '#/forum/model/match_info_model.ts'
import { type PlateDetailInfoModel, toPlateDetailInfoModel } from '#/forum/model/plate_detail_model.ts'
import {
  type TopicDetailModel,
  type TopicEditModel,
  toTopicDetailModel,
  toTopicEditModel,
} from '#/forum/model/topic_detail_model.ts'
import {
  type BallPubModel,
  type MatchTopicListItemModel,
  type TopicModel,
  toMatchTopicListItemModel,
  toTopicModel,
} from '#/forum/model/topic_models.ts'
import {
  type ForumFocusModel,
  type ForumRankModel,
  type PersonalHomePageModel,
  type TopicCommentModel,
  toForumFocusModel,
  toForumRankModel,
  toPersonalHomePageModel,
  toTopicCommentModel,
} from '#/forum/model/user_models.ts'
import {
  CommunityHeadSchema,
  CommunityTopicListSchema,
  PlatesHeadSchema,
  PlatesTopicListSchema,
} from '#/forum/protos/feeds_pb.ts'
import { PlateDetailSchema } from '#/forum/protos/plate_detail_pb.ts'
import { SelectMatchListSchema, SelectOddsSchema } from '#/forum/protos/publish_pb.ts'
import { ForumSettingsSchema } from '#/forum/protos/settings_pb.ts'
import { TopicDetailSchema, TopicEditSchema } from '#/forum/protos/topic_detail_pb.ts'
import { MatchTopicListSchema, TopicListSchema } from '#/forum/protos/topics_pb.ts'
import {
  FollowedUserListSchema,
  PersonalPageSchema,
  RankListSchema,
  UserCommentListSchema,
} from '#/forum/protos/users_pb.ts'
import type { ForumRankType } from '#/forum/type/forum_rank_type.ts'
import { FreeTopicViewType } from '#/forum/type/free_topic_view_type.ts'
import type { TopicOrderType } from '#/forum/type/topic_order_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Paging } from '#/framework/vq/paging.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { HttpFields } from '#/framework/vq_http/http_message.ts'
import { withQuery } from '#/framework/vq_http/uri.ts'

/** A new topic, in the form in which it is published. */
export interface NewTopic {
  /** The sport of the picked matches. */
  readonly sportsType?: SportsType
  readonly pubId: number
  readonly title: string
  /** HTML. */
  readonly publicContent: string
  /** The hidden part as plain text. */
  readonly content?: string
  /** The price of the hidden part in coins. */
  readonly yuanbao: number
  readonly viewType: FreeTopicViewType
  readonly picks: readonly PublishTopicMatchModel[]
}

/** The requests for topics, boards and authors. Comments, likes and follows go through `IPostService`. */
export interface IForumRemoteService extends IDispose {
  getForumConfig(): Promise<Result<ForumConfigModel>>

  getCommunityHead(): Promise<Result<CommunityHeadModel>>
  /** `type` is the `type` of a `TopicCategory`. */
  getCommunityTopicList(type: number | undefined, lang: LanguageType): Promise<Result<ForumTopicItemModel[]>>
  getPlateHead(): Promise<Result<PlateHeadModel>>
  getPlateTopicList(
    type: number | undefined,
    pubIds: readonly number[],
    pageIndex?: number,
  ): Promise<Result<Paging<ForumTopicItemModel>>>

  getPlateDetailInfo(pubId: number): Promise<Result<PlateDetailInfoModel>>
  getBallPubTopicPaging(
    pubId: number,
    order: TopicOrderType,
    pageIndex?: number,
  ): Promise<Result<Paging<TopicModel>>>
  getMyPublishBallPub(pageIndex?: number): Promise<Result<Paging<TopicModel>>>
  getUserPublishPaging(userId: number, pageIndex?: number): Promise<Result<Paging<TopicModel>>>
  getMatchTopicList(sportsType: SportsType, scheduleId: number): Promise<Result<MatchTopicListItemModel[]>>
  /** The number of topics about a match. */
  getTopicCount(sportsType: SportsType, scheduleId: number): Promise<Result<number>>

  getPersonalHomepageInfo(userId: number): Promise<Result<PersonalHomePageModel>>
  getPersonalHomepageTopicComment(
    userId: number,
    pageIndex?: number,
  ): Promise<Result<Paging<TopicCommentModel>>>
  getFocusUserList(pageIndex?: number): Promise<Result<Paging<ForumFocusModel>>>
  getRankList(rankType: ForumRankType): Promise<Result<ForumRankModel[]>>
  /** Turns the notifications about a user's new topics on or off. */
  pushUser(userId: number, isPush: boolean): Promise<Result>

  /** `language` is the language of the teams' names. */
  getTopicDetail(topicId: number, language: LanguageType): Promise<Result<TopicDetailModel>>
  /** To be called by the payment service, like `promoteTopic`. */
  unlockTopic(topicId: number, choice: CouponSelectResult): Promise<Result<HttpResult>>
  promoteTopic(topicId: number, hours: number): Promise<Result<HttpResult>>
  /** When a promotion would begin if it were bought now. */
  getPromoteTopicBeginTime(): Promise<Result<Date>>

  getPublishTopicSelectableMatchList(
    language: LanguageType,
    sportsType: SportsType,
  ): Promise<Result<MatchModel[]>>
  getMatchRecommendInfoList(
    sportsType: SportsType,
    scheduleId: number,
  ): Promise<Result<MatchRecommendInfoModel[]>>
  /** How many more topics the user may publish. -1 means that there is no limit. */
  getUserLeftPublishTopicCount(): Promise<Result<number>>
  /** The boards that the user may write to. */
  getPubList(): Promise<Result<BallPubModel[]>>
  /** Resolves to the path of the picture on the picture server. */
  uploadTopicImage(picture: File): Promise<Result<string>>
  publishTopic(topic: NewTopic): Promise<Result>
  getTopicEdit(topicId: number): Promise<Result<TopicEditModel>>
  editTopic(topicId: number, changed: TopicEditModel): Promise<Result>
}
export const IForumRemoteService = serviceKey<IForumRemoteService>('forum.IForumRemoteService')

export class ForumRemoteService extends RemoteService implements IForumRemoteService {
  getForumConfig() {
    return this.getBytes('/BallPub/WebSetting', (bytes) => {
      const payload = getPayload(bytes)
      // An empty reply would be read as settings that allow neither matches nor prices. They would hold until the app
      // starts anew.
      if (payload.length === 0) throw new HttpResponseException()
      return toForumConfigModel(fromBinary(ForumSettingsSchema, payload))
    })
  }

  getCommunityHead() {
    const read = fromPayload(CommunityHeadSchema, toCommunityHeadModel, ignoringStatus)
    return this.getBytes('/NewBallPub/FirstPageHead', read)
  }

  getCommunityTopicList(type: number | undefined, lang: LanguageType) {
    const read = fromPayload(
      CommunityTopicListSchema,
      ({ hotThemes }) => convertReadable(hotThemes, toForumTopicItemModel),
      ignoringStatus,
    )
    return this.getBytes(withQuery('/NewBallPub/FirstPageTheme', { type, lang }), read)
  }

  getPlateHead() {
    const read = fromPayload(PlatesHeadSchema, toPlateHeadModel, ignoringStatus)
    return this.getBytes('/NewBallPub/NewBallBlockPageHead', read)
  }

  getPlateTopicList(type: number | undefined, pubIds: readonly number[], pageIndex?: number) {
    const query = { type, pageIndex, pubIds: pubIds.join() }
    const read = fromPayload(
      PlatesTopicListSchema,
      (page) => toReadablePaging(page.blockThemes, toForumTopicItemModel, page),
      ignoringStatus,
    )
    return this.getBytes(withQuery('/NewBallPub/NewBallBlockPageThemes', query), read)
  }

  getPlateDetailInfo(pubId: number) {
    return this.getBytes(withQuery('/NewBallPub/GetNewBallPubPage', { PubId: pubId }), (bytes) => {
      const plate = fromBinary(PlateDetailSchema, bytes)
      // This reply has no envelope. A refusal is read as a board whose name is the server's message.
      if (plate.pubId !== pubId) throw refusal(plate.pubName)
      return toPlateDetailInfoModel(plate)
    })
  }

  getBallPubTopicPaging(pubId: number, order: TopicOrderType, pageIndex?: number) {
    return this.getTopics('/BallPub/PubThemeList', { pageIndex, PubId: pubId, orderKind: order })
  }

  getMyPublishBallPub(pageIndex?: number) {
    return this.getTopics('/BallPub/MyPublish', { pageIndex })
  }

  getUserPublishPaging(userId: number, pageIndex?: number) {
    return this.getTopics('/NewBallPub/NewUserThemes', { pageIndex, userId })
  }

  getMatchTopicList(sportType: SportsType, scheduleId: number) {
    const address = withQuery('/info/GetThemesByScheduleId', { sportType, scheduleId })
    const read = fromPayload(MatchTopicListSchema, ({ themeList }) =>
      convertReadable(themeList, toMatchTopicListItemModel),
    )
    return this.getBytes(address, read)
  }

  getTopicCount(sportType: SportsType, scheduleId: number) {
    const address = withQuery('/NewBallPub/GetThemeNumBySchId', { sportType, scheduleId })
    return this.readByPost(address, countIn('themeNum'))
  }

  getPersonalHomepageInfo(userId: number) {
    const read = fromPayload(
      PersonalPageSchema,
      (person) => {
        checkId(person.userId, userId)
        return toPersonalHomePageModel(person)
      },
      ignoringStatus,
    )
    return this.getBytes(withQuery('/NewBallPub/NewBallPubPersonalPage', { userId }), read)
  }

  getPersonalHomepageTopicComment(userId: number, pageIndex?: number) {
    const read = fromPayload(UserCommentListSchema, (page) =>
      toReadablePaging(page.commentList, toTopicCommentModel, page),
    )
    return this.getBytes(withQuery('/NewBallPub/NewUserComments', { pageIndex, userId }), read)
  }

  getFocusUserList(pageIndex?: number) {
    const read = fromPayload(
      FollowedUserListSchema,
      (page) => toReadablePaging(page.userLikeList, toForumFocusModel, page),
      ignoringStatus,
    )
    return this.getBytes(withQuery('/NewBallPub/NewBallpubUserLike', { pageSize: 20, pageIndex }), read)
  }

  getRankList(ranktype: ForumRankType) {
    const read = fromPayload(
      RankListSchema,
      ({ rankList }) => convertReadable(rankList, toForumRankModel),
      ignoringStatus,
    )
    return this.getBytes(withQuery('/NewBallPub/NewBallpubRank', { ranktype }), read)
  }

  pushUser(userId: number, isPush: boolean) {
    return this.order(withQuery('/BallPub/PushUser', { likeId: userId, status: isPush }))
  }

  getTopicDetail(topicId: number, language: LanguageType) {
    const read = fromPayload(TopicDetailSchema, (topic) => {
      checkId(topic.themeId, topicId)
      return toTopicDetailModel(topic, language)
    })
    return this.getBytes(withQuery('/NewBallPub/NewThemeDetail', { themeId: topicId }), read)
  }

  unlockTopic(ThemeId: number, choice: CouponSelectResult) {
    return this.pay('/NewBallPub/NewUnLockTheme', { ThemeId, yuanbao: choice.price, ...ticketFields(choice) })
  }

  promoteTopic(topicId: number, hours: number) {
    return this.pay('/BallPub/ThemeAdvertising', { themeId: topicId, hours })
  }

  getPromoteTopicBeginTime() {
    const read = fromJsonHttpResult((data) => TextWormDateDecoder.decode(text(fields(data).BeginTime)))
    return this.getJson('/BallPub/ThemeAdvertBegin', read)
  }

  getPublishTopicSelectableMatchList(lang: LanguageType, sportsType: SportsType) {
    const read = fromPayload(SelectMatchListSchema, ({ matchList }) =>
      convertReadable(matchList, toSelectableMatch),
    )
    return this.getBytes(withQuery('/BallPub/GetAllSchedule', { lang, BallType: sportsType }), read)
  }

  getMatchRecommendInfoList(sportsType: SportsType, scheduleId: number) {
    const address = withQuery('/BallPub/GetOdds', { BallType: sportsType, scheduleId })
    return this.getBytes(address, fromPayload(SelectOddsSchema, toRecommendInfoList))
  }

  getUserLeftPublishTopicCount() {
    return this.readByPost('/NewBallPub/PrePublishTheme', countIn('leftNum'))
  }

  getPubList() {
    return this.readByPost('/NewBallPub/GetValidPub', listOf(toBallPub))
  }

  uploadTopicImage(picture: File) {
    const read = fromJsonHttpResult((data) => text(fields(data).picSrc))
    const send = async () =>
      this.client.postAsJson('/NewBallPub/UploadThemeImg', read, undefined, [
        await toFilePart('fupload', picture),
      ])
    return toResult(send())
  }

  publishTopic({ sportsType, pubId, title, publicContent, content, yuanbao, viewType, picks }: NewTopic) {
    const form = {
      SportType: sportsType,
      PubId: pubId,
      Title: encoded(title),
      publicContent: encoded(publicContent),
      Content: content && encoded(content),
      Yuanbao: yuanbao,
      isLikeCheck: viewType === FreeTopicViewType.like ? 1 : undefined,
      isFocusCheck: viewType === FreeTopicViewType.follow ? 1 : undefined,
      MatchInfo: (sportsType && picks.map((pick) => pickText(sportsType, pick)).join('^')) || undefined,
    }
    return this.order('/NewBallPub/NewPublishTheme', form)
  }

  getTopicEdit(topicId: number) {
    const read = fromPayload(TopicEditSchema, (topic) => {
      checkId(topic.themeId, topicId)
      return toTopicEditModel(topic)
    })
    return this.getBytes(withQuery('/NewBallPub/NewThemeEdit', { ThemeId: topicId }), read)
  }

  editTopic(topicId: number, { title, publicContent, content }: TopicEditModel) {
    const form = {
      ThemeId: topicId,
      Title: encoded(title),
      PublicContent: encoded(publicContent),
      Content: content && encoded(content),
    }
    return this.order('/NewBallPub/NewDoEditTheme', form)
  }

  private getTopics(path: string, query: HttpFields): Promise<Result<Paging<TopicModel>>> {
    const read = fromPayload(TopicListSchema, (page) => toReadablePaging(page.themeList, toTopicModel, page))
    return this.getBytes(withQuery(path, query), read)
  }
}

/** An empty reply would be read as a user without a name, or as a topic without text. */
function checkId(received: number, asked: number): void {
  if (received !== asked) throw new HttpResponseException()
}

/**
 * The servers decode these texts twice, so they are encoded here before the form encodes them. Half an emoji can't be
 * encoded.
 */
const encoded = (text: string) => encodeURIComponent(text.replace(/\p{Surrogate}/gu, '\ufffd'))

/** For example "2400001,1,-0.5,g": match, play type, line and side. */
const pickText = (
  sportsType: SportsType,
  { scheduleId, playType, goal, optionIndex }: PublishTopicMatchModel,
) => [scheduleId, playType, doubleText(goal), pickSides(sportsType, playType)[optionIndex]?.letter].join()

/** Reads a number that stands alone in the reply. Throws if the reply is a refusal. */
const countIn = (name: string) => (json: unknown) => {
  const reply = fields(json)
  if (reply.Result === false) throw refusal(filledText(reply.Msg))
  return orElse(integer, 0)(reply[name])
}

function toBallPub(json: unknown): BallPubModel {
  const { PubId, PubName } = fields(json)
  return { pubId: integer(PubId), pubName: text(PubName) }
}
