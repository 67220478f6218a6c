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
  /** His record, in the server's words. */
  readonly desc?: string
  /** How many picks he has won in a row. */
  readonly straightWin?: number
  readonly fansNum: number
  /** How often his topics were unlocked. */
  readonly totalQueryNum: number
}

/** A whole topic, as one reader sees it. */
export interface TopicDetailModel extends Omit<TopicRowModel, 'isAd'> {
  readonly author: AuthorDetailModel
  /** HTML. */
  readonly publicContent?: string
  /** The hidden part, HTML too. Absent while the reader may not see it. */
  readonly content?: string
  readonly promoteStatus?: PromoteStatusType
  /** In minutes. */
  readonly adTimeLeft: number
  readonly reviewStatus?: TopicReviewStatusType
  readonly reviewStatusText?: string
  /** As the server words it. */
  readonly timeDesc: string
  readonly isLike: boolean
  /** Its matches are over. */
  readonly isEnd: boolean
  readonly isCloseComment: boolean
  /** Why nobody can comment. */
  readonly closeReason?: string
  readonly canEdit: boolean
  /** The reader wrote it. */
  readonly isMyTheme: boolean
  /** What opens the hidden part of a free topic. */
  readonly freeViewType?: FreeTopicViewType
  readonly matches: readonly MatchInfoModel[]
}

/** What can be changed of a topic. */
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
