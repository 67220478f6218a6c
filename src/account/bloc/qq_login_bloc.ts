/*
 * Connects the shared login flow to QQ. The base class registers the app, starts listening and
 * only then calls `requestLogin`; `onAnswer` turns QQ's response into credentials or a failure.
 */
import { type SocialAnswer, SocialLoginBloc } from '#/account/bloc/social_login_bloc.ts'
import { LoginType } from '#/account/type/login_type.ts'
import { buildSettings } from '#/core/config/build_settings.ts'
import { Failure } from '#/framework/vq/result.ts'
import { qq } from '#/platform/social_apps.ts'

const { qqAppId } = buildSettings

export class QQLoginBloc extends SocialLoginBloc {
  protected readonly loginType = LoginType.qq

  protected register(): Promise<void> {
    return qq.registerApp(qqAppId)
  }

  protected async requestLogin(): Promise<void> {
    await qq.setPermissionGranted(true)
    await qq.requestLogin({ scopes: ['get_simple_userinfo'] })
  }

  protected onAnswer(hear: (answer: SocialAnswer) => void) {
    return qq.onResponse((response) => {
      // Other kinds of response, such as for a share, arrive here too and must not end a login.
      if (response.kind !== 'login') return
      const { returnCode, message = '', openId = '', accessToken = '' } = response
      // Only code 0 is a success. A token missing from it becomes an empty text, which the base
      // class still encrypts, as it skips only undefined.
      hear(returnCode === 0 ? { appId: qqAppId, openId, accessToken } : new Failure({ message }))
    })
  }
}
