import { serviceKey } from '#/framework/vq/object_container.ts'

export interface IDeviceService {
  /** The same for the life of the installation. */
  getDeviceId(): Promise<string>
}
export const IDeviceService = serviceKey<IDeviceService>('core.IDeviceService')
