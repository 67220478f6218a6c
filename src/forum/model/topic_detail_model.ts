import { convertReadable } from '#/core/text/convert_readable.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import { type MatchInfoModel, toMatchInfoModel } from '#/forum/model/match_info_model.ts'
import { type TopicRowModel, toAuthorModel } from '#/forum/model/topic_models.ts'
import type { TopicDetail, TopicEdit } from '#/forum/protos/topic_detail_pb.ts'
import { FreeTopicViewType } from '#/forum/type/free_topic_view_type.ts'
import { PromoteStatusType } from '#/forum/type/promote_status_type.ts'
import { TopicReviewStatusType } from '#/forum/type/topic_review_status_type.ts'
import type { AuthorModel } from '#/post/model/author_model.ts'

export interface AuthorDetailModel extends AuthorModel {
  /** The author's record, in the server's words. */
  readonly desc?: string
  /** How many picks the author has won in a row. */
  readonly straightWin?: number
  readonly fansNum: number
  /** How often the author's topics were unlocked. */
  readonly totalQueryNum: number
}

/** A whole topic, as the current reader may see it. */
export interface TopicDetailModel extends Omit<TopicRowModel, 'isAd'> {
  readonly author: AuthorDetailModel
  /** HTML. */
  readonly publicContent?: string
  /** The hidden part as HTML. Undefined while the reader may not see it. */
  readonly content?: string
  readonly promoteStatus?: PromoteStatusType
  /** The remaining time of the promotion, in minutes. */
  readonly adTimeLeft: number
  readonly reviewStatus?: TopicReviewStatusType
  readonly reviewStatusText?: string
  /** Text from the server, such as "5分钟前". */
  readonly timeDesc: string
  readonly isLike: boolean
  /** Whether the matches of the topic are over. */
  readonly isEnd: boolean
  readonly isCloseComment: boolean
  /** Why the topic takes no comments. */
  readonly closeReason?: string
  readonly canEdit: boolean
  /** Whether the reader is the author. */
  readonly isMyTheme: boolean
  /** What the reader has to do to open the hidden part of a free topic. */
  readonly freeViewType?: FreeTopicViewType
  readonly matches: readonly MatchInfoModel[]
}

/** The parts of a topic that its author can change. */
export interface TopicEditModel {
  readonly title: string
  readonly publicContent: string
  readonly content?: string
}

export const toTopicDetailModel = (topic: TopicDetail, language: LanguageType): TopicDetailModel => ({
  id: topic.themeId,
  title: topic.title,
  publicContent: topic.publicContent || undefined,
  content: topic.content || undefined,
  author: {
    ...toAuthorModel(topic),
    isFollowed: topic.isFocus,
    desc: topic.desc1 || undefined,
    straightWin: topic.straightWin > 0 ? topic.straightWin : undefined,
    fansNum: topic.fansNum,
    totalQueryNum: topic.totalQueryNum,
  },
  ballPub: { pubId: topic.pubId, pubName: topic.pubName },
  promoteStatus: PromoteStatusType.of(topic.adStatus),
  adTimeLeft: topic.adTimeLeft,
  reviewStatus: TopicReviewStatusType.of(topic.themeStatus),
  reviewStatusText: topic.themeStatusTxt || undefined,
  timeDesc: topic.timeDesc,
  browseNum: topic.browseNum,
  queryNum: topic.queryNum,
  likeNum: topic.likeNum,
  commentNum: topic.commentNum,
  yuanbao: topic.yuanbao,
  isLike: topic.isLike,
  isEnd: topic.isEnd,
  isCloseComment: topic.isCloseComment,
  closeReason: topic.closeReason || undefined,
  canEdit: topic.canEdit,
  isMyTheme: topic.isMyTheme,
  freeViewType: toFreeViewType(topic),
  matches: convertReadable(topic.matches, (match) => toMatchInfoModel(match, language)),
})

function toFreeViewType({ likeToOpen, focusToOpen }: TopicDetail): FreeTopicViewType | undefined {
  if (likeToOpen) return FreeTopicViewType.like
  return focusToOpen ? FreeTopicViewType.follow : undefined
}

export const toTopicEditModel = ({ title, publicContent, content }: TopicEdit): TopicEditModel => ({
  title,
  publicContent,
  content: content || undefined,
})
