import type { AuthCallBackModel } from '#/account/model/auth_call_back_model.ts'
import { User } from '#/account/model/user.ts'
import { attemptLogin, type LoginServices } from '#/account/service/user_login.ts'
import type { BindOrCreateAccountType } from '#/account/type/bind_or_create_account_type.ts'
import { LoginType } from '#/account/type/login_type.ts'
import { withAppToken } from '#/core/http/app_token.ts'
import { HttpResult, HttpResultType } from '#/core/http/http_result.ts'
import { HttpSecurityService } from '#/core/http/http_security_service.ts'
import { fromJsonHttpResult, toAccepted } from '#/core/http/remote_service.ts'
import { toResult, toResultVoid } from '#/core/http/to_result.ts'
import { askWhileWanted } from '#/core/http/while_wanted.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { withQuery } from '#/framework/vq_http/uri.ts'

/** What the server may ask for besides the password, with its message for the user. */
export interface PasswordLoginDemands {
  /** The password is too old and has to be changed. The login may have succeeded all the same. */
  changePassword(message?: string): void
  /** The password alone isn't enough: an SMS code is needed too. */
  messageCode(message?: string): void
}

export interface RegisterOrBind {
  readonly type: BindOrCreateAccountType
  /** The name of the new account. */
  readonly userName: string
  /** Phone number and password of the existing account. Empty for a new account. */
  readonly phone: string
  readonly password: string
}

/**
 * Every login that succeeds is complete: the user is published and their token is set. `wanted` is aborted when the
 * login page closes, which ends the login too.
 */
export interface IAccountRemoteService {
  getUser(): Promise<Result<User>>
  login(
    phone: string,
    password: string,
    demands: PasswordLoginDemands,
    wanted: AbortSignal,
  ): Promise<Result<User>>
  /** Creates an account if the number has none. */
  loginBySms(phone: string, messageCode: string, wanted: AbortSignal): Promise<Result<User>>
  loginSendMessageCode(phone: string, imageCode: string): Promise<Result>
  /** Logs in another device, which shows this ticket as a code to scan. */
  scanLoginConfirm(ticket: string): Promise<Result>
  thirdPartyRegisterOrBind(
    account: AuthCallBackModel,
    choice: RegisterOrBind,
    wanted: AbortSignal,
  ): Promise<Result<User>>
}
export const IAccountRemoteService = serviceKey<IAccountRemoteService>('account.IAccountRemoteService')

const { encrypt } = HttpSecurityService
const toUser = fromJsonHttpResult(User.fromJson)

export class AccountRemoteService implements IAccountRemoteService {
  private readonly client: HttpClient
  private readonly services: LoginServices

  constructor(client: HttpClient, services: LoginServices) {
    this.client = client
    this.services = services
  }

  getUser(): Promise<Result<User>> {
    const address = withAppToken('/Account/GetUserBaseInfo', this.services.tokenManager.unclaimedToken)
    return toResult(askWhileWanted(this.client, (it) => it.getFromJson(address, toUser)))
  }

  login(
    phone: string,
    password: string,
    demands: PasswordLoginDemands,
    wanted: AbortSignal,
  ): Promise<Result<User>> {
    return attemptLogin(this.services, {
      wanted,
      password,
      ask: async (deviceid, signal) => {
        const form = { handset: await encrypt(phone), password: await encrypt(password), deviceid }
        return this.client.until(signal).postAsJson(
          'account/validateuser',
          (json) => {
            const { type, msg } = HttpResult.fromJson(json)
            if (type === HttpResultType.needsmscode) demands.messageCode(msg)
            if (type === HttpResultType.changePwd) demands.changePassword(msg)
            return toUser(json)
          },
          form,
        )
      },
    })
  }

  loginBySms(phone: string, messageCode: string, wanted: AbortSignal): Promise<Result<User>> {
    return attemptLogin(this.services, {
      wanted,
      ask: async (deviceid, signal) => {
        const query = { handset: await encrypt(phone), verifycode: messageCode, deviceid }
        return this.client.until(signal).postAsJson(withQuery('account/loginOrRegBySms', query), toUser)
      },
    })
  }

  loginSendMessageCode(phone: string, imageCode: string): Promise<Result> {
    const send = async (client: HttpClient) => {
      const query = { handset: await encrypt(phone), imgcode: imageCode, api: 2 }
      return client.postAsJson(withQuery('account/sendtelloginmessage', query), HttpResult.fromJson)
    }
    return toResultVoid(askWhileWanted(this.client, send))
  }

  scanLoginConfirm(ticket: string): Promise<Result> {
    return toResultVoid(
      askWhileWanted(this.client, (it) => it.postAsJson('/account/ConfirmLogin', toAccepted, { ticket })),
    )
  }

  thirdPartyRegisterOrBind(
    account: AuthCallBackModel,
    choice: RegisterOrBind,
    wanted: AbortSignal,
  ): Promise<Result<User>> {
    return attemptLogin(this.services, {
      wanted,
      ask: async (deviceid, signal) => {
        const query = account.loginType === LoginType.oneClick ? { api: 2 } : {}
        return this.client.until(signal).postAsJson(withQuery('account/registerbyother', query), toUser, {
          access_token: account.assessToken,
          openid: account.openId,
          deviceid,
          appid: account.appId,
          logintype: account.loginType,
          username: choice.userName,
          handset: choice.phone && (await encrypt(choice.phone)),
          regtype: choice.type,
          password: choice.password && (await encrypt(choice.password)),
        })
      },
    })
  }
}
