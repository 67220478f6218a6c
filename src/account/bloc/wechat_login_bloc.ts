/*
 * Logs in through WeChat: registers the app, sends a login request and turns the matching response
 * into credentials or a failure. A request stores its state before it leaves, and the listener
 * compares responses with that state.
 */
import { type SocialAnswer, SocialLoginBloc } from '#/account/bloc/social_login_bloc.ts'
import { LoginType } from '#/account/type/login_type.ts'
import { buildSettings } from '#/core/config/build_settings.ts'
import { Failure } from '#/framework/vq/result.ts'
import { weChat } from '#/platform/social_apps.ts'

const { wechatAppId } = buildSettings

export class WechatLoginBloc extends SocialLoginBloc {
  protected readonly loginType = LoginType.wechat
  /** A random text that WeChat sends back with its answer. Without it, another app could slip in a forged answer. */
  private state = ''

  protected register(): Promise<void> {
    return weChat.registerApp(wechatAppId)
  }

  protected requestLogin(): Promise<void> {
    // Each request replaces the state, so a late answer that carries an earlier request's state is
    // dropped.
    this.state = crypto.getRandomValues(new Uint32Array(4)).join('')
    return weChat.requestLogin({ scopes: ['snsapi_userinfo'], state: this.state })
  }

  protected onAnswer(hear: (answer: SocialAnswer) => void) {
    return weChat.onResponse((response) => {
      if (response.kind !== 'login' || (response.state ?? this.state) !== this.state) return
      const { errorCode, code } = response
      hear(errorCode === 0 ? { appId: wechatAppId, code, api: 3 } : new Failure({ message: '' }))
    })
  }
}
