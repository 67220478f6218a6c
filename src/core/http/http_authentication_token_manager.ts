import type { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import type { ITimeService } from '#/core/contract/time_service.ts'
import { HttpSecurityService } from '#/core/http/http_security_service.ts'
import { tellUnlessKept } from '#/core/storage/tell_unless_kept.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'

const keys = {
  token: 'Http.authenticationToken',
  /** Whose token it is. Logins of earlier versions lack it. */
  owner: 'Http.authenticationTokenOwner',
}
const hourMs = 3_600_000
const validMs = 30 * 24 * hourMs
const chinaOffsetMs = 8 * hourMs

/** Names the token too: the process may end between the two writes, and another tab may write in between. */
const ownerOf = (token: string, userId: number) => `${userId} ${token.slice(0, 8)}`

/** Keeps the token on the phone, so that the login outlives the process. */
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
    // Last: by then other tabs know the rest.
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
    // From one user to another: the web pages' cookies go with the first one's token.
    if (token && value) this.authenticationToken.next(undefined)
    this.authenticationToken.next(token)
  }
}
