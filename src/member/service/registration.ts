import type { AuthCallBackModel } from '#/account/model/auth_call_back_model.ts'
import { User } from '#/account/model/user.ts'
import type { IAccountRemoteService, RegisterOrBind } from '#/account/service/account_remote_service.ts'
import type { IThirdPartyRemoteService } from '#/account/service/third_party_remote_service.ts'
import { isRefusal } from '#/core/http/to_result.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'

/**
 * Finds an account for a login with another app. If an attempt gets no answer, the account may exist all the same. The
 * next attempt then logs in to it: a second account would keep the first one out of reach.
 */
export class Registration {
  private readonly accountRemote: IAccountRemoteService
  private readonly thirdPartyRemote: IThirdPartyRemoteService
  private readonly account: AuthCallBackModel
  private isUnanswered = false

  constructor(
    accountRemote: IAccountRemoteService,
    thirdPartyRemote: IThirdPartyRemoteService,
    account: AuthCallBackModel,
  ) {
    this.accountRemote = accountRemote
    this.thirdPartyRemote = thirdPartyRemote
    this.account = account
  }

  /** Returns undefined if the credentials are used up, so that only a new login can tell whether the account exists. */
  async attempt(choice: RegisterOrBind, wanted: AbortSignal): Promise<Result<User> | undefined> {
    if (this.isUnanswered) {
      const login = await this.thirdPartyRemote.loginIfBound(this.account, wanted)
      if (login instanceof Failure) return isRefusal(login) ? undefined : login
      if (login.data instanceof User) return new Success(login.data)
    }
    const result = await this.accountRemote.thirdPartyRegisterOrBind(this.account, choice, wanted)
    this.isUnanswered = result instanceof Failure && !isRefusal(result)
    return result
  }
}
