import {
  type HttpBody,
  type HttpFilePart,
  HttpMethod,
  type HttpRequestMessage,
  type IHttpClientAction,
  type IHttpMessageInterceptor,
  type IHttpMessageInvocation,
} from '#/framework/vq_http/http_message.ts'
import type { HttpReply } from '#/framework/vq_http/http_reply.ts'
import { joinUri } from '#/framework/vq_http/uri.ts'

/**
 * Sends requests to a path below its base address, or to any absolute address. "Json" or "Bytes" in the name of a
 * method tells how it reads the reply. The body of a request is a form, a multipart form or bytes.
 */
export class HttpClient {
  private readonly interceptors: readonly IHttpMessageInterceptor[]
  private readonly action: IHttpClientAction
  private readonly baseUri: (() => string) | undefined

  /**
   * @param interceptors The first one gets the request first and the reply last.
   * @param baseUri Is called for each request, because the addresses of the servers may be known later than the client.
   */
  constructor(
    interceptors: readonly IHttpMessageInterceptor[],
    action: IHttpClientAction,
    baseUri?: () => string,
  ) {
    this.interceptors = interceptors
    this.action = action
    this.baseUri = baseUri
  }

  /** Is aborted when the client is closed. */
  get closing(): AbortSignal {
    return this.action.closing
  }

  /** Returns this client for requests that only the signal can end. Closing the client doesn't end them. */
  until(signal: AbortSignal): HttpClient {
    const action: IHttpClientAction = {
      closing: this.closing,
      send: (message) => this.action.send({ ...message, signal }),
      close: () => {},
    }
    return new HttpClient(this.interceptors, action, this.baseUri)
  }

  get(uri: string): Promise<HttpReply> {
    return this.send({ method: HttpMethod.get, uri, headers: {} })
  }

  post(uri: string, body?: HttpBody, files?: readonly HttpFilePart[]): Promise<HttpReply> {
    return this.send({ method: HttpMethod.post, uri, headers: {}, body, files })
  }

  async send(message: HttpRequestMessage): Promise<HttpReply> {
    message.uri = this.prepareRequestUri(message.uri)
    return this.invocationFrom(0).send(message)
  }

  async getFromJson<J, T>(uri: string, convert: (json: J) => T): Promise<T> {
    return readJson(await this.get(uri), convert)
  }

  async postAsJson<J, T>(
    uri: string,
    convert: (json: J) => T,
    body?: HttpBody,
    files?: readonly HttpFilePart[],
  ): Promise<T> {
    return readJson(await this.post(uri, body, files), convert)
  }

  async getFromBytes<T>(
    uri: string,
    convert: (bytes: Uint8Array<ArrayBuffer>) => T | Promise<T>,
  ): Promise<T> {
    return convert(bytesOf(await this.get(uri)))
  }

  async postAsBytes<T>(
    uri: string,
    convert: (bytes: Uint8Array<ArrayBuffer>) => T | Promise<T>,
    body?: HttpBody,
  ): Promise<T> {
    return convert(bytesOf(await this.post(uri, body)))
  }

  /** Ends the running requests that only read data. After this, the client must not be used any more. */
  close(): void {
    this.action.close()
  }

  private prepareRequestUri(uri: string): string {
    if (/^[a-z][a-z\d+.-]*:/i.test(uri)) return uri
    if (!this.baseUri) throw new TypeError('非法的 Request Uri')
    return joinUri(this.baseUri(), uri)
  }

  private invocationFrom(index: number): IHttpMessageInvocation {
    const interceptor = this.interceptors[index]
    if (!interceptor) return this.action
    return { send: (message) => interceptor.send(message, this.invocationFrom(index + 1)) }
  }
}

function readJson<J, T>(reply: HttpReply, convert: (json: J) => T): T {
  try {
    return convert(JSON.parse(reply.body))
  } catch (error) {
    throw reply.refusal ?? error
  }
}

function bytesOf(reply: HttpReply): Uint8Array<ArrayBuffer> {
  if (reply.refusal) throw reply.refusal
  return reply.bodyBytes
}
