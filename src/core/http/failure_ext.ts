import {
  HttpResponseDataSignatureException,
  HttpResponseException,
  NullThrownError,
} from '#/core/http/http_errors.ts'
import { httpTexts } from '#/core/http/http_texts.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import type { Failure } from '#/framework/vq/result.ts'

export const FailureExt = {
  /** What to tell the user of a failure; nothing where there is nothing to say. */
  getMessage({ message, error }: Failure): string | undefined {
    if (message) return message
    const texts = currentTexts(httpTexts)
    if (error instanceof HttpResponseException) return texts.httpResponseException
    if (error instanceof HttpResponseDataSignatureException) return texts.httpResponseDataSignatureException
    if (error instanceof NullThrownError) return texts.nullThrownError
    return undefined
  },
}
