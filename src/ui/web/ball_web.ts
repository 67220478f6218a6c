import { buildSettings } from '#/core/config/build_settings.ts'
import type { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'
import { webViews } from '#/platform/web_view.ts'

/**
 * The functions of other areas that web pages can call. The areas set them when the app starts. A call to a missing
 * function does nothing.
 */
export const BallWeb = {
  /** Hosts whose pages may call everything, besides the app's own servers. They must use HTTPS. */
  trustedHosts: buildSettings.trustedWebHosts as readonly string[],
  onLogout: undefined as (() => void) | undefined,
  onRefreshUser: undefined as (() => Promise<unknown>) | undefined,
  getFollowedMatchIds: undefined as ((sport: SportsType) => ValueSubject<readonly number[]>) | undefined,
  onFollowMatch: undefined as ((sport: SportsType, scheduleId: number) => Promise<unknown>) | undefined,
  onUnfollowMatch: undefined as ((sport: SportsType, scheduleId: number) => Promise<unknown>) | undefined,

  /** Logs the user out of all web pages when the app ends the login. */
  configure(tokenManager: IHttpAuthenticationTokenManager): void {
    tokenManager.authenticationToken.subscribe((token) => {
      if (!token) void webViews.clearCookies()
    })
  },
}
