import { httpRequestUrlTypeOf } from '#/core/http/http_request_url_type.ts'
import { applyHttpRequestScheme, getMarkUri } from '#/core/http/server_url.ts'
import type {
  HttpRequestMessage,
  IHttpMessageInterceptor,
  IHttpMessageInvocation,
} from '#/framework/vq_http/http_message.ts'
import type { HttpReply } from '#/framework/vq_http/http_reply.ts'

/** Replaces the name of a host type in an address like "https://api/…" by the address of that server. */
export class UriInterceptor implements IHttpMessageInterceptor {
  send(message: HttpRequestMessage, invocation: IHttpMessageInvocation): Promise<HttpReply> {
    const { hostname, pathname, search } = new URL(message.uri)
    const type = httpRequestUrlTypeOf(hostname)
    message.uri = applyHttpRequestScheme(type ? getMarkUri(type, pathname + search) : message.uri)
    return invocation.send(message)
  }
}
