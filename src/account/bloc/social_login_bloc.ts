import { whenUnanswered } from '#/account/bloc/unanswered.ts'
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
 * What the other app vouches for, as it says it, or why it doesn't, in its own words: without any, the person has
 * mostly changed his mind.
 */
export type SocialAnswer = ThirdPartyCredentials | Failure

const encryptGiven = async (text: string | undefined) =>
  text === undefined ? undefined : HttpSecurityService.encrypt(text)

/** Logs in with the account of another app on the phone. */
export abstract class SocialLoginBloc implements IDispose {
  /** From the tap on until the login has ended, or until the person comes back without an answer. */
  readonly isLoggingIn = new ValueSubject(false)
  private readonly closing = new AbortController()
  private readonly remoteService: IThirdPartyRemoteService
  private registration: Promise<void> | undefined
  private stop: Stop = () => {}

  constructor(remoteService: IThirdPartyRemoteService) {
    this.remoteService = remoteService
  }

  protected abstract readonly loginType: LoginType
  /** Makes us known to the other app: not before the person has agreed to the terms. */
  protected abstract register(): Promise<void>
  /** Ends when the other app has taken the request over. */
  protected abstract requestLogin(): Promise<void>
  /** The other app tells everybody who listens. */
  protected abstract onAnswer(hear: (answer: SocialAnswer) => void): Stop

  /** Never ends when the other app doesn't answer, or when it is asked again. */
  async doLogin(): Promise<Result<unknown>> {
    this.isLoggingIn.next(true)
    try {
      this.registration ??= whileWanted(() => this.register())
      await this.registration
      // The page has gone: the other app would open over another one, and nobody would stop listening to it.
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
      const stopWaiting = whenUnanswered(() => this.isLoggingIn.next(false))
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
