import {
  HttpRefusalException,
  HttpResponseException,
  LoginEndedException,
  NullThrownError,
} from '#/core/http/http_errors.ts'
import type { HttpResult } from '#/core/http/http_result.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { maskSecrets } from '#/framework/vq_http/mask.ts'
import { HttpRequestException, HttpStatusException } from '#/framework/vq_http/problem_details.ts'

/** The outcome of a request: whatever went wrong on the way becomes a `Failure`. */
export async function toResult<T>(reply: Promise<T>): Promise<Result<NonNullable<T>>> {
  try {
    const value = await reply
    return value == null ? new Failure({ error: new NullThrownError() }) : new Success(value)
  } catch (error) {
    const stackTrace = error instanceof Error ? error.stack : undefined
    const isRequestError = error instanceof HttpRequestException
    const heading = isRequestError ? 'HttpRequestException错误：' : 'Http请求错误：'
    console.warn(maskSecrets(`${heading}\n${stackTrace ?? error}`))
    if (!isRequestError) return Failure.from(error)
    const message = error instanceof HttpStatusException ? undefined : error.problemDetails.title
    return new Failure({ message, error, stackTrace })
  }
}

/** The same for an operation whose reply carries no data. */
export async function toResultVoid(reply: Promise<HttpResult | undefined>): Promise<Result> {
  const result = await toResult(reply)
  return result instanceof Failure ? result : result.data.toResult()
}

/**
 * Whether the server has refused an operation. After any other failure it may have been done all the same: only its
 * answer is missing.
 */
export const isRefusal = ({ error }: Failure): boolean => error === undefined || isRefused(error)

/**
 * Whether the same request may succeed later. What a server has refused, or doesn't know, it would answer in the same way
 * again.
 */
export function mayPass(error: unknown): boolean {
  if (error instanceof LoginEndedException) return true
  if (isRefused(error)) return false
  const status = error instanceof HttpRequestException ? (error.problemDetails.status ?? 0) : 0
  return status < 400 || status >= 500 || busyStatuses.includes(status)
}

const isRefused = (error: unknown) =>
  error instanceof HttpRefusalException || error instanceof HttpResponseException

/** "Request Timeout", "Too Early" and "Too Many Requests": these pass. */
const busyStatuses = [408, 425, 429]
