/*
 * Tests the odds service on a fake clock with replies that each test can replace. After one second
 * of set-up the first odds are there. Tests then change a reply or a setting, let time pass and
 * read the first odds of a match. The lengths of the waits follow from the service's times: 15
 * seconds between looks for changes, 6 for a marked change and 45 for the longest gap.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { lateReply } from '#/match/live/test_sport.ts'
import type { OddsModel, ScheduleOddsModel } from '#/match/model/odds_model.ts'
import { createTestSportList, scheduleOf } from '#/match_score/test_sport_list.tsx'
import { OddsType } from '#/pages/type/odds_type.ts'

const { asian, overUnder } = OddsType
let world: ReturnType<typeof createTestSportList>

/**
 * The async form also lets promises settle between timers. With 0 the clock stands still and only
 * replies that are ready come in.
 */
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms)
const oddsOf = (scheduleId: number, ...oddsList: OddsModel[]): ScheduleOddsModel => ({
  scheduleId,
  companyId: 3,
  oddsList,
})
const line = (oddsType: OddsType, firstOdds: number): OddsModel => ({ oddsType, firstOdds })
/** The odds for the home team, one number for each kind of bet. */
const shown = (id: number) =>
  world.services.odds.scheduleOdds.value?.get(id)?.oddsList.map(({ firstOdds }) => firstOdds)

// The timers are faked before the world is made, so that its own timers run on the fake clock.
// Tests start at one second, with 0.9 and 0.8 for match 1.
beforeEach(async () => {
  vi.useFakeTimers()
  world = createTestSportList()
  world.server.odds = async () => [oddsOf(1, line(asian, 0.9), line(overUnder, 0.8)), oddsOf(2)]
  await pass(1000)
})
// The world is disposed of while the timers are still fake, so that it can clear those it has set.
afterEach(() => {
  world.dispose()
  vi.useRealTimers()
})

test('A change moves the kinds that it holds, and is marked for six seconds; a repeated one is none', async () => {
  const { odds } = world.services
  expect(shown(1)).toEqual([0.9, 0.8])
  // Only one kind of match 1 moves, so 0.9 has to stay. Match 99 has no odds yet, and its change
  // is ignored.
  world.server.oddsChanges = async () => [oddsOf(1, line(overUnder, 0.85)), oddsOf(99, line(asian, 1))]
  // Ends at 15.5 seconds, just after the first look for changes.
  await pass(14_500)
  expect(shown(1)).toEqual([0.9, 0.85])
  expect(odds.oddsEvents.value?.get(1)?.oldOdds.oddsList[1]?.firstOdds).toBe(0.8)
  await pass(6000)
  expect(odds.oddsEvents.value?.size).toBe(0)
  // The next look falls into this time and gets the same 0.85 again. As nothing differs, no new
  // event is made.
  await pass(10_000)
  expect(odds.oddsEvents.value?.size).toBe(0)
})

test('Another bookmaker takes the odds away at once; those of the former that come late are dropped', async () => {
  const { live, oddsSetting } = world.services
  world.server.odds = async (companyId) =>
    companyId === 3 ? lateReply(2000, [oddsOf(1, line(asian, 0.5))]) : [oddsOf(1, line(asian, 1.1))]
  // Starts a slow reload for company 3. The old odds stay meanwhile, as the source is still the
  // same.
  void live.load()
  await pass(200)
  expect(shown(1)).toEqual([0.9, 0.8])
  oddsSetting.setSetting({ companyId: 8 })
  await pass(0)
  expect(shown(1)).toEqual([1.1])
  // The reply for company 3 arrives in this time, but company 8 is now the source, so 0.5 must not
  // replace 1.1.
  await pass(3000)
  expect(shown(1)).toEqual([1.1])
})

test('Odds that could not be had come with the next look for changes', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const { server, services } = world
  // Keeps the working reply so that it can be put back after the failure.
  const { odds } = server
  server.odds = () => Promise.reject(new Error('offline'))
  services.oddsSetting.setSetting({ companyId: 8 })
  await pass(100)
  server.odds = odds
  await pass(15_000)
  expect(shown(1)).toEqual([0.9, 0.8])
})

test.each([
  ['fails', () => Promise.reject(new Error('offline'))],
  ['is empty', async () => []],
])(
  'After an hour away, all odds come soon, though the first answer %s; the old ones stay until then',
  async (_, first) => {
    const { server } = world
    await pass(20_000)
    // Moves the clock without running timers, as when a device sleeps. The odds are then far older
    // than the longest gap.
    vi.setSystemTime(Date.now() + 3_600_000)
    server.odds = first
    await pass(2000)
    expect(shown(1)).toEqual([0.9, 0.8])
    // Neither a failure nor an empty list counts as fresh odds, so the next look asks for all of
    // them again and not for changes.
    server.odds = async () => [oddsOf(1, line(asian, 0.7))]
    await pass(16_000)
    expect(shown(1)).toEqual([0.7])
  },
)

test('All odds are loaded again when the changes have failed for longer than they reach back', async () => {
  world.server.list = async () => [scheduleOf(1)]
  world.server.oddsChanges = () => Promise.reject(new Error('offline'))
  await pass(10_000)
  // The spy starts after the first load and passes calls on, so it counts only the reloads.
  const odds = vi.spyOn(world.server, 'odds')
  await pass(35_000)
  expect(odds).not.toHaveBeenCalled()
  // Failed looks don't renew the time of the last fresh odds, so the gap grows past 45 seconds and
  // a look loads everything. That success renews the time, which is why there is one call and not
  // more.
  await pass(20_000)
  expect(odds).toHaveBeenCalledTimes(1)
})

test('Without the data mode there are no odds and no requests', async () => {
  const { liveSetting } = world.services
  const odds = vi.spyOn(world.server, 'odds')
  liveSetting.setSetting({ isProfessional: false })
  // Covers several looks for changes, none of which may send a request while the mode is off.
  await pass(60_000)
  expect(shown(1)).toBeUndefined()
  expect(odds).not.toHaveBeenCalled()
  liveSetting.setSetting({ isProfessional: true })
  // Turning the mode on loads at once, without waiting for the next look.
  await pass(0)
  expect(shown(1)).toEqual([0.9, 0.8])
})
