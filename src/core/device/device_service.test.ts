/*
 * Checks that a device keeps one id through parallel calls, restarts, phones without an id and
 * failures.
 */
import { expect, test, vi } from 'vitest'
import { DeviceService } from '#/core/device/device_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'

test('Every call gets the same id, even if the first two run side by side, or after a restart', async () => {
  const phone = new Map<string, string>()
  // The id contains the number of calls so far, so a second request to the phone would show up as
  // "id 2".
  const provide = vi.fn(async () => `id ${provide.mock.calls.length}`)
  const service = new DeviceService(memoryStorage(phone), provide)
  expect(await Promise.all([service.getDeviceId(), service.getDeviceId()])).toEqual(['id 1', 'id 1'])
  // A new service on the same map stands for a restart.
  expect(await new DeviceService(memoryStorage(phone), provide).getDeviceId()).toBe('id 1')
  expect(provide).toHaveBeenCalledTimes(1)
})

test.each([undefined, ''])('A phone that answers %j gets an id of our own', async (answer) => {
  const service = new DeviceService(memoryStorage(), async () => answer)
  const id = await service.getDeviceId()
  // Version digit 1, then a variant digit from 8 to b.
  expect(id).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-1[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/)
  expect(await service.getDeviceId()).toBe(id)
})

test('After a failure the next call asks the phone again', async () => {
  const provide = vi.fn().mockRejectedValueOnce(new Error('Not ready')).mockResolvedValue('abc')
  const service = new DeviceService(memoryStorage(), provide)
  // The failed promise must be forgotten, or the next call would fail too.
  await expect(service.getDeviceId()).rejects.toThrow('Not ready')
  expect(await service.getDeviceId()).toBe('abc')
})
