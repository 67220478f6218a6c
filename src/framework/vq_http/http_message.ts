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

/** A file to upload, as one part of a multipart body. */
export interface HttpFilePart {
  readonly field: string
  readonly fileName: string
  readonly contentType: string
  readonly content: Uint8Array<ArrayBuffer>
}

/** The fields of a form or of a query, in their order. Absent values are left out. */
export type HttpFields = Readonly<Record<string, string | number | bigint | boolean | null | undefined>>

/** Bytes are sent as they are, fields as a form. */
export type HttpBody = Uint8Array<ArrayBuffer> | HttpFields

/** One request on its way through the interceptors, which change it in place. */
export interface HttpRequestMessage {
  readonly method: HttpMethod
  /** Relative until the client has completed it. */
  uri: string
  readonly headers: Record<string, string>
  readonly body?: HttpBody
  readonly files?: readonly HttpFilePart[]
  /** Ends the request: its reply, should one still come, changes nothing. */
  readonly signal?: AbortSignal
}

export interface IHttpClientAction {
  /** Ends when the client is closed. */
  readonly closing: AbortSignal
  send(message: HttpRequestMessage): Promise<HttpReply>
  close(): void
}

export interface IHttpMessageInvocation {
  send(message: HttpRequestMessage): Promise<HttpReply>
}

export interface IHttpMessageInterceptor {
  /** Calls the invocation exactly once to go on. */
  send(message: HttpRequestMessage, invocation: IHttpMessageInvocation): Promise<HttpReply>
}
