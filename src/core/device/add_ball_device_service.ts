/*
 * Registers the device id service as a singleton, so that all callers share its one pending
 * promise.
 */
import { IDeviceService } from '#/core/contract/device_service.ts'
import { DeviceService } from '#/core/device/device_service.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { device } from '#/platform/device.ts'

export function addBallDeviceService(container: ObjectContainer): void {
  // The phone is only asked when no id is stored.
  container.registerSingleton(
    IDeviceService,
    (it) => new DeviceService(it.getRequired(IStorage), () => device.getDeviceId()),
  )
}
