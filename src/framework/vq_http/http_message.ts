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

export type HttpFormValue = string | number | boolean | null | undefined

/** Bytes are sent as they are, a map as a form without its absent values. */
export type HttpBody = Uint8Array<ArrayBuffer> | Readonly<Record<string, HttpFormValue>>

/** One request on its way through the interceptors, which change it in place. */
export interface HttpRequestMessage {
  readonly method: HttpMethod
  /** Relative until the client has completed it. */
  uri: string
  readonly headers: Record<string, string>
  readonly body?: HttpBody
  readonly files?: readonly HttpFilePart[]
}

/** A reply, read whole. */
export interface HttpReply {
  readonly statusCode: number
  /** Empty with HTTP/2. */
  readonly reasonPhrase: string
  /** By lower-case name; several values of one header are joined by a comma. */
  readonly headers: Readonly<Record<string, string>>
  readonly bodyBytes: Uint8Array<ArrayBuffer>
  /** The body in the charset that it declares. Throws where the bytes don't fit it. */
  readonly body: string
  readonly request: HttpRequestMessage
}

export interface IHttpClientAction {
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
