import type { IDeviceService } from '#/core/contract/device_service.ts'
import { timeBasedUuid } from '#/core/device/time_based_uuid.ts'
import type { IStorage } from '#/framework/vq/storage.ts'

const storageKey = 'deviceId'

/** Returns undefined or an empty text on phones that have no id. */
export type DeviceIdProvider = () => Promise<string | undefined>

export class DeviceService implements IDeviceService {
  private readonly storage: IStorage
  private readonly provide: DeviceIdProvider
  /** All callers share this promise. Otherwise two first calls could create two ids. */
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
