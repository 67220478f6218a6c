/*
 * Checks the hub's remote service against a test server in two ways: which address each method
 * asks for, and how odd or incomplete answers become models. Answers are given as protobuf
 * messages with just the fields that matter, so the unset ones test the defaults.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import { beforeEach, expect, test, vi } from 'vitest'
import { TestServer } from '#/core/http/test_server.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { dataOrThrow } from '#/framework/vq/result.ts'
import { ChatRoomStatus } from '#/hub/chat_room/chat_room_model.ts'
import { ChatRoomListSchema, type ChatRoomSchema } from '#/hub/protos/chat_rooms_pb.ts'
import { HotMatchListSchema, TabListSchema } from '#/hub/protos/main_pb.ts'
import { NewsDetailSchema, NewsListSchema } from '#/hub/protos/news_pb.ts'
import { HubRemoteService } from '#/hub/service/hub_remote_service.ts'

let server: TestServer
let service: HubRemoteService

beforeEach(() => {
  // Keeps warnings out of the test output. The server and service are new for each test, so
  // `asked` starts empty.
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  server = new TestServer()
  service = new HubRemoteService(server.client)
})

// Each row pairs the expected address with the call that should produce it. Without a page index,
// the parameter is missing from the address altogether.
test.each<[string, () => Promise<unknown>]>([
  ['api/newsplus/tabs?api=2', () => service.getHubTabs()],
  ['api/news/GetHotNewsSchedules?api=2', () => service.getHotMatchList()],
  ['api/chat/LiveRoomList?api=2', () => service.getChatRooms()],
  ['api/chat/LiveRoomList?api=2&pageIndex=2', () => service.getChatRooms(2)],
  ['api/newsPlus/Index?tag=1', () => service.getNewsList(1)],
  ['api/newsPlus/Index?tag=1&pageIndex=2', () => service.getNewsList(1, 2)],
  ['api/newsplus/NewsDetail?themeId=12', () => service.getNewsDetail(12)],
])('%s', async (address, ask) => {
  // The result is not looked at here, only the request that was made.
  await ask()
  expect(server.asked).toEqual([address])
})

test('an article without a picture, an author’s picture, a route or a time has none', async () => {
  // Page 3 of 3 is the last one, so there is no next index. Unset strings arrive as '' and must
  // become undefined in the model.
  server.answerWith(NewsListSchema, { newsList: [{ newsId: 1, title: 'a' }], pageIndex: 3, pageCount: 3 })
  const { items, nextPageIndex } = dataOrThrow(await service.getNewsList(1))
  expect(nextPageIndex).toBeUndefined()
  expect(items[0]).toMatchObject({ picUrl: undefined, route: undefined, author: { userPhoto: undefined } })
  // An unset message field such as `addTime` is undefined rather than a default time.
  server.answerWith(NewsDetailSchema, { newId: 1 })
  expect(dataOrThrow(await service.getNewsDetail(1)).addTime).toBeUndefined()
})

test('a tab without pictures shows its name', async () => {
  server.answerWith(TabListSchema, { itemList: [{ tab: 2, name: '足球', lightLogoUrl: '/a.png' }] })
  const [tab] = dataOrThrow(await service.getHubTabs())
  expect(tab).toMatchObject({ darkLogoUrl: undefined, badgeUrl: undefined, isDefault: false })
  // The server's '/a.png' has to be completed to a whole address.
  expect(tab!.lightLogoUrl).toMatch(/^https?:.*\/a\.png$/)
})

test('a hot match of a sport that this version does not know hides no other', async () => {
  // Sport 1 is known and stays, while 'red' is not accepted as a colour and yields undefined.
  const odd = { scheduleId: 2, sportType: 1, sclassColor: 'red' }
  // Converting sport 9 throws, which must cost the list that single match and not the whole
  // answer.
  server.answerWith(HotMatchListSchema, { scheduleList: [{ scheduleId: 1, sportType: 9 }, odd] })
  expect(dataOrThrow(await service.getHotMatchList())).toEqual([
    expect.objectContaining({ scheduleId: 2, sclassColor: undefined, matchTime: undefined }),
  ])
})

/**
 * A complete room that the cases below vary by a field or two.
 */
const room: MessageInitShape<typeof ChatRoomSchema> = {
  roomId: 'r',
  sportType: 2,
  homeTeam: 'Heat',
  guestTeam: 'Jazz',
}
// The last column holds the fields to compare, and undefined there means that the room must be
// left out. Of the two records, the one without a label disappears, while the one with an empty
// value stays with `value` undefined.
test.each<[string, MessageInitShape<typeof ChatRoomSchema>, object | undefined]>([
  ['no league', room, { title: 'Heat VS Jazz', sportsType: SportsType.basketball, appointTime: undefined }],
  ['a blank league', { ...room, sclassName: ' ' }, { title: 'Heat VS Jazz' }],
  [
    'a league',
    { ...room, sclassName: 'NBA', status: 1 },
    { title: 'NBA Heat VS Jazz', status: ChatRoomStatus.living },
  ],
  ['an unknown status', { ...room, status: 7 }, { status: undefined }],
  [
    'records without a label or a value',
    { ...room, records: [{ descValue: '80%' }, { descText: '红单', descValue: '' }] },
    { records: [{ text: '红单', value: undefined }] },
  ],
  ['no team', { ...room, guestTeam: '' }, undefined],
  ['an unknown sport', { ...room, sportType: 0 }, undefined],
])('a chat room with %s', async (_, sent, shown) => {
  server.answerWith(ChatRoomListSchema, { roomList: [sent], pageIndex: 1, pageCount: 2 })
  const { items, nextPageIndex } = dataOrThrow(await service.getChatRooms())
  expect(items).toEqual(shown ? [expect.objectContaining(shown)] : [])
  // Page 1 of 2 leads to 2 even in the cases where the sole room was dropped, so a page without
  // usable rooms does not end the list.
  expect(nextPageIndex).toBe(2)
})
