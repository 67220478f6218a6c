import type { ITimeService } from '#/core/contract/time_service.ts'

export class TimeService implements ITimeService {
  /** How far the servers' clock is ahead of the phone's clock. */
  private offsetMs = 0

  now(): Date {
    return new Date(Date.now() + this.offsetMs)
  }

  setServerTime(serverTime: Date): void {
    this.offsetMs = serverTime.getTime() - Date.now()
  }
}
