import { serviceKey } from '#/framework/vq/object_container.ts'

export interface ITimeService {
  /** The time as the servers see it; the phone's own until the first reply. */
  now(): Date
  setServerTime(serverTime: Date): void
}
export const ITimeService = serviceKey<ITimeService>('core.ITimeService')
