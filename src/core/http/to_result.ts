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

/** Turns the outcome of a request into a `Result`. Every error becomes a `Failure`. */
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

/** The same for an operation whose reply has no data. */
export async function toResultVoid(reply: Promise<HttpResult | undefined>): Promise<Result> {
  const result = await toResult(reply)
  return result instanceof Failure ? result : result.data.toResult()
}

/**
 * Whether the server has refused an operation. After any other failure the server may have carried it out, and only the
 * answer is missing.
 */
export const isRefusal = ({ error }: Failure): boolean => error === undefined || isRefused(error)

/**
 * Whether the same request may succeed later. If the server has refused it, or doesn't know what was asked for, it
 * would give the same answer again.
 */
export function mayPass(error: unknown): boolean {
  if (error instanceof LoginEndedException) return true
  if (isRefused(error)) return false
  const status = error instanceof HttpRequestException ? (error.problemDetails.status ?? 0) : 0
  return status < 400 || status >= 500 || busyStatuses.includes(status)
}

const isRefused = (error: unknown) =>
  error instanceof HttpRefusalException || error instanceof HttpResponseException

/** The statuses "Request Timeout", "Too Early" and "Too Many Requests". They may be gone at the next try. */
const busyStatuses = [408, 425, 429]
