/*
 * Lets replies with a status from 200 to 299 through and turns others into exceptions. The class
 * of the exception tells callers whether the title came from a description in the body or had to
 * be made from the status.
 */
import type {
  HttpRequestMessage,
  IHttpMessageInterceptor,
  IHttpMessageInvocation,
} from '#/framework/vq_http/http_message.ts'
import type { HttpReply } from '#/framework/vq_http/http_reply.ts'
import {
  HttpRequestException,
  HttpStatusException,
  ProblemDetails,
} from '#/framework/vq_http/problem_details.ts'
import { statusPhrases } from '#/framework/vq_http/status_phrases.ts'

/** Throws an error unless the status means success. The error has the server's description, if there is one. */
export class ResponseStatusCodeErrorInterceptor implements IHttpMessageInterceptor {
  async send(message: HttpRequestMessage, invocation: IHttpMessageInvocation): Promise<HttpReply> {
    const reply = await invocation.send(message)
    const { statusCode: status, reasonPhrase } = reply
    if (status >= 200 && status <= 299) return reply
    const problem = problemIn(reply)
    if (problem) throw new HttpRequestException(problem)
    // The title is the first text that isn't empty; with neither phrase, 599 gives "HTTP 599".
    throw new HttpStatusException({
      title: reasonPhrase || statusPhrases[status] || `HTTP ${status}`,
      status,
    })
  }
}

function problemIn(reply: HttpReply): ProblemDetails | undefined {
  try {
    return ProblemDetails.from(reply.body)
  } catch {
    // An unreadable body counts as no description, so the status still gets reported.
    return undefined
  }
}
