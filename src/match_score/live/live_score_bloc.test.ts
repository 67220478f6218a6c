/*
 * Tests `LiveScoreBloc` with a test sport, a fake server and fake time. Each test changes what the
 * server will answer, lets time pass and compares what the bloc shows. `start` and `stop` build
 * and end a whole world around the same `phone`, so calling one after the other acts as a restart
 * of the app that keeps its stored data.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { Empty, EmptyFailure, EmptyLoading, HasContent } from '#/framework/vq/empty_state.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { lateReply } from '#/match/live/test_sport.ts'
import type { FootballScheduleModel } from '#/match/model/football_match_model.ts'
import type { IMatchRemoteService } from '#/match/service/match_remote_service.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'
import { LiveScoreBloc } from '#/match_score/live/live_score_bloc.ts'
import { ScheduleListSortType } from '#/match_score/setting/live_setting_service.ts'
import { createTestSportList, scheduleOf, type TestFilterModel } from '#/match_score/test_sport_list.tsx'

const { all, hot, jc, custom } = FootballScheduleListType
const { firstHalf, half, end, postpone } = FootballMatchStatus

/**
 * Outlives `stop`, which is how a stored filter reaches the next bloc. `beforeEach` replaces it,
 * so nothing passes from one test to another.
 */
let phone: Map<string, string>
let world: ReturnType<typeof createTestSportList>
let bloc: LiveScoreBloc<FootballScheduleModel, TestFilterModel>
let topLeagues: Result<number[]>
/** How long the answer about the top leagues takes. */
let topLeaguesTakeMs: number
let list: FootballScheduleModel[]

/**
 * Also runs pending promise callbacks, so `pass()` without a time is enough for the microtask in
 * which the bloc prepares its list.
 */
const pass = (ms = 0) => vi.advanceTimersByTimeAsync(ms)
/**
 * Gives the ids in their order, or the class of the state if there is no content, so that one
 * comparison covers both.
 */
const shownIds = () => {
  const state = bloc.emptyState.value
  return state instanceof HasContent ? state.value.map(({ match }) => match.id) : state.constructor
}

function start() {
  world = createTestSportList({ phone })
  // Reads the variable at each request, so a test can assign a new `list` after the start.
  world.server.list = async () => list
  const remote = { getTopLeagueIds: () => lateReply(topLeaguesTakeMs, topLeagues), dispose: () => {} }
  bloc = new LiveScoreBloc(
    world.sport,
    world.services,
    world.storage,
    remote as unknown as IMatchRemoteService,
  )
}

function stop() {
  bloc.dispose()
  world.dispose()
}

beforeEach(() => {
  // Time must be fake before `start`, since the constructor of the bloc already starts a timer.
  vi.useFakeTimers({ now: new Date('2024-01-05T19:30:00') })
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  phone = new Map()
  // With a failure the bloc has no top leagues, so they don't affect the order unless a test sets
  // them.
  topLeagues = new Failure()
  topLeaguesTakeMs = 0
  // The last argument describes the league: matches 11, 12 and 13 belong to leagues 1, 8 and 31.
  list = [scheduleOf(11, {}, { id: 1 }), scheduleOf(12, {}, { id: 8 }), scheduleOf(13, {}, { id: 31 })]
  start()
})
afterEach(() => {
  stop()
  vi.useRealTimers()
})

describe('The order of the list', () => {
  const at = (hour: number) => new Date(2024, 0, 5, hour)

  // The feed has the reverse of the expected order, so an unsorted list fails. Match 7 at
  // half-time precedes 6 although it began later. Matches 4 and 3 start together, and number 12
  // comes before 101, which a comparison as text would turn round. By league, 4 and 3 pass 5,
  // whose league isn't hot, although 5 starts an hour earlier.
  test('is what runs, what comes, what is over; within that by time or by league', async () => {
    list = [
      scheduleOf(1, { status: postpone, matchTime: at(1) }),
      scheduleOf(2, { status: end, matchTime: at(2) }),
      scheduleOf(3, { matchTime: at(20), matchNo: '101' }, { id: 8 }),
      scheduleOf(4, { matchTime: at(20), matchNo: '12' }, { id: 8 }),
      scheduleOf(5, { matchTime: at(19) }, { id: 7, isHot: false }),
      scheduleOf(6, { status: firstHalf, matchTime: at(17) }),
      scheduleOf(7, { status: half, matchTime: at(18) }),
    ]
    await pass(1200)
    expect(shownIds()).toEqual([7, 6, 5, 4, 3, 2, 1])
    world.services.liveSetting.setSetting({ scheduleListSortType: ScheduleListSortType.league })
    await pass()
    expect(shownIds()).toEqual([7, 6, 4, 3, 5, 2, 1])
  })

  test('has the top leagues first, then the pinned matches before them', async () => {
    // The bloc from `beforeEach` has already asked once and got the failure. It asks again when
    // the list comes, and that answer counts here.
    topLeagues = new Success([31])
    await pass(1200)
    expect(shownIds()).toEqual([13, 11, 12])
    world.services.stick.stick(12)
    world.services.stick.stick(11)
    await pass()
    expect(shownIds()).toEqual([11, 12, 13])
  })

  test.each([
    ['come a little late, so that no row changes its place', 2500, [EmptyLoading, [13, 11, 12]]],
    ['don’t come, after a while without them', 60_000, [EmptyLoading, [11, 12, 13]]],
  ])('waits for top leagues that %s', async (_, takeMs, shown) => {
    // The wait begins in the constructor, so the slow answer needs a new bloc. The bloc waits 3000
    // ms: an answer after 2500 ms is in time, while one after 60 seconds leaves the list in plain
    // order by 3500 ms.
    stop()
    topLeagues = new Success([31])
    topLeaguesTakeMs = takeMs
    start()
    await pass(2000)
    const before = shownIds()
    await pass(1500)
    expect([before, shownIds()]).toEqual(shown)
  })

  test('of a lottery is the feed’s own', async () => {
    topLeagues = new Success([31])
    // Match 12 starts at 23:00 and 11 is in a top league, yet 12 stays first: this type is neither
    // sorted nor regrouped.
    list = [scheduleOf(12, { matchTime: at(23) }), scheduleOf(11, {}, { id: 31 })]
    bloc.resetFilter(jc)
    await pass(1200)
    expect(shownIds()).toEqual([12, 11])
  })
})

test('Only matches with odds are shown if the user wants it, while the data mode is on', async () => {
  world.server.odds = async (companyId) => [{ scheduleId: 12, companyId, oddsList: [] }]
  world.services.liveSetting.setSetting({ isOnlyShowHasOddsMatch: true })
  await pass(1200)
  expect(shownIds()).toEqual([12])
  // The user's wish stays set, but it has no effect without the data mode, so all three matches
  // return.
  world.openControl.next({ ...world.openControl.value, isOpenScoreOdds: false })
  await pass()
  expect(shownIds()).toEqual([11, 12, 13])
})

test('Nobody is told that no match has odds before the odds are there', async () => {
  await pass(1200)
  world.server.odds = async () => {
    await lateReply(1000, undefined)
    throw new Failure({ message: '维护中' })
  }
  world.services.liveSetting.setSetting({ isOnlyShowHasOddsMatch: true })
  world.services.oddsSetting.setSetting({ companyId: 8 })
  // After 900 ms the odds are still on their way, so the list is loading. The failure comes at
  // 1000 ms, and its message is shown by 1100 ms.
  await pass(900)
  expect(shownIds()).toBe(EmptyLoading)
  await pass(200)
  expect(bloc.emptyState.value).toEqual(new EmptyFailure('维护中'))
  // An empty answer is still an answer: now it is known that no match has odds, and the list is
  // empty instead of loading.
  world.server.odds = async () => []
  void bloc.load()
  await pass(200)
  expect(shownIds()).toBe(Empty)
})

describe('A filter', () => {
  const leagues = (...ids: number[]) => ({ leagueFilter: { ids } })

  test('stays with its list type, also after a restart', async () => {
    await pass(1200)
    bloc.setFilter(hot, leagues(8))
    await pass()
    expect([shownIds(), bloc.isScheduleListFiltered.value]).toEqual([[12], true])
    // This type is not the present one, so its list id is unknown at first. The bloc fills it in
    // when the list comes, and stores the filter then.
    bloc.setFilter(all, { countryFilter: { ids: [99] } })
    expect(bloc.filter.value?.scheduleListId).toBeUndefined()
    await pass(1200)
    expect(shownIds()).toBe(Empty)
    expect(bloc.filter.value?.scheduleListId).toBe('11')

    // Finds the filter for league 8 in the storage, where the filter of the other type has not
    // replaced it.
    bloc.resetFilter(hot)
    await pass(1200)
    expect(shownIds()).toEqual([12])
    stop()
    start()
    await pass(1200)
    expect(shownIds()).toEqual([12])
    bloc.resetFilter(jc)
    await pass(1200)
    expect([shownIds(), bloc.isScheduleListFiltered.value]).toEqual([[11, 12, 13], false])
  })

  // A league or country filter keeps its kind but loses its ids, which hides nothing. A filter of
  // single matches has no use on another day, so it goes altogether, from the storage too.
  test.each([
    [leagues(8), { scheduleListId: '21', leagueFilter: {} }],
    [{ countryFilter: { ids: [99] } }, { scheduleListId: '21', countryFilter: {} }],
    [{ matchFilter: { scheduleIds: [12] } }, undefined],
  ])('%j ends with its day', async (filter, next) => {
    await pass(1200)
    bloc.setFilter(hot, filter)
    list = [scheduleOf(21, {}, { id: 1 }), scheduleOf(22, {}, { id: 8 })]
    await pass(660_000)
    expect(shownIds()).toEqual([21, 22])
    expect([bloc.filter.value, world.storage.getJsonObject('filter_2')]).toEqual([next, next])
  })

  test('survives a change of the list type while the old list is on its way', async () => {
    await pass(1200)
    bloc.setFilter(all, leagues(8))
    await pass(1200)
    bloc.resetFilter(hot)
    const lists = [[scheduleOf(1)], list]
    world.server.list = async () => {
      const next = lists.shift()!
      // `lists` is already shorter here: the first request waits 3500 ms and the second 500 ms.
      // The old list thus arrives last, and neither it nor its id may touch the filter.
      await new Promise((resolve) => setTimeout(resolve, lists.length * 3000 + 500))
      return next
    }
    await pass(200)
    bloc.resetFilter(all)
    await pass(5000)
    expect(shownIds()).toEqual([12])
  })

  test('that can’t be read hides nothing', async () => {
    stop()
    // One is broken JSON, one has a string where the ids should be an array, and one is no object.
    for (const stored of ['{', '{"leagueFilter":{"ids":"8"}}', '7']) {
      phone.clear()
      start()
      world.storage.putString('filter_2', stored)
      stop()
      // The filter is read in the constructor, so the stored text takes effect only in a new bloc.
      start()
      await pass(1200)
      expect(shownIds()).toEqual([11, 12, 13])
      stop()
    }
    // `afterEach` stops the world once more, so one must be running.
    start()
  })
})

test('The custom list has the leagues that the user has chosen, of which none counts as hidden', async () => {
  bloc.resetFilter(custom)
  await pass(1200)
  // The choice of leagues narrows `schedules` itself, and the filter is measured against that, so
  // nothing counts as filtered.
  expect([shownIds(), bloc.isScheduleListFiltered.value]).toEqual([Empty, false])
  await world.services.selectedLeagues.add({ id: 31, shortName: '西甲' })
  await pass()
  expect([shownIds(), bloc.isScheduleListFiltered.value]).toEqual([[13], false])
})

test('A list that can’t be had says so until it comes; a list that is there stays', async () => {
  const failure = new Failure({ message: '维护中' })
  world.server.list = () => Promise.reject(failure)
  expect(shownIds()).toBe(EmptyLoading)
  await pass(1200)
  expect(bloc.emptyState.value).toEqual(new EmptyFailure('维护中'))
  world.server.list = async () => []
  // Nobody asks for the list here; it is fetched again without a call from the test.
  await pass(7000)
  expect(shownIds()).toBe(Empty)

  world.server.list = () => Promise.reject(failure)
  const errors: unknown[] = []
  void bloc.load((error) => errors.push(error))
  await pass(200)
  // `load` shows the loading state first. The error then brings back the list that is still there,
  // even though it is empty.
  expect([shownIds(), errors]).toEqual([Empty, [failure]])
  // A pull within four seconds of the last load would not reach the server and would report
  // success.
  await pass(5000)
  const pull = bloc.refreshLoad()
  await pass(200)
  expect(await pull).toBe(failure)
})

test('A list pulled down right after it came is not fetched again', async () => {
  await pass(1200)
  const fetched = vi.spyOn(world.server, 'list')
  // The list is at most 3.2 seconds old at the first pull, which therefore just waits a second. At
  // the second pull it is at least 5.5 seconds old and is fetched.
  await pass(2000)
  void bloc.refreshLoad()
  await pass(1500)
  expect(fetched).not.toHaveBeenCalled()
  await pass(2000)
  void bloc.refreshLoad()
  await pass(200)
  expect(fetched).toHaveBeenCalledOnce()
})
