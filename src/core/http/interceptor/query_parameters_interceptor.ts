import type { IAppService } from '#/core/contract/app_service.ts'
import type {
  HttpRequestMessage,
  IHttpMessageInterceptor,
  IHttpMessageInvocation,
} from '#/framework/vq_http/http_message.ts'
import type { HttpReply } from '#/framework/vq_http/http_reply.ts'

/** Adds the app's version, its app store and the phone to every request. */
export class QueryParametersInterceptor implements IHttpMessageInterceptor {
  private readonly appService: IAppService

  constructor(appService: IAppService) {
    this.appService = appService
  }

  send(message: HttpRequestMessage, invocation: IHttpMessageInvocation): Promise<HttpReply> {
    const { versionName, channel, device } = this.appService
    const uri = new URL(message.uri)
    const query = new Map(uri.searchParams)
    query.set('api', query.get('api') ?? '1')
    query.set('version', versionName)
    query.set('fromkind', '1')
    query.set('MarketName', channel)
    query.set('model', query.get('model') ?? device)
    uri.search = new URLSearchParams([...query]).toString()
    message.uri = uri.href
    return invocation.send(message)
  }
}
