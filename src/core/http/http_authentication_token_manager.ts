import type { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import type { ITimeService } from '#/core/contract/time_service.ts'
import { HttpSecurityService } from '#/core/http/http_security_service.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'

const storageKey = 'Http.authenticationToken'
const hourMs = 3_600_000
const validMs = 30 * 24 * hourMs
const chinaOffsetMs = 8 * hourMs

/** Keeps the token on the phone, so that the login outlives the process. */
export class HttpAuthenticationTokenManager implements IHttpAuthenticationTokenManager {
  readonly authenticationToken: ValueSubject<string | undefined>
  private readonly storage: IStorage | undefined
  private readonly timeService: ITimeService

  constructor(storage: IStorage | undefined, timeService: ITimeService) {
    this.storage = storage
    this.timeService = timeService
    const token = storage?.getString(storageKey)
    this.authenticationToken = token ? new ValueSubject<string | undefined>(token) : new ValueSubject()
  }

  createAuthenticationToken(userId: number, password: string, deviceId: string): Promise<string> {
    const expiry = new Date(this.timeService.now().getTime() + validMs + chinaOffsetMs)
    const digits = expiry.toISOString().replace(/\D/g, '').slice(0, 'yyyyMMddHHmmss'.length)
    return HttpSecurityService.encrypt([userId, deviceId, password, digits].join('|'))
  }

  setAuthenticationToken(token: string): void {
    this.storage?.putString(storageKey, token)
    this.authenticationToken.next(token)
  }

  cleanAuthenticationToken(): void {
    if (this.authenticationToken.value === undefined) return
    this.storage?.remove(storageKey)
    this.authenticationToken.next(undefined)
  }
}
