import { create, type MessageInitShape } from '@bufbuild/protobuf'
import { timestampFromMs } from '@bufbuild/protobuf/wkt'
import { expect, test, vi } from 'vitest'
import { LocalStorage } from '#/core/storage/local_storage.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { basketballMatches } from '#/match/basketball_matches.ts'
import { footballMatches } from '#/match/football_matches.ts'
import { MatchFavorites_FavoriteItemSchema } from '#/match/protos/match_favorites_pb.ts'
import {
  type StoredBasketballMatch,
  type StoredFootballMatch,
  unknownAuthor,
} from '#/match/store/match_store.ts'
import { toFavorite } from '#/match/sync/favorite.ts'
import { FavoritesOwner } from '#/match/sync/favorites_owner.ts'
import { StoredFavorites } from '#/match/sync/stored_favorites.ts'
import { Cloud, Device } from '#/match/sync/test_devices.ts'
import { database } from '#/platform/database.ts'
import { databaseInMemory } from '#/platform/database_files.ts'
import { replaceSide } from '#/platform/port.ts'

type Item = MessageInitShape<typeof MatchFavorites_FavoriteItemSchema>

const itemOf = (match: object, rest: object = {}) =>
  create(MatchFavorites_FavoriteItemSchema, {
    match: { scheduleId: 1, sclassId: 36, sclassName: '英超', matchTime: timestampFromMs(1000), ...match },
    updateTime: timestampFromMs(2000),
    ...rest,
  } as Item)

test('A level line and a quarter without points are told from what nobody knows', () => {
  const football = itemOf(
    { home: { teamName: '主', score: 2, red: 0, yellow: 3 }, guest: { teamName: '客' } },
    {
      pankous: [
        { companyId: 8, total: 9 },
        { companyId: 3, letgoal: 0 },
      ],
    },
  )
  expect(footballMatches.fromFavorite(toFavorite(football), undefined)).toMatchObject({
    letgoal: 0,
    overUnder: undefined,
    homeScore: 2,
    homeRedCard: undefined,
    homeYellowCard: 3,
    matchTime: new Date(1000),
    updateTime: new Date(2000),
  })
  const basketball = itemOf({ home: { basketScore: { oneScore: 0 } } })
  expect(basketballMatches.fromFavorite(toFavorite(basketball), undefined)).toMatchObject({
    stHomeScore: 0,
    ndHomeScore: undefined,
    stAwayScore: undefined,
  })
})

test.each([
  ['has moved on', 3, undefined],
  ['stands as it did', 1, 'kept'],
])('Of a stored match that %s, the cloud changes the minute and the explanations', (_, matchState, kept) => {
  const favorite = toFavorite(itemOf({ matchState }))
  const common = { id: 1, leagueId: 36, matchStatus: 1, matchTime: new Date(), homeTeam: '', awayTeam: '' }
  const passing = { addedTime: 'kept', explain: 'kept', explain2: 'kept', varExplain: 'kept' }
  const football = { ...common, ...passing, matchNo: '001' }
  expect(footballMatches.fromFavorite(favorite, football as StoredFootballMatch)).toMatchObject({
    addedTime: kept,
    explain: kept,
    explain2: kept,
    varExplain: kept,
    matchNo: '001',
  })
  const basketball = { ...common, remainTimeString: 'kept', explain: 'kept' }
  expect(basketballMatches.fromFavorite(favorite, basketball as StoredBasketballMatch)).toMatchObject({
    remainTimeString: kept,
    explain: kept,
  })
})

test('What comes from the cloud leaves the rest of a stored match, its league and a newer note alone', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  replaceSide(database, await databaseInMemory())
  const phone = new Device('phone', new Cloud())
  const { dao } = phone
  const userId = 7
  phone.login(userId)
  const league = {
    id: 36,
    shortName: 'old',
    fullName: '英格兰超级联赛',
    isLevel1: true,
    leagueColor: '#ff0000',
  }
  const flags = { isHasLineup: true, isHasHdLive: false, isNeutrality: false, isHasAnimationLive: false }
  const match: StoredFootballMatch = {
    ...flags,
    id: 1,
    matchStatus: 1,
    leagueId: 36,
    matchTime: new Date(1000),
    homeTeam: '主',
    awayTeam: '客',
    homeTeamId: 10,
    matchNo: '001',
    homeRanking: '3',
    letgoal: 0.5,
    isJcSinglePass: true,
    isRqSinglePass: false,
  }
  await dao.insertLeagueList([league])
  await dao.insertMatchList([match, { ...match, id: 2 }])
  const notes = [
    { scheduleId: 1, text: 'newer', updateTime: new Date(2001), userId },
    { scheduleId: 2, text: 'as old', updateTime: new Date(2000), userId },
  ]
  await dao.insertOrReplaceNoteList(notes)

  const favorites = new StoredFavorites({
    dao,
    sport: footballMatches,
    owner: new FavoritesOwner(memoryStorage(), 'owner', { now: () => new Date() }),
    notes: phone.notes,
    alerts: phone.alerts,
  })
  const teams = { home: { teamName: '主', score: 3 }, guest: { teamName: '客' } }
  const items = [
    itemOf({ scheduleId: 0 }),
    create(MatchFavorites_FavoriteItemSchema, {}),
    itemOf({ ...teams, matchState: -1 }, { note: 'cloud' }),
    itemOf({ ...teams, scheduleId: 2 }, { note: 'cloud' }),
    itemOf({ ...teams, scheduleId: 3 }),
    itemOf({ ...teams, scheduleId: 4 }),
  ]
  const unfollowedMeanwhile = 4
  const compared = { matchIds: new Set([1, 2, unfollowedMeanwhile]), notedIds: new Set([1, 2]) }
  await favorites.saveToLocal(userId, items, compared)

  expect(await dao.getLeaguesByIds([36])).toEqual([{ ...league, shortName: '英超' }])
  const [stored, ...others] = await dao.getAllMatches()
  expect(stored).toMatchObject({ ...match, matchStatus: -1, homeScore: 3, updateTime: new Date(2000) })
  expect(others.map(({ id }) => id)).toEqual([2, 3])
  expect((await dao.getAllNotes(userId)).map(({ text }) => text)).toEqual(['newer', 'cloud'])
})

test('What is on a phone that doesn’t tell whose it is belongs to nobody who logs in', () => {
  const owner = new FavoritesOwner(new LocalStorage(undefined, new Map()), 'owner', { now: () => new Date() })
  const earlier = new Date(Date.now() - 1000)
  const authorOf = owner.authorsOfOldNotes()
  owner.change(7)
  const match = { id: 1, updateTime: earlier } as StoredFootballMatch
  expect(owner.ownsMatch(match)).toBe(false)
  expect(owner.ownsMatch({ ...match, updateTime: new Date() })).toBe(true)
  expect(authorOf({ scheduleId: 1, text: 'old', updateTime: earlier })).toBe(unknownAuthor)
})
