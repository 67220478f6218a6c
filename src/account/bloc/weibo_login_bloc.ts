/*
 * Logs in through Weibo: the app key and scopes go into both the registration and the login
 * request, and each response becomes either credentials or a failure.
 */
import { type SocialAnswer, SocialLoginBloc } from '#/account/bloc/social_login_bloc.ts'
import { LoginType } from '#/account/type/login_type.ts'
import { buildSettings } from '#/core/config/build_settings.ts'
import { Failure } from '#/framework/vq/result.ts'
import { weibo } from '#/platform/social_apps.ts'

const appKey = buildSettings.weiboAppId
const scopes = ['all']

export class WeiboLoginBloc extends SocialLoginBloc {
  protected readonly loginType = LoginType.weibo

  protected register(): Promise<void> {
    return weibo.registerApp({ appKey, redirectUrl: buildSettings.weiboRedirectUrl, scopes })
  }

  protected requestLogin(): Promise<void> {
    return weibo.requestLogin({ appKey, scopes })
  }

  protected onAnswer(hear: (answer: SocialAnswer) => void) {
    // Absent fields become empty strings. Error code 0 alone counts as success; any other code
    // yields a failure with the message that came along, if any.
    return weibo.onResponse(({ errorCode, errorMessage: message = '', userId = '', accessToken = '' }) =>
      hear(errorCode === 0 ? { appId: appKey, openId: userId, accessToken } : new Failure({ message })),
    )
  }
}
