import { create, toBinary } from '@bufbuild/protobuf'
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { HttpRefusalException, HttpResponseException, NullThrownError } from '#/core/http/http_errors.ts'
import { HttpResult, HttpResultType } from '#/core/http/http_result.ts'
import { ResponseProtoSchema } from '#/core/http/protos/response_pb.ts'
import {
  type EnvelopeOptions,
  fromJsonHttpResult,
  fromPayload,
  fromText,
  ignoringStatus,
  RemoteService,
} from '#/core/http/remote_service.ts'
import { TestServer } from '#/core/http/test_server.ts'
import { mayPass, toResult, toResultVoid } from '#/core/http/to_result.ts'
import { dataOrThrow, Failure, type Result, Success } from '#/framework/vq/result.ts'
import { HttpRequestException, HttpStatusException } from '#/framework/vq_http/problem_details.ts'

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
})
afterEach(() => {
  vi.restoreAllMocks()
})

const outline = (result: Result<unknown>) =>
  result instanceof Failure
    ? [result.message, result.error?.constructor]
    : { data: result.data, message: result.message }

describe('The JSON envelope', () => {
  const data = (json: unknown) => toResult((async () => fromJsonHttpResult((it: number) => it + 1)(json))())
  const noData = (json: unknown) => toResultVoid((async () => HttpResult.fromJson(json))())

  test.each<[object, object]>([
    [
      { Msg: '好', data: { a: 1 }, Type: 'login' },
      { msg: '好', data: '{"a":1}', type: 'login' },
    ],
    [{}, { msg: null, data: null, type: null }],
  ])('%o is written as %o', (json, written) => {
    expect(HttpResult.fromJson({ Result: true, ...json }).toJson()).toEqual({ result: true, ...written })
  })

  test.each<[unknown, unknown, unknown]>([
    [{ Result: true, data: 1 }, { data: 2 }, { data: undefined }],
    [{ Result: true, Msg: '好', data: null }, [undefined, NullThrownError], { message: '好' }],
    [{ Result: false, Msg: '不行', data: 1 }, ['不行', HttpRefusalException], ['不行', undefined]],
    [{ Result: false }, [undefined, HttpResponseException], [undefined, HttpResponseException]],
    [{ Result: false, Msg: '' }, [undefined, HttpResponseException], [undefined, HttpResponseException]],
    [{ Msg: 'x', data: 1 }, [undefined, TypeError], [undefined, TypeError]],
    [{ Result: 'true', data: 1 }, [undefined, TypeError], [undefined, TypeError]],
    [null, [undefined, TypeError], [undefined, TypeError]],
  ])('%j gives, where data is expected, %j, and else %j', async (json, withData, without) => {
    expect(outline(await data(json))).toEqual(withData)
    expect(outline(await noData(json))).toEqual(without)
  })

  test('says what the user has to do after a refusal', () => {
    const typeOf = (Type?: unknown) => HttpResult.fromJson({ Result: false, Type }).type
    expect(['bindid', 'Login', undefined, 3].map(typeOf)).toEqual([
      HttpResultType.bindId,
      undefined,
      undefined,
      undefined,
    ])
  })
})

describe('The message envelope', () => {
  const payload = toBinary(ResponseProtoSchema, create(ResponseProtoSchema, { message: 'inside' }))
  const none = new Uint8Array()

  test.each<[number, string, Uint8Array, EnvelopeOptions, unknown]>([
    [0, '', payload, {}, { data: 'inside' }],
    [0, '', none, {}, { data: '' }],
    [3, '滿了', payload, {}, ['滿了', HttpRefusalException]],
    [3, '', payload, {}, [undefined, HttpResponseException]],
    [3, '', payload, ignoringStatus, { data: 'inside' }],
    [3, '滿了', none, ignoringStatus, ['滿了', HttpRefusalException]],
  ])('of status %i, message "%s", payload %s and %j', async (status, message, content, options, expected) => {
    const envelope = create(ResponseProtoSchema, { status, message, payload: content })
    const read = fromPayload(ResponseProtoSchema, (it) => it.message, options)
    const result = await toResult((async () => read(toBinary(ResponseProtoSchema, envelope)))())
    expect(outline(result)).toEqual(expected)
  })
})

test('A refusal in JSON is understood where a message is expected', async () => {
  const read = fromPayload(ResponseProtoSchema)
  const answer = new TextEncoder().encode('{"Result":false,"Msg":"请先登录","Type":"login"}')
  expect(outline(await toResult((async () => read(answer))()))).toEqual(['请先登录', HttpRefusalException])
})

test.each([
  [new HttpRefusalException({ title: '不行' }), false],
  [new HttpResponseException(), false],
  [new HttpStatusException({ title: 'Not Found', status: 404 }), false],
  [new HttpStatusException({ title: 'Too Many Requests', status: 429 }), true],
  [new HttpRequestException({ title: '维护中', status: 503 }), true],
  [new HttpRequestException({ title: '网络请求失败' }), true],
  [new SyntaxError('Cut off'), true],
])('After %o the same request may succeed later: %s', (error, expected) => {
  expect(mayPass(error)).toBe(expected)
})

class Requests extends RemoteService {
  readonly reads = {
    getBytes: () => this.getBytes('/x', () => 1),
    getJson: () => this.getJson('/x', () => 1),
    readByPost: () => this.readByPost('/x', () => 1),
  }
  readonly changes = {
    order: () => this.order('/x'),
    orderData: () => this.orderData('/x', () => 1),
    pay: () => this.pay('/x'),
  }
}

test('Disposing of a service ends its reads at once, while orders and payments get their answer', async () => {
  const server = new TestServer()
  let reply = (_answer: unknown) => {}
  server.answer = new Promise((resolve) => {
    reply = resolve
  })
  const service = new Requests(server.client)
  const reads = Object.values(service.reads).map((send) => send())
  const changes = Object.values(service.changes).map((send) => send())
  service.dispose()

  expect(await Promise.all(reads)).toEqual(reads.map(() => expect.any(Failure)))
  expect(server.sent.map(({ signal }) => signal?.aborted === true)).toEqual([
    ...reads.map(() => true),
    ...changes.map(() => false),
  ])
  reply({ Result: true })
  expect(await Promise.all(changes)).toEqual(changes.map(() => expect.any(Success)))
})

test('A text feed is UTF-8, and one that is cut inside a character fails', () => {
  const bytes = new TextEncoder().encode('球^隊')
  const split = fromText((text) => text.split('^'))
  expect(split(bytes)).toEqual(['球', '隊'])
  expect(() => split(bytes.subarray(0, -1))).toThrow(TypeError)
})

test('A failure keeps its message when one operation is built on another', async () => {
  const inner = async () => dataOrThrow<number>(new Failure({ message: '餘額不足' }))
  expect(await toResult(inner())).toEqual(new Failure({ message: '餘額不足' }))
  expect(await toResult(Promise.resolve(0))).toEqual(new Success(0))
})
