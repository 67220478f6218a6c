import { serviceKey } from '#/framework/vq/object_container.ts'

export interface IDeviceService {
  /** The id stays the same as long as the app is installed. */
  getDeviceId(): Promise<string>
}
export const IDeviceService = serviceKey<IDeviceService>('core.IDeviceService')
