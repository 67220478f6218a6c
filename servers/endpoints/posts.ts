/*
 * Serves the hub's article list, article details, comment pages, likes and follows from the shared
 * post store and accounts. Reads look up a post, turn its authors into names and pictures through
 * the accounts, and answer with an enveloped protobuf message. Writes demand a user first, then
 * run their checks, and change the store only after the last check has passed. A published comment
 * also sets off an automatic answer and messages to both the commenter and the author of the post.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import { timestampFromMs } from '@bufbuild/protobuf/wkt'
import { NewsDetailSchema, NewsListSchema } from '#/hub/protos/news_pb.ts'
import { CommentListSchema, type CommentSchema } from '#/post/protos/comments_pb.ts'
import { personOf } from '../cast.ts'
import { agoText } from '../clock.ts'
import { endpoints, get, post } from '../http/endpoint.ts'
import { pageOf } from '../http/page_of.ts'
import { envelope, refusal, result, written } from '../http/reply.ts'
import { replies } from '../mailbox/senders.ts'
import type { Comment, Post } from '../posts/post.ts'
import { plain, tellAuthor } from '../posts/tell_author.ts'

/**
 * Articles and comments share this page size.
 */
const pageSize = 20

/** Whether a tab of the hub shows an article. The first tab shows all of them, and the way to the forum. */
const belongsTo = (tag: string, { sport, isPinned, route }: Post) =>
  tag === '1' || (isPinned && !route) || String(sport) === { 2: '1', 3: '2' }[tag]

/** Articles and topics with their comments and likes, and whom a user follows. */
export default endpoints(({ accounts, clock, posts }) => {
  // Reads report a missing post as status 1 with an empty body inside the envelope, while the form
  // requests below use refusal.
  const notFound = (text: string) => envelope(new Uint8Array(), { status: 1, message: text })

  // Calls itself for the answers of a comment, so nesting of any depth is converted and ends at
  // comments without answers. Each answer also gets the id and the author's name of the comment
  // directly above it.
  const shownComment = ({
    id,
    userId,
    at,
    content,
    answers,
  }: Comment): MessageInitShape<typeof CommentSchema> => {
    const { name, picture } = accounts.faceOf(userId)
    return {
      commentId: id,
      timeDesc: agoText(at, clock.now),
      content,
      userId,
      userName: name,
      userPhoto: picture,
      replyNum: answers.length,
      subCommentList: answers.map((answer) => ({
        ...shownComment(answer),
        toCommentId: id,
        toUserName: name,
      })),
    }
  }

  return [
    get('api', '/newsPlus/Index', ({ query: { tag = '1', pageIndex } }) => {
      // The tab is applied before paging, so that the page count covers only the articles of this
      // tab.
      const found = posts.articles.filter((article) => belongsTo(tag, article))
      const { ResultList, PageIndex, PageCount } = pageOf(found, pageIndex, pageSize)
      const newsList = ResultList.map((article) => {
        const { name, picture, userId } = accounts.faceOf(article.author.userId)
        return {
          newsId: article.id,
          userId,
          userName: name,
          userPic: picture,
          title: article.title,
          picUrl: article.cover,
          publishTime: agoText(article.at, clock.now),
          browseNum: posts.readersOf(article).browseNum,
          commentNum: posts.commentsOf(article).length,
          isTop: article.isPinned,
          route: article.route,
        }
      })
      // The page number in the reply is the one that pageOf settled on, not the raw text of the
      // query.
      return envelope(written(NewsListSchema, { newsList, pageIndex: PageIndex, pageCount: PageCount }))
    }),

    get('api', '/newsplus/NewsDetail', ({ query: { themeId }, headers, user }) => {
      const article = posts.find(Number(themeId))
      if (!article) return notFound('文章不存在或已删除')
      const { name, picture, userId } = accounts.faceOf(article.author.userId)
      const comments = posts.commentsOf(article)
      // This request works without a user. Then isFollowed stays undefined and isCommented
      // compares with undefined, so it is false. The time loses its fraction of a millisecond,
      // because a protobuf timestamp holds a whole number of nanoseconds.
      const detail = {
        newId: article.id,
        title: article.title,
        addTime: timestampFromMs(Math.floor(article.at)),
        ...posts.readersOf(article),
        commentNum: comments.length,
        content: article.content(headers.host ?? ''),
        isLiked: posts.isLiked(article, user?.userId),
        isCommented: comments.some((comment) => comment.userId === user?.userId),
        ballPubName: article.board,
        isFollowed: user?.followed.fan.has(userId),
        userId,
        userName: name,
        userPhoto: picture,
      }
      return envelope(written(NewsDetailSchema, detail))
    }),

    get('api', '/NewBallPub/NewCommentList', ({ query: { themeId, pageIndex } }) => {
      const found = posts.find(Number(themeId))
      if (!found) return notFound('内容不存在或已删除')
      const { ResultList, PageIndex, PageCount } = pageOf(posts.commentsOf(found), pageIndex, pageSize)
      // Only the comments of this page are converted, but each comes with all of its answers,
      // which don't count towards the page size.
      const commentList = ResultList.map(shownComment)
      return envelope(written(CommentListSchema, { commentList, pageIndex: PageIndex, pageCount: PageCount }))
    }),

    post('api', '/NewBallPub/NewPublishComment', ({ form: { ThemeId, Content = '' }, requireUser }) => {
      const user = requireUser()
      const found = posts.find(Number(ThemeId))
      if (!found) return refusal('内容不存在或已删除')
      // Commenting needs a proven identity. The flag is set by the identity request in
      // security.ts.
      if (!user.IsBindIdNumber) return refusal('请先完成实名认证', 'bindid')
      if (!Content) return refusal('请输入评论内容')
      // A post that isn't a topic yields the empty object, so it has no reason to be closed and
      // accepts comments.
      const { closedBecause } = posts.topics.find(found.id) ?? {}
      if (closedBecause) return refusal(closedBecause)
      // Only line breaks are replaced. Everything else stays as it was typed, and the app must make it harmless.
      const comment = posts.comment(found, user.userId, Content.replace(/\r?\n/g, '<br>'))
      // The new comment is answered at once. The commenter's mailbox gets that answer with the
      // answer's own time, and afterwards the author of the post hears of the comment.
      const { answer, by } = posts.answer(comment)
      const toComment = { commentId: answer.id, by, post: found, isToComment: true }
      user.mailbox.send(replies, { text: plain(answer.content), answer: toComment }, answer.at)
      tellAuthor(accounts, found, comment)
      return result(undefined, '评论成功')
    }),

    post('api', '/BallPub/LikeTheme', ({ form: { fid, status }, requireUser }) => {
      const user = requireUser()
      const found = posts.find(Number(fid))
      // Only "true" is accepted. Any other status gets the same refusal as a missing post, so this
      // request can't take a like back.
      if (!found || status !== 'true') return refusal('内容不存在或已删除')
      posts.like(found, user.userId)
      return result(undefined, '点赞成功')
    }),

    /** Follows or unfollows a user. The forum's own request changes the same list. */
    post('api', '/BallPub/FocusUser', ({ query: { likeId, status }, requireUser }) => {
      const { followed, userId } = requireUser()
      const id = Number(likeId)
      // An id may belong to a member of the cast or to a registered account, so both are searched
      // before it counts as unknown.
      if (!personOf(id) && !accounts.find(id)) return refusal('用户不存在')
      if (id === userId) return refusal('不能关注自己')
      // Any status other than "true" unfollows. The reply below makes the same distinction, so the
      // two must change together.
      if (status === 'true') followed.fan.add(id)
      else followed.fan.delete(id)
      return result(undefined, status === 'true' ? '关注成功' : '已取消关注')
    }),
  ]
})
