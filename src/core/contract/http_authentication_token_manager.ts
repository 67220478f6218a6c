import { serviceKey } from '#/framework/vq/object_container.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'

export interface IHttpAuthenticationTokenManager {
  /** Holds nothing, or an absent value, while nobody is logged in. */
  readonly authenticationToken: ValueSubject<string | undefined>
  /**
   * Makes the token of a login; the password is empty for every login without one. Fails when the parts are too long
   * for one encrypted block, so wait for it first, then publish the user and set the token in one go.
   */
  createAuthenticationToken(userId: number, password: string, deviceId: string): Promise<string>
  setAuthenticationToken(token: string): void
  cleanAuthenticationToken(): void
}
export const IHttpAuthenticationTokenManager = serviceKey<IHttpAuthenticationTokenManager>(
  'core.IHttpAuthenticationTokenManager',
)
