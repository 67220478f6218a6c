import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { SportsType } from '#/core/type/sports_type.ts'
import { Moment } from '#/framework/vq/moment.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { LatestStates } from '#/match/live/latest_states.ts'
import { createTestSport, scheduleOf, type TestSchedule } from '#/match/live/test_sport.ts'
import type { IScheduleRemoteService, ScheduleList } from '#/match/service/schedule_remote_service.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'

type Reply = Result<ScheduleList<TestSchedule>>

let sport: ReturnType<typeof createTestSport>
let states: LatestStates
/** The ids of each request. */
let asked: (readonly number[])[]
let answer: (ids: readonly number[]) => Promise<Reply>

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms)
const running = { status: 1, homeScore: 2, awayScore: 1 }
const knows = async (ids: readonly number[]): Promise<Reply> =>
  new Success({ schedules: ids.map((id) => scheduleOf(id, running)), unreadableIds: [] })

beforeEach(async () => {
  vi.useFakeTimers({ now: new Date('2024-03-01T12:00:00') })
  sport = createTestSport()
  asked = []
  answer = knows
  const remoteService = {
    getScheduleList(_language: unknown, ids: readonly number[]) {
      asked.push(ids)
      return answer(ids)
    },
  } as unknown as IScheduleRemoteService<SportSchedule>
  const liveService = sport.liveService as never
  states = new LatestStates({ liveService, remoteService, logger: sport.logger })
  // The open list has the matches 1 and 2.
  await pass(1000)
})
afterEach(() => {
  states.dispose()
  sport.dispose()
  vi.useRealTimers()
})

test('All rows in sight are asked for together, at once and then once a minute, until they leave', async () => {
  const stop = [11, 12].map((id) => states.watch(id))
  await pass(500)
  expect(asked).toEqual([[11, 12]])
  expect(states.get(11)).toMatchObject({ state: running, unansweredSince: undefined })
  await pass(29_500)
  stop.push(states.watch(13))
  await pass(500)
  expect(asked.slice(1)).toEqual([[11, 12, 13]])
  await pass(61_000)
  expect(asked.slice(2)).toEqual([[11, 12, 13]])
  stop[0]!()
  await pass(61_000)
  expect(asked.slice(3)).toEqual([[12, 13]])
  for (const leave of stop.slice(1)) leave()
  await pass(300_000)
  expect(asked).toHaveLength(4)
})

test('A row that leaves and returns within a minute causes no request of its own', async () => {
  states.watch(11)()
  states.watch(12)
  for (let time = 0; time < 120_000; time += 10_000) {
    states.watch(12)()
    await pass(10_000)
  }
  expect(asked).toEqual([[12], [12]])
})

test('A row that returns between two requests of others is asked for when its minute is over', async () => {
  const leave = states.watch(11)
  await pass(45_000)
  leave()
  states.watch(12)
  await pass(5000)
  states.watch(11)
  await pass(12_000)
  expect(asked).toEqual([[11], [12], [11, 12]])
})

test('What the page of a match tells counts until a newer answer comes', async () => {
  let reply = (_: Reply) => {}
  answer = () => new Promise((resolve) => (reply = resolve))
  states.watch(11)
  await pass(500)
  states.tell(11, { status: 1, homeScore: 3, awayScore: 1 })
  reply(await knows([11]))
  await pass(100)
  expect(states.get(11)?.state?.homeScore).toBe(3)
  answer = knows
  await pass(61_000)
  expect(states.get(11)?.state?.homeScore).toBe(2)
})

test('The header of an earlier visit to the match changes nothing', async () => {
  const earlier = new Moment()
  await pass(1000)
  states.watch(11)
  await pass(500)
  states.tell(11, { status: 1, homeScore: 0, awayScore: 0 }, earlier)
  expect(states.get(11)?.state).toMatchObject(running)
})

test('A score that the list had until now isn’t outdated as soon as a request hangs', async () => {
  states.watch(1)
  await pass(110_000)
  answer = () => new Promise(() => {})
  sport.sportsService.setCurrentSportsType(SportsType.basketball)
  await pass(20_000)
  expect(states.get(1)?.unansweredSince?.ageMs).toBeLessThan(25_000)
})

test('It is known how long the open list has been silent', async () => {
  const silence = () => new Promise<never>(() => {})
  Object.assign(sport.server, { list: silence, changes: silence })
  await pass(130_000)
  expect(states.get(1)?.unansweredSince?.ageMs).toBeGreaterThan(120_000)
})

test('The open list is waited for, and what it has isn’t asked for while it is shown', async () => {
  let load = (_list: TestSchedule[]) => {}
  sport.server.list = () =>
    new Promise((resolve) => {
      load = resolve
    })
  void sport.liveService.load()
  sport.liveService.setScheduleListType(1)
  states.watch(1)
  states.watch(11)
  await pass(5000)
  expect(asked).toEqual([])
  load([scheduleOf(1)])
  await pass(500)
  expect(asked).toEqual([[11]])
  sport.sportsService.setCurrentSportsType(SportsType.basketball)
  await pass(60_000)
  expect(asked.slice(1)).toEqual([[1, 11]])
})

test('A match that two answers lack isn’t asked for again', async () => {
  answer = async () => new Success({ schedules: [], unreadableIds: [] })
  states.watch(11)
  await pass(300_000)
  states.watch(11)
  await pass(300_000)
  expect(asked).toHaveLength(2)
  expect(states.get(11)?.unansweredSince?.ageMs).toBeGreaterThan(500_000)
})

test('Failures leave the last state, and it is known how long there has been no answer', async () => {
  states.watch(11)
  await pass(500)
  answer = async () => new Failure()
  await pass(182_000)
  expect(states.get(11)?.state).toEqual(running)
  expect(states.get(11)?.unansweredSince?.ageSeconds).toBe(182)
  answer = knows
  await pass(11_000)
  expect(states.get(11)?.unansweredSince).toBeUndefined()
  const { length } = asked
  await pass(40_000)
  expect(asked).toHaveLength(length)
})

describe('When the other sport is opened', () => {
  const open = async (sportsType: SportsType, ms: number) => {
    sport.sportsService.setCurrentSportsType(sportsType)
    await pass(ms)
  }
  const scoreOf = (id: number) => states.get(id)?.state?.homeScore

  test.each([true, false])(
    'no goal vanishes that the list has shown (asked for before: %s)',
    async (wasAsked) => {
      if (wasAsked) {
        await open(SportsType.basketball, 0)
        states.watch(1)
        await pass(500)
        expect(scoreOf(1)).toBe(2)
        await open(SportsType.football, 10_000)
      }
      Object.assign(sport.liveService.freshScheduleOf(1)!.match, { status: 1, homeScore: 3, awayScore: 1 })
      answer = async () => new Failure()
      await open(SportsType.basketball, 500)
      states.watch(1)
      await pass(20_000)
      expect(scoreOf(1)).toBe(3)
      answer = knows
      await pass(60_000)
      expect(scoreOf(1)).toBe(2)
    },
  )

  test('an old list that was only opened for a moment replaces nothing', async () => {
    await open(SportsType.basketball, 0)
    states.watch(1)
    await pass(3_600_000)
    sport.server.list = () => new Promise(() => {})
    await open(SportsType.football, 4000)
    await open(SportsType.basketball, 0)
    expect(scoreOf(1)).toBe(2)
  })

  test('a followed match keeps its newest score until its own row has loaded again after the list', async () => {
    sport.liveService.setFollowed([scheduleOf(11, { status: 1, homeScore: 1, awayScore: 0 })])
    await open(SportsType.basketball, 0)
    states.watch(11)
    await pass(15_000)
    await open(SportsType.football, 1000)
    expect(scoreOf(11)).toBe(2)
  })
})

test.each([true, false])(
  'A match that the next list lacks keeps its last score (asked for before: %s)',
  async (wasAsked) => {
    if (wasAsked) {
      sport.sportsService.setCurrentSportsType(SportsType.basketball)
      states.watch(1)()
      await pass(15_000)
      sport.sportsService.setCurrentSportsType(SportsType.football)
      await pass(15_000)
    } else states.watch(1)
    Object.assign(sport.liveService.freshScheduleOf(1)!.match, { status: 1, homeScore: 3, awayScore: 1 })
    answer = async () => new Failure()
    sport.server.list = async () => [scheduleOf(2)]
    sport.liveService.setScheduleListType(1)
    await pass(500)
    expect(states.get(1)?.state?.homeScore).toBe(3)
  },
)

test('A match that the servers lack for a moment is asked for again', async () => {
  answer = async () => new Success({ schedules: [], unreadableIds: [] })
  states.watch(11)
  await pass(15_000)
  answer = knows
  await pass(60_000)
  expect(states.get(11)?.state).toEqual(running)
})

test('A goal that the list shows after a visit to the match isn’t lost with the list', async () => {
  states.tell(1, { status: 1, homeScore: 0, awayScore: 0 })
  await pass(5000)
  Object.assign(sport.liveService.freshScheduleOf(1)!.match, { status: 1, homeScore: 1, awayScore: 0 })
  sport.server.changes = async () => [{ id: 1, goals: 1 }]
  await pass(4000)
  sport.server.list = async () => [scheduleOf(2)]
  sport.liveService.setScheduleListType(1)
  await pass(500)
  expect(states.get(1)?.state?.homeScore).toBe(1)
})
