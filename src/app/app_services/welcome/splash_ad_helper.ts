import type { SplashAdModel } from '#/core/contract/ad_platform_model.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { toIntOrNull } from '#/framework/vq/value_ext.ts'
import { splashAdCounts } from '#/ui/ad_sdk/ad_sdk_plugin.ts'

const newDeviceKey = 'Ball.splashAdNewDeviceFreeTimes'
const versionKey = 'Ball.splashAdFreeTimes'

/**
 * Whether the app may open with an advert now. The first openings on a new device and after an update have none. Each
 * call that returns false for this reason uses up one of them.
 */
export function canShowSplash(
  storage: IStorage,
  versionName: string,
  model: SplashAdModel | undefined,
): boolean {
  if (!model) return false
  const counts = splashAdCounts(storage)
  counts.startDay()
  if (counts.total >= (model.maxRequestCount ?? Number.POSITIVE_INFINITY)) return false
  const secondsSinceLast = counts.lastTime && Math.floor((Date.now() - counts.lastTime.getTime()) / 1000)
  if (secondsSinceLast !== undefined && secondsSinceLast < (model.interval ?? 0)) return false

  const freeTimes = model.newUserFreeTimes ?? 0
  const putVersionTimes = (times: number) => void storage.putString(versionKey, `${versionName}+${times}`)
  const deviceTimes = storage.getInt(newDeviceKey, 0)
  if (deviceTimes < freeTimes) {
    counts.stampTime()
    void storage.putInt(newDeviceKey, deviceTimes + 1)
    putVersionTimes(model.updateVersionFreeTimes)
    return false
  }
  const stored = storage.getString(versionKey)
  const known = stored?.startsWith(`${versionName}+`) ? toIntOrNull(stored.slice(versionName.length + 1)) : 0
  const versionTimes = (known ?? 0) + 1
  if (versionTimes > freeTimes) return true
  counts.stampTime()
  putVersionTimes(versionTimes)
  return false
}
