import { fromBinary } from '@bufbuild/protobuf'
import { timestampFromMs } from '@bufbuild/protobuf/wkt'
import type { WebSocket } from 'ws'
import {
  LiveRoomCommandSchema,
  LiveRoomLatestMessagesSchema,
  type LiveRoomPayload,
  LiveRoomPayloadSchema,
  RoomBaseSchema,
} from '#/match_detail/protos/chat_pb.ts'
import type { User } from '../accounts.ts'
import { authorOf } from '../cast.ts'
import { messageIdOf, type RoomPlan } from '../chat/chat_rooms.ts'
import { claimsOf } from '../crypto.ts'
import { endpoints, get, post, socket } from '../http/endpoint.ts'
import { bytes, envelope, html, notFound, refusal, result, written } from '../http/reply.ts'
import { Refused } from '../http/request.ts'
import type { Fixture } from '../season/calendar.ts'
import { between } from '../season/random.ts'

const notice = '请文明发言，理性看球。发布联系方式或引导交易的内容会被删除，账号也可能被禁言。'
const quickReplies = [
  '加油！',
  '进球啦！',
  '裁判怎么看的？',
  '这球可惜了',
  '大家觉得最后几比几？',
  '防守！防守！',
]

/** Whoever moderates reads a message this long after it came. */
const auditTime = 2000

const refused = (status: number) => new Refused(html('', status))

/** The rooms where people talk about a match, see `ChatRooms`. */
export default endpoints(({ settings, accounts, chat, football, basketball, clock }) => {
  const described = ({ id, host, videoTag }: RoomPlan, match: Fixture, index: number, user?: User) => ({
    id,
    name: host ? `${host.name}的直播间` : '官方聊天室',
    icon: host?.picture ?? '/cover/7.png',
    tag: videoTag,
    userId: host?.userId,
    // Some are crowded, some aren't.
    hotCount: index === 0 ? between(1000, 30_000, 71, match.id) : between(20, 999, 72, match.id, index),
    warRecord: host && `近10中${between(3, 9, 73, host.userId)}`,
    isOfficial: !host,
    tagId: host?.tag,
    isFollowedUser: Boolean(host && user?.followed.author.has(host.tag)),
  })

  const sent = (payload: LiveRoomPayload) => envelope(written(LiveRoomPayloadSchema, payload))
  const notSent = (text: string) => envelope(new Uint8Array(), { status: 1, message: text })

  return [
    get('api', '/chat/GetRoomsByMatchId', ({ query: { scheduleId, ballKind }, user }) => {
      const sport = ballKind === '2' ? 2 : 1
      const match = (sport === 2 ? basketball : football).calendar.fixture(Number(scheduleId))
      if (!match) return notSent('比赛不存在')
      const roomList = chat.roomsOf(sport, match).map((room, index) => described(room, match, index, user))
      return envelope(written(RoomBaseSchema, { notice, roomList, quickReplyList: quickReplies }))
    }),

    get('liveroom', '/serverapi/list/:room', ({ params: { room = '' } }) => {
      const latestMessages = chat.find(room)?.messages
      if (!latestMessages) return notFound()
      const time = timestampFromMs(clock.now)
      return bytes(written(LiveRoomLatestMessagesSchema, { latestMessages: [...latestMessages], time }))
    }),

    /** "msgType" is 0 for a text and 7 for cheers. */
    post('api', '/chat/SendMessage', ({ form, requireUser }) => {
      const user = requireUser()
      const { msgType, roomId = '', content = '', cheerIds = '' } = form
      const room = chat.find(roomId)
      if (!room) return notSent('聊天室已关闭')
      if (msgType === '7') {
        const payloads = cheerIds.split(',').map((id) => room.cheer(user, Number(id)))
        return sent(payloads.at(-1)!)
      }
      if (!content.trim()) return notSent('内容不能为空')
      const payload = room.say(user, content, clock.now)
      if (content.includes('广告'))
        setTimeout(() => room.reject(messageIdOf(payload)!, '内容含有广告，未通过审核'), auditTime)
      return sent(payload)
    }),

    /** "likeType" is 1 to follow an author and -1 to stop. */
    post('api', '/news/AuthorLike', ({ query: { tagId, likeType }, requireUser }) => {
      const { followed } = requireUser()
      const author = authorOf(Number(tagId))
      if (!author) return refusal('作者不存在')
      if (likeType === '1') followed.author.add(author.tag)
      else followed.author.delete(author.tag)
      return result(undefined, likeType === '1' ? '关注成功' : '已取消关注')
    }),

    socket('wss_liveroom', '/liveroom', ({ query: { token = '', channels = '' }, headers }) => {
      const claims = claimsOf(token, settings.VITE_CHAT_KEY ?? '')
      const address = `//${headers.host}/wss_liveroom`
      const isValid = Number(claims?.exp) * 1000 > clock.now && String(claims?.url).endsWith(address)
      if (!isValid) throw refused(401)
      if (chat.isClosed) throw refused(503)
      const room = chat.find(channels)
      if (!room) throw refused(404)
      return (connection: WebSocket) => {
        room.enter(connection, accounts.find(Number(claims?.userid)))
        chat.startListening()
        connection.on('message', (data: Buffer) => {
          try {
            const { command } = fromBinary(LiveRoomCommandSchema, data)
            if (command.case === 'updateLoginUser')
              room.change(connection, accounts.find(command.value.userId ?? 0))
          } catch {
            connection.close(1003)
          }
        })
      }
    }),
  ]
})
