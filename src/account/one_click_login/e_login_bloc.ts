/*
 * Logs a user in through a chain of SDK events. Initialising leads to a pre-login, whose event
 * brings the number; a login brings a token, which is exchanged at the remote service. The SDK
 * calls themselves only report failure, by rejecting, while their results come through the
 * handlers. `preLoginResult` links the two halves: it decides whether a tap asks for a token or
 * for the number again, and its `gyuid` goes along with the token. `start` has to come first, and
 * `dispose` hands the SDK back to the idle handlers.
 */
import { whenOtherAppIsSilent } from '#/account/bloc/when_other_app_is_silent.ts'
import { idleHandlers, initialise } from '#/account/one_click_login/one_click_number.ts'
import type { IThirdPartyRemoteService } from '#/account/service/third_party_remote_service.ts'
import { LoginType } from '#/account/type/login_type.ts'
import { HttpSecurityService } from '#/core/http/http_security_service.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { Failure, type Result } from '#/framework/vq/result.ts'
import { EventSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { Stop } from '#/platform/listeners.ts'
import {
  type OneClickLoginData,
  type OneClickLoginHandlers,
  oneClickLogin,
} from '#/platform/one_click_login.ts'

/** What the carrier says about the SIM card in this phone. */
export interface GyPreLoginResult {
  /** The phone number, partly hidden. */
  readonly number: string
  readonly operator: string
  /**
   * Sent in encrypted form as the `openId`. If it is empty, no token is exchanged.
   */
  readonly gyuid: string
}

/** The carrier's own agreement, with its address. */
export interface PrivacyModel {
  readonly privacyName: string
  readonly privacyUrl: string
}

export enum ELoginFailure {
  /**
   * Its value is 0, which is falsy, so compare a failure with the enum's members instead of
   * testing whether it is truthy.
   */
  number,
  login,
}

type ShowLoadingUntil = <T>(work: Promise<T>, giveUp: () => void) => Promise<T>

const preLogin = () => oneClickLogin.preLogin()

/** Logs in with the number of the phone's own SIM card, which the carrier confirms. */
export class ELoginBloc implements IDispose {
  readonly preLoginResult = new ValueSubject<GyPreLoginResult | undefined>(undefined)
  readonly privacyModel = new ValueSubject<PrivacyModel | undefined>(undefined)
  readonly failures = new EventSubject<ELoginFailure>()
  /** True from the tap until the carrier has answered, or until the user comes back without an answer. */
  readonly isAsking = new ValueSubject(false)
  /**
   * Belongs to the latest token exchange. The first one has no exchange and only lets `dispose`
   * abort at any time.
   */
  private loginWanted = new AbortController()
  private stopWaiting: Stop = () => {}
  private readonly remoteService: Pick<IThirdPartyRemoteService, 'thirdPartyLogin'>
  private readonly logger: ILogger
  private readonly showLoadingUntil: ShowLoadingUntil
  /**
   * Both answers end the asking before their data is read, so even an unreadable answer frees the
   * page.
   */
  private readonly handlers: OneClickLoginHandlers = {
    onInitialised: () => this.getNumber(preLogin),
    onPreLogin: (data) => {
      this.endAsking()
      // Goes through `getNumber` so that an error while loading the agreement is reported too.
      this.getNumber(() => this.takeNumber(data))
    },
    onLogin: (data) => {
      this.endAsking()
      void this.takeToken(data)
    },
  }

  constructor(
    remoteService: Pick<IThirdPartyRemoteService, 'thirdPartyLogin'>,
    logger: ILogger,
    showLoadingUntil: ShowLoadingUntil,
  ) {
    this.remoteService = remoteService
    this.logger = logger
    this.showLoadingUntil = showLoadingUntil
  }

  start(): void {
    oneClickLogin.setHandlers(this.handlers)
    this.getNumber(initialise)
  }

  /**
   * Lets the carrier's SDK ask the user to log in. If the number isn't known yet, asks the carrier for it again
   * instead.
   */
  login(): void {
    // Another login page, opened above this one, may have set its own handlers.
    oneClickLogin.setHandlers(this.handlers)
    // Stops the watch of an earlier tap, whose callback could otherwise end the asking that starts
    // here.
    this.endAsking()
    this.isAsking.next(true)
    const isNumberKnown = this.preLoginResult.value !== undefined
    this.stopWaiting = whenOtherAppIsSilent(() => {
      this.endAsking()
      // With a known number the user may simply have closed the SDK's page, so that ends silently.
      if (!isNumberKnown) this.failures.next(ELoginFailure.number)
    })
    if (isNumberKnown) oneClickLogin.login().catch(() => this.fail(ELoginFailure.login))
    else this.getNumber(preLogin)
  }

  dispose(): void {
    // Comes before the subjects are closed, so that later SDK events go to the idle handlers.
    oneClickLogin.setHandlers(idleHandlers)
    this.stopWaiting()
    this.loginWanted.abort()
    this.isAsking.close()
    this.preLoginResult.close()
    this.privacyModel.close()
    this.failures.close()
  }

  private endAsking(): void {
    this.stopWaiting()
    this.isAsking.next(false)
  }

  private fail(failure: ELoginFailure): void {
    this.endAsking()
    this.failures.next(failure)
  }

  private getNumber(step: () => Promise<void>): void {
    step().catch(() => this.fail(ELoginFailure.number))
  }

  /**
   * Publishes the number before it asks for the agreement, so the page needn't wait for both. The
   * operator is put in lower case: "CM" becomes "cm".
   */
  private async takeNumber({ isSuccess, operator, gyuid, msg }: OneClickLoginData): Promise<void> {
    const details = parseObject(msg)
    if (!details) return
    if (isSuccess !== true) return this.failures.next(ELoginFailure.number)
    this.preLoginResult.next({
      number: textOf(details.number),
      operator: textOf(operator).toLowerCase(),
      gyuid: textOf(gyuid),
    })
    const privacy = await oneClickLogin.getPreLoginResult()
    if (!privacy) return
    this.privacyModel.next({
      privacyName: textOf(privacy.privacyName),
      privacyUrl: textOf(privacy.privacyUrl),
    })
  }

  /**
   * Takes "t" from `{"data":{"token":"t"}}`. With `{"data":null}` or no JSON the token is empty
   * and nothing is sent.
   */
  private async takeToken({ msg }: OneClickLoginData): Promise<void> {
    const token = textOf((parseObject(msg)?.data as { token?: unknown } | undefined)?.token)
    const gyuid = this.preLoginResult.value?.gyuid
    if (!token) this.logger.d('解析Token失败')
    if (!token || !gyuid) return
    const wanted = new AbortController()
    this.loginWanted = wanted
    const result = await this.showLoadingUntil(this.exchange(token, gyuid, wanted.signal), () =>
      wanted.abort(),
    )
    // An exchange that was given up or disposed of also ends in a failure, but the user no longer
    // wants to hear of it.
    if (result instanceof Failure && !wanted.signal.aborted) this.failures.next(ELoginFailure.login)
    // A number is good for one login only, so the next one is fetched now.
    preLogin().catch(() => {})
  }

  /**
   * Turns whatever is thrown into a `Failure`. `takeToken` runs without anybody awaiting it, so a
   * rejection would go unhandled there.
   */
  private async exchange(accessToken: string, gyuid: string, wanted: AbortSignal): Promise<Result<unknown>> {
    try {
      const openId = await HttpSecurityService.encrypt(gyuid)
      const credentials = { accessToken, openId, api: 2 }
      return await this.remoteService.thirdPartyLogin(LoginType.oneClick, credentials, wanted)
    } catch (error) {
      return Failure.from(error)
    }
  }
}

const textOf = (value: unknown): string => (typeof value === 'string' ? value : '')

/**
 * Returns undefined for broken JSON, for `null` and for plain values such as `7`. A missing text
 * becomes empty, which isn't JSON either.
 */
function parseObject(text: unknown): Readonly<Record<string, unknown>> | undefined {
  try {
    const json: unknown = JSON.parse(textOf(text))
    return json instanceof Object ? (json as Record<string, unknown>) : undefined
  } catch {
    return undefined
  }
}
