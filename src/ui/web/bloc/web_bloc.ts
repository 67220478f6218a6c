import { Subscription } from 'rxjs'
import type { IAppService } from '#/core/contract/app_service.ts'
import type { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import type { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import { withAppToken } from '#/core/http/app_token.ts'
import { isOrderByGet } from '#/core/http/orders_by_get.ts'
import { isOwnServer } from '#/core/http/server_url.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { EventSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { RouterPageExt } from '#/framework/vq_router2/router_page.ts'
import { Login } from '#/pages/member.ts'
import { Web } from '#/pages/web.ts'
import { webViews } from '#/platform/web_view.ts'
import { isDarkMode } from '#/ui/theme/theme_mode.ts'
import { BallWeb } from '#/ui/web/ball_web.ts'
import { processUrl } from '#/ui/web/bloc/process_url.ts'
import type { AppBarActionModel, UserModel } from '#/ui/web/bloc/web_models.ts'

/**
 * If another address follows within this time, the earlier one was a redirect, and only the last one stays in the
 * history.
 */
const settleMs = 2000
/** If a page asks for a login again within this time after it has got one, its server has refused that login. */
const refusedWithinMs = 10_000
/** A foreign page can't cover itself again within this time. So the user has time to press "back". */
const coverPauseMs = 2000

/**
 * Whether the address may get the user's token. An address that orders something may not: anybody could send the user a
 * link to it.
 */
const mayGetToken = (url: string) => isOwnServer(url) && !isOrderByGet(url)

export interface WebBlocOptions {
  readonly url: string
  /** Whether the page is kept from learning who is logged in. */
  readonly isDisableToken: boolean
  readonly currentUser: ICurrentUserService
  readonly tokenManager: IHttpAuthenticationTokenManager
  readonly followUserService: IFollowUserService
  readonly appService: IAppService
}

/** The state of a web page: its history, the token in its address, and what it has asked the app bar to show. */
export class WebBloc implements IDispose {
  readonly historySubject = new ValueSubject<readonly string[]>([])
  readonly titleSubject = new ValueSubject<string | undefined>()
  readonly actionSubject = new ValueSubject<AppBarActionModel | undefined>()
  readonly userSubject = new ValueSubject<UserModel | undefined>()
  readonly reloadSubject = new EventSubject<boolean>()
  /** The progress in percent. */
  readonly progressSubject = new ValueSubject<number>()
  /** True if the page could not be loaded, or if nothing has come for too long. */
  readonly failedSubject = new ValueSubject(false)
  readonly scrollSubject = new ValueSubject<number>()
  readonly noAppBarSubject = new ValueSubject<boolean>()
  readonly statusBarSubject = new ValueSubject<boolean>()
  readonly disableGesturePopSubject = new ValueSubject<boolean>()
  readonly immediateCloseSubject = new ValueSubject<boolean>()
  readonly screenshotSubject = new ValueSubject<boolean>()
  /** Identifies the page among the floating windows. */
  readonly route: string

  private readonly options: WebBlocOptions
  private readonly subscriptions = new Subscription()
  /** This many addresses at the start of the history are final. A redirect can only replace later ones. */
  private historySettledLength = 0
  private settleTimer: ReturnType<typeof setTimeout> | undefined
  private token: string | undefined
  private login: Promise<void> | undefined
  private lastCoverTime = 0
  private lastLoginReload = { address: '', token: '', time: 0 }

  constructor(options: WebBlocOptions) {
    this.options = options
    this.route = RouterPageExt.route(new Web({ url: options.url }))
    const { appService } = options
    this.tryAddToHistory(
      processUrl(options.url, {
        _t: Date.now(),
        cf: router.isCanPop ? 'app' : undefined,
        isDark: isDarkMode.value ? '1' : undefined,
        webversion: '2',
        fromKind: '1',
        version: appService.versionName,
        MarketName: appService.channel,
      }),
    )
    if (!options.isDisableToken) {
      const { authenticationToken } = options.tokenManager
      this.subscriptions.add(authenticationToken.subscribe((token) => void this.followToken(token)))
    }
    this.subscriptions.add(
      this.userSubject.subscribe((user) => {
        if (!user) return
        const kind = FollowedUserType.prospect
        options.followUserService.setFollowUser({ userId: user.id, isFollowed: user.isFollowed, kind })
      }),
    )
  }

  /** The address that the web view has to load now. */
  get currentUrl(): string {
    const last = this.historySubject.value.at(-1)!
    return this.canAddTokenUrl(last) ?? last
  }

  /** The address with the user's token. Undefined if it already has one or must not get one. */
  canAddTokenUrl(url: string): string | undefined {
    const token = this.options.tokenManager.authenticationToken.value
    if (this.options.isDisableToken || !token || !mayGetToken(url)) return undefined
    return new URL(url).searchParams.has('app_token') ? undefined : withAppToken(url, token)
  }

  tryAddToHistory(url: string): void {
    const history = this.historySubject.value
    if (url === history.at(-1)) return
    this.historySubject.next([...history, url])
    clearTimeout(this.settleTimer)
    this.settleTimer = setTimeout(() => this.settleHistory(), settleMs)
  }

  /** Goes one step back and returns the address to show. Returns undefined if there is no earlier one. */
  goBack(): string | undefined {
    const history = this.historySubject.value.slice(0, -1)
    if (history.length === 0) return undefined
    this.historySubject.next(history)
    this.historySettledLength = Math.min(this.historySettledLength, history.length)
    return history.at(-1)
  }

  setProgress(progress: number): void {
    this.progressSubject.next(progress)
  }

  /** Whether a foreign page may cover itself with something now. */
  takeTurnToCover(): boolean {
    const isDue = Date.now() - this.lastCoverTime >= coverPauseMs
    if (isDue) this.lastCoverTime = Date.now()
    return isDue
  }

  /** Call it when the picture of the page has been taken. */
  setIsOnScreenshot(): void {
    this.screenshotSubject.next(false)
  }

  /** The page asks for a login. After the login it is loaded again. */
  onLogin(): Promise<void> {
    this.login ??= this.logInAndReload().finally(() => {
      this.login = undefined
    })
    return this.login
  }

  dispose(): void {
    clearTimeout(this.settleTimer)
    this.historySubject.close()
    this.titleSubject.close()
    this.actionSubject.close()
    this.userSubject.close()
    this.reloadSubject.close()
    this.progressSubject.close()
    this.failedSubject.close()
    this.scrollSubject.close()
    this.noAppBarSubject.close()
    this.statusBarSubject.close()
    this.disableGesturePopSubject.close()
    this.immediateCloseSubject.close()
    this.screenshotSubject.close()
    this.subscriptions.unsubscribe()
  }

  private settleHistory(): void {
    const history = this.historySubject.value
    const settled = [
      ...history.slice(0, Math.min(this.historySettledLength, history.length - 1)),
      history.at(-1)!,
    ]
    this.historySettledLength = settled.length
    this.historySubject.next(settled)
  }

  /** Updates the token in all addresses of the history. A logout removes it from them. */
  private async followToken(token: string | undefined): Promise<void> {
    const isLogout = !token && this.token !== undefined
    this.token = token
    this.historySubject.next(
      this.historySubject.value.map((url) => (token && !mayGetToken(url) ? url : withAppToken(url, token))),
    )
    if (isLogout) await this.reloadWithoutCookies()
  }

  /**
   * Undefined if nobody is logged in. Checks the token too: when a server refuses it, the token is removed at once, but
   * the user a moment later.
   */
  private get currentToken(): string | undefined {
    const { currentUser, tokenManager } = this.options
    return currentUser.user.value && tokenManager.authenticationToken.value
  }

  private async logInAndReload(): Promise<void> {
    const address = withAppToken(this.currentUrl)
    const last = this.lastLoginReload
    const isRefused = address === last.address && Date.now() - last.time < refusedWithinMs
    if (isRefused) await BallWeb.onRefreshUser?.()
    if (!this.currentToken) await router.navigate(new Login())
    const token = this.currentToken
    if (!token || this.reloadSubject.closed) return
    // With the same token, the server would refuse the page again and again.
    if (isRefused && token === last.token) return
    await this.reloadWithoutCookies()
    this.lastLoginReload = { address, token, time: Date.now() }
  }

  private async reloadWithoutCookies(): Promise<void> {
    try {
      await webViews.clearCookies()
    } finally {
      this.reloadSubject.next(true)
    }
  }
}
