/*
 * These tests run MatchDetailService on the client of a test server, which replies with `answer`
 * and records the requested addresses in `asked`. They compare the results and also the exact
 * addresses, so the order and names of the query fields are pinned along with the numbers that
 * stand for the sports and flags. A new server and service are made before each test, so recorded
 * addresses don't carry over.
 */
import { create, toBinary } from '@bufbuild/protobuf'
import { beforeEach, expect, test, vi } from 'vitest'
import { TestServer } from '#/core/http/test_server.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { dataOrThrow, Failure, Success } from '#/framework/vq/result.ts'
import { VqHdLiveDataSchema } from '#/match_detail/protos/live_video_pb.ts'
import { MatchDetailService } from '#/match_detail/service/match_detail_service.ts'

const { football, basketball } = SportsType

let server: TestServer
let service: MatchDetailService

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  server = new TestServer()
  service = new MatchDetailService(server.client)
})

test.each([
  [{ infoCat: true }, true],
  [{ infoCat: false }, false],
  [{ infoCat: null }, false],
  [{}, false],
  [{ infoCat: 1 }, undefined],
  ['maintenance', undefined],
])('Of %j the briefing on the match is %s', async (answer, expected) => {
  server.answer = answer
  const result = await service.getIsShowCat(football, 7)
  // In the table, undefined stands for a failure: a number or a bare text is refused, whereas null
  // and a missing field count as false.
  expect(result).toEqual(expected === undefined ? expect.any(Failure) : new Success(expected))
  expect(server.asked).toEqual(['api/InfoCat/AnaylyMenu?sportType=1&scheduleId=7'])
})

test('Sources of live video: those of others first, each with what its stream needs', async () => {
  // Two headers share a name, and the later value replaces the earlier, so only 'b' is expected
  // below.
  const headers = [
    { name: 'referer', value: 'a' },
    { name: 'referer', value: 'b' },
  ]
  const reply = create(VqHdLiveDataSchema, {
    list: [{ name: '北岸', orderNum: 1, tag: 'n', liveRoom: { liveRoomId: 'room' } }],
    externalList: [
      { name: '高清', m3u8: 'https://video/1', orderNum: 9, authentication: { customHeaders: { headers } } },
      { name: '标清', liveRoom: {} },
    ],
  })
  server.answer = toBinary(VqHdLiveDataSchema, reply)
  // The order of 9 comes before the order of 1, because the items are joined and not sorted.
  // `toEqual` ignores keys that are undefined, so the external items need no chatRoomId here.
  expect(dataOrThrow(await service.getHdLiveData(7, true, basketball))).toEqual([
    { name: '高清', url: 'https://video/1', order: 9, headers: { referer: 'b' }, tag: '' },
    { name: '标清', url: '', order: 0, headers: {}, tag: '' },
    { name: '北岸', url: '', order: 1, headers: {}, chatRoomId: 'room', tag: 'n' },
  ])
  // This second call matters only for its address: without a phone the flag is 0.
  await service.getHdLiveData(7, false, football)
  expect(server.asked).toEqual([
    'pcf/bfmatch/api/analysis/live/hdlinks?id=7&phone=1&ver=2&sportskind=2',
    'pcf/bfmatch/api/analysis/live/hdlinks?id=7&phone=0&ver=2&sportskind=1',
  ])
})

test('A view of a video is reported, whatever the server answers', async () => {
  const view = { matchId: 7, userId: 1002, channel: 'store', isExternal: false }
  expect(await service.videoStatistic(view)).toBeInstanceOf(Success)
  expect(server.asked).toEqual([
    'pcf/bfmatch/api/analysis/live/hdlinklogs?scheduleid=7&userid=1002&phonesystem=1&channel=store&external=0&appkind=2',
  ])
})
