/*
 * Plays through the life of an account's favourites as its devices see them: compare, upload,
 * download, delete the notes, delete the matches. The messages are encoded and decoded as real
 * protobuf bytes, so the wire format is tested along with the logic. All steps share one world,
 * and each builds on what the one before stored, so their order matters.
 */
import { create, fromBinary, toBinary } from '@bufbuild/protobuf'
import { timestampFromMs } from '@bufbuild/protobuf/wkt'
import { expect, test } from 'vitest'
import {
  MatchFavorites_CompareRequestSchema,
  MatchFavorites_CompareResponseSchema,
  MatchFavorites_UserFavoritesSchema,
  MatchFavorites_UserFavoritesUploadSchema,
  SportsKind,
} from '#/match/protos/match_favorites_pb.ts'
import favourites from './endpoints/favourites.ts'
import { ask, askPayload } from './test_ask.ts'
import { createWorld } from './world.ts'

test('The favourites of an account lead its devices to the same matches', async () => {
  const world = createWorld({})
  const endpoints = favourites(world)
  const userId = 1002
  const sportsKind = SportsKind.Football
  const requireUser = () => world.accounts.find(userId)!
  // Sends what a phone knows, as match ids with the time of their last change, and returns what it
  // is told to upload, download and delete.
  const compare = async (known: Record<number, number>, user = userId) => {
    const idTimes = Object.entries(known).map(([id, time]) => ({
      scheduleId: Number(id),
      updateTime: timestampFromMs(time),
    }))
    const request = create(MatchFavorites_CompareRequestSchema, { userId: user, sportsKind, idTimes })
    const body = Buffer.from(toBinary(MatchFavorites_CompareRequestSchema, request))
    const answer = await askPayload(endpoints, '/ScheduleReview/Compare', { body, requireUser })
    const { uploadScheduleIds, downloadKeys, deleteItems } = fromBinary(
      MatchFavorites_CompareResponseSchema,
      answer,
    )
    return { uploadScheduleIds, downloadKeys, deleted: deleteItems.map(({ scheduleId }) => scheduleId) }
  }
  const [first, second] = world.football.live(world.clock.now).map(({ id }) => id) as [number, number]

  // The account is still empty, so the phone has to upload the match it knows.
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
  const body = Buffer.from(toBinary(MatchFavorites_UserFavoritesUploadSchema, upload))
  await ask(endpoints, '/ScheduleReview/Push', { body, requireUser })

  // Both matches are stored now, the first with the very time that the phone names, so only the
  // second is left to download.
  const { downloadKeys } = await compare({ [first]: 1000 })
  const query = { sportskind: '1', userid: String(userId), key: downloadKeys[0] }
  const pull = async () => {
    const answer = await askPayload(endpoints, '/ScheduleReview/PullByKey', { query, requireUser })
    return fromBinary(MatchFavorites_UserFavoritesSchema, answer).items
  }
  expect(await pull()).toMatchObject([
    {
      match: { scheduleId: second, home: { teamName: expect.any(String) } },
      note: 'n',
      pankous: [{ letgoal: 0 }],
    },
  ])

  const form = { SportsKind: '1', UserID: String(userId), ScheduleIDs: `${first},${second}` }
  await ask(endpoints, '/ScheduleReview/DeleteNote', { form, requireUser })
  // Without a note, a phone would keep its own.
  expect(await pull()).toMatchObject([{ note: '' }])

  // The deletion has to be remembered: a phone that still has the first match is told to drop it,
  // not to upload it again as at the start.
  await ask(endpoints, '/ScheduleReview/Delete', { form, requireUser })
  expect(await compare({ [first]: 1000 })).toEqual({
    uploadScheduleIds: [],
    downloadKeys: [],
    deleted: [first],
  })
  // The message names user 1001, but the one logged in is 1002.
  await expect(compare({}, 1001)).rejects.toThrow('Refused')
})
