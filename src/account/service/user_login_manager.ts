import { User } from '#/account/model/user.ts'
import type { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import { Failure, type Result } from '#/framework/vq/result.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

const keys = {
  currentUser: 'Account.currentUser',
  /**
   * The id of the last user with a new account, and whether the account still counts as new. The articles offer new
   * users authors to follow.
   */
  currentUserIsNew: 'currentUserIsNew',
}

/** Why the current user changed. */
export enum UserEvent {
  InitialEvent = 'InitialEvent',
  LoginEvent = 'LoginEvent',
  RefreshUserEvent = 'RefreshUserEvent',
  LogoutEvent = 'LogoutEvent',
}

/** Logs users in and out. Code that only needs the current user takes `ICurrentUserService`. */
export interface IUserLoginManager extends ICurrentUserService {
  readonly user: SeededSubject<User | undefined>
  readonly userEvent: SeededSubject<UserEvent>
  /** Is aborted at the next login or logout. It ends requests whose answers are of no use after that. */
  readonly untilLoginChanges: AbortSignal
  /** The last step of `attemptLogin`. When subscribers are told of the user, the token is already set. */
  login(user: User, token: string): void
  /** Asks the server for the user again: their balance, name and membership. */
  refreshUser(): Promise<Result<User>>
  /** Applies a change that the app itself has made, without asking the server. Does nothing if nobody is logged in. */
  changeUser(change: Partial<Omit<User, 'toJson'>>): void
  logout(): void
  /** Takes over what another tab has stored: a new login, or a logout. */
  followOtherTab(): void
}
export const IUserLoginManager = serviceKey<IUserLoginManager>('account.IUserLoginManager')

export class UserLoginManager implements IUserLoginManager {
  readonly user: SeededSubject<User | undefined>
  readonly userEvent: SeededSubject<UserEvent>
  private readonly logger: ILogger
  private readonly storage: IStorage | undefined
  private readonly tokenManager: IHttpAuthenticationTokenManager
  private readonly fetchUser: () => Promise<Result<User>>
  private loginChange = new AbortController()
  private refreshes = 0
  private answeredRefresh = 0

  constructor(
    logger: ILogger,
    storage: IStorage | undefined,
    tokenManager: IHttpAuthenticationTokenManager,
    fetchUser: () => Promise<Result<User>>,
  ) {
    this.logger = logger
    this.storage = storage
    this.tokenManager = tokenManager
    this.fetchUser = fetchUser
    const user = this.restore()
    this.user = new ValueSubject<User | undefined>(user)
    this.userEvent = new ValueSubject<UserEvent>(user ? UserEvent.LoginEvent : UserEvent.InitialEvent)
  }

  get untilLoginChanges(): AbortSignal {
    return this.loginChange.signal
  }

  login(user: User, token: string): void {
    this.endLogin()
    UmengEventHelper.addEvent(UmengEventType.LOGIN_SUCCESS)
    this.publish(user, UserEvent.LoginEvent)
    this.tokenManager.setAuthenticationToken(token, user.userId)
    if (user.isNew) this.storage?.putString(keys.currentUserIsNew, `${user.userId}-true`)
  }

  async refreshUser(): Promise<Result<User>> {
    const start = this.untilLoginChanges
    const refresh = ++this.refreshes
    const result = await this.fetchUser()
    // The older of two answers may come last. It would undo what the user has bought since.
    if (result instanceof Failure || start.aborted || refresh < this.answeredRefresh) return result
    this.answeredRefresh = refresh
    this.publish(result.data, UserEvent.RefreshUserEvent)
    const { unclaimedToken } = this.tokenManager
    if (unclaimedToken) this.tokenManager.setAuthenticationToken(unclaimedToken, result.data.userId)
    return result
  }

  changeUser(change: Partial<Omit<User, 'toJson'>>): void {
    const user = this.user.value
    if (user) this.publish(Object.assign(new User(), user, change), UserEvent.RefreshUserEvent)
  }

  logout(): void {
    this.forgetUser()
    // The token goes before the user. If the app ends in between, nobody is logged in.
    this.tokenManager.cleanAuthenticationToken()
    this.storage?.remove(keys.currentUser)
  }

  followOtherTab(): void {
    const before = this.tokenManager.authenticationToken.value
    const user = this.restore()
    if (this.tokenManager.authenticationToken.value === before && user?.userId === this.user.value?.userId)
      return
    this.forgetUser()
    if (!user) return
    this.user.next(user)
    this.userEvent.next(UserEvent.LoginEvent)
  }

  private forgetUser(): void {
    this.endLogin()
    this.user.next(undefined)
    this.userEvent.next(UserEvent.LogoutEvent)
  }

  private endLogin(): void {
    this.loginChange.abort()
    this.loginChange = new AbortController()
  }

  /** The stored user, if the stored token belongs to them. */
  private restore(): User | undefined {
    const user = readStoredUser(this.logger, this.storage)
    return this.tokenManager.restoreAuthenticationToken(user?.userId) ? user : undefined
  }

  private publish(user: User, event: UserEvent): void {
    this.user.next(user)
    this.userEvent.next(event)
    this.storage?.put(keys.currentUser, user)
  }
}

function readStoredUser(logger: ILogger, storage: IStorage | undefined): User | undefined {
  try {
    return storage?.get(keys.currentUser, User.fromJson)
  } catch (error) {
    logger.e('The stored user could not be read', error)
    return undefined
  }
}
