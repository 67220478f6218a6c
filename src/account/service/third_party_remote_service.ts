import type { AuthCallBackModel } from '#/account/model/auth_call_back_model.ts'
import { User } from '#/account/model/user.ts'
import type { IThirdPartyAuthCallBackService } from '#/account/service/third_party_auth_call_back_service.ts'
import { attemptLogin, type LoginServices } from '#/account/service/user_login.ts'
import { LoginType } from '#/account/type/login_type.ts'
import { HttpResult } from '#/core/http/http_result.ts'
import { fromJsonHttpResult } from '#/core/http/remote_service.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { withQuery } from '#/framework/vq_http/uri.ts'

export interface ThirdPartyCredentials {
  readonly accessToken?: string
  readonly openId?: string
  readonly appId?: string
  readonly code?: string
  /** The version of the server's operation that this kind of login needs. Absent for the first version. */
  readonly api?: number
}

/** Logs in with credentials from another app, from the carrier or from the phone itself. */
export interface IThirdPartyRemoteService {
  /**
   * The server may not know the credentials yet. Then this succeeds although nobody is logged in: the credentials go to
   * `IThirdPartyAuthCallBackService`, and the user is asked which account they are for.
   */
  thirdPartyLogin(
    loginType: LoginType,
    credentials: ThirdPartyCredentials,
    /** Is aborted when the login page closes, which ends the login too. */
    wanted: AbortSignal,
  ): Promise<Result<User | AuthCallBackModel>>
  /**
   * Logs in with credentials that belonged to no account before, in case an account was created for them since. Returns
   * the credentials if they still belong to none.
   */
  loginIfBound(account: AuthCallBackModel, wanted: AbortSignal): Promise<Result<User | AuthCallBackModel>>
}
export const IThirdPartyRemoteService = serviceKey<IThirdPartyRemoteService>(
  'account.IThirdPartyRemoteService',
)

/** The whole message with which the server answers credentials that it doesn't know. */
const notBound = '10010'

const toUser = fromJsonHttpResult(User.fromJson)

export class ThirdPartyRemoteService implements IThirdPartyRemoteService {
  private readonly client: HttpClient
  private readonly services: LoginServices
  private readonly authCallBackService: IThirdPartyAuthCallBackService

  constructor(
    client: HttpClient,
    services: LoginServices,
    authCallBackService: IThirdPartyAuthCallBackService,
  ) {
    this.client = client
    this.services = services
    this.authCallBackService = authCallBackService
  }

  async thirdPartyLogin(
    loginType: LoginType,
    credentials: ThirdPartyCredentials,
    wanted: AbortSignal,
  ): Promise<Result<User | AuthCallBackModel>> {
    const result = await this.authorize(loginType, credentials, wanted)
    if (result instanceof Success && !(result.data instanceof User)) {
      this.authCallBackService.authCallBackSubject.next(result.data)
    }
    return result
  }

  loginIfBound({ loginType, assessToken, openId, appId }: AuthCallBackModel, wanted: AbortSignal) {
    const api = loginType === LoginType.oneClick ? 2 : undefined
    return this.authorize(loginType, { accessToken: assessToken, openId, appId, api }, wanted)
  }

  private authorize(
    loginType: LoginType,
    credentials: ThirdPartyCredentials,
    wanted: AbortSignal,
  ): Promise<Result<User | AuthCallBackModel>> {
    const { accessToken, openId, appId, code, api } = credentials
    return attemptLogin(this.services, {
      wanted,
      ask: (deviceid, signal) =>
        this.client.until(signal).postAsJson<unknown, User | AuthCallBackModel>(
          withQuery('account/authorize', { api }),
          (json) => {
            const { msg, data } = HttpResult.fromJson(json)
            return msg === notBound ? toUnbound(loginType, credentials, data) : toUser(json)
          },
          {
            access_token: accessToken,
            openid: openId,
            deviceid,
            appid: appId,
            logintype: loginType,
            Code: code,
          },
        ),
    })
  }
}

/** The server may have exchanged the credentials for others that are valid longer. */
function toUnbound(
  loginType: LoginType,
  { accessToken, openId, appId }: ThirdPartyCredentials,
  data: unknown,
): AuthCallBackModel {
  const { Access_token, OpenId } = (data ?? {}) as { Access_token?: string; OpenId?: string }
  return { assessToken: Access_token ?? accessToken, openId: OpenId ?? openId, appId, loginType }
}
