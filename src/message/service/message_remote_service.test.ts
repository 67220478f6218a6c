/*
 * Checks the message service against a test server, from two sides. The table of requests pins the
 * method, address and query that each call sends. The other tests set an answer first, then call
 * the service and look at the models or the failure that it makes of it. Server and service are
 * made anew before each test, so no answer or recorded request carries over.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { TestServer } from '#/core/http/test_server.ts'
import { dataOrThrow, Failure } from '#/framework/vq/result.ts'
import { CommentReplyType } from '#/message/model/comment_reply_model.ts'
import { CommentReplyListSchema } from '#/message/protos/comment_replies_pb.ts'
import { MessageRemoteService } from '#/message/service/message_remote_service.ts'

let server: TestServer
let service: MessageRemoteService

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  server = new TestServer()
  service = new MessageRemoteService(server.client)
})

// Each row pairs the expected request with the call that should cause it. The two rows for
// `JsonRemoveMessageChannel` differ only in `ifRealDel`, which separates deleting a sender from
// clearing its messages. The last two rows show that an omitted page index leaves no trace in the
// query.
test.each<[string, () => Promise<unknown>]>([
  ['GET api/Member/JsonMessasgeChannel?api=2', () => service.getMessageSenderList()],
  ['POST api/Member/JsonMessageChannelList?api=2&id=25', () => service.getSenderMessageList(25)],
  ['POST api/Member/JsonMessageChannelDetail?id=25', () => service.getSenderDetail(25)],
  ['POST api/Member/JsonMessageChannelRead', () => service.markAllSenderReaded()],
  [
    'POST api/Member/JsonRemoveMessageChannel?id=25&ifRealDel=true',
    () => service.deleteMessageSenderInList(25),
  ],
  ['POST api/Member/JsonRemoveMessageChannel?id=25', () => service.clearMessageSenderData(25)],
  ['POST api/Member/JsonUpdateMessageChannel?id=25&ifLone=true', () => service.setIsNoDisturbing(25, true)],
  ['POST api/Member/JsonUpdateMessageChannel?id=25&ifTop=false', () => service.setIsStick(25, false)],
  ['GET api/ballpub/GetCommentSummary', () => service.getCommentPaging()],
  ['GET api/ballpub/GetCommentSummary?pageIndex=2', () => service.getCommentPaging(2)],
])('%s', async (request, ask) => {
  // The result is not examined, because only the request that was sent matters here.
  await ask()
  expect(`${server.sent[0]!.method.toUpperCase()} ${server.asked[0]}`).toBe(request)
})

/**
 * The flags mix numbers and booleans on purpose of the test below: `ifOfficial` is 1, while
 * `ifTop` is true.
 */
const sender = {
  channelid: 25,
  senderID: -4,
  ifOfficial: 1,
  ifWriter: 0,
  ifTop: true,
  ifLone: 0,
  ifKeep: true,
  notRead: 1,
  sendContent: '',
  sendTime: '20261231193000',
  senderName: '评论回复',
  senderHeaderPic: '/avatar/25.svg',
}

// The null entry cannot be read and is dropped, while the sender whose picture is null stays, so
// exactly one id, 25, remains.
test('a sender without a picture is listed, and an unreadable one hides no other', async () => {
  const channelList = [null, { ...sender, senderHeaderPic: null }]
  server.answer = { Result: true, data: { totalNotread: 1, channelList } }
  const { channelList: listed } = dataOrThrow(await service.getMessageSenderList())
  expect(listed.map(({ channelId }) => channelId)).toEqual([25])
})

// `ifOfficial: 1` becomes true, but `ifTop: true` becomes false. `ifKeep` follows another rule, as
// its true stays true. The empty `sendContent` turns into undefined, and the digits of `sendTime`
// are read as a time at UTC+8, whatever the zone of the machine.
test('a flag of a sender only counts if it is the number 1', async () => {
  server.answer = { Result: true, data: { totalNotread: 1, channelList: [sender] } }
  const { channelList, totalNotread } = dataOrThrow(await service.getMessageSenderList())
  expect(totalNotread).toBe(1)
  expect(channelList).toEqual([
    {
      channelId: 25,
      senderId: -4,
      isOfficial: true,
      isWriter: false,
      isTop: false,
      isKeep: true,
      notRead: 1,
      sendContent: undefined,
      sendTime: new Date('2026-12-31T19:30:00+08:00'),
      senderName: '评论回复',
      senderHeaderPic: '/avatar/25.svg',
    },
  ])
})

const message = { messageID: 1, title: '', content: '今晚截止', imagePath: '', route: '/home' }
// Only the jump type `url_outer` yields an `outerUrl`; with `url` the same parameter is ignored,
// and the route stays in both cases. An unreadable time or an empty image path becomes undefined
// without costing the message its place in the list.
test.each([
  [
    { jumpType: 'url_outer', jumpParam: 'http://a' },
    { outerUrl: 'http://a', route: '/home' },
  ],
  [
    { jumpType: 'url', jumpParam: 'http://a' },
    { outerUrl: undefined, route: '/home' },
  ],
  [{ sendTime: 'tonight' }, { sendTime: undefined, imagePath: undefined, senderId: undefined }],
])('a message with %j', async (sent, shown) => {
  // `sent` is spread last so that its fields win, as `tonight` does over the valid time. The key
  // `messgeList` is the spelling that the service reads.
  const messgeList = [{ ...message, sendTime: '20261231193000', ...sent }]
  server.answer = { Result: true, data: { channelid: 25, senderName: '优惠活动', messgeList } }
  const { messageList } = dataOrThrow(await service.getSenderMessageList(25))
  expect(messageList).toEqual([expect.objectContaining(shown)])
})

test('a refused change is a failure with the server’s words', async () => {
  server.answer = { Result: false, Msg: '不能置顶' }
  const result = await service.setIsStick(25, true)
  expect(result).toBeInstanceOf(Failure)
  expect(result.message).toBe('不能置顶')
})

// Kind 2 is a comment, while 9 has no member and gives undefined; the reply itself is kept. Page 1
// of 3 leads to a next index of 2.
test('a reply of an unknown kind is listed without its label', async () => {
  const commentList = [
    { commentId: 1, commentType: 2 },
    { commentId: 2, commentType: 9 },
  ]
  // Replies arrive as a bare protobuf message, without the `Result` and `data` wrapping of the
  // JSON answers.
  server.answerAlone(CommentReplyListSchema, { commentList, pageIndex: 1, pageCount: 3 })
  const { items, nextPageIndex } = dataOrThrow(await service.getCommentPaging())
  expect(items.map(({ replyType }) => replyType)).toEqual([CommentReplyType.comment, undefined])
  expect(nextPageIndex).toBe(2)
})
