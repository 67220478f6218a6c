import { fromBinary } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { ResponseProtoSchema } from '#/core/http/protos/response_pb.ts'
import { CommunityHeadSchema, PlatesTopicListSchema } from '#/forum/protos/feeds_pb.ts'
import { PlateDetailSchema } from '#/forum/protos/plate_detail_pb.ts'
import { encrypt, startServers } from './test_servers.ts'

const base = await startServers(import.meta.env)

const token = (userId: number) => `app_token=${encodeURIComponent(encrypt(`${userId}|d||20990101000000`))}`
const body = async (path: string, userId = 1001) => {
  const address = `${base}/api${path}${path.includes('?') ? '&' : '?'}${token(userId)}`
  return new Uint8Array(await (await fetch(address)).arrayBuffer())
}
const payload = async (...question: Parameters<typeof body>) =>
  fromBinary(ResponseProtoSchema, await body(...question)).payload

const boardFeed = async (query: string) =>
  fromBinary(PlatesTopicListSchema, await payload(`/NewBallPub/NewBallBlockPageThemes?${query}`))

test('about three hundred topics stand on eight boards, and every count is true', async () => {
  const head = fromBinary(CommunityHeadSchema, await payload('/NewBallPub/FirstPageHead'))
  expect(head.pubs).toHaveLength(8)
  const first = await boardFeed('type=2&pubIds=')
  const pages = Array.from({ length: first.pageCount }, (_, index) =>
    boardFeed(`type=2&pageIndex=${index + 1}`),
  )
  const topics = (await Promise.all(pages)).flatMap(({ blockThemes }) => blockThemes)
  expect(new Set(topics.map(({ themeId }) => themeId)).size).toBe(topics.length)
  expect(topics.length).toBeGreaterThan(250)
  for (const { pubId, themeNum } of head.pubs)
    expect(topics.filter((topic) => topic.pubId === pubId)).toHaveLength(themeNum)
  for (const { scheduleId, themeNum } of head.hotMatches)
    expect(topics.filter(({ matches }) => matches.some((it) => it.scheduleId === scheduleId))).toHaveLength(
      themeNum,
    )
  expect(
    (await boardFeed('type=2&pubIds=3,4')).blockThemes.every(({ pubId }) => [3, 4].includes(pubId)),
  ).toBe(true)
})

test('whoever swipes on comes past every board', async () => {
  const visited: number[] = []
  for (let next = 3; next >= 0; ) {
    const board = fromBinary(PlateDetailSchema, await body(`/NewBallPub/GetNewBallPubPage?PubId=${next}`))
    expect(board.prePubId).toBe(visited.at(-1) ?? -1)
    visited.push(board.pubId)
    next = board.nextPubId
  }
  expect(new Set(visited).size).toBe(8)
})
