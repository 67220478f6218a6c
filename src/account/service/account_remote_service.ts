import type { AuthCallBackModel } from '#/account/model/auth_call_back_model.ts'
import { User } from '#/account/model/user.ts'
import { type LoginManagers, userLogin } from '#/account/service/user_login.ts'
import type { BindOrCreateAccountType } from '#/account/type/bind_or_create_account_type.ts'
import { LoginType } from '#/account/type/login_type.ts'
import type { IDeviceService } from '#/core/contract/device_service.ts'
import { HttpResult, HttpResultType } from '#/core/http/http_result.ts'
import { HttpSecurityService } from '#/core/http/http_security_service.ts'
import { fromJsonHttpResult } from '#/core/http/remote_service.ts'
import { toResult } from '#/core/http/to_result.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { withQuery } from '#/framework/vq_http/uri.ts'

/** What the server asks for besides the password, with its message for the user. */
export interface PasswordLoginDemands {
  /** The login has worked, if it has, but the password is too old. */
  changePassword(message?: string): void
  /** The password alone isn't enough. */
  messageCode(message?: string): void
}

export interface RegisterOrBind {
  readonly type: BindOrCreateAccountType
  /** Of the new account. */
  readonly userName: string
  /** Phone and password of the account that exists, else empty. */
  readonly phone: string
  readonly password: string
}

/** Every login that succeeds is complete: the user is published and his token set. */
export interface IAccountRemoteService {
  getUser(): Promise<Result<User>>
  login(phone: string, password: string, demands: PasswordLoginDemands): Promise<Result<User>>
  /** Makes an account for a number that has none. */
  loginBySms(phone: string, messageCode: string): Promise<Result<User>>
  loginSendMessageCode(phone: string, imageCode: string): Promise<Result<HttpResult>>
  /** Lets another device in that shows this ticket. */
  scanLoginConfirm(ticket: string): Promise<Result<HttpResult>>
  thirdPartyRegisterOrBind(account: AuthCallBackModel, choice: RegisterOrBind): Promise<Result<User>>
}
export const IAccountRemoteService = serviceKey<IAccountRemoteService>('account.IAccountRemoteService')

const { encrypt } = HttpSecurityService
const toUser = fromJsonHttpResult(User.fromJson)

export class AccountRemoteService implements IAccountRemoteService {
  private readonly client: HttpClient
  private readonly deviceService: IDeviceService
  private readonly managers: LoginManagers

  constructor(client: HttpClient, deviceService: IDeviceService, managers: LoginManagers) {
    this.client = client
    this.deviceService = deviceService
    this.managers = managers
  }

  getUser(): Promise<Result<User>> {
    return toResult(this.client.getFromJson('/Account/GetUserBaseInfo', toUser))
  }

  login(phone: string, password: string, demands: PasswordLoginDemands): Promise<Result<User>> {
    return this.loginWith(password, async (deviceid) => {
      const form = { handset: await encrypt(phone), password: await encrypt(password), deviceid }
      return this.client.postAsJson(
        'account/validateuser',
        (json) => {
          const { type, msg } = HttpResult.fromJson(json)
          if (type === HttpResultType.needsmscode) demands.messageCode(msg)
          if (type === HttpResultType.changePwd) demands.changePassword(msg)
          return toUser(json)
        },
        form,
      )
    })
  }

  loginBySms(phone: string, messageCode: string): Promise<Result<User>> {
    return this.loginWith('', async (deviceid) => {
      const query = { handset: await encrypt(phone), verifycode: messageCode, deviceid }
      return this.client.postAsJson(withQuery('account/loginOrRegBySms', query), toUser)
    })
  }

  loginSendMessageCode(phone: string, imageCode: string): Promise<Result<HttpResult>> {
    const send = async () => {
      const query = { handset: await encrypt(phone), imgcode: imageCode, api: 2 }
      return this.client.postAsJson(withQuery('account/sendtelloginmessage', query), HttpResult.fromJson)
    }
    return toResult(send())
  }

  scanLoginConfirm(ticket: string): Promise<Result<HttpResult>> {
    return toResult(this.client.postAsJson('/account/ConfirmLogin', HttpResult.fromJson, { ticket }))
  }

  thirdPartyRegisterOrBind(account: AuthCallBackModel, choice: RegisterOrBind): Promise<Result<User>> {
    return this.loginWith('', async (deviceid) => {
      const query = account.loginType === LoginType.oneClick ? { api: 2 } : {}
      return this.client.postAsJson(withQuery('account/registerbyother', query), toUser, {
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
    })
  }

  /** `password` becomes part of the token. */
  private loginWith(password: string, request: (deviceId: string) => Promise<User>): Promise<Result<User>> {
    const login = async () => {
      const deviceId = await this.deviceService.getDeviceId()
      const user = await request(deviceId)
      await userLogin(this.managers, user, password, deviceId)
      return user
    }
    return toResult(login())
  }
}
