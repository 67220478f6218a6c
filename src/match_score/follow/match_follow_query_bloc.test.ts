/*
 * Checks the bloc of finished followed matches against a database that is a plain map. Each test
 * fills the map through `store`, builds the bloc with `open`, and then drives it through its
 * methods or through the event subjects that stand for follows, unfollows, history moves and sync
 * progress. The bloc reads asynchronously, so a test has to wait for `settled` after a step that
 * loads before it looks at the result.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { HasContent } from '#/framework/vq/empty_state.ts'
import { EventSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { footballMatches } from '#/match/football_matches.ts'
import type { FootballMatchModel, FootballScheduleModel } from '#/match/model/football_match_model.ts'
import { toDbFootballMatch } from '#/match/store/football/stored_football_match.ts'
import type { MatchDAO, StoredFootballMatch, StoredNote } from '#/match/store/match_store.ts'
import { toDbLeague } from '#/match/store/stored_league.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import {
  MatchFollowQueryBloc,
  type MatchFollowQueryOptions,
} from '#/match_score/follow/match_follow_query_bloc.ts'
import { scheduleOf } from '#/match_score/test_sport_list.tsx'

const { end, firstHalf } = FootballMatchStatus

let stored: Map<number, StoredFootballMatch>
let notes: StoredNote[]
const getMatchList = vi.fn<MatchDAO<StoredFootballMatch>['getMatchList']>()
const unfollowMatch = vi.fn()
/**
 * These subjects outlive a single test. Disposing the bloc after each test ends its subscriptions,
 * so that an old bloc does not react to events of the next test.
 */
const followed = new EventSubject<FootballScheduleModel>()
const unfollowed = new EventSubject<number>()
const movedIntoHistory = new EventSubject<number[]>()
/**
 * Starts at 1, which the bloc skips as the value already present at subscription. Only a later 1
 * makes it load again.
 */
const progress = new ValueSubject(1)

/** `month` counts from 1. */
function store(
  id: number,
  month: number,
  day: number,
  match: Partial<FootballMatchModel> = {},
  leagueId = 36,
) {
  // Date counts months from 0, so May, given as 5, becomes 4. The time is 20:00 local time, which
  // keeps the month the same when it is read back with `getMonth`.
  const matchTime = new Date(2024, month - 1, day, 20)
  const schedule = scheduleOf(id, { status: end, matchTime, leagueId, ...match }, { id: leagueId })
  const league = toDbLeague(schedule.league)
  stored.set(id, { ...toDbFootballMatch(schedule.match, matchTime), league })
  return schedule
}
/**
 * Cuts the month out of "yyyy-MM": '2024-05' gives '05', which as a number is 5 and equals
 * `getMonth() + 1` for a match in May. The year is ignored, since all matches here are in 2024.
 */
const inMonth = async (month: string) =>
  [...stored.values()].filter(({ matchTime }) => matchTime.getMonth() + 1 === Number(month.slice(5)))

let bloc: MatchFollowQueryBloc<FootballScheduleModel>
/**
 * A timer fires only after the promise callbacks already queued have run, so the chained reads of
 * the fake database are through by then.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve))
async function open() {
  bloc = new MatchFollowQueryBloc({
    follow: {
      isActiveMatch: async ({ status }: FootballMatchModel) => status !== end,
      unfollowMatch,
      matchFollowedController: followed,
      matchUnfollowedController: unfollowed,
      newPutScheduleIdsController: movedIntoHistory,
    },
    syncService: { progress },
    sport: footballMatches,
    dao: {
      // Matches come without their league here. The bloc needs only status and time from this read
      // to work out the months.
      getAllMatches: async () => [...stored.values()].map(({ league, ...match }) => match),
      getMatchList,
      // Ids that are not in the map are dropped instead of leaving a hole in the result.
      getMatchesByIds: async (ids: number[]) => ids.flatMap((id) => stored.get(id) ?? []),
    },
    notes: { readAll: async () => notes },
  } as unknown as MatchFollowQueryOptions<FootballScheduleModel>)
  await settled()
}
function shown() {
  const state = bloc.contentEmptyState.value
  return state instanceof HasContent ? state.value.map(({ match }) => match.id) : state.kind
}
const view = () => ({ month: bloc.month.value, shown: shown(), selected: bloc.selectedIds.value })

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  stored = new Map()
  notes = []
  getMatchList.mockReset().mockImplementation(inMonth)
  // Emits the unfollowed id before it returns, so the bloc has already removed the match when its
  // delete loop goes on to the next one.
  unfollowMatch.mockReset().mockImplementation(async (id: number) => {
    stored.delete(id)
    unfollowed.next(id)
    return true
  })
})
afterEach(() => bloc.dispose())

test('The newest month with matches that are over comes first, all of it selected', async () => {
  await open()
  expect(view()).toEqual({ month: undefined, shown: 'Empty', selected: [] })
  // `afterEach` reaches only the bloc opened last, so the first one has to be closed here.
  bloc.dispose()

  store(1, 3, 9)
  store(2, 5, 4)
  store(3, 5, 20)
  store(4, 6, 1, { status: firstHalf })
  // The phone's database has no league for this match.
  store(5, 5, 5)
  // Match 5 still counts for its month but cannot become a schedule, so it is absent from the
  // list. Match 4 is still running, which is why June is not among the months.
  stored.set(5, { ...stored.get(5)!, league: undefined })
  await open()
  expect(bloc.months.value).toEqual(['2024-03', '2024-05'])
  expect(view()).toEqual({ month: '2024-05', shown: [3, 2], selected: [3, 2] })
})

test('Of months that are chosen quickly the last one stays', async () => {
  store(3, 3, 1)
  store(4, 4, 1)
  store(5, 5, 1)
  await open()
  let answer = () => {}
  // Holds back only the first read, that of March. The read of April uses the normal
  // implementation and overtakes it.
  getMatchList.mockImplementationOnce(async (month) => {
    await new Promise<void>((resolve) => (answer = resolve))
    return inMonth(month)
  })
  bloc.setYearMonth('2024-03')
  await settled()
  expect(view()).toEqual({ month: '2024-03', shown: 'EmptyLoading', selected: [] })
  bloc.setYearMonth('2024-04')
  await settled()
  // March answers after April is already on screen, and this late answer must not replace the
  // newer one.
  answer()
  await settled()
  expect(view()).toEqual({ month: '2024-04', shown: [4], selected: [4] })
})

test('A filter keeps what is selected among the shown matches, and ends with the month', async () => {
  store(1, 4, 1)
  store(2, 5, 2, { letGoal: 0.5 }, 8)
  store(3, 5, 3, { letGoal: 0.5 })
  store(4, 5, 4)
  await open()
  // The list runs from newest to oldest, so matches 4 and 3 put league 36 first, and match 2 adds
  // league 8. In the same order match 4 puts the missing line before 0.5.
  expect(bloc.leagues.map(({ id, count }) => [id, count])).toEqual([
    [36, 2],
    [8, 1],
  ])
  expect([...bloc.lineCounts]).toEqual([
    [undefined, 1],
    [0.5, 2],
  ])
  bloc.setSelectedScheduleIds([2, 3])
  bloc.setFilter({ lines: [undefined] })
  expect(view()).toMatchObject({ shown: [4], selected: [] })
  // A new filter replaces the old one as a whole. The lines no longer apply, so match 3 with its
  // line of 0.5 returns, but it stays unselected.
  bloc.setFilter({ leagueIds: [36] })
  expect(shown()).toEqual([4, 3])
  bloc.setYearMonth('2024-04')
  await settled()
  bloc.setYearMonth('2024-05')
  await settled()
  expect(view()).toMatchObject({ shown: [4, 3, 2], selected: [4, 3, 2] })
})

test('What is followed elsewhere, ends or comes from the cloud appears, also in new months', async () => {
  store(2, 5, 2)
  await open()
  expect(getMatchList).toHaveBeenCalledTimes(1)
  followed.next(store(3, 5, 3))
  await settled()
  store(4, 5, 4)
  movedIntoHistory.next([4])
  await settled()
  // The new matches are not selected: a reload of the same month keeps the selection as it was.
  expect(view()).toEqual({ month: '2024-05', shown: [4, 3, 2], selected: [2] })
  store(6, 6, 1)
  progress.next(1)
  await settled()
  expect(bloc.months.value).toEqual(['2024-05', '2024-06'])
  // June is newer, yet May stays open because it still has matches.
  expect(view()).toEqual({ month: '2024-05', shown: [4, 3, 2], selected: [2] })
})

test('The selected matches go one after the other, without a word to the servers; a failure leaves the rest', async () => {
  for (const id of [1, 2, 3, 4]) store(id, 5, id)
  await open()
  bloc.setSelectedScheduleIds([4, 3, 1])
  // The first call really unfollows, the second reports failure, and later calls use the normal
  // implementation again.
  unfollowMatch.mockImplementationOnce(unfollowMatch.getMockImplementation()!).mockResolvedValueOnce(false)
  await bloc.deleteSelected()
  // The loop stops at the failure of 3, so 1 is not tried. Removing 4 has shortened the selection
  // to 3 and 1.
  expect(unfollowMatch.mock.calls).toEqual([4, 3].map((id) => [id, { isNeedSyncToServer: false }]))
  await settled()
  expect(view()).toMatchObject({ shown: [3, 2, 1], selected: [3, 1] })
  await bloc.deleteSelected()
  await settled()
  expect(view()).toMatchObject({ shown: [2], selected: [] })
})

test('Notes are found on matches of every month, unless they still run', async () => {
  store(1, 3, 1)
  store(2, 5, 1)
  store(3, 5, 2, { status: firstHalf })
  // There is a note for 9 but no stored match, and match 3 still runs, so both are left out. The
  // rest comes newest first.
  notes = [1, 2, 3, 9].map((scheduleId) => ({ scheduleId, text: `note ${scheduleId}` }))
  await open()
  const found = await bloc.loadAllNoteSchedules()
  expect(found.map(({ note, schedule }) => [note.text, schedule.match.id])).toEqual([
    ['note 2', 2],
    ['note 1', 1],
  ])
})
