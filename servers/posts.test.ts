/*
 * Tests the articles, comments and likes through real requests to running servers. Orders to
 * `/control/` change the world, for example by ending a match or moving the clock, and requests in
 * the app's manner then read the effect from decoded messages. All tests share one set of servers,
 * so what one of them orders is still there for the next.
 */
import { fromBinary } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { NewsDetailSchema, NewsListSchema } from '#/hub/protos/news_pb.ts'
import { CommentListSchema } from '#/post/protos/comments_pb.ts'
import { appOf } from './test_app.ts'
import { startServers } from './test_servers.ts'

const base = await startServers(import.meta.env)

/**
 * The status of the answer isn't looked at, so an order that was refused with a JSON body shows up
 * only in the expectations after it.
 */
const order = async (path: string) => (await fetch(`${base}/control/${path}`, { method: 'POST' })).json()
const payload = (path: string, userId = 1001) => appOf(base, userId).payload(path)
const send = (path: string, form?: Record<string, string>, userId = 1001) =>
  appOf(base, userId).post(path, form)

const news = async (tag: number, page = 1) =>
  fromBinary(NewsListSchema, await payload(`/newsPlus/Index?tag=${tag}&pageIndex=${page}`))
const article = async (id: number, userId?: number) =>
  fromBinary(NewsDetailSchema, await payload(`/newsplus/NewsDetail?themeId=${id}`, userId))
const comments = async (id: number, page = 1) =>
  fromBinary(CommentListSchema, await payload(`/NewBallPub/NewCommentList?themeId=${id}&pageIndex=${page}`))

test('about sixty articles fill the pages of the hub, and a new one comes when a big match ends', async () => {
  const pages = await Promise.all([1, 2, 3, 4].map((page) => news(1, page)))
  const all = pages.flatMap(({ newsList }) => newsList)
  expect(new Set(all.map(({ newsId }) => newsId)).size).toBe(all.length)
  expect(all.length).toBeGreaterThan(45)
  expect(all.filter(({ isTop }) => isTop).map(({ commentNum }) => commentNum)).toEqual([130])
  // An article without a route has an empty string in the message, which `||` drops. Exactly one
  // article may open a match page.
  const [live, ...others] = all.flatMap(({ route }) => route || [])
  expect(others).toEqual([])
  expect(all.some(({ picUrl }) => !picUrl)).toBe(true)
  const basketball = (await news(3)).newsList
  expect(basketball.length).toBeLessThan(all.length)

  // The newest football preview is about a match that is still to come.
  const [, matchId] = /matchId=(\d+)/.exec(live!)!
  // The three orders build on each other: the match has to run before a goal can fall, and only
  // its end brings out the report.
  await order(`football/${matchId}?what=start`)
  await order(`football/${matchId}?what=goal`)
  await order(`football/${matchId}?what=end`)
  // The pinned article stands first, so the newest one is second.
  const [, newest] = (await news(2)).newsList
  expect(newest!.title).toMatch(/ 1:0 /)
  expect((await article(newest!.newsId)).content).toMatch(/第1分钟，.+得分/)

  // Enough new previews to push the report off the first page.
  await order('news?times=30')
  const later = await news(1)
  expect(later.newsList.map(({ newsId }) => newsId)).not.toContain(newest!.newsId)
})

test('what a user writes, likes and follows is kept for this user, and comments get answers', async () => {
  const { newsId } = (await news(1)).newsList[3]!
  const before = await article(newsId)
  const form = { ThemeId: `${newsId}`, Content: ' <b>好</b>\n球 ' }
  // This refusal must leave no trace: further down, the count of comments rises by 1 and not by 2.
  expect(await send('/NewBallPub/NewPublishComment', form, 1003)).toMatchObject({ Type: 'bindid' })
  expect(await send('/NewBallPub/NewPublishComment', form)).toMatchObject({ Result: true })
  const [comment] = (await comments(newsId)).commentList
  expect(comment).toMatchObject({ content: ' <b>好</b><br>球 ', userId: 1001, timeDesc: '刚刚', replyNum: 0 })

  expect(await send('/BallPub/LikeTheme', { fid: `${newsId}`, status: 'true' })).toMatchObject({
    Result: true,
  })
  await send(`/BallPub/FocusUser?likeId=${before.userId}&status=true`)
  // The cast's likes grow with the age of a post and its comments fall due over time, so nothing
  // may move the clock between the two readings.
  expect(await article(newsId)).toMatchObject({
    isLiked: true,
    isCommented: true,
    isFollowed: true,
    likeNum: before.likeNum + 1,
    commentNum: before.commentNum + 1,
  })
  expect(await article(newsId, 1003)).toMatchObject({ isLiked: false, isCommented: false, isFollowed: false })

  // An answer is stored at once but dated a minute after its comment, and stays hidden until then.
  // 61 seconds get just past that. The comment is looked up by its user, since newer ones may
  // stand above it by now.
  await order('clock?forwardMs=61000')
  expect((await comments(newsId)).commentList.find((it) => it.userId === 1001)).toMatchObject({ replyNum: 1 })
})

test('comments and attacks come when they are ordered', async () => {
  const { newsId } = (await news(1)).newsList[4]!
  const { commentNum } = await article(newsId)
  await order(`post/${newsId}?what=comment&times=30`)
  await order(`post/${newsId}?what=hostile`)
  const { commentList, pageCount } = await comments(newsId)
  // The 30 ordered comments and the hostile one make 31, at 20 to a page. With 10 comments before,
  // 41 fill 3 pages.
  expect(pageCount).toBe(Math.ceil((commentNum + 31) / 20))
  // The order puts the hostile text in two places: in the newest comment and in the article
  // itself.
  for (const text of [commentList[0]!.content, (await article(newsId)).content])
    for (const danger of ['<script', '<form', 'position: fixed', '/scanloginconfirm', 'javascript:'])
      expect(text).toContain(danger)
})
