import { getEventListeners } from 'node:events'
import { createServer, type RequestListener, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import type { HttpOptions, HttpResponse } from '@capacitor/core'
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { http, TransportError } from '#/platform/http.ts'
import { replaceSide } from '#/platform/port.ts'

const shell = vi.hoisted(() => ({
  isNativePlatform: vi.fn(() => false),
  request: vi.fn<(options: HttpOptions) => Promise<HttpResponse>>(),
}))
vi.mock('@capacitor/core', () => ({ Capacitor: shell, CapacitorHttp: shell }))

let server: Server | undefined

async function serve(answer: RequestListener): Promise<string> {
  server = createServer(answer).listen(0, '127.0.0.1')
  await new Promise((resolve) => server!.once('listening', resolve))
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}/`
}

const ask = (url: string, more = {}) =>
  http.send({ method: 'GET', url, headers: {}, connectTimeoutMs: 10_000, readTimeoutMs: 10_000, ...more })

afterEach(() => {
  server?.closeAllConnections()
  server?.close()
  server = undefined
  replaceSide(http, undefined)
  shell.isNativePlatform.mockReturnValue(false)
})

describe('in the browser', () => {
  test('cookies and the date pass in both directions', async () => {
    const url = await serve((request, response) => {
      response.setHeader('x-set-cookie', ['a=1; Path=/', `seen=${request.headers['x-cookie']}`])
      response.setHeader('date', 'Fri, 05 Jan 2024 11:30:00 GMT')
      response.end(Buffer.from([0, 255, 128]))
    })
    const reply = await ask(url, { headers: { cookie: 'token=x' } })
    expect(reply.headers).toMatchObject({
      'set-cookie': 'a=1; Path=/, seen=token=x',
      date: 'Fri, 05 Jan 2024 11:30:00 GMT',
    })
    expect([...reply.body]).toEqual([0, 255, 128])
  })

  test.each<[string, RequestListener]>([
    ['never begins its answer', () => {}],
    ['never ends its answer', (_request, response) => void response.write('half')],
    ['breaks off', (_request, response) => void response.destroy()],
  ])('a server that %s is a transport error', async (_name, answer) => {
    const url = await serve(answer)
    const timeouts = { connectTimeoutMs: 100, readTimeoutMs: 100 }
    const failure = await ask(url, timeouts).catch((error: unknown) => error)
    expect(failure).toBeInstanceOf(TransportError)
    expect(failure).toMatchObject({ url })
  })

  test('an answer may take as long as both time-outs together', async () => {
    const url = await serve((_request, response) => {
      setTimeout(() => response.write('slow '), 600)
      setTimeout(() => response.end('but there'), 1200)
    })
    const reply = await ask(url, { connectTimeoutMs: 1000, readTimeoutMs: 1000 })
    expect(new TextDecoder().decode(reply.body)).toBe('slow but there')
  })
})

describe('on the phone', () => {
  beforeEach(() => void shell.isNativePlatform.mockReturnValue(true))
  const answer = (reply: Partial<HttpResponse>) =>
    shell.request.mockResolvedValue({ status: 200, headers: {}, url: '', data: '', ...reply })

  test.each<[string, Partial<HttpResponse> & { error?: boolean }, string]>([
    ['a message or a text', { data: btoa('2^5!3') }, '2^5!3'],
    ['JSON', { headers: { 'Content-Type': 'application/json' }, data: { Result: true } }, '{"Result":true}'],
    ['JSON by another name', { headers: { 'Content-Type': 'text/json' }, data: btoa('[1]') }, '[1]'],
    ['JSON null', { headers: { 'Content-Type': 'application/json' }, data: null }, 'null'],
    ['an error page on Android', { status: 404, data: 'Not Found', error: true }, 'Not Found'],
    ['an error page on an iPhone', { status: 404, data: btoa('Not Found') }, 'Not Found'],
  ])('the shell’s reply becomes the bytes that the server sent: %s', async (_name, reply, body) => {
    answer(reply)
    expect(new TextDecoder().decode((await ask('https://api.example/')).body)).toBe(body)
  })

  test('bytes reach the shell whole, and its headers have lower-case names', async () => {
    answer({ headers: { Date: 'now', 'Set-Cookie': 'a=1' } })
    const reply = await ask('https://api.example/', { method: 'POST', body: new Uint8Array([0, 200, 10]) })
    expect(shell.request.mock.lastCall![0]).toMatchObject({
      dataType: 'file',
      data: 'AMgK',
      headers: { 'content-type': 'application/octet-stream' },
    })
    expect(reply.headers).toEqual({ date: 'now', 'set-cookie': 'a=1' })
  })

  test('a server that works on a payment gets as long to begin its answer as in the browser', async () => {
    answer({})
    await ask('https://api.example/', { method: 'POST', connectTimeoutMs: 45_000, readTimeoutMs: 30_000 })
    expect(shell.request.mock.lastCall![0].readTimeout).toBe(45_000)
  })

  test('an aborted request ends at once', async () => {
    shell.request.mockReturnValue(new Promise(() => {}))
    const waiting = new AbortController()
    const reply = ask('https://api.example/', { signal: waiting.signal })
    waiting.abort(new Error('The page has gone'))
    await expect(reply).rejects.toThrow(TransportError)
  })

  test('a client that lives long keeps nothing of the requests that were answered', async () => {
    const { signal } = new AbortController()
    answer({})
    await ask('https://api.example/', { signal })
    shell.request.mockRejectedValue(new Error('offline'))
    await expect(ask('https://api.example/', { signal })).rejects.toThrow(TransportError)
    expect(getEventListeners(signal, 'abort')).toEqual([])
  })
})
