import { User } from '#/account/model/user.ts'
import type { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import type { IDeviceService } from '#/core/contract/device_service.ts'
import type { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import { toResult } from '#/core/http/to_result.ts'
import { whileWanted } from '#/core/http/while_wanted.ts'
import type { Result } from '#/framework/vq/result.ts'

export interface LoginServices {
  readonly deviceService: IDeviceService
  readonly tokenManager: IHttpAuthenticationTokenManager
  readonly loginManager: IUserLoginManager
}

export interface LoginAttempt<A> {
  /** Is aborted when the login page closes. */
  readonly wanted: AbortSignal
  /** Becomes part of the token. */
  readonly password?: string
  /**
   * Sends the login to the server. The answer may be something else than a user. The requests must end when `signal` is
   * aborted.
   */
  ask(deviceId: string, signal: AbortSignal): Promise<A>
}

/**
 * Every login goes through here. It only counts while its page is open and nobody has logged in or out since it began.
 * So a user who leaves a slow login and logs in to another account stays in that account.
 */
export function attemptLogin<A>(
  services: LoginServices,
  attempt: LoginAttempt<A>,
): Promise<Result<NonNullable<A>>> {
  const { deviceService, tokenManager, loginManager } = services
  const { wanted, password = '', ask } = attempt
  const login = async () => {
    const { answer, token } = await whileWanted(
      async (signal) => {
        const deviceId = await deviceService.getDeviceId()
        const answer = await ask(deviceId, signal)
        const token =
          answer instanceof User &&
          (await tokenManager.createAuthenticationToken(answer.userId, password, deviceId))
        return { answer, token }
      },
      wanted,
      loginManager.untilLoginChanges,
    )
    if (answer instanceof User && token) loginManager.login(answer, token)
    return answer
  }
  return toResult(login())
}
