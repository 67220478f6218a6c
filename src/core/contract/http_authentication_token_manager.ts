import { serviceKey } from '#/framework/vq/object_container.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'

export interface IHttpAuthenticationTokenManager {
  /** Holds nothing, or an absent value, while nobody is logged in. */
  readonly authenticationToken: ValueSubject<string | undefined>
  /**
   * A stored token of which the phone doesn't know whose it is. Only the question for its user carries it; once he is
   * known it is set like that of a login.
   */
  readonly unclaimedToken: string | undefined
  /**
   * Makes the token of a login; the password is empty for every login without one. Fails when the parts are too long
   * for one encrypted block, so wait for it first, then publish the user and set the token in one go.
   */
  createAuthenticationToken(userId: number, password: string, deviceId: string): Promise<string>
  setAuthenticationToken(token: string, userId: number): void
  /** Takes the stored token into use if it belongs to this user, and says whether it does. */
  restoreAuthenticationToken(userId: number | undefined): boolean
  cleanAuthenticationToken(): void
  /** Hears when another tab has logged somebody in or out, or when the phone tells late of an earlier login. */
  onChangeElsewhere(hear: () => void): void
}
export const IHttpAuthenticationTokenManager = serviceKey<IHttpAuthenticationTokenManager>(
  'core.IHttpAuthenticationTokenManager',
)
