import type { ICookieManager } from '#/core/contract/cookie_manager.ts'
import type {
  HttpRequestMessage,
  IHttpMessageInterceptor,
  IHttpMessageInvocation,
} from '#/framework/vq_http/http_message.ts'
import type { HttpReply } from '#/framework/vq_http/http_reply.ts'

export class CookieInterceptor implements IHttpMessageInterceptor {
  private readonly cookieManager: ICookieManager

  constructor(cookieManager: ICookieManager) {
    this.cookieManager = cookieManager
  }

  async send(message: HttpRequestMessage, invocation: IHttpMessageInvocation): Promise<HttpReply> {
    const cookies = this.cookieManager.cookieHeaderFor(message.uri)
    if (cookies) message.headers.cookie = cookies
    const { deletions } = this.cookieManager
    const reply = await invocation.send(message)
    const setCookie = reply.headers['set-cookie']
    // The cookies were deleted after this request was sent, because its user has logged out. Keeping this late one
    // would give it to the next user.
    const isCurrent = deletions === this.cookieManager.deletions
    if (setCookie && isCurrent) this.cookieManager.saveFromReply(message.uri, setCookie)
    return reply
  }
}
