import { IThirdPartyAuthCallBackService } from '#/account/service/third_party_auth_call_back_service.ts'
import { IUserLoginManager, UserEvent } from '#/account/service/user_login_manager.ts'
import { ICookieManager } from '#/core/contract/cookie_manager.ts'
import { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'

export const BallAccountApi = {
  /** Keeps user, token and cookies together for the life of the process: one never outlives the others. */
  configure(container: ObjectContainer): void {
    const loginManager = container.getRequired(IUserLoginManager)
    const tokenManager = container.getRequired(IHttpAuthenticationTokenManager)
    const cookieManager = container.getRequired(ICookieManager)
    const { authCallBackSubject } = container.getRequired(IThirdPartyAuthCallBackService)

    // The last run may have ended between storing the one and the other.
    const hasToken = Boolean(tokenManager.authenticationToken.value)
    if (hasToken && !loginManager.user.value) void loginManager.refreshUser()
    if (!hasToken && loginManager.user.value) loginManager.logout()

    tokenManager.authenticationToken.subscribe((token) => {
      if (!token) loginManager.logout()
    })
    loginManager.userEvent.subscribe((event) => {
      if (event === UserEvent.LogoutEvent) {
        tokenManager.cleanAuthenticationToken()
        cookieManager.deleteAllCookie()
      }
      if (event !== UserEvent.RefreshUserEvent) authCallBackSubject.next(undefined)
    })
  },
}
