import { expect, test } from 'vitest'
import { createTestSport, scheduleOf } from '#/core/live/test_sport.ts'
import { LiveSchedules } from '#/core/match_follow/live_schedules.ts'
import { isForgotten } from '#/core/test_memory.ts'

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
