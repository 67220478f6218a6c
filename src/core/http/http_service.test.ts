/*
 * Runs the app's HTTP client against a small server on this machine and checks both directions:
 * what a request carries when it arrives, and what a reply does to the clock, the login, the
 * result and the log. The server notes the path, the query and the cookies of a request and then
 * leaves the reply to `answer`, which the tests replace. The container, and with it the stored
 * token, is built anew before a test, while the server and the map of base addresses are shared.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterAll, afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { IAppService } from '#/core/contract/app_service.ts'
import { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import { addBallHttpService } from '#/core/http/add_ball_http_service.ts'
import { FailureExt } from '#/core/http/failure_ext.ts'
import { LoginEndedException } from '#/core/http/http_errors.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { fromJsonHttpResult, RemoteService } from '#/core/http/remote_service.ts'
import { serverHttpRequestUrl } from '#/core/http/server_url.ts'
import { toResult } from '#/core/http/to_result.ts'
import { readWhileWanted } from '#/core/http/while_wanted.ts'
import { TimeService } from '#/core/service/time_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { InjectorObjectContainer } from '#/framework/vq/object_container.ts'
import { Failure } from '#/framework/vq/result.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { HttpRequestException } from '#/framework/vq_http/problem_details.ts'

let answer: (request: IncomingMessage, response: ServerResponse) => void
let requests: { path: string; query: [string, string][]; cookie?: string }[]
const server = createServer((request, response) => {
  const { pathname, searchParams } = new URL(request.url ?? '', 'http://server')
  // Browsers don't let scripts set the Cookie header, so the cookies are looked for in x-cookie.
  requests.push({ path: pathname, query: [...searchParams], cookie: request.headers['x-cookie'] as string })
  answer(request, response)
})
// Port 0 lets the system choose a free port, which is known only once the server listens.
await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
afterAll(() => {
  // Some tests leave replies unfinished. Their open connections would keep close() from
  // completing.
  server.closeAllConnections()
  server.close()
})
const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`

/**
 * A string is sent as it stands, so that a test can decide on the layout of the JSON.
 */
const json = (value: unknown, status = 200) => {
  answer = (_, response) => {
    response.writeHead(status, { 'content-type': 'application/json' })
    response.end(typeof value === 'string' ? value : JSON.stringify(value))
  }
}

let container: InjectorObjectContainer
let tokens: IHttpAuthenticationTokenManager
let client: HttpClient
let printed: string[]
const logger = { d: vi.fn(), e: vi.fn() }

beforeEach(() => {
  requests = []
  json({})
  container = new InjectorObjectContainer()
  container.registerSingleton(
    IAppService,
    () => ({ versionName: '1.2', channel: 'kairon', device: 'MODEL:a+b' }) as IAppService,
  )
  container.registerSingleton(ITimeService, () => new TimeService())
  container.registerSingleton(IStorage, () => memoryStorage())
  container.registerSingleton(ILogger, () => logger)
  addBallHttpService(container)
  tokens = container.getRequired(IHttpAuthenticationTokenManager)
  client = HttpService.createHttpClient(container, HttpRequestUrlType.api)
  // The address is set after the client has been created, as in the real app.
  serverHttpRequestUrl.set(HttpRequestUrlType.api, `${address}/base/`)
  printed = []
  const print = (text: unknown) => printed.push(String(text))
  vi.spyOn(console, 'log').mockImplementation(print)
  vi.spyOn(console, 'warn').mockImplementation(print)
})
afterEach(() => {
  serverHttpRequestUrl.clear()
  vi.useRealTimers()
  vi.restoreAllMocks()
})

const common = [
  ['version', '1.2'],
  ['fromkind', '1'],
  ['MarketName', 'kairon'],
]

describe('On its way to the server a request', () => {
  test('gets the base address, the common parameters, the token and the cookies', async () => {
    tokens.setAuthenticationToken('to+k/n=', 7)
    answer = (_, response) => {
      // The comma inside the date must not split the first cookie. That cookie has no path, so by
      // the cookie standard it belongs to /base/info, where the first request went, and the second
      // request, to /base/x, gets only b.
      response.setHeader('x-set-cookie', 'a=1; Expires=Wed, 21 Oct 2099 07:28:00 GMT, b=2; Path=/')
      response.end('{}')
    }
    await client.get('//info//x?lang=1&text=a%26b%3D%2B+c')
    // The host api stands for the base address of that server type. The caller's own api and model
    // are kept, but version=0 gives way to the app's version.
    await client.get(`https://api/x?api=2&model=x&version=0`)
    const token = ['app_token', 'to+k/n=']
    expect(requests).toEqual([
      {
        path: '/base/info/x',
        query: [['lang', '1'], ['text', 'a&b=+ c'], ['api', '1'], ...common, ['model', 'MODEL:a+b'], token],
      },
      {
        path: '/base/x',
        query: [['api', '2'], ['model', 'x'], ...common, token],
        cookie: 'b=2',
      },
    ])
  })

  test('carries the token only to our own servers', async () => {
    tokens.setAuthenticationToken('secret', 7)
    // This address has the same host and port but lies outside /base/. It still gets the common
    // parameters, yet no app_token.
    await client.get(`${address}/oss/servers.bin`)
    expect(requests[0]?.query.map(([name]) => name)).toEqual([
      'api',
      'version',
      'fromkind',
      'MarketName',
      'model',
    ])
  })
})

describe('A reply', () => {
  // The age is added to the date: 10:00:00 and 90 seconds give 10:01:30. The last form names no
  // time zone and is read as UTC.
  test.each([
    ['Thu, 01 Jan 2099 10:00:00 GMT', undefined, '2099-01-01T10:00:00Z'],
    ['Thu, 01 Jan 2099 10:00:00 GMT', '90', '2099-01-01T10:01:30Z'],
    ['Thu Jan  1 10:00:00 2099', undefined, '2099-01-01T10:00:00Z'],
  ])(
    'of %s, cached for %s seconds, sets the clock, also when it is a failure',
    async (date, age, expected) => {
      answer = (_, response) => {
        response.writeHead(500, age ? { date, age } : { date })
        response.end()
      }
      await expect(client.get('/x')).rejects.toThrow()
      const offBy = container.getRequired(ITimeService).now().getTime() - Date.parse(expected)
      expect(Math.abs(offBy)).toBeLessThan(1000)
    },
  )

  test('with a broken date is still a reply', async () => {
    answer = (_, response) => response.writeHead(200, { date: 'soon' }).end('{}')
    await client.get('/x')
    expect(logger.e).toHaveBeenCalledWith('Not a date: soon')
  })

  const refused = { Result: false, Type: 'login', Msg: '請登錄' }
  // Undefined means that the login was ended. The second row has the same content as the first and
  // differs only in its line breaks and spaces; the fourth differs only in the capital letter of
  // the type.
  test.each<[string, unknown, number, string | undefined]>([
    ['that the login has expired ends it', refused, 200, undefined],
    ['spread over several lines does not', JSON.stringify(refused, null, 1), 200, 'mine'],
    ['of success does not', { ...refused, Result: true }, 200, 'mine'],
    ['with another type does not', { ...refused, Type: 'Login' }, 200, 'mine'],
    ['with a bad status does not', refused, 401, 'mine'],
  ])('%s', async (_, body, status, expected) => {
    tokens.setAuthenticationToken('mine', 7)
    json(body, status)
    await toResult(client.get('/x'))
    expect(tokens.authenticationToken.value).toBe(expected)
  })

  test('saying that the login has expired makes a read go out once more, as a guest, but no order', async () => {
    const read = fromJsonHttpResult((data) => data)
    const sentWithToken = () => requests.map(({ query }) => query.some(([name]) => name === 'app_token'))
    // The server refuses the token but serves guests, so a second try without the token succeeds.
    answer = ({ url }, response) => {
      const isGuest = !url?.includes('app_token')
      response.end(JSON.stringify(isGuest ? { Result: true, data: 'for all' } : refused))
    }
    tokens.setAuthenticationToken('mine', 7)
    expect(await readWhileWanted(client, (it) => it.getFromJson('/x', read))).toBe('for all')
    expect(sentWithToken()).toEqual([true, false])

    requests = []
    // The read above has ended the login, so the order needs a new one to be refused.
    tokens.setAuthenticationToken('mine', 7)
    class Service extends RemoteService {
      send = () => this.order('/x')
    }
    expect(await new Service(client).send()).toMatchObject({ error: expect.any(LoginEndedException) })
    expect(sentWithToken()).toEqual([true])
  })

  test('to an earlier login doesn’t end a new one', async () => {
    tokens.setAuthenticationToken('old', 7)
    // The login changes while the request is under way. The refusal belongs to the token that was
    // sent, so the new one has to stay.
    answer = (_, response) => {
      tokens.setAuthenticationToken('new', 7)
      response.end(JSON.stringify(refused))
    }
    await client.get('/x')
    expect(tokens.authenticationToken.value).toBe('new')
  })
})

describe('A failure', () => {
  const html = '<html><body>No such page</body></html>'
  // The title and status in the body win over the status line, here 503 over 500, but a status
  // that isn't a number makes the body useless. Otherwise the phrase counts, then the standard one
  // for the number, and for 599, which has none, the number itself.
  test.each<[number, string, string, string, number | undefined]>([
    [404, 'Not Here', html, 'Not Here', 404],
    [404, '', html, 'Not Found', 404],
    [599, '', '', 'HTTP 599', 599],
    [304, 'Not Modified', '', 'Not Modified', 304],
    [500, 'Error', '{"title":"服務器錯誤","status":503}', '服務器錯誤', 503],
    [500, 'Error', '{"title":"x","status":"many"}', 'Error', 500],
    [500, 'Error', '{"Result":false,"Msg":"x"}', 'Error', 500],
    [400, 'Error', '[{"title":"x"}]', 'Error', 400],
    [400, 'Error', '{broken', 'Error', 400],
  ])(
    'with the status %i "%s" and the body %s tells the user "%s"',
    async (status, phrase, body, title, told) => {
      answer = (_, response) => {
        response.setHeader('content-type', 'application/json')
        // Writing to the socket directly puts exactly the row's phrase into the status line, even
        // an empty one. Without a content length, closing the connection marks the end of the
        // body.
        response.socket?.write(
          `HTTP/1.1 ${status} ${phrase}\r\ncontent-type: application/json\r\nconnection: close\r\n\r\n${body}`,
        )
        response.socket?.end()
      }
      const result = (await toResult(client.getFromJson('/x', (it) => it))) as Failure
      expect(result).toBeInstanceOf(Failure)
      expect((result.error as HttpRequestException).problemDetails).toMatchObject({ title, status: told })
      // Only a title that the server sent in its body is shown to the user. Phrases such as Not
      // Here stay in the problem details.
      expect(FailureExt.getMessage(result)).toBe(title === '服務器錯誤' ? title : '网络请求失败，请稍后重试')
    },
  )

  test('without a reply is explained in the user’s language, and the log has the reason', async () => {
    tokens.setAuthenticationToken('secret', 7)
    answer = (_, response) => response.destroy()
    const result = (await toResult(client.get('/x'))) as Failure
    expect(result.message).toBe('网络请求失败，请稍后重试')
    expect(result.error).toBeInstanceOf(HttpRequestException)
    expect(printed.join()).toMatch(/发生 ClientException 错误：.*\n请求地址：http.*app_token=\*\*\*\n/)
    expect(printed.join()).not.toContain('secret')
  })

  test('ends the waiting for a server that never answers, or never ends', async () => {
    // Only these two are replaced. The network and setImmediate must go on working, or the test
    // would wait forever.
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
    // The first server stays silent, the second sends part of a body and then stops.
    for (const begin of [() => {}, (response: ServerResponse) => response.write('half')]) {
      const arrived = new Promise<void>((resolve) => {
        answer = (_, response) => {
          begin(response)
          resolve()
        }
      })
      const result = toResult(client.get('/x'))
      await arrived
      // One real round of events passes here, so that the client can receive the half reply before
      // the clock jumps.
      await new Promise((resolve) => setImmediate(resolve))
      await vi.advanceTimersByTimeAsync(60_000)
      expect(await result).toBeInstanceOf(Failure)
    }
  })
})

// The secrets are numbered S1 to S8 and sit in different places: the token, a cookie, a field and
// a link of the reply, the body and the query. One pattern then finds whichever got into the log.
test('The log shows the request as it is sent and the reply, without anything that gives access to an account', async () => {
  tokens.setAuthenticationToken('S1', 7)
  answer = (_, response) => {
    response.setHeader('content-type', 'application/json')
    response.setHeader('x-set-cookie', 'id=S2')
    response.end('{"data":{"Access_token":"S3","link":"https://h/?a=1&app_token=S4"},"code":null}')
  }
  const body = { handset: 'phone', Code: 'S5', verifyCode: 'S6' }
  await client.postAsJson('/x?verifycode=S7&next=https%3A%2F%2Fh%3Fticket%3DS8', (it) => it, body)
  const text = printed.join('\n')
  expect(text).not.toMatch(/S\d/)
  expect(text).toContain(`uri: ${address}/base/x?verifycode=***&next=https%3A%2F%2Fh%3Fticket%3D***&api=1`)
  expect(text).toContain(
    'method: HttpMethod.post\nheaders:\nbody:\n{handset: phone, Code: ***, verifyCode: ***}\n',
  )
  expect(text).toContain('statusCode: 200')
  expect(text).toContain('Response Text:\n{\n  "data": {\n    "Access_token": "***",\n')
  // A null code is no secret and stays readable, unlike the Code in the request's body.
  expect(text).toContain('"code": null')
})
