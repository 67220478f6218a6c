/*
 * Checks how the text after a location's first "?" becomes named arguments, and what is left of a
 * location once its tokens are taken out.
 */
import { expect, test } from 'vitest'
import { withoutSecrets } from '#/framework/vq_router2/address.ts'
import { RoutePage } from '#/framework/vq_router2/route_page.ts'

// The last duplicate wins. In "=x" the stray "=" is skipped, because a key needs at least one
// character, so `x` becomes the key. `JSON.parse` makes `__proto__` an own key; an object literal
// would set the prototype.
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
  // Only "&" ends a value, so the second "?" and the "=" after it stay in `url`.
  expect(new RoutePage('/web?url=https://h/a?id=1').arguments).toEqual({ url: 'https://h/a?id=1' })
})

// Tokens are found in nested addresses too, even in one that is encoded twice. A malformed "%"
// leaves the location as it is.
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
