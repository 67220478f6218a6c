import { create, type MessageInitShape, toBinary } from '@bufbuild/protobuf'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { TestServer } from '#/core/http/test_server.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { Failure, Success } from '#/framework/vq/result.ts'
import { ChatRemoteService } from '#/match_detail/chat/chat_remote_service.ts'
import { FontColor } from '#/match_detail/chat/chat_room_message_model.ts'
import {
  LiveRoomMessage_TextContent_FontColor as Colour,
  LiveRoomLatestMessagesSchema,
  type LiveRoomMessageSchema,
  LiveRoomPayloadSchema,
  RoomBaseSchema,
} from '#/match_detail/protos/chat_pb.ts'

let server: TestServer
let service: ChatRemoteService

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  server = new TestServer()
  service = new ChatRemoteService(server.client)
})
afterEach(() => {
  vi.restoreAllMocks()
})

test('The rooms of a match: empty texts are absent, and zero is a number', async () => {
  server.answerWith(RoomBaseSchema, {
    roomList: [{ id: 'a', icon: '', tag: '', warRecord: '', route: '', userId: 0 }],
    quickReplyList: ['好球'],
  })
  const room = { id: 'a', name: '', userId: 0, isFollowedUser: false, isOfficial: false }
  expect(await service.getMatchChatConfig(7, SportsType.basketball)).toEqual(
    new Success({ rooms: [room], quickReplyList: ['好球'] }),
  )
  server.answerWith(RoomBaseSchema, {})
  expect(await service.getMatchChatConfig(7, SportsType.football)).toEqual(
    new Success({ rooms: [], quickReplyList: [] }),
  )
  expect(server.asked).toEqual([
    'api/chat/GetRoomsByMatchId?scheduleId=7&ballKind=2',
    'api/chat/GetRoomsByMatchId?scheduleId=7&ballKind=1',
  ])
})

test('The latest messages of a room, each of its kind', async () => {
  const id = 2n ** 60n + 1n
  const contents: MessageInitShape<typeof LiveRoomMessageSchema>['content'][] = [
    { case: 'text', value: { text: 'a' } },
    { case: 'text', value: { text: 'b', fontColor: Colour.GOLD } },
    { case: 'text', value: { text: 'c', fontColor: Colour.RED } },
    { case: 'tips', value: { text: 'd' } },
    { case: 'event', value: { text: '<b>e</b>' } },
    { case: 'gift', value: { count: 1 } },
  ]
  const latestMessages = contents.map((content) => ({ id, content }))
  const reply = create(LiveRoomLatestMessagesSchema, { latestMessages })
  server.answer = toBinary(LiveRoomLatestMessagesSchema, reply)
  expect(await service.getLatestMessageList('/a/b')).toEqual(
    new Success([
      { id, text: { text: 'a' } },
      { id, text: { text: 'b', fontColor: FontColor.gold } },
      { id, text: { text: 'c', fontColor: FontColor.red } },
      { id, tips: { text: 'd' } },
      { id, event: { text: '<b>e</b>' } },
      { id },
    ]),
  )
  expect(server.asked).toEqual(['liveroom/serverapi/list/a/b'])
})

test('What is sent into a room is a form, and a refusal comes with the words of the server', async () => {
  server.answerWith(LiveRoomPayloadSchema, { roomId: 'a', content: { case: 'cheerEvent', value: {} } })
  const sender = { userId: 0, userName: '', isCreator: false }
  expect(await service.sendCheer([3, 3, 12], 'a')).toEqual(
    new Success({ roomId: 'a', cheerEvent: { cheer: { id: 0 }, sender } }),
  )
  server.answerWith(LiveRoomPayloadSchema, {}, 1)
  for (const refused of [service.sendText('a', ' hi '), service.sendCheer([1], 'a')]) {
    expect(await refused).toMatchObject({ constructor: Failure, message: '维护中' })
  }
  expect(server.asked[0]).toBe('api/chat/SendMessage')
  expect(server.sent.map(({ body }) => body)).toEqual([
    { msgType: 7, roomId: 'a', cheerIds: '3,3,12' },
    { msgType: 0, roomId: 'a', content: ' hi ' },
    { msgType: 7, roomId: 'a', cheerIds: '1' },
  ])
})

test('A host is followed and unfollowed as an author', async () => {
  server.answer = { Result: true, Msg: '关注成功' }
  expect(await service.followCreator(812, true)).toEqual(new Success(undefined, '关注成功'))
  server.answer = { Result: false, Msg: '请先绑定手机' }
  expect(await service.followCreator(812, false)).toMatchObject({ message: '请先绑定手机' })
  expect(server.asked).toEqual([
    'api/news/AuthorLike?tagId=812&likeType=1',
    'api/news/AuthorLike?tagId=812&likeType=-1',
  ])
})
