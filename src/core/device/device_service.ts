import type { IDeviceService } from '#/core/contract/device_service.ts'
import { timeBasedUuid } from '#/core/device/time_based_uuid.ts'
import type { IStorage } from '#/framework/vq/storage.ts'

const storageKey = 'deviceId'

/** Gives nothing, or an empty text, on phones that tell no id. */
export type DeviceIdProvider = () => Promise<string | undefined>

export class DeviceService implements IDeviceService {
  private readonly storage: IStorage
  private readonly provide: DeviceIdProvider
  /** Shared by all callers: two first calls must not end up with two ids. */
  private deviceId: Promise<string> | undefined

  constructor(storage: IStorage, provide: DeviceIdProvider) {
    this.storage = storage
    this.provide = provide
  }

  getDeviceId(): Promise<string> {
    this.deviceId ??= this.obtain().catch((error) => {
      this.deviceId = undefined
      throw error
    })
    return this.deviceId
  }

  private async obtain(): Promise<string> {
    const stored = this.storage.getString(storageKey)
    if (stored) return stored
    const id = (await this.provide()) || timeBasedUuid()
    this.storage.putString(storageKey, id)
    return id
  }
}
