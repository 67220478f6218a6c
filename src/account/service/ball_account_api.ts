import { accountTexts } from '#/account/intl/account_texts.ts'
import { IThirdPartyAuthCallBackService } from '#/account/service/third_party_auth_call_back_service.ts'
import { IUserLoginManager, UserEvent } from '#/account/service/user_login_manager.ts'
import { ICookieManager } from '#/core/contract/cookie_manager.ts'
import { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import { IToastService, ToastGravity } from '#/core/contract/toast_service.ts'
import { loadUntilKnown } from '#/core/http/load_until_known.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { Success } from '#/framework/vq/result.ts'

export const BallAccountApi = {
  /** Keeps user, token and cookies together as long as the app runs: when one of them ends, so do the others. */
  configure(container: ObjectContainer): void {
    const loginManager = container.getRequired(IUserLoginManager)
    const tokenManager = container.getRequired(IHttpAuthenticationTokenManager)
    const cookieManager = container.getRequired(ICookieManager)
    const { authCallBackSubject } = container.getRequired(IThirdPartyAuthCallBackService)

    const findUserOfToken = () => {
      if (!tokenManager.unclaimedToken) return
      const ask = async () => (tokenManager.unclaimedToken ? loginManager.refreshUser() : new Success())
      void loadUntilKnown<unknown>(ask, () => {})
    }
    // The last run may have ended when only the user or only the token was stored.
    findUserOfToken()
    tokenManager.onChangeElsewhere(() => {
      loginManager.followOtherTab()
      findUserOfToken()
    })

    const { authenticationToken } = tokenManager
    authenticationToken.subscribe(() => {
      if (authenticationToken.value || !loginManager.user.value) return
      // A server has ended the login. Logging out also closes the user's pages.
      loginManager.logout()
      container
        .getRequired(IToastService)
        .show(currentTexts(accountTexts).loginEnded, { gravity: ToastGravity.CENTER })
    })
    loginManager.userEvent.subscribe((event) => {
      if (event === UserEvent.LogoutEvent) cookieManager.deleteAllCookie()
      if (event !== UserEvent.RefreshUserEvent) authCallBackSubject.next(undefined)
    })
  },
}
