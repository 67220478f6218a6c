import { serviceKey } from '#/framework/vq/object_container.ts'

export interface ITimeService {
  /** The time by the servers' clock. Until the first reply has come, it is the phone's time. */
  now(): Date
  setServerTime(serverTime: Date): void
}
export const ITimeService = serviceKey<ITimeService>('core.ITimeService')
