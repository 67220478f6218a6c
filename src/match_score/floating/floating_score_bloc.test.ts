/*
 * Checks which source `FloatingScoreBloc` uses for a score: the live list, the server, or the
 * match it was opened with. The tests run on fake timers, with stubs for the live list and the
 * server. Each one opens a bloc through `float`, then pushes values or moves the clock and reads
 * `bloc.score`. The subjects and mocks are shared by the tests, so `beforeEach` has to reset them
 * before a bloc is made.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { IAppService } from '#/core/contract/app_service.ts'
import { SportsService } from '#/core/service/sports_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { Failure, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import type { FootballScheduleModel } from '#/match/model/football_match_model.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { FloatingScoreBloc, type FloatingScoreOptions } from '#/match_score/floating/floating_score_bloc.ts'
import { scheduleOf } from '#/match_score/test_sport_list.tsx'
import { FloatingWindowHelper } from '#/ui/view/floating_window/floating_window_helper.tsx'

const { notStarted, firstHalf, interrupt, end, cancel } = FootballMatchStatus

const getScheduleList = vi.fn()
/**
 * Replaces the real update of the window and records the matches sent to it.
 */
const updateMatch = vi.spyOn(FloatingWindowHelper, 'updateMatch').mockReturnValue()
const sportsService = new SportsService(memoryStorage())
const liveList = new ValueSubject<FootballScheduleModel[] | undefined>()
const liveEvents = new ValueSubject<readonly { schedule: FootballScheduleModel }[]>([])
const options = {
  appService: { languageType: new ValueSubject(LanguageType.mandarin) } as unknown as IAppService,
  sportsService,
  logger: { d: () => {}, e: () => {} },
  liveService: {
    scheduleListController: liveList,
    liveEventListController: liveEvents,
    // Reads the current value of `liveList`, so a test changes what the bloc finds just by pushing
    // another list.
    freshScheduleOf: (id: number) => liveList.value?.find(({ match }) => match.id === id),
  },
  remoteService: { getScheduleList, dispose: () => {} },
  interrupted: interrupt,
} as unknown as FloatingScoreOptions<FootballScheduleModel>

let bloc: FloatingScoreBloc<FootballScheduleModel>
/**
 * Opens match 7 with a home score of 1 and no away score, so a test can tell a kept score from a
 * found one.
 */
async function float(matchStatus: FootballMatchStatus) {
  bloc = new FloatingScoreBloc(
    {
      sportsType: SportsType.football,
      scheduleId: 7,
      leagueId: 36,
      leagueName: '英超',
      matchTime: new Date(0),
      matchStatus,
      homeName: '主',
      awayName: '客',
      homeScore: 1,
    },
    options,
  )
  // Gives the first refresh the chance to finish before the test looks at the score.
  await vi.advanceTimersByTimeAsync(0)
}
/**
 * Without arguments this is a successful answer that lacks the match, unlike the `Failure` that is
 * the default.
 */
const answer = (...schedules: FootballScheduleModel[]) =>
  getScheduleList.mockResolvedValue(new Success({ schedules, unreadableIds: [] }))

beforeEach(() => {
  vi.useFakeTimers()
  getScheduleList.mockReset().mockResolvedValue(new Failure())
  updateMatch.mockClear()
  liveList.next([])
  liveEvents.next([])
  sportsService.setCurrentSportsType(SportsType.football)
})
afterEach(() => {
  bloc.dispose()
  vi.useRealTimers()
})

test('A running match follows the live list, at once when something happens in it', async () => {
  const schedule = scheduleOf(7, { status: firstHalf, homeScore: 1, awayScore: 0 })
  liveList.next([schedule])
  await float(notStarted)
  expect(bloc.score.value).toMatchObject({ isLoaded: true, match: { matchStatus: firstHalf, awayScore: 0 } })
  // The schedule is changed in place and the list isn't pushed again, so only the event below can
  // make the bloc look.
  schedule.match.awayScore = 1
  liveEvents.next([{ schedule }])
  await vi.advanceTimersByTimeAsync(0)
  expect(bloc.score.value.match.awayScore).toBe(1)
  expect(updateMatch.mock.lastCall?.[0].awayScore).toBe(1)
  expect(getScheduleList).not.toHaveBeenCalled()
})

test('Otherwise the server is asked every half a minute; what it can’t tell stays as it was', async () => {
  sportsService.setCurrentSportsType(SportsType.basketball)
  // Match 7 is in the live list, but another sport is being shown, so its home score of 9 must not
  // be used.
  liveList.next([scheduleOf(7, { status: end, homeScore: 9 })])
  await float(firstHalf)
  expect(bloc.score.value.isLoaded).toBe(false)
  answer(scheduleOf(7, { status: interrupt, awayScore: 2 }))
  await vi.advanceTimersByTimeAsync(30_000)
  // The answer has no home score, so the 1 from the opening stays next to the new away score of 2.
  const found = { isLoaded: true, match: { matchStatus: interrupt, homeScore: 1, awayScore: 2 } }
  expect(bloc.score.value).toMatchObject(found)

  answer()
  await vi.advanceTimersByTimeAsync(30_000)
  // The requests were made at the opening, after 30 s and after 60 s. An interrupted match may go
  // on, so it is still asked for.
  expect(getScheduleList).toHaveBeenCalledTimes(3)
  expect(bloc.score.value).toMatchObject(found)

  answer(scheduleOf(7, { status: end, awayScore: 3 }))
  await vi.advanceTimersByTimeAsync(90_000)
  // The fourth request, at 90 s, finds the match ended, so the rounds at 120 s and 150 s ask
  // nothing.
  expect(getScheduleList).toHaveBeenCalledTimes(4)
})

test.each([end, cancel])(
  'A match with the status %i is shown as it is, and the server is asked only once; the live list still counts',
  async (status) => {
    // The live list is empty and the server fails, so all that is shown comes from the opening.
    await float(status)
    expect(bloc.score.value).toMatchObject({ isLoaded: true, match: { matchStatus: status, homeScore: 1 } })
    await vi.advanceTimersByTimeAsync(90_000)
    expect(getScheduleList).toHaveBeenCalledTimes(1)
    // A home score of 0 must replace the old 1, as only a missing score is kept from before.
    liveList.next([scheduleOf(7, { status: firstHalf, homeScore: 0 })])
    await vi.advanceTimersByTimeAsync(0)
    expect(bloc.score.value.match).toMatchObject({ matchStatus: firstHalf, homeScore: 0 })
  },
)
