/*
 * Tests how the bloc of one day treats replies that come late or fail, and what it reports about
 * its filter. The remote never answers by itself: it stores the resolver of each request under its
 * list type, so that a test decides when and in which order the replies arrive. A test must
 * therefore start a load for a list type before it can answer it. `bloc` and `answers` are new for
 * each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { IAppService } from '#/core/contract/app_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { EmptyFailure, EmptyLoading, HasContent } from '#/framework/vq/empty_state.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import type { FootballScheduleModel } from '#/match/model/football_match_model.ts'
import { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'
import { defaultOddsSetting, OddsSettingService } from '#/match_score/odds/odds_setting_service.ts'
import { ScheduleListBloc } from '#/match_score/schedule/schedule_list_bloc.ts'
import { scheduleOf, type TestFilterModel, testFilterKinds } from '#/match_score/test_sport_list.tsx'

const { all, jc } = FootballScheduleListType
const day = Date.UTC(2024, 0, 5, 2, 30)

type Reply = Result<readonly FootballScheduleModel[]>
/** For each list type, the function that answers its request. */
let answers: Map<number, (reply: Reply) => void>
let bloc: ScheduleListBloc<FootballScheduleModel, TestFilterModel>

beforeEach(() => {
  answers = new Map()
  bloc = new ScheduleListBloc({
    day,
    defaultScheduleListType: all,
    filterKinds: testFilterKinds,
    appService: { languageType: new ValueSubject(LanguageType.mandarin) } as unknown as IAppService,
    oddsSetting: new OddsSettingService(memoryStorage(), 'odds', defaultOddsSetting),
    remote: {
      // A second request for the same list type replaces the resolver of the first, so a reload is
      // answered under the same key.
      getSchedule: ({ listType }) => new Promise((resolve) => answers.set(listType, resolve)),
      dispose: () => {},
    },
  })
})
afterEach(() => bloc.dispose())

const idsOf = () => bloc.content.value?.map(({ match }) => match.id)

test('the late matches of the list before never stand under the new one', async () => {
  void bloc.load()
  bloc.setFilter(jc)
  // The resolver is there at once only because the bloc asks the remote before it first waits for
  // anything.
  answers.get(jc)!(new Success([scheduleOf(2)]))
  await vi.waitFor(() => expect(idsOf()).toEqual([2]))
  answers.get(all)!(new Success([scheduleOf(1)]))
  // Lets the promise callbacks of the late reply run before the check. Without this turn of the
  // event loop, the test would pass even if the late matches appeared a moment afterwards.
  await new Promise(setImmediate)
  expect(idsOf()).toEqual([2])
})

test('a reload keeps what is there, another list does not', async () => {
  void bloc.load()
  answers.get(all)!(new Success([scheduleOf(1)]))
  await vi.waitFor(() => expect(idsOf()).toEqual([1]))

  const reload = bloc.load()
  expect(bloc.contentEmptyState.value).toBeInstanceOf(HasContent)
  answers.get(all)!(new Failure({ message: '网络不通' }))
  await reload
  expect(idsOf()).toEqual([1])

  bloc.setFilter(jc)
  // `setFilter` has cleared the content, so the matches of the list before don't stay visible
  // while the new list loads.
  expect(bloc.contentEmptyState.value).toBeInstanceOf(EmptyLoading)
  answers.get(jc)!(new Failure({ message: '网络不通' }))
  await vi.waitFor(() => expect(bloc.contentEmptyState.value).toEqual(new EmptyFailure('网络不通')))
})

test('is filtered when matches are hidden, and offers the leagues that are chosen', async () => {
  void bloc.load()
  // Matches 1 and 2 belong to league 36, match 3 to league 8. Without a filter the leagues come
  // from the matches, with the repeated 36 dropped: `[36, 8]`.
  answers.get(all)!(new Success([1, 2, 3].map((id) => scheduleOf(id, {}, { id: id === 3 ? 8 : 36 }))))
  await vi.waitFor(() => expect(idsOf()).toHaveLength(3))
  expect(bloc.selectedLeagueIds).toEqual([36, 8])
  expect(bloc.isScheduleListFiltered).toBe(false)

  // The list type stays the same, so nothing is requested, and the three loaded matches are
  // filtered down to one.
  bloc.setFilter(all, { leagueFilter: { ids: [8] } })
  expect(bloc.selectedLeagueIds).toEqual([8])
  expect(bloc.isScheduleListFiltered).toBe(true)
  // This filter names every match and so hides none: 3 of 3 remain, which doesn't count as
  // filtered.
  bloc.setFilter(all, { matchFilter: { scheduleIds: [1, 2, 3] } })
  expect(bloc.isScheduleListFiltered).toBe(false)
})
