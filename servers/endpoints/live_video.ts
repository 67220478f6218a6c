import { VqHdLiveDataSchema } from '#/match_detail/protos/live_video_pb.ts'
import { hostVideoTags } from '../chat/chat_rooms.ts'
import { endpoints, get, post } from '../http/endpoint.ts'
import { bytes, json, notFound, text, written } from '../http/reply.ts'
import { LiveStream } from '../video/live_stream.ts'

const record = (name: string) => new LiveStream(new URL(`../video/${name}.mp4`, import.meta.url), Date.now())

/**
 * The live videos, which repeat a short recording. Each source needs its own address, or the app would take two sources
 * for one.
 */
const wide = record('match')
const streams = new Map([
  ['match', wide],
  ['upright', record('upright')],
  ['partner', wide],
])

/** Where a match can be watched, and the live videos themselves. */
export default endpoints(({ football, basketball, chat }) => {
  return [
    /** The live videos of a match. Users who haven't bound a phone get only the partner's. */
    get('pcf', '/bfmatch/api/analysis/live/hdlinks', ({ query: { id, phone, sportskind }, headers }) => {
      const kind = sportskind === '2' ? 2 : 1
      const sport = kind === 2 ? basketball : football
      const match = sport.calendar.fixture(Number(id))
      if (!match) return notFound()
      const count = sport.videoCount(match)
      const address = (stream: string) => `http://${headers.host}/live/${stream}/live.m3u8`
      const room = chat.roomsOf(kind, match).find(({ videoTag }) => videoTag)
      const own = hostVideoTags.map((tag, index) => ({
        name: `${room?.host?.name ?? '本站'} ${['主画面', '手机画面'][index]}`,
        m3u8: address(index === 0 ? 'match' : 'upright'),
        orderNum: index + 1,
        liveRoom: room && { liveRoomId: room.id },
        tag,
      }))
      const other = {
        name: '合作信号',
        m3u8: address('partner'),
        orderNum: 3,
        authentication: { customHeaders: { headers: [{ name: 'x-stream', value: 'kairon' }] } },
        tag: 'other-1',
      }
      const sources = written(VqHdLiveDataSchema, {
        list: phone === '1' ? own.slice(0, Math.max(count - 1, 0)) : [],
        externalList: count > 0 ? [other] : [],
      })
      return bytes(sources)
    }),

    /** The app reports here that somebody is watching. */
    get('pcf', '/bfmatch/api/analysis/live/hdlinklogs', () => text('')),

    get('live', '/:stream/:piece.:type', ({ params: { stream = '', piece, type } }) => {
      const found = streams.get(stream)
      if (!found) return notFound()
      if (type === 'm3u8') return { type: 'application/vnd.apple.mpegurl', body: found.playlist(Date.now()) }
      return bytes(piece === 'head' ? found.head : found.piece(Number(piece)), 'video/mp4')
    }),

    /** Sets how many live videos a match has. The match may be of either sport. */
    post('control', '/sources/:id', ({ params: { id }, query: { count } }) => {
      for (const sport of [football, basketball]) {
        const match = sport.calendar.fixture(Number(id))
        if (match) sport.setVideoCount(match, Number(count))
      }
      return json({})
    }),
  ]
})
