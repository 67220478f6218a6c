/*
 * Runs the app's requests against a started server and follows the letters of user 1001. `appOf`
 * wraps one app with readers for the unread numbers, the senders and the answers, and the tests
 * change the mailbox between two readings. Letters arise from requests of the app itself or from
 * control orders, and some come only after the clock has moved on. Several requests mark letters
 * as read, so the order of the calls decides the expected numbers.
 */
import { fromBinary } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { ResponseProtoSchema } from '#/core/http/protos/response_pb.ts'
import { NewsListSchema } from '#/hub/protos/news_pb.ts'
import { CommentReplyListSchema } from '#/message/protos/comment_replies_pb.ts'
import { loneAppOf } from './test_app.ts'
import { startServers } from './test_servers.ts'

const base = await startServers(import.meta.env)

async function appOf(userId: number) {
  const app = await loneAppOf(base, userId)
  const { bytes, get } = app
  /** The number of unread messages, as it stands in the list, beside the user's picture and on the icon. */
  const unread = async () => {
    const { data } = await get('/Member/JsonMessasgeChannel')
    const dots: { Kind: number; Channel: number; Num: number }[] = await get('/Member/GetAllRedpots')
    // The three places stand in a fixed order, to be compared with `all`. A missing dot counts as
    // 0, since nothing unread may mean no dot.
    return [
      data.totalNotread,
      (await get('/Account/GetUserBaseInfo')).data.msgCount,
      dots.find((dot) => dot.Kind === 6 && dot.Channel === 0)?.Num ?? 0,
    ]
  }
  const senders = async (): Promise<Record<string, unknown>[]> =>
    (await get('/Member/JsonMessasgeChannel')).data.channelList
  // Asking for the answers also marks them as read: in the first test the unread number falls from
  // 2 to 1 after it.
  const answers = async () => fromBinary(CommentReplyListSchema, await bytes('/ballpub/GetCommentSummary'))
  return { ...app, unread, senders, answers }
}

/**
 * `all(3)` is [3, 3, 3], so a test passes only if the three places agree.
 */
const all = (count: number) => [count, count, count]
/**
 * Moves the clock on by 61 seconds, just past the minute after which feedback and comments are
 * answered.
 */
const wait = 'clock?forwardMs=61000'

test('seven senders have written, and every number of unread messages is the same', async () => {
  const { post, unread, senders, answers } = await appOf(1001)
  const before = await senders()
  // The three official senders lead, each group sorted by its latest letter: 20 minutes, 3 hours
  // and 2 days old. The others follow at 26 hours, 30 hours, 8 days and 45 days. The unread
  // letters add up to 3.
  expect(before.map(({ senderName, ifOfficial, notRead }) => [senderName, ifOfficial, notRead])).toEqual([
    ['评论回复', 1, 1],
    ['优惠活动', 1, 1],
    ['系统通知', 1, 0],
    ['北岸观球', 0, 1],
    [expect.any(String), 0, 0],
    [expect.any(String), 0, 0],
    [expect.any(String), 0, 0],
  ])
  expect(await unread()).toEqual(all(3))
  // Opening one sender's letters reads that channel alone, so the total falls by one. The later
  // call without an id reads every channel.
  const { data } = await post('/Member/JsonMessageChannelList?id=26')
  expect(data.messgeList[0]).toMatchObject({
    jumpType: 'url_outer',
    jumpParam: `${base}/api/CouponStore`,
    route: '',
    // Only up to the minute, since the servers' clock goes on during the test.
    sendTime: expect.stringMatching(/^202612311730/),
  })
  expect(await unread()).toEqual(all(2))
  expect(await answers()).toMatchObject({ pageIndex: 1, pageCount: 2 })
  expect(await unread()).toEqual(all(1))
  await post('/Member/JsonMessageChannelRead')
  expect(await unread()).toEqual(all(0))
})

test('a sender is kept on top, muted, emptied and deleted until they write again', async () => {
  const { control, post, senders } = await appOf(1001)
  const change = (how: string, id = 1002) => post(`/Member/JsonUpdateMessageChannel?id=${id}&${how}=true`)
  const names = async () => (await senders()).map(({ senderName }) => senderName)
  // The last sender has the oldest letter. Kept on top, it moves up to index 3 and no further,
  // because the official senders hold 0 to 2.
  const last = (await senders()).at(-1)!
  await change('ifTop', Number(last.channelid))
  expect((await names())[3]).toBe(last.senderName)

  expect(await change('ifLone', 24)).toMatchObject({ Result: false })
  await change('ifLone')
  // The letter of a muted sender is dropped on arrival, so the unread number stays at the 1 it had
  // before.
  await control('message/1001?from=1002&text=a')
  expect((await senders()).find(({ channelid }) => channelid === 1002)).toMatchObject({ notRead: 1 })
  // Without `ifRealDel` the channel is only emptied and stays in the list with no content.
  await post('/Member/JsonRemoveMessageChannel?id=1002')
  expect((await senders()).find(({ channelid }) => channelid === 1002)).toMatchObject({ sendContent: null })

  const remove = (id: unknown) => post(`/Member/JsonRemoveMessageChannel?id=${id}&ifRealDel=true`)
  expect(await remove(24)).toMatchObject({ Result: false })
  await remove(last.channelid)
  expect(await names()).not.toContain(last.senderName)
  // A deleted channel is listed again as soon as it holds a letter.
  await control(`message/1001?from=${last.channelid}&text=b`)
  expect(await names()).toContain(last.senderName)
})

test('what happens elsewhere brings a message', async () => {
  const { control, bytes, post, unread, senders, answers } = await appOf(1001)
  const texts = async () => Object.fromEntries((await senders()).map((it) => [it.senderName, it.sendContent]))
  // Starts from zero unread, so that the numbers below count only what this test causes.
  await post('/Member/JsonMessageChannelRead')
  await post('/CouponStore?offer=0&yuanbao=2')
  expect(await texts()).toMatchObject({ 系统通知: expect.stringContaining('支付2球币') })
  await post('/tool/feedback?content=希望增加女足比分')
  await control(wait)
  expect(await texts()).toMatchObject({ 系统通知: expect.stringContaining('女足') })
  // One letter is about the purchase and came at once, the other is the answer to the feedback.
  expect(await unread()).toEqual(all(2))

  // The answer is wrapped: the outer message carries the list as bytes, which need a second
  // decoding.
  const { payload } = fromBinary(ResponseProtoSchema, await bytes('/newsPlus/Index?tag=1'))
  const { newsId, title } = fromBinary(NewsListSchema, payload).newsList[2]!
  await post('/NewBallPub/NewPublishComment', { ThemeId: `${newsId}`, Content: '好球' })
  // The comment has no answer yet. It takes the next move of the clock to bring the third letter.
  expect(await unread()).toEqual(all(2))
  await control(wait)
  expect(await unread()).toEqual(all(3))
  expect((await answers()).commentList[0]).toMatchObject({ themeTitle: title, commentType: 2 })

  await post('/Member/JsonMessageChannelRead')
  // Follows 89 users, 1101 to 1189, so that the news published next comes from enough followed
  // writers to bring more than 20 letters.
  for (let userId = 1101; userId < 1190; userId++)
    await post(`/BallPub/FocusUser?likeId=${userId}&status=true`)
  await control('news?times=30')
  const [count] = await unread()
  expect(count).toBeGreaterThan(20)
  // Setting the number reads everything first and then sends 100 notices, so the letters from the
  // news don't add to it.
  await control('user/1001?msgCount=100')
  expect(await unread()).toEqual(all(100))
})
