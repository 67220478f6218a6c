/*
 * Checks the live video endpoint and the stream behind it in a world built for the test, without a
 * server. The first test decodes the binary answer for both phone values, then lowers the number
 * of sources by control orders and asks again. The second walks a stream through ten minutes of
 * clock time and compares what its playlists promise with the times inside its pieces.
 */
import { fromBinary } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { VqHdLiveDataSchema } from '#/match_detail/protos/live_video_pb.ts'
import liveVideo from './endpoints/live_video.ts'
import { ask } from './test_ask.ts'
import { LiveStream } from './video/live_stream.ts'
import { createWorld } from './world.ts'

test('A user with a bound phone can choose among all sources of a match', async () => {
  const world = createWorld({})
  const { football, clock, chat } = world
  const match = football.live(clock.now).find((it) => football.videoCount(it) > 0)!
  const endpoints = liveVideo(world)
  // Gives both lists in a fixed order, the external one first, with each source cut down to its
  // tag and room id. A source without a live room keeps undefined as its id.
  const sources = async (phone: string) => {
    const query = { id: String(match.id), phone, ver: '2', sportskind: '1' }
    const path = '/bfmatch/api/analysis/live/hdlinks'
    const data = fromBinary(
      VqHdLiveDataSchema,
      (await ask(endpoints, path, { query, headers: {} })) as Uint8Array,
    )
    return [data.externalList, data.list].map((list) =>
      list.map(({ tag, liveRoom }) => [tag, liveRoom?.liveRoomId]),
    )
  }
  const room = chat.roomsOf(1, match)[1]!
  const other = [['other-1', undefined]]
  expect(await sources('0')).toEqual([other, []])
  expect(await sources('1')).toEqual([
    other,
    [
      ['own-1', room.id],
      ['own-2', room.id],
    ],
  ])
  expect(room.videoTag).toBe('own-1')
  // World and endpoints stay the same between calls, so each order changes what the next call of
  // `sources` sees. With a count of 1 the external source is the one that stays.
  const order = (count: string) => ask(endpoints, `/sources/${match.id}`, { query: { count } })
  await order('1')
  expect(await sources('1')).toEqual([other, []])
  await order('0')
  expect(await sources('1')).toEqual([[], []])
})

test('The live stream goes on for as long as somebody watches, without a gap', () => {
  const stream = new LiveStream(new URL('./video/match.mp4', import.meta.url), 0)
  // Neighbouring playlists list many of the same pieces. The map keeps one entry for each, in the
  // order of first appearance, which the check of consecutive numbers relies on.
  const lasts = new Map<number, number>()
  for (let now = 0; now <= 600_000; now += 1000) {
    const listed = [...stream.playlist(now).matchAll(/#EXTINF:([\d.]+),\n(\d+)\.mp4/g)]
    expect(listed).toHaveLength(5)
    for (const [, seconds, number] of listed) lasts.set(Number(number), Number(seconds))
  }
  const numbers = [...lasts.keys()]
  expect(numbers).toEqual(numbers.map((_, index) => numbers[0]! + index))
  // The time of the first track comes first in each piece. It counts ticks of 1/30000 s.
  const startOf = (number: number) => {
    const piece = stream.piece(number)
    // The found index points at the box's type. Four bytes of type and four of version and flags
    // come before the 64-bit time, hence 8. A value of 60000 ticks gives 2 seconds.
    return Number(piece.readBigUInt64BE(piece.indexOf('tfdt') + 8)) / 30_000
  }
  // This also asks for the piece after the last listed one. With starts at 4 s and 6 s and a
  // listed length of 2 s, the gap is 0.
  const gaps = numbers.map((number) => startOf(number + 1) - startOf(number) - lasts.get(number)!)
  // The absolute value catches overlaps as well as holes.
  expect(Math.max(...gaps.map(Math.abs))).toBeLessThan(0.002)
  expect([...lasts.values()].reduce((sum, it) => sum + it)).toBeGreaterThan(600)
})
