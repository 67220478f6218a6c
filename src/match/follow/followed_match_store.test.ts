import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { DbContext } from '#/core/sqlite/db_context.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { basketballMatches } from '#/match/basketball_matches.ts'
import { FollowedMatchStore } from '#/match/follow/followed_match_store.ts'
import type { BasketballScheduleModel } from '#/match/model/basketball_match_model.ts'
import { BasketballDAO } from '#/match/store/basketball/basketball_dao.ts'
import { basketballDbUpgrades } from '#/match/store/basketball/basketball_db_service.ts'
import { Cloud, Device, scheduleOf } from '#/match/sync/test_devices.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import { database } from '#/platform/database.ts'
import { databaseInMemory } from '#/platform/database_files.ts'
import { disturb, replaceSide } from '#/platform/port.ts'

beforeEach(async () => {
  replaceSide(database, await databaseInMemory())
  vi.useFakeTimers({ now: new Date('2024-03-03T12:00:00') })
  vi.spyOn(console, 'warn').mockImplementation(() => {})
})
afterEach(() => {
  vi.useRealTimers()
})

test('A refresh keeps what only the phone knows, and matches in a form that it can’t read', async () => {
  const cloud = new Cloud()
  const phone = new Device('phone', cloud)
  for (const id of [1, 2, 3, 4]) void phone.followService.followMatch(id)
  await vi.advanceTimersByTimeAsync(2000)
  const [first, second, ...others] = await phone.dao.getAllMatches()
  await phone.dao.insertMatchList([
    { ...first!, matchNo: '周五001', isJcSinglePass: true },
    { ...second!, matchNo: '' },
    // A status that only a newer version of the app knows.
    { ...others[1]!, matchStatus: 77 },
  ])

  cloud.schedules = (ids) => ({
    schedules: ids
      .filter((id) => id !== 3)
      .map((id) => ({
        ...scheduleOf(id),
        match: { ...scheduleOf(id).match, matchNo: '002', isJcSinglePass: false, homeScore: 1 },
      })),
    unreadableIds: [3],
  })
  await phone.restart()
  const rows = phone.followService.followedScheduleListController.value?.map(({ match, league, country }) => [
    match.id,
    match.matchNo,
    match.isJcSinglePass,
    match.homeScore,
    league.fullName,
    country?.name,
  ])
  expect(rows).toEqual([
    [1, '周五001', true, 1, '英格兰超级联赛', '英格兰'],
    [2, '002', false, 1, '英格兰超级联赛', '英格兰'],
    [3, undefined, false, undefined, '英格兰超级联赛', '英格兰'],
  ])
  expect(await phone.dao.getAllMatches()).toHaveLength(4)
})

test('A database without an answer stops no later follow, and what it does too late undoes nothing', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const phone = new Device('phone', new Cloud())
  const follow = async (id: number) => {
    const outcome = phone.followService.followMatch(id)
    await vi.advanceTimersByTimeAsync(20_000)
    return outcome
  }
  expect(await follow(1)).toBe(true)
  disturb(database, 'run', { hang: true })
  expect(await follow(2)).toBe(false)
  disturb(database, 'run')
  expect(await follow(2)).toBe(true)

  disturb(database, 'run', { delayMs: 30_000 })
  const unfollow = phone.followService.unfollowMatch(1)
  await vi.advanceTimersByTimeAsync(20_000)
  disturb(database, 'run')
  expect(await unfollow).toBe(false)
  await vi.advanceTimersByTimeAsync(20_000)
  expect((await phone.dao.getAllMatches()).map(({ id }) => id)).toEqual([1, 2])
})

test('A followed basketball match keeps its lottery number when a list without one brings it up to date', async () => {
  const files = new DbContext('basketball.db', basketballDbUpgrades)
  const schedule = (match: Partial<BasketballScheduleModel['match']>): BasketballScheduleModel => ({
    league: { id: 1, shortName: 'NBA' },
    match: {
      id: 5,
      status: BasketballMatchStatus.notStarted,
      leagueId: 1,
      matchTime: new Date(),
      homeTeam: '主',
      awayTeam: '客',
      ...match,
    },
  })
  const getScheduleList = async () =>
    new Success({ schedules: [schedule({ homeScore: 2 })], unreadableIds: [] })
  const store = new FollowedMatchStore({
    sport: basketballMatches,
    dao: new BasketballDAO(files, { d() {}, e() {} }),
    remoteService: { getScheduleList, dispose() {} },
    timeService: { now: () => new Date() },
    appService: { languageType: new ValueSubject(LanguageType.mandarin) },
  })
  await store.save([schedule({ matchNo: '周二301' })], [])
  const refreshed = { id: 5, homeScore: 2, matchNo: '周二301' }
  expect(await store.save(await store.load([5]), [5])).toMatchObject([{ match: refreshed }])
  expect(await store.getAll()).toMatchObject([refreshed])
})
