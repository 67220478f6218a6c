import { User } from '#/account/model/user.ts'
import type { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

const keys = {
  currentUser: 'Account.currentUser',
  /** The id of the user who was new last, and whether he still is: the articles offer him authors to follow. */
  currentUserIsNew: 'currentUserIsNew',
}

/** Why the current user changed. */
export enum UserEvent {
  InitialEvent = 'InitialEvent',
  LoginEvent = 'LoginEvent',
  RefreshUserEvent = 'RefreshUserEvent',
  LogoutEvent = 'LogoutEvent',
}

/** Logs users in and out. Who only asks for the current one takes `ICurrentUserService`. */
export interface IUserLoginManager extends ICurrentUserService {
  readonly user: SeededSubject<User | undefined>
  readonly userEvent: SeededSubject<UserEvent>
  /** The last step of a login is `userLogin`, which sets the token too. */
  login(user: User): void
  /** Asks the server for the user anew: his balance, his name, his membership. */
  refreshUser(): Promise<Result<User>>
  logout(): void
}
export const IUserLoginManager = serviceKey<IUserLoginManager>('account.IUserLoginManager')

export class UserLoginManager implements IUserLoginManager {
  readonly user: SeededSubject<User | undefined>
  readonly userEvent: SeededSubject<UserEvent>
  private readonly storage: IStorage | undefined
  private readonly fetchUser: () => Promise<Result<User>>
  /** Grows with every login and logout: a refresh that began before it brings nobody back. */
  private changes = 0

  constructor(logger: ILogger, storage: IStorage | undefined, fetchUser: () => Promise<Result<User>>) {
    this.storage = storage
    this.fetchUser = fetchUser
    const stored = readStoredUser(logger, storage)
    this.user = new ValueSubject<User | undefined>(stored)
    this.userEvent = new ValueSubject<UserEvent>(stored ? UserEvent.LoginEvent : UserEvent.InitialEvent)
  }

  login(user: User): void {
    this.changes++
    UmengEventHelper.addEvent(UmengEventType.LOGIN_SUCCESS)
    this.publish(user, UserEvent.LoginEvent)
    if (user.isNew) this.storage?.putString(keys.currentUserIsNew, `${user.userId}-true`)
  }

  async refreshUser(): Promise<Result<User>> {
    const start = this.changes
    const result = await this.fetchUser()
    if (result instanceof Success && start === this.changes) {
      this.publish(result.data, UserEvent.RefreshUserEvent)
    }
    return result
  }

  logout(): void {
    this.changes++
    this.user.next(undefined)
    this.userEvent.next(UserEvent.LogoutEvent)
    this.storage?.remove(keys.currentUser)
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
