import { whenOtherAppIsSilent } from '#/account/bloc/when_other_app_is_silent.ts'
import type {
  IThirdPartyRemoteService,
  ThirdPartyCredentials,
} from '#/account/service/third_party_remote_service.ts'
import type { LoginType } from '#/account/type/login_type.ts'
import { HttpSecurityService } from '#/core/http/http_security_service.ts'
import { whileWanted } from '#/core/http/while_wanted.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { Failure, type Result } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import type { Stop } from '#/platform/listeners.ts'

/**
 * The answer of the other app: the credentials, or a failure in the app's own words. A failure without words mostly
 * means that the user has changed their mind.
 */
export type SocialAnswer = ThirdPartyCredentials | Failure

const encryptGiven = async (text: string | undefined) =>
  text === undefined ? undefined : HttpSecurityService.encrypt(text)

/** Logs in with the user's account in another app on the phone. */
export abstract class SocialLoginBloc implements IDispose {
  /** True from the tap until the login has ended, or until the user comes back from the other app without an answer. */
  readonly isLoggingIn = new ValueSubject(false)
  private readonly closing = new AbortController()
  private readonly remoteService: Pick<IThirdPartyRemoteService, 'thirdPartyLogin'>
  private registration: Promise<void> | undefined
  private stop: Stop = () => {}

  constructor(remoteService: Pick<IThirdPartyRemoteService, 'thirdPartyLogin'>) {
    this.remoteService = remoteService
  }

  protected abstract readonly loginType: LoginType
  /** Registers Kairon with the other app. This must not happen before the user has agreed to the terms. */
  protected abstract register(): Promise<void>
  /** Ends when the other app has taken over the request. */
  protected abstract requestLogin(): Promise<void>
  /** Listens to the other app, which sends each answer to all its listeners. */
  protected abstract onAnswer(hear: (answer: SocialAnswer) => void): Stop

  /** The promise never ends if the other app doesn't answer, or if the app is asked again. */
  async doLogin(): Promise<Result<unknown>> {
    this.isLoggingIn.next(true)
    try {
      this.registration ??= whileWanted(() => this.register())
      await this.registration
      // The page has closed. The other app would open over another page, and nobody would stop listening to it.
      if (this.isLoggingIn.closed) return new Failure()
      const answer = await this.ask()
      if (answer instanceof Failure) return answer
      this.isLoggingIn.next(true)
      const credentials = {
        ...answer,
        openId: await encryptGiven(answer.openId),
        accessToken: await encryptGiven(answer.accessToken),
      }
      return await this.remoteService.thirdPartyLogin(this.loginType, credentials, this.closing.signal)
    } catch (error) {
      this.registration = undefined
      return Failure.from(error)
    } finally {
      this.isLoggingIn.next(false)
    }
  }

  dispose(): void {
    this.stop()
    this.closing.abort()
    this.isLoggingIn.close()
  }

  private async ask(): Promise<SocialAnswer> {
    this.stop()
    const answer = new Promise<SocialAnswer>((resolve) => {
      const stopWaiting = whenOtherAppIsSilent(() => this.isLoggingIn.next(false))
      const stopListening = this.onAnswer((heard) => {
        this.stop()
        resolve(heard)
      })
      this.stop = () => {
        stopWaiting()
        stopListening()
      }
    })
    await this.requestLogin()
    return answer
  }
}
