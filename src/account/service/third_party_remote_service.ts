import type { AuthCallBackModel } from '#/account/model/auth_call_back_model.ts'
import { User } from '#/account/model/user.ts'
import type { IThirdPartyAuthCallBackService } from '#/account/service/third_party_auth_call_back_service.ts'
import { type LoginManagers, userLogin } from '#/account/service/user_login.ts'
import type { LoginType } from '#/account/type/login_type.ts'
import type { IDeviceService } from '#/core/contract/device_service.ts'
import { HttpResult } from '#/core/http/http_result.ts'
import { fromJsonHttpResult } from '#/core/http/remote_service.ts'
import { toResult } from '#/core/http/to_result.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { withQuery } from '#/framework/vq_http/uri.ts'

export interface ThirdPartyCredentials {
  readonly accessToken?: string
  readonly openId?: string
  readonly appId?: string
  readonly code?: string
  /** The version of the operation that this kind of login needs, where it isn't the first. */
  readonly api?: number
}

/** Logs in with what another app, the carrier or the phone itself vouches for. */
export interface IThirdPartyRemoteService {
  /**
   * Succeeds with nobody logged in when the credentials belong to no account yet: they then go to
   * `IThirdPartyAuthCallBackService`, and the person is asked which account they are for.
   */
  thirdPartyLogin(
    loginType: LoginType,
    credentials: ThirdPartyCredentials,
  ): Promise<Result<User | AuthCallBackModel>>
}
export const IThirdPartyRemoteService = serviceKey<IThirdPartyRemoteService>(
  'account.IThirdPartyRemoteService',
)

/** The server's whole message for credentials that it doesn't know. */
const notBound = '10010'

const toUser = fromJsonHttpResult(User.fromJson)

export class ThirdPartyRemoteService implements IThirdPartyRemoteService {
  private readonly client: HttpClient
  private readonly deviceService: IDeviceService
  private readonly managers: LoginManagers
  private readonly authCallBackService: IThirdPartyAuthCallBackService

  constructor(
    client: HttpClient,
    deviceService: IDeviceService,
    managers: LoginManagers,
    authCallBackService: IThirdPartyAuthCallBackService,
  ) {
    this.client = client
    this.deviceService = deviceService
    this.managers = managers
    this.authCallBackService = authCallBackService
  }

  thirdPartyLogin(
    loginType: LoginType,
    credentials: ThirdPartyCredentials,
  ): Promise<Result<User | AuthCallBackModel>> {
    const login = async () => {
      const { accessToken, openId, appId, code, api } = credentials
      const deviceId = await this.deviceService.getDeviceId()
      const answer = await this.client.postAsJson(
        withQuery('account/authorize', { api }),
        (json) => {
          const { msg, data } = HttpResult.fromJson(json)
          return msg === notBound ? toUnbound(loginType, credentials, data) : toUser(json)
        },
        {
          access_token: accessToken,
          openid: openId,
          deviceid: deviceId,
          appid: appId,
          logintype: loginType,
          Code: code,
        },
      )
      if (answer instanceof User) await userLogin(this.managers, answer, '', deviceId)
      else this.authCallBackService.authCallBackSubject.next(answer)
      return answer
    }
    return toResult(login())
  }
}

/** The server may have exchanged the credentials for others that last longer. */
function toUnbound(
  loginType: LoginType,
  { accessToken, openId, appId }: ThirdPartyCredentials,
  data: unknown,
): AuthCallBackModel {
  const { Access_token, OpenId } = (data ?? {}) as { Access_token?: string; OpenId?: string }
  return { assessToken: Access_token ?? accessToken, openId: OpenId ?? openId, appId, loginType }
}
