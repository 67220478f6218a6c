/*
 * Serves the people of the forum: ranks, followed users, homepages and comments, and the switch
 * for alerts about somebody's topics. Nearly all figures are derived on request from the crowd's
 * records, which belong to user ids and hold a person's topics, decided picks and current run.
 * Names and pictures come from the accounts, which answer for app users and for the invented
 * people alike. The only state kept here is the map of alerts, which one request changes and the
 * homepage reads.
 */
import {
  FollowedUserListSchema,
  PersonalPageSchema,
  RankListSchema,
  UserCommentListSchema,
} from '#/forum/protos/users_pb.ts'
import type { User } from '../accounts.ts'
import { authors, personOf } from '../cast.ts'
import { agoText } from '../clock.ts'
import { Crowd, nobody, praise } from '../forum/crowd.ts'
import { listed } from '../forum/topics.ts'
import { endpoints, get, post } from '../http/endpoint.ts'
import { pageOf } from '../http/page_of.ts'
import { envelope, refusal, result, written } from '../http/reply.ts'
import { day } from '../season/calendar.ts'

/**
 * The size of a page unless the request for followed people brings its own.
 */
const pageSize = 20
/**
 * The cut to this many comes after filtering and sorting, so it keeps the best.
 */
const ranked = 30
/** With fewer decided picks than this, a good record is just luck and earns no rank. */
const leastDecided = 3

/** The people of the forum: their ranks, whom a user follows, and everybody's homepage. */
export default endpoints((world) => {
  const { accounts, articles, clock, posts } = world
  const { topics } = posts
  const crowd = new Crowd(world)
  /** For each user, the people whose new topics they want to hear of. */
  const alerts = new Map<User, Set<number>>()

  // Renames the fields of a face to those that the ranks and the list of followed people share.
  const faceOf = (userId: number) => {
    const { name, picture } = accounts.faceOf(userId)
    return { userId, userName: name, userPhoto: picture }
  }

  return [
    /**
     * "ranktype" 1 ranks people by how often they are read. 2 and 3 rank them by how often they are right, in football
     * and in basketball.
     */
    get('api', '/NewBallPub/NewBallpubRank', ({ query: { ranktype }, user }) => {
      const rankType = Number(ranktype)
      // The rank types 2 and 3 turn into the sport codes 1 and 2. Type 1 passes undefined, which
      // sets no sport. A person with 7 of 10 decided picks won gets 70; with none decided the rate
      // is set to 0, as 0 / 0 would give NaN.
      const rows = [...crowd.records(rankType === 1 ? undefined : rankType - 1)].map(([userId, record]) => ({
        rankType,
        ...faceOf(userId),
        queryNum: record.topics.reduce((sum, topic) => sum + crowd.unlocksOf(topic), 0),
        likeNum: record.topics.reduce((sum, topic) => sum + crowd.figuresOf(topic).likeNum, 0),
        publishNum: record.topics.length,
        winRate: record.decided ? (record.won / record.decided) * 100 : 0,
        straightWin: record.run,
        desc1: praise(record),
        isLike: user?.followed.fan.has(userId),
        decided: record.decided,
      }))
      // With equal win rates the person with more decided picks stands higher: 8 won of 8 beats 3
      // of 3. The field "decided" is there only for this choice and is taken out before the
      // message is written. The rank by readers has no lower limit.
      const rankList = (
        rankType === 1
          ? rows.sort((a, b) => b.queryNum - a.queryNum)
          : rows
              .filter(({ decided }) => decided >= leastDecided)
              .sort((a, b) => b.winRate - a.winRate || b.decided - a.decided)
      )
        .slice(0, ranked)
        .map(({ decided, ...row }) => row)
      return envelope(written(RankListSchema, { rankList }))
    }),

    /** The people whom the user follows, those followed last at the top. */
    get('api', '/NewBallPub/NewBallpubUserLike', ({ query: { pageIndex, pageSize: size }, requireUser }) => {
      // A Set lists its members in the order they were added, so reversing puts the latest first.
      // The copy is needed because reverse works in place and a Set has no such method.
      const ids = [...requireUser().followed.fan].reverse()
      const { ResultList, PageIndex, PageCount } = pageOf(ids, pageIndex, Number(size ?? pageSize))
      const records = crowd.records()
      const userLikeList = ResultList.map((userId) => {
        const record = records.get(userId) ?? nobody
        // Counts from the first topic in the record. Without topics the two clock values cancel
        // out and "listed" itself remains, so the person appears idle for that whole span. The
        // result is cut to full days: 50 hours give 2.
        const since = clock.now - (record.topics[0]?.at ?? clock.now - listed)
        // The number of topics here covers just the last day, unlike on the homepage, where it
        // covers the whole record.
        return {
          ...faceOf(userId),
          publishNum: record.topics.filter(({ at }) => at > clock.now - day).length,
          desc1: praise(record),
          straightWin: record.run,
          emptyDays: Math.floor(since / day),
        }
      })
      return envelope(
        written(FollowedUserListSchema, { userLikeList, pageIndex: PageIndex, pageCount: PageCount }),
      )
    }),

    get('api', '/NewBallPub/NewBallPubPersonalPage', ({ query, user }) => {
      const userId = Number(query.userId)
      const account = accounts.find(userId)
      const person = personOf(userId)
      // An id may belong to an account, to one of the cast, or to both; only an id that is neither
      // gets refused.
      if (!account && !person) return envelope(new Uint8Array(), { status: 1, message: '用户不存在' })
      const { name, picture } = accounts.faceOf(userId)
      const record = crowd.records().get(userId) ?? nobody
      // Most people aren't authors of articles. For them this is undefined, and the fields for
      // verification, articles and the tag follow from that.
      const author = authors.find((it) => it.userId === userId)
      // Without a signed-in user the fields for following and alerts stay undefined. The account's
      // own description goes before the text from the cast.
      return envelope(
        written(PersonalPageSchema, {
          userId,
          userName: name,
          headerPic: picture,
          fansNum: crowd.fansOf(userId),
          queryNum: record.topics.reduce((sum, topic) => sum + crowd.unlocksOf(topic), 0),
          straightWin: record.run,
          introduction: account?.desc ?? person?.about,
          isFocus: user?.followed.fan.has(userId),
          isPush: user && alerts.get(user)?.has(userId),
          publishNum: record.topics.length,
          commentNum: commentsBy(userId).length,
          isShowComment: true,
          isShowQianZhan: author !== undefined,
          qianzhanNum: author && articles.all.filter(({ writer }) => writer === author).length,
          isVerify: author !== undefined,
          desc1: praise(record),
          tagId: author?.tag,
        }),
      )
    }),

    get('api', '/NewBallPub/NewUserComments', ({ query: { pageIndex, userId } }) => {
      const found = commentsBy(Number(userId))
      const { ResultList, PageIndex, PageCount } = pageOf(found, pageIndex, pageSize)
      // Only an answer has somebody it is addressed to; for a comment directly on a topic both
      // fields stay undefined and no name is looked up.
      const commentList = ResultList.map(({ topic, comment, to }) => ({
        themeId: topic.id,
        themeTitle: topic.title,
        content: comment.content,
        timeDesc: agoText(comment.at, clock.now),
        userId: comment.userId,
        userName: accounts.faceOf(comment.userId).name,
        toUserId: to,
        toUserName: to === undefined ? undefined : accounts.faceOf(to).name,
      }))
      return envelope(
        written(UserCommentListSchema, { commentList, pageIndex: PageIndex, pageCount: PageCount }),
      )
    }),

    post('api', '/BallPub/PushUser', ({ query: { likeId, status }, requireUser }) => {
      const user = requireUser()
      const id = Number(likeId)
      // Alerts can be set for app users and for the cast, but not for an id that nobody has.
      if (!accounts.find(id) && !personOf(id)) return refusal('用户不存在')
      // The first request of a user creates the set, and storing it again later changes nothing.
      // The key is the user object itself, so the homepage must look it up with the same object.
      const wanted = alerts.get(user) ?? new Set()
      alerts.set(user, wanted)
      // Any status but "true" switches the alert off. Switching off what was never on does no
      // harm, since delete ignores a missing id.
      if (status === 'true') wanted.add(id)
      else wanted.delete(id)
      return result(undefined, status === 'true' ? '已开启提醒' : '已关闭提醒')
    }),
  ]

  /** A person's comments, the newest first, each with the user whom it answers. */
  function commentsBy(userId: number) {
    // Comments and their answers are laid out in one flat list before the filter, because a
    // person's answer may stand under somebody else's comment. Filtering the comments first would
    // lose it. Only passed topics are searched, and both the homepage's count and the list of
    // comments use this result.
    return topics.passed
      .flatMap((topic) =>
        posts
          .commentsOf(topic)
          .flatMap((comment) => [
            { topic, comment, to: undefined },
            ...comment.answers.map((answer) => ({ topic, comment: answer, to: comment.userId })),
          ]),
      )
      .filter(({ comment }) => comment.userId === userId)
      .sort((a, b) => b.comment.at - a.comment.at)
  }
})
