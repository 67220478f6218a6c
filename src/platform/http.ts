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
  /** Ends the request when its answer is no longer wanted. */
  readonly signal?: AbortSignal
}

export interface PlatformHttpReply {
  readonly statusCode: number
  readonly reasonPhrase: string
  /** The names are in lower case, and several values are joined by a comma. "date" and "set-cookie" are included. */
  readonly headers: Readonly<Record<string, string>>
  readonly body: Uint8Array<ArrayBuffer>
}

/** The request got no complete reply. For example, there was no connection, or the server took too long. */
export class TransportError extends Error {
  readonly url: string

  constructor(message: string, url: string) {
    super(message)
    this.url = url
  }
}

export interface HttpPort {
  /** Sends a request without any cookies except those in its headers. Fails with a `TransportError`. */
  send(request: PlatformHttpRequest): Promise<PlatformHttpReply>
}

/** True if the phone says that it has no network. If this is false, the network may still not work. */
export const isOffline = (): boolean => globalThis.navigator?.onLine === false

const transportError = (error: unknown, url: string) =>
  new TransportError(error instanceof Error ? error.message : String(error), url)

/**
 * The shell parses JSON. Android's shell leaves the text of an error as it is, and marks it. All other replies come in
 * Base64.
 */
function bytesOf({ data, headers, error }: HttpResponse & { error?: boolean }): Uint8Array<ArrayBuffer> {
  if (typeof data !== 'string') return new TextEncoder().encode(JSON.stringify(data))
  const isJson = Object.entries(headers).some(
    ([name, value]) => /^content-type$/i.test(name) && value.includes('application/json'),
  )
  return isJson || error ? new TextEncoder().encode(data) : bytesFromBase64(data)
}

/**
 * Sends a request through the shell's HTTP client. Unlike a page, it may use all headers and reach all servers. Because
 * of `capacitor.config.ts`, it adds no cookies of the shell.
 */
async function sendByShell(request: PlatformHttpRequest): Promise<PlatformHttpReply> {
  const { method, url, headers, body, connectTimeoutMs, signal } = request
  try {
    signal?.throwIfAborted()
    const sent = CapacitorHttp.request({
      method,
      url,
      // The shell sends the body only if its type is known.
      headers: body ? { 'content-type': 'application/octet-stream', ...headers } : headers,
      connectTimeout: connectTimeoutMs,
      // For the shell, the wait for the first byte is a part of reading. It measures the wait for each piece anew.
      readTimeout: connectTimeoutMs,
      responseType: 'arraybuffer',
      ...(body && { data: base64FromBytes(body), dataType: 'file' }),
    })
    // The shell can't break off a request. When it is aborted, the reply is ignored.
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
 * The headers for cookies in a browser. A page may neither send "cookie" nor read "set-cookie", so the local servers
 * use these names instead.
 */
const renamedInBrowser = { cookie: 'x-cookie', setCookie: 'x-set-cookie' }

/** Whether the browser is leaving or reloading the page. */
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
    // When the page is left or reloaded, the browser breaks off its requests and reports them as failed. The app would
    // then undo the user's change in its last moment. Without an answer, it finishes the change at the next start.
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
