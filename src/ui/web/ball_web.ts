import { buildSettings } from '#/core/config/build_settings.ts'
import type { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'
import { webViews } from '#/platform/web_view.ts'

/** What the web pages' calls need of other areas, which fill it at the start. An empty slot makes its calls do nothing. */
export const BallWeb = {
  /** Hosts beside the app's own servers whose pages may call everything, by HTTPS only. */
  trustedHosts: buildSettings.trustedWebHosts as readonly string[],
  onLogout: undefined as (() => void) | undefined,
  onRefreshUser: undefined as (() => Promise<unknown>) | undefined,
  getFollowedMatchIds: undefined as ((sport: SportsType) => ValueSubject<readonly number[]>) | undefined,
  onFollowMatch: undefined as ((sport: SportsType, scheduleId: number) => Promise<unknown>) | undefined,
  onUnfollowMatch: undefined as ((sport: SportsType, scheduleId: number) => Promise<unknown>) | undefined,

  /** Web pages forget the user as soon as the app does. */
  configure(tokenManager: IHttpAuthenticationTokenManager): void {
    tokenManager.authenticationToken.subscribe((token) => {
      if (!token) void webViews.clearCookies()
    })
  },
}
