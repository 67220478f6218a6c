import { fromBinary } from '@bufbuild/protobuf'
import { timestampFromMs } from '@bufbuild/protobuf/wkt'
import type { WebSocket } from 'ws'
import { ChatRoomListSchema } from '#/hub/protos/chat_rooms_pb.ts'
import {
  LiveRoomCommandSchema,
  LiveRoomLatestMessagesSchema,
  type LiveRoomPayload,
  LiveRoomPayloadSchema,
  RoomBaseSchema,
} from '#/match_detail/protos/chat_pb.ts'
import type { User } from '../accounts.ts'
import { Records, recentText } from '../articles/records.ts'
import { messageIdOf, type RoomPlan, type SportCode } from '../chat/chat_rooms.ts'
import { claimsOf } from '../crypto.ts'
import { endpoints, get, post, socket } from '../http/endpoint.ts'
import { pageOf } from '../http/page_of.ts'
import { bytes, envelope, html, notFound, written } from '../http/reply.ts'
import { Refused } from '../http/request.ts'
import { languageOf } from '../http/web_page.ts'
import { coverOf } from '../posts/match_articles.ts'
import { type SportTexts, textsFor } from '../posts/sport_texts.ts'
import { basketballTeamName } from '../season/basketball_competitions.ts'
import { type Fixture, hasTeams, hour } from '../season/calendar.ts'
import { footballTeamName } from '../season/football_competitions.ts'
import { inLanguage } from '../season/names.ts'
import { between } from '../season/random.ts'

const notice = '请文明发言，理性看球。发布联系方式或引导交易的内容会被删除，账号也可能被禁言。'
const quickReplies: SportTexts = [
  '加油！',
  ['进球啦！', '三分！'],
  '裁判怎么看的？',
  '这球可惜了',
  '大家觉得最后几比几？',
  '防守！防守！',
]

/** A moderator reads each message this long after it was sent. */
const auditTime = 2000

/** The app's numbers for what goes on in a room. */
const RoomStatus = { isLive: 1, isBooked: 2 } as const
/** A room opens for bookings this long before its match. */
const booked = hour
const roomsOnPage = 20

const refused = (status: number) => new Refused(html('', status))

/** The rooms where people talk about a match, see `ChatRooms`. */
export default endpoints(({ settings, accounts, articles, chat, football, basketball, clock }) => {
  const described = (
    { id, host, videoTag }: RoomPlan,
    match: Fixture,
    index: number,
    records: Records,
    user?: User,
  ) => ({
    id,
    name: host ? `${host.name}的直播间` : '官方聊天室',
    icon: host?.picture ?? '/cover/7.png',
    tag: videoTag,
    userId: host?.userId,
    hotCount: index === 0 ? between(1000, 30_000, 71, match.id) : between(20, 999, 72, match.id, index),
    warRecord: host && recentText(records.of(host).tips),
    isOfficial: !host,
    tagId: host?.tag,
    isFollowedUser: Boolean(host && user?.followed.author.has(host.tag)),
  })

  /** The matches whose rooms the hub shows: they are running or begin soon. */
  const openMatches = (code: SportCode): Fixture[] => {
    const sport = code === 2 ? basketball : football
    return sport.live(clock.now).filter((match) => {
      const { status } = sport.state(match, clock.now)
      const isSoon = status === 0 && match.startsAt - clock.now < booked
      return match.competition.isHot && hasTeams(match) && (status > 0 || isSoon)
    })
  }

  const sent = (payload: LiveRoomPayload) => envelope(written(LiveRoomPayloadSchema, payload))
  const notSent = (text: string) => envelope(new Uint8Array(), { status: 1, message: text })

  return [
    get('api', '/chat/GetRoomsByMatchId', ({ query: { scheduleId, ballKind }, user }) => {
      const sport = ballKind === '2' ? 2 : 1
      const match = (sport === 2 ? basketball : football).calendar.fixture(Number(scheduleId))
      if (!match) return notSent('比赛不存在')
      const records = new Records(articles)
      const roomList = chat
        .roomsOf(sport, match)
        .map((room, index) => described(room, match, index, records, user))
      return envelope(
        written(RoomBaseSchema, { notice, roomList, quickReplyList: textsFor(sport, quickReplies) }),
      )
    }),

    /** The rooms of matches that are running or begin soon, the most popular first. */
    get('api', '/chat/LiveRoomList', (request) => {
      const records = new Records(articles)
      const found = ([1, 2] as const)
        .flatMap((sport) => openMatches(sport).map((match) => ({ sport, match })))
        .flatMap(({ sport, match }) =>
          chat.roomsOf(sport, match).map((room, index) => ({
            sport,
            match,
            room,
            shown: described(room, match, index, records),
          })),
        )
        .sort((a, b) => b.shown.hotCount - a.shown.hotCount)
      const { ResultList, PageIndex, PageCount } = pageOf(found, request.query.pageIndex, roomsOnPage)
      const language = languageOf(request)
      // One room comes without the names of the teams.
      const nameless = found[7]?.room.id
      const roomList = ResultList.map(({ sport, match, room, shown }) => {
        const nameOf = sport === 2 ? basketballTeamName : footballTeamName
        const isWaiting = (sport === 2 ? basketball : football).state(match, clock.now).status === 0
        return {
          roomId: room.id,
          name: shown.name,
          icon: shown.icon,
          hotCount: shown.hotCount,
          coverUrl: coverOf(match.id, sport),
          status: isWaiting ? RoomStatus.isBooked : RoomStatus.isLive,
          statusTxt: isWaiting ? '预约' : '直播中',
          records: shown.warRecord
            ? [{ descText: shown.warRecord.replace(/\d+$/, ''), descValue: /\d+$/.exec(shown.warRecord)![0] }]
            : [],
          appointTime: isWaiting ? timestampFromMs(match.startsAt) : undefined,
          ...(room.id !== nameless && {
            homeTeam: inLanguage(nameOf(match.homeId), language),
            guestTeam: inLanguage(nameOf(match.awayId), language),
          }),
          sclassName: inLanguage(match.competition.shortName, language),
          scheduleId: match.id,
          sportType: sport,
        }
      })
      return envelope(written(ChatRoomListSchema, { roomList, pageIndex: PageIndex, pageCount: PageCount }))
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
