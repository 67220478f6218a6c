/*
 * Checks how the event service loads, retries and refreshes, with fake timers and a small
 * imitation of the server. Tests change the `server` map or `isOffline`, let time pass in steps of
 * the five-second loop, and then look at the event keys and at `requests`. The order in `requests`
 * matters: `all` is a full load and `news` a request for changes.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { ISportsService } from '#/core/contract/sports_service.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { Failure, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import type { FootballMatchFollowService } from '#/match/follow/match_follow_services.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import type { SimpleProcessModel } from '#/match_score_football/model/simple_process_model.ts'
import type { IFootballLiveSettingService } from '#/match_score_football/service/service_keys.ts'
import { SimpleProcessService } from '#/match_score_football/service/simple_process_service.ts'

/** What the server knows about each match. `news` is its answer to a request for changes. */
const server = new Map<number, { version: string; events: string[]; news: string[] }>()
let requests: string[]
let isOffline: boolean
let setting: ValueSubject<{ isIfFollowedShowProgress: boolean }>
let service: SimpleProcessService

const eventOf = (key: string) => ({ key, teamId: 1, minute: 10 })
const processOf = (scheduleId: number): SimpleProcessModel => {
  const { version, events } = server.get(scheduleId)!
  const { secondHalf: status } = FootballMatchStatus
  return { scheduleId, version, status, homeTeamId: 1, awayTeamId: 2, events: events.map(eventOf) }
}
/**
 * Gives undefined for a match that is not loaded and an empty string for one that is loaded
 * without events.
 */
const keysOf = (matchId: number) =>
  service.processes.value
    .get(matchId)
    ?.events.map(({ key }) => key)
    .join()
/**
 * The async variant also lets pending promises settle between timers, which the awaited requests
 * inside the loop need.
 */
const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000)

beforeEach(() => {
  vi.useFakeTimers()
  server.set(1, { version: 'a', events: ['goal'], news: [] })
  server.set(2, { version: 'a', events: [], news: [] })
  requests = []
  isOffline = false
  setting = new ValueSubject({ isIfFollowedShowProgress: true })
  // Match 2 has status -1 and counts as over, so it is never part of a `news` request. Match 3 is
  // followed but not loaded in these tests, so it is not asked about either.
  const followed = [1, 2, 3].map((id) => ({ match: { id, status: id === 2 ? -1 : 3 } }))
  const answer = <T>(name: string, ids: readonly number[], read: (id: number) => T) => {
    // Recorded before the outcome is decided, so failed requests are listed as well.
    requests.push(`${name} ${ids}`)
    return Promise.resolve(isOffline ? new Failure() : new Success(ids.map(read)))
  }
  service = new SimpleProcessService(
    {
      getSimpleProcess: (ids) => answer('all', ids, processOf),
      // Sends the server's current version along with the news, which is how the service notices
      // that its own events are outdated.
      getSimpleProcessChange: (ids) =>
        answer('news', ids, (id) => ({ ...processOf(id), events: server.get(id)!.news.map(eventOf) })),
    },
    { currentSportsType: new ValueSubject(SportsType.football) } as ISportsService,
    { settingController: setting } as unknown as IFootballLiveSettingService,
    {
      followedScheduleListController: new ValueSubject(followed),
    } as unknown as FootballMatchFollowService,
    { d() {}, e() {} },
  )
})
afterEach(() => {
  service.dispose()
  vi.useRealTimers()
})

test('Asks once for what it lacks, again for what failed, and for nothing while the strips are off', async () => {
  setting.next({ isIfFollowedShowProgress: false })
  await service.pickToLoadIn([1])
  setting.next({ isIfFollowedShowProgress: true })
  // Two calls at the same moment lead to one request, because the second finds the id among those
  // being loaded.
  await Promise.all([service.pickToLoadIn([1]), service.pickToLoadIn([1])])
  isOffline = true
  await service.pickToLoadIn([1, 2])
  isOffline = false
  await service.pickToLoadIn([1, 2])
  // Nothing is asked while the setting is off. Match 1 is requested once, and match 2 twice
  // because its first load failed.
  expect(requests).toEqual(['all 1', 'all 2', 'all 2'])
})

test('What could not be had comes by itself later, for every list that asked', async () => {
  isOffline = true
  await Promise.all([service.pickToLoadIn([1]), service.pickToLoadIn([2])])
  isOffline = false
  // One pass of the loop is enough for both failed matches, although two separate calls had asked
  // for them.
  await pass(5)
  expect([keysOf(1), keysOf(2)]).toEqual(['goal', ''])
})

test('News of running matches are added once; a goal that was taken back disappears', async () => {
  await service.pickToLoadIn([1, 2])
  // `goal` is already known and `card` comes twice in one answer, so just one `card` may be added.
  server.get(1)!.news = ['goal', 'card', 'card']
  await pass(5)
  expect(keysOf(1)).toBe('goal,card')
  await pass(5)
  expect(keysOf(1)).toBe('goal,card')
  // With version b the old events are no longer valid. The full list replaces them, so `goal`
  // disappears, and `corner` from the news is not added.
  server.set(1, { version: 'b', events: ['card'], news: ['corner'] })
  await pass(5)
  expect(keysOf(1)).toBe('card')
  expect(requests).toEqual(['all 1,2', 'news 1', 'news 1', 'news 1', 'all 1'])
})

test('After a while without news, when some may have been missed, it asks for everything', async () => {
  await service.pickToLoadIn([1])
  isOffline = true
  // The passes after 5 and 10 seconds still ask for news and fail. At 15 seconds the limit of 11
  // is exceeded, so the next request is a full load, and after its success the service returns to
  // news.
  await pass(10)
  isOffline = false
  server.get(1)!.events = ['goal', 'missed']
  await pass(5)
  expect(keysOf(1)).toBe('goal,missed')
  await pass(5)
  expect(requests).toEqual(['all 1', 'news 1', 'news 1', 'all 1', 'news 1'])
})
