import type { ITimeService } from '#/core/contract/time_service.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import type {
  HttpRequestMessage,
  IHttpMessageInterceptor,
  IHttpMessageInvocation,
} from '#/framework/vq_http/http_message.ts'
import type { HttpReply } from '#/framework/vq_http/http_reply.ts'

/** Learns the servers' time from every reply. */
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
    // One of the three forms of a date has no zone; all mean GMT.
    const sentAt = Date.parse(`${date.replace(/ GMT$/, '')} GMT`)
    // A cache in between hands out replies with the date that they were first sent.
    const cachedMs = 1000 * (Number(age) || 0)
    if (Number.isNaN(sentAt)) this.logger.e(`Not a date: ${date}`)
    else this.timeService.setServerTime(new Date(sentAt + cachedMs))
    return reply
  }
}
