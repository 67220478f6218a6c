import type { User } from '#/account/model/user.ts'
import type { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import type { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'

export interface LoginManagers {
  readonly tokenManager: IHttpAuthenticationTokenManager
  readonly loginManager: IUserLoginManager
}

/**
 * Ends every login. Whoever hears of the user already finds his token; when no token can be made, nobody is logged in
 * and this throws.
 */
export async function userLogin(
  { tokenManager, loginManager }: LoginManagers,
  user: User,
  password: string,
  deviceId: string,
): Promise<void> {
  const token = await tokenManager.createAuthenticationToken(user.userId, password, deviceId)
  loginManager.login(user)
  tokenManager.setAuthenticationToken(token)
}
