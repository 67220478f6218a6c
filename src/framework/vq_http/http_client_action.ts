import {
  type HttpBody,
  type HttpFilePart,
  HttpMethod,
  type HttpRequestMessage,
  type IHttpClientAction,
} from '#/framework/vq_http/http_message.ts'
import { HttpReply } from '#/framework/vq_http/http_reply.ts'
import { presentFields } from '#/framework/vq_http/uri.ts'
import { http } from '#/platform/http.ts'

const readTimeoutMs = 30_000
// A server may need long for a payment. If the app gave up too early, the payment would look as if it had failed.
const secondsToAnswer = { read: 15, write: 45, upload: 180 }

/** Sends requests through the phone's HTTP client. */
export class HttpClientAction implements IHttpClientAction {
  private readonly untilClosed = new AbortController()
  readonly closing = this.untilClosed.signal

  async send({ method, uri, headers, body, files, signal }: HttpRequestMessage): Promise<HttpReply> {
    // `Response` encodes the body and tells its content type, including the boundary of a multipart form.
    const content = new Response(contentOf(body, files))
    const contentType = content.headers.get('content-type')
    const isRead = method === HttpMethod.get
    const reply = await http.send({
      method,
      url: uri,
      headers: contentType ? { ...headers, 'content-type': contentType } : headers,
      body: content.body ? new Uint8Array(await content.arrayBuffer()) : undefined,
      connectTimeoutMs: 1000 * secondsToAnswer[files?.length ? 'upload' : isRead ? 'read' : 'write'],
      readTimeoutMs,
      // Closing the client only ends reads. A comment, for example, is still sent when the user leaves the page.
      signal: signal ?? (isRead ? this.closing : undefined),
    })
    return new HttpReply(reply)
  }

  close(): void {
    this.untilClosed.abort()
  }
}

function contentOf(body?: HttpBody, files?: readonly HttpFilePart[]): BodyInit | undefined {
  const isMultipart = files !== undefined && files.length > 0
  if (body instanceof Uint8Array) {
    if (isMultipart) throw new TypeError(`Invalid request body "[${body.join(', ')}]".`)
    return body
  }
  if (!isMultipart) return body && new URLSearchParams(presentFields(body))
  const form = new FormData()
  for (const [name, value] of presentFields(body ?? {})) form.append(name, value)
  for (const { field, fileName, contentType, content } of files) {
    form.append(field, new Blob([content], { type: contentType }), fileName)
  }
  return form
}
