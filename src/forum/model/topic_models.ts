import type { Topic } from '#/forum/protos/topics_pb.ts'
import { TopicReviewStatusType } from '#/forum/type/topic_review_status_type.ts'
import type { AuthorModel } from '#/post/model/author_model.ts'

/** A board of the forum. */
export interface BallPubModel {
  readonly pubId: number
  readonly pubName: string
}

/** How often readers have opened, liked, discussed or unlocked a topic. */
export interface TopicCounts {
  readonly commentNum: number
  readonly likeNum: number
  readonly browseNum: number
  /** How often the hidden part was unlocked. */
  readonly queryNum: number
  /** The price of the hidden part in coins. 0 for a free topic. */
  readonly yuanbao: number
}

/** The data that every row of a topic shows. */
export interface TopicRowModel extends TopicCounts {
  readonly id: number
  readonly title: string
  readonly author: AuthorModel
  readonly ballPub: BallPubModel
  /** Whether the topic is promoted. */
  readonly isAd: boolean
}

/** A topic in the list of a board or of a user. */
export interface TopicModel extends TopicRowModel {
  /** Text from the server, such as "5分钟前". */
  readonly timeDesc: string
  readonly isTop: boolean
  readonly reviewStatus?: TopicReviewStatusType
  readonly reviewStatusText?: string
}

/** A topic in the list of a match. */
export interface MatchTopicListItemModel extends Pick<TopicRowModel, 'id' | 'title' | 'queryNum' | 'author'> {
  /** The author's record, in the server's words. */
  readonly desc?: string
}

/** The fields that every row needs. They have the same names in all messages about topics. */
interface SentRow extends TopicCounts, BallPubModel {
  readonly themeId: number
  readonly title: string
  readonly userId: number
  readonly userName: string
  readonly userPhoto: string
  readonly isAd: boolean
}

export const toTopicRowModel = (topic: SentRow): TopicRowModel => ({
  id: topic.themeId,
  title: topic.title,
  author: toAuthorModel(topic),
  ballPub: { pubId: topic.pubId, pubName: topic.pubName },
  commentNum: topic.commentNum,
  likeNum: topic.likeNum,
  browseNum: topic.browseNum,
  queryNum: topic.queryNum,
  yuanbao: topic.yuanbao,
  isAd: topic.isAd,
})

export const toAuthorModel = ({
  userId,
  userName,
  userPhoto,
}: Pick<SentRow, 'userId' | 'userName' | 'userPhoto'>): AuthorModel => ({
  userId,
  userName,
  userPhoto: userPhoto || undefined,
  isFollowed: false,
})

export const toTopicModel = (topic: Topic): TopicModel => ({
  ...toTopicRowModel(topic),
  timeDesc: topic.timeDesc,
  isTop: topic.isTop,
  reviewStatus: TopicReviewStatusType.of(topic.themeStatus),
  reviewStatusText: topic.themeStatusTxt || undefined,
})

export const toMatchTopicListItemModel = (topic: Topic): MatchTopicListItemModel => ({
  id: topic.themeId,
  title: topic.title,
  queryNum: topic.queryNum,
  author: toAuthorModel(topic),
  desc: topic.desc1 || undefined,
})
