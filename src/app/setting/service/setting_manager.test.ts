/*
 * Checks that the wake lock and the stored choice about the screen stay in step, and how cache
 * sizes are written. The platform sides are replaced, and a new manager on the same map acts as a
 * restart.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { SettingManager } from '#/app/setting/service/setting_manager.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { imageCache } from '#/platform/image_cache.ts'
import { replaceSide } from '#/platform/port.ts'
import { wakeLock } from '#/platform/wake_lock.ts'

const setEnabled = vi.fn<(isEnabled: boolean) => Promise<void>>()

beforeEach(() => {
  setEnabled.mockReset()
  replaceSide(wakeLock, { setEnabled })
  replaceSide(imageCache, { watch: () => {}, sizeBytes: 0, clear: async () => {} })
})

test('The screen stays lit until the user lets it darken, and then darkens after a restart too', async () => {
  const phone = new Map<string, string>()
  const manager = new SettingManager(memoryStorage(phone))
  await manager.setup()
  await manager.automaticLockScreenToggle(true)
  await new SettingManager(memoryStorage(phone)).setup()
  // In order: the first setup keeps the screen lit, the toggle lets it darken, and the setup after
  // the restart repeats that from storage.
  expect(setEnabled.mock.calls).toEqual([[true], [false], [false]])

  setEnabled.mockRejectedValue(new Error('battery is low'))
  await expect(manager.automaticLockScreenToggle(false)).rejects.toThrow()
  // The lock is asked before anything is stored, so its refusal leaves the former choice.
  expect(manager.isAutomaticLockScreen).toBe(true)
  expect(new SettingManager(memoryStorage(phone)).isAutomaticLockScreen).toBe(true)
})

// The rounding turns at 0.05 MiB, which is 52,428.8 bytes.
test.each([
  [0, '0M'],
  [52_428, '0M'],
  [52_429, '0.1M'],
  [1.5 * 1024 * 1024, '1.5M'],
  [100 * 1024 * 1024, '100.0M'],
])('A cache of %d bytes reads %s', (bytes, text) => {
  expect(new SettingManager(memoryStorage()).getAppCacheSizeText(bytes)).toBe(text)
})
