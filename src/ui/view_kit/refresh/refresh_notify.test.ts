/*
 * Checks that a repeated registration replaces the earlier one and moves to the end.
 */
import { expect, test } from 'vitest'
import { RefreshNotify } from '#/ui/view_kit/refresh/refresh_notify.ts'

test('each name has one callback, the latest, and they run in the order of their registration', () => {
  const notify = new RefreshNotify()
  const calls: string[] = []
  // Without any callbacks this must simply do nothing.
  notify.notifyRefresh()
  notify.registerRefreshCallback('A', () => calls.push('old A'))
  notify.registerRefreshCallback('B', () => calls.push('B'))
  notify.registerRefreshCallback('A', () => calls.push('A'))
  notify.notifyRefresh()
  expect(calls).toEqual(['B', 'A'])
})
