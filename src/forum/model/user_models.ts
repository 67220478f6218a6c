import { toAuthorModel } from '#/forum/model/topic_models.ts'
import type { FollowedUser, PersonalPage, RankedUser, UserComment } from '#/forum/protos/users_pb.ts'
import { ForumRankType } from '#/forum/type/forum_rank_type.ts'
import type { AuthorModel } from '#/post/model/author_model.ts'

/** An author in a ranking. */
export interface ForumRankModel extends AuthorModel {
  readonly rankType: ForumRankType
  readonly queryNum: number
  readonly likeNum: number
  readonly publishNum: number
  readonly winRate: number
  readonly straightWin: number
  /** The author's record, in the server's words. It may be empty. */
  readonly desc: string
}

/** An author whom the user follows. */
export interface ForumFocusModel extends AuthorModel {
  /** The number of new topics. */
  readonly publishNum: number
  readonly desc: string
  readonly straightWin: number
  /** The number of days since the author's last topic. */
  readonly emptyDays: number
}

/** The data at the top of a user's homepage. */
export interface PersonalHomePageModel extends AuthorModel {
  readonly fansNum: number
  readonly queryNum: number
  readonly straightWin: number
  readonly introduction: string
  /** Whether the reader is notified of the user's new topics. */
  readonly isPush: boolean
  readonly publishNum: number
  readonly commentNum: number
  readonly isShowComment: boolean
  /** Whether the user also writes experts' articles. */
  readonly isShowQianZhan: boolean
  readonly qianzhanNum: number
  readonly isVerify: boolean
  readonly desc: string
  /** The user's tag id as an author of experts' articles. */
  readonly tagId: number
}

/** A comment that a user has written. */
export interface TopicCommentModel {
  readonly topicTitle: string
  /** HTML. */
  readonly content: string
  readonly timeDesc: string
  readonly userId: number
  /** The name of the user whom the comment answers. It may be empty. */
  readonly toUserName: string
}

export const toForumRankModel = (user: RankedUser): ForumRankModel => ({
  ...toAuthorModel(user),
  isFollowed: user.isLike,
  rankType: ForumRankType.of(user.rankType),
  queryNum: user.queryNum,
  likeNum: user.likeNum,
  publishNum: user.publishNum,
  winRate: user.winRate,
  straightWin: user.straightWin,
  desc: user.desc1,
})

export const toForumFocusModel = (user: FollowedUser): ForumFocusModel => ({
  ...toAuthorModel(user),
  isFollowed: true,
  publishNum: user.publishNum,
  desc: user.desc1,
  straightWin: user.straightWin,
  emptyDays: user.emptyDays,
})

export const toPersonalHomePageModel = (page: PersonalPage): PersonalHomePageModel => ({
  ...toAuthorModel({ ...page, userPhoto: page.headerPic }),
  isFollowed: page.isFocus,
  fansNum: page.fansNum,
  queryNum: page.queryNum,
  straightWin: page.straightWin,
  introduction: page.introduction,
  isPush: page.isPush,
  publishNum: page.publishNum,
  commentNum: page.commentNum,
  isShowComment: page.isShowComment,
  isShowQianZhan: page.isShowQianZhan,
  qianzhanNum: page.qianzhanNum,
  isVerify: page.isVerify,
  desc: page.desc1,
  tagId: page.tagId,
})

export const toTopicCommentModel = (comment: UserComment): TopicCommentModel => ({
  topicTitle: comment.themeTitle,
  content: comment.content,
  timeDesc: comment.timeDesc,
  userId: comment.userId,
  toUserName: comment.toUserName,
})
