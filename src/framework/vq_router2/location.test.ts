import { describe, expect, test } from 'vitest'
import { withoutSecrets } from '#/framework/vq_router2/address.ts'
import { RoutePage } from '#/framework/vq_router2/route_page.ts'
import { doubleText, RouterPage, RouterPageExt, type RouteValue } from '#/framework/vq_router2/router_page.ts'

class MatchDetail extends RouterPage {
  static override readonly routeName = 'MatchDetail'
  readonly json?: Record<string, RouteValue>

  constructor(json?: Record<string, RouteValue>) {
    super()
    this.json = json
  }

  override toJson() {
    return this.json
  }
}

describe('the location of a page', () => {
  test.each<[string, Record<string, RouteValue> | undefined, string]>([
    ['no arguments', undefined, '/matchdetail'],
    ['only absent ones', { matchId: undefined, room: null }, '/matchdetail'],
    ['an absent one among others', { matchId: 123, room: undefined }, '/matchdetail?matchId=123'],
    ['a long id', { id: 9007199254740993n }, '/matchdetail?id=9007199254740993'],
    ['truth values and an empty text', { isHome: false, name: '' }, '/matchdetail?isHome=false&name='],
    ['signs of the address itself', { name: 'a b+c&d=?#' }, '/matchdetail?name=a%20b%2Bc%26d%3D%3F%23'],
    ['other languages', { name: "主队's (*)" }, "/matchdetail?name=%E4%B8%BB%E9%98%9F's%20(*)"],
  ])('%s', (_name, json, location) => {
    expect(RouterPageExt.route(new MatchDetail(json))).toBe(location)
  })

  test.each([
    [10, '10.0'],
    [-0.25, '-0.25'],
    [0.1 + 0.2, '0.30000000000000004'],
    [1e300, '1e+300'],
    [5e-7, '5e-7'],
  ])('the double %d comes back as it went in', (value, text) => {
    const { location } = new RoutePage(RouterPageExt.route(new MatchDetail({ price: doubleText(value) })))
    expect(new RoutePage(location).arguments).toEqual({ price: text })
    expect(Number(text)).toBe(value)
  })
})

test.each([
  ['a=1&b=x%20y', { a: '1', b: 'x y' }],
  ['?a', { a: '' }],
  ['a=b=c', { a: 'b=c' }],
  ['&&a=1', { a: '1' }],
  ['=x', { x: '' }],
  ['a=1&a=2', { a: '2' }],
  ['q=1+2', { q: '1 2' }],
  ['q=1%2B2', { q: '1+2' }],
  ['__proto__=1', JSON.parse('{"__proto__":"1"}')],
])('the query %s is read', (query, expected) => {
  expect(Object.fromEntries(RoutePage.parseQueryString(query))).toEqual(expected)
})

test('a location without "?" has no arguments; one ends where its text ends', () => {
  expect(new RoutePage('/login').arguments).toBeUndefined()
  expect(new RoutePage('/login?').arguments).toEqual({})
  expect(new RoutePage('/web?url=https://h/a?id=1').arguments).toEqual({ url: 'https://h/a?id=1' })
})

test.each([
  ['/comment?app_token=abc&id=1', '/comment?id=1'],
  [
    '/web?url=https%3A%2F%2Fh%2Fa%3Fapp_token%3Da%252Fb%26id%3D1&isDisableToken=true',
    '/web?url=https%3A%2F%2Fh%2Fa%3Fid%3D1&isDisableToken=true',
  ],
  ['/web?url=https://h/a?APP_TOKEN=abc', '/web?url=https%3A%2F%2Fh%2Fa'],
  ['/web?url=https://h/#access_token=abc', '/web?url=https://h/'],
  [
    '/login?returnUrl=%2Fweb%3Furl%3Dhttps%253A%252F%252Fh%252F%253Fapp_token%253Dabc',
    '/login?returnUrl=%2Fweb%3Furl%3Dhttps%253A%252F%252Fh%252F',
  ],
  ['/search?word=100%', '/search?word=100%'],
])('%s is shown without its secrets', (location, shown) => {
  expect(withoutSecrets(location)).toBe(shown)
})
