import { CapacitorHttp, type HttpResponse } from '@capacitor/core'
import { base64FromBytes, bytesFromBase64 } from '#/platform/base64.ts'
import { definePort } from '#/platform/port.ts'
import { unlessAborted } from '#/platform/unless_aborted.ts'

export interface PlatformHttpRequest {
  readonly method: string
  readonly url: string
  readonly headers: Readonly<Record<string, string>>
  readonly body?: Uint8Array<ArrayBuffer>
  /** How long the server may take to begin its answer. */
  readonly connectTimeoutMs: number
  /** How long the rest may take. */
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

/** Whether the phone says that it has no network. It may lack one without knowing that. */
export const isOffline = (): boolean => globalThis.navigator?.onLine === false

const transportError = (error: unknown, url: string) =>
  new TransportError(error instanceof Error ? error.message : String(error), url)

/** The shell hands JSON over parsed and the text of a refusal as it is; every other body comes in Base64. */
function bytesOf({ data, status, headers }: HttpResponse): Uint8Array<ArrayBuffer> {
  if (typeof data !== 'string') return new TextEncoder().encode(JSON.stringify(data))
  const isJson = Object.entries(headers).some(
    ([name, value]) => /^content-type$/i.test(name) && value.includes('application/json'),
  )
  return isJson || status >= 400 ? new TextEncoder().encode(data) : bytesFromBase64(data)
}

/**
 * The shell's own client: it may read and send every header and ask every server. `capacitor.config.ts` keeps the
 * shell's cookies out of it.
 */
async function sendByShell(request: PlatformHttpRequest): Promise<PlatformHttpReply> {
  const { method, url, headers, body, connectTimeoutMs, signal } = request
  try {
    signal?.throwIfAborted()
    const sent = CapacitorHttp.request({
      method,
      url,
      // The shell sends no body whose type it isn't told.
      headers: body ? { 'content-type': 'application/octet-stream', ...headers } : headers,
      connectTimeout: connectTimeoutMs,
      // The shell counts the wait for the first byte as reading, and begins anew with each piece that comes.
      readTimeout: connectTimeoutMs,
      responseType: 'arraybuffer',
      ...(body && { data: base64FromBytes(body), dataType: 'file' }),
    })
    // The shell goes on with a request that nobody waits for; its reply is dropped.
    const reply = await unlessAborted(sent, signal)
    return {
      statusCode: reply.status,
      reasonPhrase: '',
      headers: Object.fromEntries(
        Object.entries(reply.headers).map(([name, value]) => [name.toLowerCase(), value]),
      ),
      body: bytesOf(reply),
    }
  } catch (error) {
    throw transportError(error, url)
  }
}

/**
 * Pages may neither send "cookie" nor read "set-cookie". In the browser the two travel under other names, which the
 * local servers know.
 */
const renamedInBrowser = { cookie: 'x-cookie', setCookie: 'x-set-cookie' }

/** A page that is left or loaded anew. */
let isPageGone = false
globalThis.addEventListener?.('pagehide', () => (isPageGone = true))
globalThis.addEventListener?.('pageshow', () => (isPageGone = false))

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
    // The browser breaks off what such a page has sent, and lets it hear of that. Taken for a failure, it would undo in
    // its last moment what the next start could go on with.
    if (isPageGone) await new Promise((comeBack) => addEventListener('pageshow', comeBack, { once: true }))
    throw transportError(error, request.url)
  } finally {
    clearTimeout(timer)
  }
}

export const http = definePort<HttpPort>({
  name: 'http',
  phone: () => ({ send: sendByShell }),
  browser: () => ({ send: sendByFetch }),
})
