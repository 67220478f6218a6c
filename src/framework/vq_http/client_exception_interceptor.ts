import type {
  HttpRequestMessage,
  IHttpMessageInterceptor,
  IHttpMessageInvocation,
} from '#/framework/vq_http/http_message.ts'
import type { HttpReply } from '#/framework/vq_http/http_reply.ts'
import { maskSecrets } from '#/framework/vq_http/mask.ts'
import { HttpRequestException } from '#/framework/vq_http/problem_details.ts'
import { TransportError } from '#/platform/http.ts'

/** When there is no reply, replaces the technical error with a text in the user's language. The log gets the reason. */
export class ClientExceptionInterceptor implements IHttpMessageInterceptor {
  private readonly wording: () => string

  constructor(wording: () => string) {
    this.wording = wording
  }

  async send(message: HttpRequestMessage, invocation: IHttpMessageInvocation): Promise<HttpReply> {
    try {
      return await invocation.send(message)
    } catch (error) {
      if (!(error instanceof TransportError)) throw error
      const lines = [`发生 ClientException 错误：${error.message}`, `请求地址：${error.url}`, error.stack]
      console.warn(maskSecrets(lines.join('\n')))
      throw new HttpRequestException({ title: this.wording() })
    }
  }
}
