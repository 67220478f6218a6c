/*
 * Checks the hub's protobuf feeds against servers that are started once for the whole file. Orders
 * to `/control/` change a match or the clock, and the feed is then fetched again to see the
 * effect. Both tests use the same servers, and the first leaves the clock a day ahead for the
 * second.
 */
import { fromBinary } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { ChatRoomListSchema } from '#/hub/protos/chat_rooms_pb.ts'
import { HotMatchListSchema } from '#/hub/protos/main_pb.ts'
import { RoomBaseSchema } from '#/match_detail/protos/chat_pb.ts'
import { appOf } from './test_app.ts'
import { startServers } from './test_servers.ts'

const base = await startServers(import.meta.env)

const { payload } = appOf(base)

test('The strip has the big matches of both sports that are not over', async () => {
  const hot = async () =>
    fromBinary(HotMatchListSchema, await payload('/news/GetHotNewsSchedules')).scheduleList
  const before = await hot()
  expect(new Set(before.map(({ sportType }) => sportType))).toEqual(new Set([1, 2]))
  const { scheduleId } = before.find(({ sportType, matchState }) => sportType === 1 && matchState === 0)!
  // The order matters: a match in state 0 is first started, then ended, and must then be gone from
  // the strip.
  for (const what of ['start', 'end'])
    await fetch(`${base}/control/football/${scheduleId}?what=${what}`, { method: 'POST' })
  expect((await hot()).map((match) => match.scheduleId)).not.toContain(scheduleId)
  await fetch(`${base}/control/clock?forwardMs=${24 * 3_600_000}`, { method: 'POST' })
  const known = new Set(before.map((match) => match.scheduleId))
  // After a day, at most two of the earlier matches may be left. New ones don't count, since the
  // filter keeps only numbers known from before.
  expect((await hot()).filter((match) => known.has(match.scheduleId)).length).toBeLessThan(3)
})

test('The hub shows the rooms of the match pages, and one without teams', async () => {
  const { roomList, pageCount } = fromBinary(ChatRoomListSchema, await payload('/chat/LiveRoomList'))
  expect(pageCount).toBeGreaterThan(1)
  expect(roomList.filter(({ homeTeam }) => homeTeam === undefined)).toHaveLength(1)
  expect(new Set(roomList.map(({ status }) => status))).toEqual(new Set([1, 2]))
  for (const { scheduleId, sportType, roomId, name, hotCount } of roomList.slice(0, 3)) {
    const page = await payload(`/chat/GetRoomsByMatchId?scheduleId=${scheduleId}&ballKind=${sportType}`)
    const room = fromBinary(RoomBaseSchema, page).roomList.find(({ id }) => id === roomId)
    expect(room).toMatchObject({ name, hotCount })
  }
})
