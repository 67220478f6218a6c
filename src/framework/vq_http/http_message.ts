import type { HttpReply } from '#/framework/vq_http/http_reply.ts'

export enum HttpMethod {
  get = 'GET',
  put = 'PUT',
  post = 'POST',
  delete = 'DELETE',
  head = 'HEAD',
  options = 'OPTIONS',
  trace = 'TRACE',
  patch = 'PATCH',
  connect = 'CONNECT',
}

/** A file to upload as a part of a multipart form. */
export interface HttpFilePart {
  readonly field: string
  readonly fileName: string
  readonly contentType: string
  readonly content: Uint8Array<ArrayBuffer>
}

/** The fields of a form or a query, in this order. Fields with `null` or `undefined` are left out. */
export type HttpFields = Readonly<Record<string, string | number | bigint | boolean | null | undefined>>

/** The body of a request. Fields are sent as a form. */
export type HttpBody = Uint8Array<ArrayBuffer> | HttpFields

/** A request. The interceptors change this object before it is sent. */
export interface HttpRequestMessage {
  readonly method: HttpMethod
  /** May be relative at first. `HttpClient` makes it absolute before the interceptors get it. */
  uri: string
  readonly headers: Record<string, string>
  readonly body?: HttpBody
  readonly files?: readonly HttpFilePart[]
  /** Ends the request. A later reply has no effect. */
  readonly signal?: AbortSignal
}

export interface IHttpClientAction {
  /** Is aborted when the client is closed. */
  readonly closing: AbortSignal
  send(message: HttpRequestMessage): Promise<HttpReply>
  close(): void
}

export interface IHttpMessageInvocation {
  send(message: HttpRequestMessage): Promise<HttpReply>
}

export interface IHttpMessageInterceptor {
  /** Has to call `invocation.send` exactly once, which passes the request on. */
  send(message: HttpRequestMessage, invocation: IHttpMessageInvocation): Promise<HttpReply>
}
