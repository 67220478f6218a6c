import { create, fromBinary, toBinary } from '@bufbuild/protobuf'
import { timestampFromMs } from '@bufbuild/protobuf/wkt'
import { expect, test } from 'vitest'
import { ResponseProtoSchema } from '#/core/http/protos/response_pb.ts'
import {
  MatchFavorites_CompareRequestSchema,
  MatchFavorites_CompareResponseSchema,
  MatchFavorites_UserFavoritesSchema,
  MatchFavorites_UserFavoritesUploadSchema,
  SportsKind,
} from '#/match/protos/match_favorites_pb.ts'
import favourites from './endpoints/favourites.ts'
import type { ServerRequest } from './http/request.ts'
import { createWorld } from './world.ts'

test('The favourites of an account lead its devices to the same matches', async () => {
  const world = createWorld({})
  const endpoints = favourites(world)
  const userId = 1002
  const sportsKind = SportsKind.Football
  const ask = async (path: string, request: Partial<ServerRequest>) => {
    const endpoint = endpoints.find((it) => it.path.test(`/ScheduleReview/${path}`))
    if (endpoint?.method !== 'GET' && endpoint?.method !== 'POST') throw new Error(`No ${path}`)
    const requireUser = () => world.accounts.find(userId)!
    return (await endpoint.answer({ ...request, requireUser } as ServerRequest)).body
  }
  const payloadOf = (body: string | Uint8Array) => fromBinary(ResponseProtoSchema, body as Uint8Array).payload
  const compare = async (known: Record<number, number>, user = userId) => {
    const idTimes = Object.entries(known).map(([id, time]) => ({
      scheduleId: Number(id),
      updateTime: timestampFromMs(time),
    }))
    const request = create(MatchFavorites_CompareRequestSchema, { userId: user, sportsKind, idTimes })
    const body = Buffer.from(toBinary(MatchFavorites_CompareRequestSchema, request))
    const answer = payloadOf(await ask('Compare', { body }))
    const { uploadScheduleIds, downloadKeys, deleteItems } = fromBinary(
      MatchFavorites_CompareResponseSchema,
      answer,
    )
    return { uploadScheduleIds, downloadKeys, deleted: deleteItems.map(({ scheduleId }) => scheduleId) }
  }
  const [first, second] = world.football.live(world.clock.now).map(({ id }) => id) as [number, number]

  expect(await compare({ [first]: 1000 })).toEqual({
    uploadScheduleIds: [first],
    downloadKeys: [],
    deleted: [],
  })
  const items = [first, second].map((scheduleId) => ({
    scheduleId,
    sportsKind,
    note: 'n',
    pankous: [{ companyId: 3, letgoal: 0 }],
    updateTime: timestampFromMs(1000),
  }))
  const upload = create(MatchFavorites_UserFavoritesUploadSchema, { userId, items })
  await ask('Push', { body: Buffer.from(toBinary(MatchFavorites_UserFavoritesUploadSchema, upload)) })

  const { downloadKeys } = await compare({ [first]: 1000 })
  const query = { sportskind: '1', userid: String(userId), key: downloadKeys[0] }
  const pulled = fromBinary(MatchFavorites_UserFavoritesSchema, payloadOf(await ask('PullByKey', { query })))
  expect(pulled.items).toMatchObject([
    {
      match: { scheduleId: second, home: { teamName: expect.any(String) } },
      note: 'n',
      pankous: [{ letgoal: 0 }],
    },
  ])

  const form = { SportsKind: '1', UserID: String(userId), ScheduleIDs: `${first},${second}` }
  await ask('Delete', { form })
  expect(await compare({ [first]: 1000 })).toEqual({
    uploadScheduleIds: [],
    downloadKeys: [],
    deleted: [first],
  })
  await expect(compare({}, 1001)).rejects.toThrow('Refused')
})
