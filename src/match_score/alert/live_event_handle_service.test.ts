/*
 * Runs the alerts against a test sport with a fake clock and a fake server. Each test sets what
 * the server reports, lets time pass so that the live service picks it up, and compares the match
 * ids handed to `sport.alert`. The clock has to pass the two seconds that `startAlerts` waits
 * before an alert can arrive.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'
import { startAlerts } from '#/match_score/alert/live_event_handle_service.ts'
import { createTestSportList, scheduleOf } from '#/match_score/test_sport_list.tsx'

let world: ReturnType<typeof createTestSportList>
/** The match ids of each alert. */
let alerts: number[][]

/**
 * The async variant also lets promises settle between timers, which the polling and the start of
 * the alerts rely on.
 */
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms)
/**
 * Not awaited, because the start waits on the fake clock, which moves only when a test calls
 * `pass`.
 */
const start = () => void startAlerts(world.container, world.sport)

beforeEach(async () => {
  // The fake clock comes first, so that timers created with the test world already run on it.
  vi.useFakeTimers({ now: new Date('2024-01-05T19:30:00') })
  world = createTestSportList()
  alerts = []
  world.sport.alert = (events) => alerts.push(events.map(({ schedule }) => schedule.match.id))
  world.server.list = async () => [scheduleOf(1, {}, { id: 8 }), scheduleOf(2)]
  // Match 1 is followed in every test, so it is told of whatever the list or filter says. Match 2
  // shows what these add.
  await world.services.follow.followMatch(1)
  await pass(1200)
})
afterEach(() => {
  world.dispose()
  vi.useRealTimers()
})

/**
 * Reports a goal in both listed matches in one reply, so that one alert can hold both ids. The
 * first list must have loaded before this is called.
 */
async function score(): Promise<void> {
  const [first, second] = world.services.live.scheduleListController.value!
  world.server.changes = async () => [first!, second!].map(({ match }) => ({ ...match, homeScore: 1 }))
  await pass(3000)
}

const { hot, custom } = FootballScheduleListType
// A damaged filter, whose `ids` is no list, counts as no filter. The custom list has no leagues
// here, so only the followed match is left.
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
  start()
  // Longer than the 2000 ms wait, so the alerts are listening before the goals fall.
  await pass(2200)
  await score()
  expect(alerts).toEqual([expected])
})

test('A goal is told once, though other matches change while its row is still marked', async () => {
  start()
  await pass(2000)
  await score()
  world.server.changes = async () => [{ ...scheduleOf(1).match, homeScore: 1, homeRedCard: 1 }]
  await pass(3000)
  // The three events are the two goals and the red card, so the first goal is still in the list
  // when the card is emitted. The second alert is for the card alone.
  expect(world.services.live.liveEventListController.value).toHaveLength(3)
  expect(alerts).toEqual([[1], [1]])
})

test('A followed match is told of though another list is open', async () => {
  const elsewhere = scheduleOf(99)
  await world.services.follow.followMatch(99)
  world.services.live.setFollowed([elsewhere])
  start()
  await pass(2000)
  // Match 97 is neither listed nor followed, so its goal is dropped. Match 99 is known only
  // through `setFollowed`, and its own object receives the score.
  world.server.changes = async () => [97, 99].map((id) => ({ ...scheduleOf(id).match, homeScore: 1 }))
  await pass(3000)
  expect([alerts, elsewhere.match.homeScore]).toEqual([[[99]], 1])
})

test('A goal that falls while the app starts is told once it is known who is followed', async () => {
  const { allFollowedScheduleIdsController: followed } = world.services.follow
  // Has no value yet, so `startAlerts` keeps waiting for the followed ids after its two seconds
  // are over.
  const unread = new ValueSubject<number[]>()
  Object.assign(world.services.follow, { allFollowedScheduleIdsController: unread })
  start()
  await score()
  expect(alerts).toEqual([])
  // Once the ids arrive, the alerts subscribe and receive the goal that is still in the event
  // list. No time needs to pass, only promises to settle.
  unread.next(followed.value!)
  await pass(0)
  expect(alerts).toEqual([[1]])
})
