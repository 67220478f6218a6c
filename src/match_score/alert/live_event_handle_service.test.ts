import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'
import { LiveEventHandleService } from '#/match_score/alert/live_event_handle_service.ts'
import { createTestSportList, scheduleOf } from '#/match_score/test_sport_list.tsx'

let world: ReturnType<typeof createTestSportList>
/** The match ids of each alert. */
let alerts: number[][]

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms)
const listen = () => new LiveEventHandleService(world.sport, world.services, world.storage).handle()

beforeEach(async () => {
  vi.useFakeTimers({ now: new Date('2024-01-05T19:30:00') })
  world = createTestSportList()
  alerts = []
  world.sport.alert = (events) => alerts.push(events.map(({ schedule }) => schedule.match.id))
  world.server.list = async () => [scheduleOf(1, {}, { id: 8 }), scheduleOf(2)]
  await world.services.follow.followMatch(1)
  await pass(1200)
})
afterEach(() => {
  world.dispose()
  vi.useRealTimers()
})

async function score(): Promise<void> {
  const [first, second] = world.services.live.scheduleListController.value!
  world.server.changes = async () => [first!, second!].map(({ match }) => ({ ...match, homeScore: 1 }))
  await pass(3000)
}

const { hot, custom } = FootballScheduleListType
test.each([
  ['followed matches only', true, hot, undefined, [1]],
  ['all that are listed', false, hot, undefined, [1, 2]],
  ['all that the filter lets through', false, hot, { leagueFilter: { ids: [31] } }, [1]],
  ['all that a damaged filter lets through', false, hot, { leagueFilter: { ids: 3 } }, [1, 2]],
  ['followed matches beside an empty custom list', false, custom, undefined, [1]],
])('Alerts tell of %s', async (_what, isOnlyReminderFollowedMatch, listType, filter, expected) => {
  world.services.live.setScheduleListType(listType)
  world.services.liveSetting.setSetting({ isOnlyReminderFollowedMatch })
  if (filter) world.storage.put(world.sport.filterStorageKey(listType), filter)
  await pass(200)
  const stop = listen()
  await score()
  expect(alerts).toEqual([expected])
  stop()
})

test('A page that opens anew repeats no alert, and one that has closed tells nothing', async () => {
  const stop = listen()
  await score()
  stop()
  listen()()
  const stopNext = listen()
  await pass(1000)
  expect(alerts).toEqual([[1]])
  stopNext()
  world.server.changes = async () => [{ ...scheduleOf(1).match, homeScore: 2 }]
  await pass(3000)
  expect(alerts).toHaveLength(1)
})

test('A goal is told once, though other matches change while its row is still marked', async () => {
  const stop = listen()
  await score()
  world.server.changes = async () => [{ ...scheduleOf(1).match, homeScore: 1, homeRedCard: 1 }]
  await pass(3000)
  expect(world.services.live.liveEventListController.value).toHaveLength(3)
  expect(alerts).toEqual([[1], [1]])
  stop()
})

test('A followed match is told of though another list is open', async () => {
  const elsewhere = scheduleOf(99)
  await world.services.follow.followMatch(99)
  world.services.live.setFollowed([elsewhere])
  const stop = listen()
  world.server.changes = async () => [97, 99].map((id) => ({ ...scheduleOf(id).match, homeScore: 1 }))
  await pass(3000)
  expect([alerts, elsewhere.match.homeScore]).toEqual([[[99]], 1])
  stop()
})

test.each([
  [2900, [[1]]],
  [6000, []],
])('Alerts that start %i ms after a goal tell of %j', async (ms, expected) => {
  await score()
  world.server.changes = async () => []
  await pass(ms)
  listen()
  await pass(0)
  expect(alerts).toEqual(expected)
})
