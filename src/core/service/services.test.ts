import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { SportsService } from '#/core/service/sports_service.ts'
import { TimeService } from '#/core/service/time_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { SportsType } from '#/core/type/sports_type.ts'

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2024-01-01T00:00:00Z') })
})
afterEach(() => {
  vi.useRealTimers()
})

test('The time is that of the phone until a reply tells the server’s', () => {
  const time = new TimeService()
  expect(time.now()).toEqual(new Date())
  time.setServerTime(new Date('2024-01-01T00:01:30Z'))
  vi.advanceTimersByTime(1000)
  expect(time.now()).toEqual(new Date('2024-01-01T00:01:31Z'))
})

test('The chosen sport comes back after a restart; a damaged value becomes football', () => {
  const phone = new Map<string, string>()
  const sports = new SportsService(memoryStorage(phone))
  expect(sports.currentSportsType.value).toBe(SportsType.football)
  sports.setCurrentSportsType(SportsType.basketball)
  expect(new SportsService(memoryStorage(phone)).currentSportsType.value).toBe(SportsType.basketball)
  const damaged = memoryStorage()
  damaged.putInt('Ball.scoreMainPageSelectSportType', 7)
  expect(new SportsService(damaged).currentSportsType.value).toBe(SportsType.football)
})
