import type { Observable } from 'rxjs'
import type { SportsType } from '#/core/type/sports_type.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'

export interface IPushService {
  /** The phone's id at the push service. Undefined until the push SDK has provided it. */
  readonly pushToken: string | undefined
  readonly pushTokenController: ValueSubject<string>
  /** The id under which the servers know this device for notifications. It isn't the id of the logged-in user. */
  appUserId: number | undefined
  /**
   * The locations that tapped notifications should open. If nobody listens, the last one waits for the next listener.
   */
  readonly notificationRoutes: Observable<string>
  setupPush(): Promise<void>
}
export const IPushService = serviceKey<IPushService>('core.IPushService')

/** The events of a followed match for which there are notifications. */
export enum PushSendType {
  matchStart = '0',
  goal = '1',
  halfOrEnd = '2',
  redCard = '3',
}

export interface MatchPush {
  /** `IPushService.pushToken` */
  readonly pushToken: string | undefined
  readonly isNeedPush: boolean
  readonly sendTypes: readonly PushSendType[]
  /** The sport to which the settings apply. It is only sent if the device already has an `appUserId`. */
  readonly sport?: SportsType
}

export interface IPushRemoteService {
  /** Returns the `appUserId`. */
  registerGetuiPush(clientId: string): Promise<Result<number>>
  /** Sets which notifications the device gets. Returns the `appUserId`. */
  setMatchPush(push: MatchPush): Promise<Result<number>>
  connectGetuiToCurrentUser(clientId: string): Promise<Result>
}
export const IPushRemoteService = serviceKey<IPushRemoteService>('core.IPushRemoteService')
