import { expect, test } from 'vitest'
import { isForgotten } from '#/core/test_memory.ts'
import { LiveSchedules } from '#/match/follow/live_schedules.ts'
import { createTestSport, scheduleOf } from '#/match/live/test_sport.ts'

test('The first live list does not stay in memory for those who waited for it', async () => {
  const { liveService, dispose } = createTestSport()
  const live = new LiveSchedules(liveService)
  const waiting = live.wait()
  liveService.scheduleListController.next([scheduleOf(1)])
  const first = new WeakRef(liveService.scheduleListController.value!)
  await waiting
  liveService.scheduleListController.next([])
  expect(await isForgotten(first)).toBe(true)
  await live.wait()
  dispose()
})
