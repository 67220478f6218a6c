import type { Observable } from 'rxjs'
import type { SportsType } from '#/core/type/sports_type.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'

export interface IPushService {
  /** The phone's push client id; nothing until the push SDK has given one. */
  readonly pushToken: string | undefined
  readonly pushTokenController: ValueSubject<string>
  /** The servers' id for the notifications of this device: not the id of the user who is logged in. */
  appUserId: number | undefined
  /** The locations to open for tapped notifications. One that nobody hears waits for the next listener. */
  readonly notificationRoutes: Observable<string>
  setupPush(): Promise<void>
}
export const IPushService = serviceKey<IPushService>('core.IPushService')

/** What of a followed match is worth a notification. */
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
  /** The sport that the settings are for: only once the device has an app-user id. */
  readonly sport?: SportsType
}

export interface IPushRemoteService {
  /** Gives the app-user id. */
  registerGetuiPush(clientId: string): Promise<Result<number>>
  /** Which notifications the device gets. Gives the app-user id. */
  setMatchPush(push: MatchPush): Promise<Result<number>>
  connectGetuiToCurrentUser(clientId: string): Promise<Result>
}
export const IPushRemoteService = serviceKey<IPushRemoteService>('core.IPushRemoteService')
