/*
 * Runs the start logic of AdSdkPlugin against a mocked SDK start and fake timers. Several plugins
 * created over the same stored map stand for several runs of the app, since a plugin's own fields
 * last for one run only.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { AdPlatform } from '#/core/type/ad_platform.ts'
import { AdSdkPlugin } from '#/ui/ad_sdk/ad_sdk_plugin.ts'

const startSdk = vi.fn<() => Promise<boolean>>()

class TestPlugin extends AdSdkPlugin {
  protected startSdk = startSdk
  protected loadAndShowSplash = async () => true
}

const phone = new Map<string, string>()
/** Creates the plugin as a start of the app does. */
const createPlugin = () => new TestPlugin(memoryStorage(phone), AdPlatform.taku, 'taku.')
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms)

beforeEach(() => {
  vi.useFakeTimers()
  phone.clear()
  startSdk.mockReset().mockResolvedValue(true)
})
afterEach(() => void vi.useRealTimers())

test('all who ask while the SDK starts share one start', async () => {
  const plugin = createPlugin()
  expect(await Promise.all([plugin.init(), plugin.init()])).toEqual([true, true])
  expect(await plugin.init()).toBe(true)
  expect(startSdk).toHaveBeenCalledTimes(1)
})

test('an SDK that fails to start is started again by the next call', async () => {
  startSdk.mockRejectedValueOnce(new Error('No network')).mockResolvedValueOnce(false)
  const plugin = createPlugin()
  // No time passes between these calls, so no finish time is stored yet. The second and third get
  // past the crash check because this plugin has already tried once.
  expect([await plugin.init(), await plugin.init(), await plugin.init()]).toEqual([false, false, true])
})

test('an SDK that crashed the app rests for a day', async () => {
  await createPlugin().init()
  // The app crashes within three seconds after the SDK's start.
  vi.clearAllTimers()
  await pass(60_000)
  expect(await createPlugin().init()).toBe(false)
  await pass(23 * 3_600_000)
  expect(await createPlugin().init()).toBe(false)
  // Now 24 hours and one minute have passed since the stored crash time, which is the time of the
  // first start. The stored times are removed and the SDK starts again.
  await pass(3_600_000)
  expect(await createPlugin().init()).toBe(true)
  await pass(3000)
  expect(await createPlugin().init()).toBe(true)
  expect(startSdk).toHaveBeenCalledTimes(3)
})
