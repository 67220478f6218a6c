/*
 * Checks the order of the rows in `FollowedMatchesBloc`, the states it shows without rows, and the
 * reload after a change of language. Each test gets a fresh world of services in which the
 * followed list and `loadData` are replaced, so it decides itself what has been loaded. It pushes
 * values, lets the timers run with `pass` and reads the outcome through `shownIds`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { IAppService } from '#/core/contract/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { EmptyFailure, EmptyLoading, HasContent } from '#/framework/vq/empty_state.ts'
import { Failure } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import type { FootballScheduleModel } from '#/match/model/football_match_model.ts'
import { FollowedMatchesBloc } from '#/match_score/follow/followed_matches_bloc.ts'
import { ScheduleListSortType } from '#/match_score/setting/live_setting_service.ts'
import { createTestSportList, scheduleOf } from '#/match_score/test_sport_list.tsx'

const languageType = new ValueSubject<LanguageType | undefined>(LanguageType.mandarin)
const loadData = vi.fn<() => Promise<void>>()
let world: ReturnType<typeof createTestSportList>
let followed: ValueSubject<FootballScheduleModel[]>
let bloc: FollowedMatchesBloc<FootballScheduleModel>

const pass = (ms = 0) => vi.advanceTimersByTimeAsync(ms)
/**
 * Gives the ids of the rows or, without rows, the class of the state, so one helper serves both
 * kinds of check.
 */
const shownIds = () => {
  const state = bloc.emptyState.value
  return state instanceof HasContent ? state.value.map(({ match }) => match.id) : state.constructor
}

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2024-01-05T19:30:00') })
  world = createTestSportList()
  // It has no value yet, which stands for a list that hasn't come, unlike an empty one.
  followed = new ValueSubject()
  loadData.mockReset().mockResolvedValue()
  // This must come before the bloc is made, because its constructor subscribes to these members.
  Object.assign(world.services.follow, { followedScheduleListController: followed, loadData })
  bloc = new FollowedMatchesBloc(world.sport, world.services, { languageType } as unknown as IAppService)
})
afterEach(() => {
  bloc.dispose()
  world.dispose()
  vi.useRealTimers()
})

test('The followed matches stand in the order of the lists, the pinned ones first', async () => {
  const at = (hour: number) => ({ matchTime: new Date(2024, 0, 5, hour) })
  // By time the order is 2 (21 h), 1 (22 h), 3 (23 h). By league, 1 with id 8 comes before 2 with
  // id 9.
  followed.next([scheduleOf(1, at(22), { id: 8 }), scheduleOf(2, at(21), { id: 9 }), scheduleOf(3, at(23))])
  await pass()
  expect(shownIds()).toEqual([2, 1, 3])
  world.services.liveSetting.setSetting({ scheduleListSortType: ScheduleListSortType.league })
  await pass()
  expect(shownIds()).toEqual([1, 2, 3])
  // Match 77 isn't followed, so its pin must not add a row, while 3 moves to the front.
  for (const id of [77, 3]) world.services.stick.stick(id)
  await pass()
  expect(shownIds()).toEqual([3, 1, 2])
  expect(loadData).not.toHaveBeenCalled()
})

test('Without any rows the screen says why, and never that nothing is followed', async () => {
  const failure = world.services.follow.loadFailureController
  expect(shownIds()).toBe(EmptyLoading)
  // First the list has never come, then it has come empty. The failure must win in both cases.
  for (const none of [undefined, []]) {
    if (none) followed.next(none)
    failure.next(new Failure({ message: 'offline' }))
    await pass()
    expect(bloc.emptyState.value).toEqual(new EmptyFailure('offline'))
  }
  // The failure still stands, but matches that can be shown take precedence over it.
  followed.next([scheduleOf(1)])
  await pass()
  expect(shownIds()).toEqual([1])

  loadData.mockRejectedValue(new Failure({ message: 'offline' }))
  const onError = vi.fn()
  expect(await bloc.refreshLoad(onError)).toBeInstanceOf(Failure)
  expect(onError).toHaveBeenCalledOnce()
  expect(shownIds()).toEqual([1])
})

test('In another language the matches are loaded again once the live list has come in it', async () => {
  followed.next([scheduleOf(1)])
  await pass()
  languageType.next(LanguageType.cantonese)
  // One second is less than the bloc's longest wait of 3000 ms, so it must still be waiting for
  // the list.
  await pass(1000)
  expect(loadData).not.toHaveBeenCalled()
  world.services.live.scheduleListController.next([])
  await pass()
  expect(loadData).toHaveBeenCalledTimes(1)
})
