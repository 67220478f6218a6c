import type { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import type { ITimeService } from '#/core/contract/time_service.ts'
import { HttpSecurityService } from '#/core/http/http_security_service.ts'
import { tellUnlessKept } from '#/core/storage/tell_unless_kept.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'

const keys = {
  token: 'Http.authenticationToken',
  /** The user to whom the token belongs. Older versions of the app didn't store it. */
  owner: 'Http.authenticationTokenOwner',
}
const hourMs = 3_600_000
const validMs = 30 * 24 * hourMs
const chinaOffsetMs = 8 * hourMs

/**
 * The stored text contains the beginning of the token. So a text and a token that don't belong together are noticed:
 * the app may close between the two writes, or another tab may write in between.
 */
const ownerOf = (token: string, userId: number) => `${userId} ${token.slice(0, 8)}`

/** Keeps the login's token. The phone stores it, so that the user stays logged in after a restart. */
export class HttpAuthenticationTokenManager implements IHttpAuthenticationTokenManager {
  readonly authenticationToken = new ValueSubject<string | undefined>()
  unclaimedToken: string | undefined
  private readonly storage: IStorage | undefined
  private readonly timeService: ITimeService

  constructor(storage: IStorage | undefined, timeService: ITimeService) {
    this.storage = storage
    this.timeService = timeService
    this.unclaimedToken = storage?.getString(keys.token) || undefined
  }

  createAuthenticationToken(userId: number, password: string, deviceId: string): Promise<string> {
    const expiry = new Date(this.timeService.now().getTime() + validMs + chinaOffsetMs)
    const digits = expiry.toISOString().replace(/\D/g, '').slice(0, 'yyyyMMddHHmmss'.length)
    return HttpSecurityService.encrypt([userId, deviceId, password, digits].join('|'))
  }

  setAuthenticationToken(token: string, userId: number): void {
    this.storage?.putString(keys.owner, ownerOf(token, userId))
    // The token is written last, because other tabs react to it and need the other value then.
    if (this.storage) void tellUnlessKept(this.storage.putString(keys.token, token))
    this.unclaimedToken = undefined
    this.authenticationToken.next(token)
  }

  restoreAuthenticationToken(userId: number | undefined): boolean {
    const token = this.storage?.getString(keys.token) || undefined
    const owner = this.storage?.getString(keys.owner)
    const isOwn =
      token !== undefined && userId !== undefined && (owner === undefined || owner === ownerOf(token, userId))
    if (isOwn && owner === undefined) this.storage?.putString(keys.owner, ownerOf(token, userId))
    this.unclaimedToken = isOwn ? undefined : token
    this.publish(isOwn ? token : undefined)
    return isOwn
  }

  cleanAuthenticationToken(): void {
    if (this.unclaimedToken === undefined && this.authenticationToken.value === undefined) return
    this.storage?.remove(keys.token)
    this.storage?.remove(keys.owner)
    this.unclaimedToken = undefined
    this.publish(undefined)
  }

  onChangeElsewhere(hear: () => void): void {
    this.storage?.onChangeElsewhere(keys.token, hear)
  }

  private publish(token: string | undefined): void {
    const { value } = this.authenticationToken
    if (token === value) return
    // When another user follows at once, this first tells that the former one has logged out. The web pages' cookies
    // are deleted then.
    if (token && value) this.authenticationToken.next(undefined)
    this.authenticationToken.next(token)
  }
}
