import { serviceKey } from '#/framework/vq/object_container.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'

export interface IHttpAuthenticationTokenManager {
  /** The token of the logged-in user. Undefined or without a value while nobody is logged in. */
  readonly authenticationToken: ValueSubject<string | undefined>
  /**
   * A stored token whose owner the phone doesn't know. Only the request that asks the server for the owner carries it.
   * When the owner is known, the token is set as after a login.
   */
  readonly unclaimedToken: string | undefined
  /**
   * Creates the token of a new login. The password is empty if the user logged in without one. Fails if the parts are
   * too long to be encrypted. So await it first, and then publish the user and set the token together.
   */
  createAuthenticationToken(userId: number, password: string, deviceId: string): Promise<string>
  setAuthenticationToken(token: string, userId: number): void
  /** Uses the stored token if it belongs to this user. Returns whether it does. */
  restoreAuthenticationToken(userId: number | undefined): boolean
  cleanAuthenticationToken(): void
  /**
   * Calls `hear` when somebody has logged in or out in another tab, or when the phone's store reports an earlier login
   * late.
   */
  onChangeElsewhere(hear: () => void): void
}
export const IHttpAuthenticationTokenManager = serviceKey<IHttpAuthenticationTokenManager>(
  'core.IHttpAuthenticationTokenManager',
)
