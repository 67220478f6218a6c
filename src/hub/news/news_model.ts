import { timestampDate } from '@bufbuild/protobuf/wkt'
import type { News, NewsDetail } from '#/hub/protos/news_pb.ts'
import type { AuthorModel } from '#/post/model/author_model.ts'

export interface NewsModel {
  readonly newsId: number
  readonly title: string
  /** A path on the picture server, or a whole address. */
  readonly picUrl?: string
  /** Text from the server, such as "5分钟前". */
  readonly publishTime: string
  readonly browseNum: number
  readonly commentNum: number
  readonly author: AuthorModel
  /** If present, a tap opens this address instead of the article. */
  readonly route?: string
  readonly isTop: boolean
}

/** An article. */
export interface NewsDetailModel
  extends Pick<NewsModel, 'newsId' | 'title' | 'browseNum' | 'commentNum' | 'author'> {
  /** HTML. */
  readonly content: string
  readonly likeNum: number
  readonly isLike: boolean
  /** The name of the forum board that the article belongs to. */
  readonly ballPubName: string
  readonly addTime?: Date
}

export const toNewsModel = (news: News): NewsModel => ({
  newsId: news.newsId,
  title: news.title,
  picUrl: news.picUrl || undefined,
  publishTime: news.publishTime,
  browseNum: news.browseNum,
  commentNum: news.commentNum,
  author: {
    userId: news.userId,
    userName: news.userName,
    userPhoto: news.userPic || undefined,
    isFollowed: false,
  },
  route: news.route || undefined,
  isTop: news.isTop,
})

export const toNewsDetailModel = (news: NewsDetail): NewsDetailModel => ({
  newsId: news.newId,
  title: news.title,
  browseNum: news.browseNum,
  commentNum: news.commentNum,
  author: {
    userId: news.userId,
    userName: news.userName,
    userPhoto: news.userPhoto || undefined,
    isFollowed: news.isFollowed,
  },
  content: news.content,
  likeNum: news.likeNum,
  isLike: news.isLiked,
  ballPubName: news.ballPubName,
  addTime: news.addTime && timestampDate(news.addTime),
})
