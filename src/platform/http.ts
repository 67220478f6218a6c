import { definePort } from '#/platform/port.ts'

export interface PlatformHttpRequest {
  readonly method: string
  readonly url: string
  readonly headers: Readonly<Record<string, string>>
  readonly body?: Uint8Array<ArrayBuffer>
  /** Until the server has begun to answer. */
  readonly connectTimeoutMs: number
  /** From then on until the whole reply is there. */
  readonly readTimeoutMs: number
  /** Ends the request when nobody waits for it any more. */
  readonly signal?: AbortSignal
}

export interface PlatformHttpReply {
  readonly statusCode: number
  readonly reasonPhrase: string
  /** By lower-case name, several values joined by a comma; "date" and "set-cookie" among them. */
  readonly headers: Readonly<Record<string, string>>
  readonly body: Uint8Array<ArrayBuffer>
}

/** The request got no reply: no such host, no connection, a broken reply or a time-out. */
export class TransportError extends Error {
  readonly url: string

  constructor(message: string, url: string) {
    super(message)
    this.url = url
  }
}

export interface HttpPort {
  /** Keeps no cookies of its own. Fails with a `TransportError`. */
  send(request: PlatformHttpRequest): Promise<PlatformHttpReply>
}

/**
 * Pages may neither send "cookie" nor read "set-cookie". In the browser the two travel under other names, which the
 * local servers know.
 */
const renamedInBrowser = { cookie: 'x-cookie', setCookie: 'x-set-cookie' }

async function sendByFetch(request: PlatformHttpRequest): Promise<PlatformHttpReply> {
  const { cookie, ...headers }: Record<string, string> = request.headers
  if (cookie) headers[renamedInBrowser.cookie] = cookie
  const abort = new AbortController()
  const stopAfter = (ms: number) => setTimeout(() => abort.abort(new Error('The server took too long')), ms)
  let timer = stopAfter(request.connectTimeoutMs)
  try {
    const reply = await fetch(request.url, {
      method: request.method,
      headers,
      body: request.body,
      credentials: 'omit',
      cache: 'no-store',
      signal: request.signal ? AbortSignal.any([abort.signal, request.signal]) : abort.signal,
    })
    clearTimeout(timer)
    timer = stopAfter(request.readTimeoutMs)
    const replyHeaders = Object.fromEntries(reply.headers)
    const setCookie = replyHeaders[renamedInBrowser.setCookie]
    if (setCookie) replyHeaders['set-cookie'] = setCookie
    return {
      statusCode: reply.status,
      reasonPhrase: reply.statusText,
      headers: replyHeaders,
      body: new Uint8Array(await reply.arrayBuffer()),
    }
  } catch (error) {
    throw new TransportError(error instanceof Error ? error.message : String(error), request.url)
  } finally {
    clearTimeout(timer)
  }
}

export const http = definePort<HttpPort>({
  // The shell's own client replaces `fetch` there and knows neither cookie rule nor foreign-origin rule.
  phone: () => ({ send: sendByFetch }),
  browser: () => ({ send: sendByFetch }),
})
