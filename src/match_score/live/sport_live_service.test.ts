import { afterEach, expect, test, vi } from 'vitest'
import { SportsService } from '#/core/service/sports_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { Failure, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'
import { SportLiveService } from '#/match_score/live/sport_live_service.ts'
import { scheduleOf } from '#/match_score/test_sport_list.tsx'

afterEach(() => {
  vi.useRealTimers()
})

test('The list and its changes are asked for in the app’s language, once that is known', async () => {
  vi.useFakeTimers()
  const storage = memoryStorage()
  const languageType = new ValueSubject<LanguageType | undefined>(undefined)
  const remote = {
    getLiveScore: vi.fn(async () => new Success([scheduleOf(1)])),
    getLiveScoreChange: vi.fn(async () => new Success([{ id: 1 }])),
  }
  const update = vi.fn(() => new Set(['homeScore']))
  const service = new SportLiveService({
    remote,
    languageType,
    update,
    storage,
    sportsType: SportsType.football,
    sportsService: new SportsService(storage),
    logger: { d: () => {}, e: () => {} },
    refreshDataIntervalStorageKey: 'interval',
    scheduleListTypeStorageKey: 'listType',
    scheduleListTypes: FootballScheduleListType,
    defaultScheduleListType: FootballScheduleListType.jc,
  })
  await vi.advanceTimersByTimeAsync(2500)
  expect(remote.getLiveScore).not.toHaveBeenCalled()
  languageType.next(LanguageType.cantonese)
  await vi.advanceTimersByTimeAsync(1000)
  expect(remote.getLiveScore).toHaveBeenCalledExactlyOnceWith(
    LanguageType.cantonese,
    FootballScheduleListType.jc,
  )
  const { match } = service.scheduleOf(1)!
  expect(update).toHaveBeenCalledExactlyOnceWith(match, { id: 1 }, LanguageType.cantonese)

  const failure = new Failure({ message: '维护中' })
  remote.getLiveScore.mockResolvedValue(failure as never)
  const errors: unknown[] = []
  void service.load((error) => errors.push(error))
  await vi.advanceTimersByTimeAsync(200)
  expect(errors).toEqual([failure])

  service.dispose()
  remote.getLiveScoreChange.mockClear()
  await vi.advanceTimersByTimeAsync(20_000)
  expect(remote.getLiveScoreChange).not.toHaveBeenCalled()
})
