import type { ITimeService } from '#/core/contract/time_service.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import type {
  HttpRequestMessage,
  IHttpMessageInterceptor,
  IHttpMessageInvocation,
} from '#/framework/vq_http/http_message.ts'
import type { HttpReply } from '#/framework/vq_http/http_reply.ts'

/** Reads the servers' time from the headers of every reply. */
export class ResponseServerTimeInterceptor implements IHttpMessageInterceptor {
  private readonly logger: ILogger
  private readonly timeService: ITimeService

  constructor(logger: ILogger, timeService: ITimeService) {
    this.logger = logger
    this.timeService = timeService
  }

  async send(message: HttpRequestMessage, invocation: IHttpMessageInvocation): Promise<HttpReply> {
    const reply = await invocation.send(message)
    const { date, age } = reply.headers
    if (!date) return reply
    // HTTP dates have three forms. One of them names no time zone, but all of them are in GMT.
    const sentAt = Date.parse(`${date.replace(/ GMT$/, '')} GMT`)
    // If the reply comes from a cache, its date is that of the first reply. "Age" says how long ago that was.
    const cachedMs = 1000 * (Number(age) || 0)
    if (Number.isNaN(sentAt)) this.logger.e(`Not a date: ${date}`)
    else this.timeService.setServerTime(new Date(sentAt + cachedMs))
    return reply
  }
}
