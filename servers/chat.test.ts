/*
 * Tests the chat from outside, through HTTP calls and real WebSocket connections to servers that
 * are started once for all tests. The helpers sign tokens, enter rooms and collect their frames,
 * send messages as a user and steer the servers through /control. The tests share one hot match,
 * so its goal, messages and follows stay behind for later tests, and the test that closes the
 * rooms has to open them again. Frames arrive by themselves, so checks that must wait for one
 * poll.
 */
import { createHmac } from 'node:crypto'
import { create, fromBinary, toBinary } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { WebSocket } from 'ws'
import { ResponseProtoSchema } from '#/core/http/protos/response_pb.ts'
import {
  LiveRoomCommandSchema,
  LiveRoomLatestMessagesSchema,
  type LiveRoomMessage,
  type LiveRoomPayload,
  LiveRoomPayloadSchema,
  RoomBaseSchema,
} from '#/match_detail/protos/chat_pb.ts'
import { appOf } from './test_app.ts'
import { startServers } from './test_servers.ts'

const settings: Record<string, string> = import.meta.env
const base = await startServers(settings)
const socketBase = `${base.replace('http', 'ws')}/wss_liveroom`
const now = Date.parse('2026-12-31T12:30:00Z') / 1000

const order = (path: string) => fetch(`${base}/control/${path}`, { method: 'POST' })

/**
 * Signs header and claims with HMAC-SHA256 and appends the signature. The given claims replace the
 * valid ones before signing, so { exp: now - 1 } makes a token whose signature holds and whose
 * time alone is wrong.
 */
function tokenWith(claims: object, key = settings.VITE_CHAT_KEY!): string {
  const valid = { iss: 'kairon', iat: now, exp: now + 600, url: socketBase }
  const content = [
    { alg: 'HS256', typ: 'JWT' },
    { ...valid, ...claims },
  ]
    .map((part) => Buffer.from(JSON.stringify(part)).toString('base64url'))
    .join('.')
  return `${content}.${createHmac('sha256', key).update(content).digest('base64url')}`
}

async function enter(room: string, token = tokenWith({})) {
  const socket = new WebSocket(`${socketBase}/liveroom?token=${token}&channels=${room}`)
  const frames: LiveRoomPayload['content'][] = []
  // Listens before the connection opens, so that frames sent right on entry aren't missed. A
  // refused handshake rejects the promise below with an error that contains the HTTP status, such
  // as 401.
  socket.on('message', (data: Buffer) => frames.push(fromBinary(LiveRoomPayloadSchema, data).content))
  await new Promise((resolve, reject) => socket.on('open', resolve).on('error', reject))
  const texts = () =>
    frames.flatMap((it) =>
      it.case === 'message' && it.value.content.case === 'text' ? [it.value.content.value.text] : [],
    )
  return { socket, frames, texts }
}

const matches: { id: number; isHot: boolean }[] = await (await fetch(`${base}/control/football`)).json()
/**
 * Only a hot match has rooms with hosts, and the tests use places 1 and 2 of the list.
 */
const match = matches.find(({ isHot }) => isHot)!

const roomsOf = (user?: number) =>
  appOf(base, user).read(RoomBaseSchema, `/chat/GetRoomsByMatchId?scheduleId=${match.id}&ballKind=1`)

const bytesOf = async (reply: Response) => new Uint8Array(await reply.arrayBuffer())

const history = async (room: string) => {
  const reply = await fetch(`${base}/liveroom/serverapi/list/${room}`)
  return fromBinary(LiveRoomLatestMessagesSchema, await bytesOf(reply)).latestMessages
}

const send = async (form: Record<string, string>, user = 1001) => {
  const init = { method: 'POST', body: new URLSearchParams(form) }
  const answer = await bytesOf(await appOf(base, user).send('/chat/SendMessage', init))
  const reply = fromBinary(ResponseProtoSchema, answer)
  return { ...reply, content: fromBinary(LiveRoomPayloadSchema, reply.payload).content }
}

test('Everybody in a room gets what somebody sends, and who comes later finds it', async () => {
  const { roomList, notice } = await roomsOf()
  expect(notice).not.toBe('')
  // The official room has no host. The first host is the same for each hot match, the other
  // depends on the match's id.
  expect(roomList.map(({ isOfficial, userId }) => [isOfficial, userId])).toEqual([
    [true, undefined],
    [false, 1002],
    [false, expect.any(Number)],
  ])
  const roomId = roomList[1]!.id
  const [first, second] = [await enter(roomId), await enter(roomId, tokenWith({ userid: 1003 }))]
  await expect.poll(() => first.frames.map((it) => it.case)).toContain('userJoinedEvent')

  const reply = await send({ msgType: '0', roomId, content: '广告 <b>' })
  expect([first, second].map((it) => it.texts())).toEqual(Array(2).fill(expect.arrayContaining(['广告 <b>'])))
  const id = reply.content.case === 'message' ? reply.content.value.id : 0n
  // Above this limit a JavaScript number can't tell neighbours apart: 2^53 + 1 becomes 2^53. An id
  // that went through a number on its way could then miss its message.
  expect(id).toBeGreaterThan(BigInt(Number.MAX_SAFE_INTEGER))
  expect((await history(roomId)).map((it) => it.id)).toContain(id)
  const rejection = { messageId: id, reason: expect.stringContaining('广告') }
  // The audit's verdict comes some time after the reply, so this waits up to five seconds instead
  // of poll's usual one.
  await expect
    .poll(() => first.frames.find((it) => it.case === 'messageAuditRejectedEvent')?.value, { timeout: 5000 })
    .toMatchObject(rejection)

  await send({ msgType: '7', roomId, cheerIds: '3,3,12' }, 1002)
  // Each id makes its own event, in order and with repeats. The cast may cheer too, hence the look
  // at the sender.
  const cheers = second.frames.flatMap((it) =>
    it.case === 'cheerEvent' && it.value.sender?.userId === 1002 ? it.value.cheer!.id : [],
  )
  expect(cheers).toEqual([3, 3, 12])
  expect(await send({ msgType: '0', roomId, content: ' ' })).toMatchObject({
    status: 1,
    message: '内容不能为空',
  })

  const login = create(LiveRoomCommandSchema, {
    command: { case: 'updateLoginUser', value: { userId: 1004 } },
  })
  // The first visitor entered without a user id and logs in over the open connection, which the
  // room announces like an entry.
  first.socket.send(toBinary(LiveRoomCommandSchema, login))
  const joined = () => second.frames.map((it) => it.case === 'userJoinedEvent' && it.value.user?.userId)
  await expect.poll(joined).toContain(1004)
})

test('A goal makes people talk', async () => {
  const roomId = `1-${match.id}-0`
  await order(`football/${match.id}?what=start`)
  const { texts } = await enter(roomId)
  await order(`football/${match.id}?what=goal`)
  const before = texts().length
  // The room catches up on all talk since its last turn, so one jump of the clock brings 30
  // seconds of it.
  await order('clock?forwardMs=30000')
  await expect.poll(() => texts().length - before).toBeGreaterThan(10)
  const events = (await history(roomId)).map((it) => it.content.case === 'event' && it.content.value.text)
  expect(events).toContainEqual(expect.stringContaining('1:0'))
})

// The last row has a valid token and fails on the room alone: tags are user ids from 1001 up, so
// no room ends in 9.
test.each([
  ['expired', () => tokenWith({ exp: now - 1 }), 0, '401'],
  ['for another server', () => tokenWith({ url: 'ws://other/wss_liveroom' }), 0, '401'],
  ['signed with another key', () => tokenWith({}, 'x'), 0, '401'],
  ['valid, but there is no such room', () => tokenWith({}), 9, '404'],
])('Nobody enters with a token that is %s', async (_, token, tag, status) => {
  await expect(enter(`1-${match.id}-${tag}`, token())).rejects.toThrow(status)
})

test('Rooms lose their visitors, fall silent and close when told to', async () => {
  const roomId = (await roomsOf()).roomList[2]!.id
  const say = (text: string) => order(`chat/${roomId}?what=say&times=3&text=${text}`)
  const visitors = async () => (await (await fetch(`${base}/control/chat`)).json())[roomId]
  const first = await enter(roomId)
  // Cuts off only those who are inside now. The first visitor gets nothing more but still counts;
  // the second enters afterwards and receives everything.
  await order('chat?how=silent')
  const second = await enter(roomId)
  await say('a')
  await expect.poll(second.texts).toEqual(expect.arrayContaining(['a 1', 'a 2', 'a 3']))
  expect(first.texts()).not.toContain('a 1')
  expect(await visitors()).toBe(2)
  await order('chat?how=refuse')
  await expect(enter(roomId)).rejects.toThrow('503')
  await order('chat?how=drop')
  await expect.poll(() => [first, second].map(({ socket }) => socket.readyState)).toEqual([3, 3])
  expect(await visitors()).toBe(0)
  await order('chat?how=calm')
  await enter(roomId)
})

test('A host is followed by the tag, by one user alone', async () => {
  // A host's tag is another author's user id, so following by the host's own user id would not
  // mark this room. Tag 1 belongs to nobody.
  const { tagId } = (await roomsOf()).roomList[1]!
  const follow = (tag: number | undefined) =>
    appOf(base, 1004).post(`/news/AuthorLike?tagId=${tag}&likeType=1`)
  expect(await follow(1)).toMatchObject({ Result: false })
  expect(await follow(tagId)).toMatchObject({ Result: true })
  const followed = async (user: number) => (await roomsOf(user)).roomList.map((it) => it.isFollowedUser)
  expect([await followed(1004), await followed(1003)]).toEqual([
    [false, true, false],
    [false, false, false],
  ])
})

test('A report on a message names it and who wrote it', async () => {
  const room = `1-${match.id}-0`
  const { content } = await send({ roomId: room, msgType: '0', content: '买球加我' })
  // The cast relies on the message being accepted, as only then the reply carries one. The bigint
  // id prints all its digits into the query, without a trailing n.
  const { id, sender } = content.value as LiveRoomMessage
  const reply = await (await fetch(`${base}/api/tool/getfeedbacktitle?kind=7&id=${id}`)).json()
  expect(reply.data).toMatchObject({ Title: '买球加我', WriterId: 1001, WriterName: sender?.userName })
})
