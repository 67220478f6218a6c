/*
 * Sends requests through a `LogInterceptor` that prints bodies, with a stub in place of the
 * server, and reads what reaches `console.log`. The text SECRET stands at each place that must be
 * masked: in queries, form fields, JSON replies and the cookie headers of both directions.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { HttpMethod } from '#/framework/vq_http/http_message.ts'
import { HttpReply } from '#/framework/vq_http/http_reply.ts'
import { LogInterceptor } from '#/framework/vq_http/log_interceptor.ts'

afterEach(() => vi.restoreAllMocks())

const reply = (json: unknown) =>
  new HttpReply({
    statusCode: 200,
    reasonPhrase: '',
    headers: { 'set-cookie': 'session=SECRET' },
    body: new TextEncoder().encode(JSON.stringify(json)),
  })

test.each<[string, Parameters<LogInterceptor['send']>[0]['body'], unknown]>([
  ['/member/bindidnumber2?realname=SECRET&idnumber=SECRET&handset=x&birthday=SECRET', undefined, {}],
  ['/tool/feedback?content=a&qq=SECRET&model=MODEL%3A+P1%2C+TOKEN%3A+SECRET&Id=1', undefined, {}],
  ['/Match/GetPushCatagroy?GTClientID=SECRET', undefined, {}],
  ['/Match/SetPushAd', { GTClientID: 'SECRET', isPushAd: 1 }, {}],
  ['/member/bindinfo?bankname=a&bankcardnum=SECRET', undefined, {}],
  ['/member/GetIdInfo', undefined, { data: { RealName: 'SECRET', IdNumber: 'SECRET', Birthday: 'SECRET' } }],
])('%s leaves nothing in the log that tells who somebody is', async (path, body, answer) => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {})
  const message = { method: HttpMethod.post, uri: `https://h${path}`, headers: { cookie: 'SECRET' }, body }
  await new LogInterceptor(true).send(message, { send: async () => reply(answer) })
  // Joins the request's text and the reply's text, so that one search covers both.
  const lines = log.mock.calls.join('\n')
  // Without this check, a log that stayed empty would pass too.
  expect(lines).toContain(path.split('?')[0])
  expect(lines).not.toContain('SECRET')
})
