import {
  HttpResponseDataSignatureException,
  HttpResponseException,
  LoginEndedException,
  NullThrownError,
} from '#/core/http/http_errors.ts'
import { httpTexts } from '#/core/http/http_texts.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { Failure } from '#/framework/vq/result.ts'
import { HttpRequestException, HttpStatusException } from '#/framework/vq_http/problem_details.ts'
import { NoAnswerError } from '#/platform/in_time.ts'

/** Whether the phone has no room left. SQLite and the browser's stores have different errors for this. */
const isPhoneFull = (error: unknown) =>
  error instanceof Error &&
  (error.name === 'QuotaExceededError' || /SQLITE_(FULL|IOERR|READONLY|CANTOPEN)/.test(error.message))

export const FailureExt = {
  /** The message about a failure for the user. Undefined if the caller should find words of its own. */
  getMessage({ message, error }: Failure): string | undefined {
    if (message) return message
    const texts = currentTexts(httpTexts)
    if (error instanceof HttpStatusException) return texts.noReply
    if (error instanceof NoAnswerError && error.from === 'server') return texts.noReply
    if (error instanceof HttpRequestException) return error.problemDetails.title
    if (error instanceof HttpResponseException) return texts.httpResponseException
    if (error instanceof HttpResponseDataSignatureException) return texts.httpResponseDataSignatureException
    if (error instanceof NullThrownError) return texts.nullThrownError
    if (isPhoneFull(error)) return texts.notKeptOnPhone
    return undefined
  },

  /**
   * The message about anything that was thrown. It never contains the error's own text, which is for developers.
   * Undefined for a failure without a cause, for example because the user has closed a question. Also undefined if the
   * login has ended: the app says that itself.
   */
  explain(thrown: unknown, ownText?: string): string | undefined {
    const failure = Failure.from(thrown)
    if (failure.error instanceof LoginEndedException) return undefined
    const message = failure.message ?? FailureExt.getMessage(failure) ?? ownText
    return message ?? (failure.error == null ? undefined : currentTexts(httpTexts).unknownFailure)
  },
}
