/*
 * Feeds `Set-Cookie` texts to the cookie manager and checks the `Cookie` header that it builds for
 * a later request. The clock is faked and starts with 2024, so expiry depends only on the dates in
 * the cases.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { CookieManager } from '#/core/http/cookie_manager.ts'
import { TimeService } from '#/core/service/time_service.ts'

const logger = { d: vi.fn(), e: vi.fn() }

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2024-01-01T00:00:00Z') })
  logger.e.mockClear()
})
afterEach(() => {
  vi.useRealTimers()
})

/**
 * Without a `Path`, a cookie from here gets the path `/a/b`. It is sent to `/a/b` and below, but
 * not to `/a/bc`.
 */
const from = 'https://api.kairon.example/a/b/c'
// In the second case b comes first, because its default path `/a/b` is longer than `/`. Further
// down, `Max-Age=0` wins over a date in 2099, and an unreadable date counts as none.
test.each([
  ['a=1, b=2; Expires=Wed, 21 Oct 2099 07:28:00 GMT, c="x=y"', from, 'a=1; b=2; c="x=y"'],
  ['a=1; Path=/, b=2', from, 'b=2; a=1'],
  ['a=1, a=2', from, 'a=2'],
  ['a=1', 'https://api.kairon.example/a/b', 'a=1'],
  ['a=1', 'https://api.kairon.example/a/bc', ''],
  ['a=1; Path=/', 'https://www.api.kairon.example/', ''],
  ['a=1; Path=/; Domain=.Kairon.example', 'https://m.kairon.example/', 'a=1'],
  ['a=1; Path=/; Domain=kairon.example', 'https://evilkairon.example/', ''],
  ['a=1; Secure; Path=/', 'http://api.kairon.example/', ''],
  ['a=1; Expires=Sun, 31 Dec 2023 00:00:00 GMT', from, ''],
  ['a=1, a=; Expires=Thu, 01 Jan 1970 00:00:00 GMT', from, ''],
  ['a=1; Max-Age=0; Expires=Wed, 21 Oct 2099 07:28:00 GMT', from, ''],
  ['a=1; Expires=one day', from, 'a=1'],
])('After "%s" the request for %s sends "%s"', (header, uri, expected) => {
  const cookies = new CookieManager(logger, new TimeService())
  cookies.saveFromReply(from, header)
  expect(cookies.cookieHeaderFor(uri)).toBe(expected)
  expect(logger.e).not.toHaveBeenCalled()
})

test('A cookie ends with its time, and all of them when they are deleted', () => {
  const cookies = new CookieManager(logger, new TimeService())
  cookies.saveFromReply(from, 'a=1; Max-Age=60, b=2')
  expect(cookies.cookieHeaderFor(from)).toBe('a=1; b=2')
  // After exactly 60 seconds the cookie is already over, since the end itself counts as expired.
  vi.advanceTimersByTime(60_000)
  expect(cookies.cookieHeaderFor(from)).toBe('b=2')
  cookies.deleteAllCookie()
  expect(cookies.cookieHeaderFor(from)).toBe('')
})

test('A date is judged by the servers’ clock, an age isn’t', () => {
  const time = new TimeService()
  const cookies = new CookieManager(logger, time)
  // The phone's clock runs two years ahead, so by it the date of cookie a has long passed.
  vi.setSystemTime('2026-01-01T00:00:00Z')
  cookies.saveFromReply(from, 'a=1; Expires=Mon, 01 Jan 2024 01:00:00 GMT, b=2; Max-Age=60')
  // Corrects the clock after the cookies were saved, which still counts, because a date is
  // compared when the header is built.
  time.setServerTime(new Date('2024-01-01T00:00:00Z'))
  expect(cookies.cookieHeaderFor(from)).toBe('a=1; b=2')
  // The servers' clock now shows 01:00:00, the very end of a, and b has outlived its 60 seconds.
  vi.advanceTimersByTime(3_600_000)
  expect(cookies.cookieHeaderFor(from)).toBe('')
})

// The last domain is a parent of the host, but is refused because it contains no dot.
test.each(['garbage', '=1', 'a=1; Domain=other.example', 'a=1; Domain=example'])(
  'A server’s "%s" is logged and left out, and the cookie behind it kept',
  (text) => {
    const cookies = new CookieManager(logger, new TimeService())
    cookies.saveFromReply(from, text)
    cookies.saveFromReply(from, 'b=2')
    expect(cookies.cookieHeaderFor(from)).toBe('b=2')
    expect(logger.e).toHaveBeenCalledTimes(1)
  },
)
