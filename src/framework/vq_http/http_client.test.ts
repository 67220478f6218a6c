/*
 * Checks the HTTP client from its public methods down to the request that reaches the platform.
 * Before each test, the platform's `send` is replaced by one that records the request in `sent`
 * and answers with the shared `reply`. A test that needs a special answer prepares it with
 * `replyWith`, calls the client, and then looks at the recorded request or at the parsed result.
 */
import { beforeEach, describe, expect, test } from 'vitest'
import { HttpClient } from '#/framework/vq_http/http_client.ts'
import { HttpClientAction } from '#/framework/vq_http/http_client_action.ts'
import type { HttpBody, IHttpMessageInterceptor } from '#/framework/vq_http/http_message.ts'
import { http, type PlatformHttpReply, type PlatformHttpRequest } from '#/platform/http.ts'
import { replaceSide } from '#/platform/port.ts'

let sent: PlatformHttpRequest[]
let reply: PlatformHttpReply

const replyWith = (body: BodyInit, contentType?: string) =>
  new Response(body).arrayBuffer().then((buffer) => {
    // A `Response` turns a text into UTF-8 bytes and leaves given bytes as they are, so both kinds
    // of body end up as bytes. The content type is just the one that was passed in.
    reply = {
      statusCode: 200,
      reasonPhrase: 'OK',
      headers: contentType ? { 'content-type': contentType } : {},
      body: new Uint8Array(buffer),
    }
  })

beforeEach(async () => {
  sent = []
  // This has to be awaited, because `reply` is set once the body has been read. An empty JSON
  // object is enough for tests that don't look at the answer.
  await replyWith('{}')
  // The function reads `reply` when a request is sent, so a test can still exchange the answer
  // after this setup.
  replaceSide(http, {
    send: async (request) => {
      sent.push(request)
      return reply
    },
  })
})

const clientOf = (base?: string, interceptors: IHttpMessageInterceptor[] = []) =>
  new HttpClient(interceptors, new HttpClientAction(), base === undefined ? undefined : () => base)

// The path of the base is kept, its query is dropped, and repeated slashes in the joined path
// become one. "//elsewhere/x" therefore counts as a path and not as another host. A full address
// replaces the base and keeps its slashes.
test.each([
  ['https://h/a/', '/b//c', 'https://h/a/b/c'],
  ['https://h', 'x?lang=1', 'https://h/x?lang=1'],
  ['https://h:81/api?old=1', '//elsewhere/x', 'https://h:81/api/elsewhere/x'],
  ['https://h/a', 'http://other/b//c?d', 'http://other/b//c?d'],
])('A client of %s sends %s to %s', async (base, uri, expected) => {
  await clientOf(base).get(uri)
  expect(sent[0]?.url).toBe(expected)
})

test('A path needs a base address, which may change while the client lives', async () => {
  await expect(clientOf().get('/x')).rejects.toThrow('非法的 Request Uri')
  let base = 'https://old'
  const client = new HttpClient([], new HttpClientAction(), () => base)
  await client.get('/x')
  // The client has to ask for the base with each request. With a copy from its constructor, the
  // second request would still go to the old address.
  base = 'https://new'
  await client.get('/x')
  expect(sent.map((it) => it.url)).toEqual(['https://old/x', 'https://new/x'])
})

test('Interceptors see each request in their order and its reply in reverse, also when requests overlap', async () => {
  const seen: Record<string, string[]> = {}
  const watch = (name: string): IHttpMessageInterceptor => ({
    async send(message, invocation) {
      // The notes are kept per address, so two overlapping requests don't mix. The address is
      // already complete when the first interceptor sees it.
      seen[message.uri] ??= []
      seen[message.uri]?.push(name)
      const answer = await invocation.send(message)
      seen[message.uri]?.push(`${name} back`)
      return answer
    },
  })
  const client = clientOf('https://h', [watch('a'), watch('b')])
  // Both requests are under way before either has its answer. A position in the chain that they
  // shared would make one of them skip or repeat an interceptor.
  await Promise.all([client.get('/1'), client.get('/2')])
  const inOrder = ['a', 'b', 'b back', 'a back']
  expect(seen).toEqual({ 'https://h/1': inOrder, 'https://h/2': inOrder })
  expect(sent).toHaveLength(2)
})

describe('A body', () => {
  const textOf = (request?: PlatformHttpRequest) => new TextDecoder().decode(request?.body)

  // In the form, `b` and `c` are left out because they are null and undefined, while 0 stays
  // although it is falsy. The space becomes "+", and "&" is escaped so that it doesn't start a new
  // field.
  test.each<[string, HttpBody | undefined, string | undefined, string]>([
    [
      'of fields is a form without the absent ones',
      { a: '1 &', b: null, c: undefined, 名: true, d: 0 },
      'application/x-www-form-urlencoded;charset=UTF-8',
      'a=1+%26&%E5%90%8D=true&d=0',
    ],
    ['of bytes is sent as it is', new Uint8Array([104, 105]), undefined, 'hi'],
    ['may be missing', undefined, undefined, ''],
  ])('%s', async (_, body, contentType, expected) => {
    await clientOf('https://h').post('/x', body)
    // For bytes and for a missing body, the header must be absent, since the client can't know a
    // type for them.
    expect(sent[0]?.headers['content-type']).toBe(contentType)
    expect(textOf(sent[0])).toBe(expected)
  })

  test('with files is a multipart form, which takes fields but no bytes', async () => {
    const file = {
      field: 'img',
      fileName: '球.png',
      contentType: 'image/png',
      content: new Uint8Array([1, 2]),
    }
    const client = clientOf('https://h')
    await client.post('/x', { text: '你好', none: null }, [file])
    // Parsing the form again avoids comparing raw bytes with their changing boundary. It also
    // proves that the content type names the boundary that the body uses.
    const form = await new Response(sent[0]?.body, { headers: sent[0]?.headers }).formData()
    const image = form.get('img') as File
    expect([...form.keys()]).toEqual(['text', 'img'])
    expect(form.get('text')).toBe('你好')
    expect([image.name, image.type, image.size]).toEqual(['球.png', 'image/png', 2])
    await expect(client.post('/x', new Uint8Array([7, 8]), [file])).rejects.toThrow(
      'Invalid request body "[7, 8]".',
    )
  })
})

// Each body is a JSON text, and 34 is its quotation mark. Without a charset, 0x80 must stay
// U+0080, which a `TextDecoder` for Latin-1 would turn into "€". An unknown charset is read in the
// same way as a missing one. JSON is read as UTF-8, where a lone 0xe9 is an error.
test.each<[string | undefined, BodyInit, string | typeof TypeError]>([
  ['application/json', '"球"', '球'],
  ['application/problem+json', '"球"', '球'],
  ['text/plain; charset="UTF-8"', '"球"', '球'],
  ['text/plain; charset=gbk', new Uint8Array([34, 0xc7, 0xf2, 34]), '球'],
  [undefined, new Uint8Array([34, 0xe9, 0x80, 34]), 'é\u0080'],
  ['text/plain; charset=klingon', new Uint8Array([34, 0xe9, 34]), 'é'],
  ['application/json', new Uint8Array([34, 0xe9, 34]), TypeError],
])('A reply of the type %s is read in its charset', async (contentType, body, expected) => {
  await replyWith(body, contentType)
  // The promise isn't awaited yet because the last row expects it to be rejected.
  const text = clientOf('https://h').getFromJson('/x', (json: string) => json)
  if (typeof expected === 'string') expect(await text).toBe(expected)
  else await expect(text).rejects.toThrow(expected)
})

test('Closing gives up what is being read, but lets a sent form arrive', async () => {
  const client = clientOf('https://h')
  await client.get('/x')
  await client.post('/x', { a: 1 })
  client.close()
  // The GET carried a signal, which `close` aborts even though the reply has already come. The
  // POST was sent without one, so closing can't stop it.
  expect(sent.map((it) => it.signal?.aborted)).toEqual([true, undefined])
})
