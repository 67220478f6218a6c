import { expect, test, vi } from 'vitest'
import { Failure, Success } from '#/framework/vq/result.ts'
import { RefreshNotify } from '#/ui/view_kit/refresh/refresh_notify.ts'

const logger = { d: vi.fn(), e: vi.fn() }

test('every list is refreshed in the order of registration, only by its newest callback', async () => {
  const notify = new RefreshNotify(logger)
  const refreshed: string[] = []
  const leaveA = notify.registerRefreshCallback('A', () => refreshed.push('old A'))
  const leaveB = notify.registerRefreshCallback('B', () => refreshed.push('B'))
  notify.registerRefreshCallback('A', () => refreshed.push('new A'))
  leaveA()
  await notify.notifyRefresh()
  expect(refreshed).toEqual(['B', 'new A'])

  leaveB()
  await notify.notifyRefresh()
  expect(refreshed).toEqual(['B', 'new A', 'new A'])
})

test('a list that fails stops no other; the refresh fails only when they all do', async () => {
  const notify = new RefreshNotify(logger)
  await expect(notify.notifyRefresh(), 'there is no list').resolves.toBeUndefined()

  notify.registerRefreshCallback('closed', () => {
    throw new Error('disposed')
  })
  notify.registerRefreshCallback('offline', async () => new Failure())
  await expect(notify.notifyRefresh()).rejects.toThrow()
  expect(logger.e).toHaveBeenCalledTimes(2)

  notify.registerRefreshCallback('fine', async () => new Success())
  await expect(notify.notifyRefresh()).resolves.toBeUndefined()
})
