import { serviceKey } from '#/framework/vq/object_container.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'

export interface IHttpAuthenticationTokenManager {
  /** Holds nothing, or an absent value, while nobody is logged in. */
  readonly authenticationToken: ValueSubject<string | undefined>
  setAuthenticationToken(token: string): void
  /** Throws, and changes nothing, when the parts are too long for one encrypted block. */
  setAuthenticationTokenFromUserInfo(userId: number, password: string, deviceId: string): void
  /** The token that the line above would publish: for callers that must not fail half way. */
  createAuthenticationToken(userId: number, password: string, deviceId: string): string
  cleanAuthenticationToken(): void
}
export const IHttpAuthenticationTokenManager = serviceKey<IHttpAuthenticationTokenManager>(
  'core.IHttpAuthenticationTokenManager',
)
