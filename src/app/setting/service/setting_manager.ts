/*
 * Keeps the user's choice about the screen and gives access to the image cache. The stored flag is
 * the only state: the wake lock gets its opposite, on setup and on each toggle. Constructing a
 * manager already has effects, since it starts to watch the cache and to listen for changes of the
 * flag.
 */
import { LocalStorageKey } from '#/app/setting/service/storage_keys.ts'
import type { ISettingManager } from '#/core/contract/setting_manager.ts'
import { tellUnlessKept } from '#/core/storage/tell_unless_kept.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { imageCache } from '#/platform/image_cache.ts'
import { wakeLock } from '#/platform/wake_lock.ts'

const bytesPerMebibyte = 1024 * 1024

export class SettingManager implements ISettingManager {
  private readonly storage: IStorage

  constructor(storage: IStorage) {
    this.storage = storage
    // Nobody waits for this setup, so a rejection has to be caught here.
    storage.onChangeElsewhere(LocalStorageKey.isAutomaticLockScreen, () => void this.setup().catch(() => {}))
    imageCache.watch()
  }

  get isAutomaticLockScreen(): boolean {
    return this.storage.getBool(LocalStorageKey.isAutomaticLockScreen, false)
  }

  setup(): Promise<void> {
    return wakeLock.setEnabled(!this.isAutomaticLockScreen)
  }

  async automaticLockScreenToggle(isAutomaticLockScreen: boolean): Promise<void> {
    // Must come before storing: if the lock refuses, this throws and the old choice stays.
    await wakeLock.setEnabled(!isAutomaticLockScreen)
    void tellUnlessKept(this.storage.putBool(LocalStorageKey.isAutomaticLockScreen, isAutomaticLockScreen))
  }

  get appCacheSizeBytes(): number {
    return imageCache.sizeBytes
  }

  getAppCacheSizeText(bytes: number): string {
    const size = (bytes / bytesPerMebibyte).toFixed(1)
    // 1.5 MiB gives "1.5M", but "0.0" is shortened to "0M".
    return `${size === '0.0' ? '0' : size}M`
  }

  cleanAppCache(): Promise<void> {
    return imageCache.clear()
  }
}
