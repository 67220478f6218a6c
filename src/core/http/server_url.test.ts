import { afterEach, describe, expect, test, vi } from 'vitest'
import { withAppToken } from '#/core/http/app_token.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import {
  applyHttpRequestScheme,
  getMarkUri,
  isOwnServer,
  serverHttpRequestUrl,
  setForceHttpRequest,
  UrlExt,
  url,
} from '#/core/http/server_url.ts'

const { api, m, pic, wss_liveroom } = HttpRequestUrlType

afterEach(() => {
  serverHttpRequestUrl.clear()
  setForceHttpRequest(false)
  vi.unstubAllGlobals()
})

test('A server’s address comes from the build’s override, else the server map, else the default domain', () => {
  expect([m, wss_liveroom].map(url)).toEqual(['https://m.kairon.example', 'wss://liveroom.kairon.example'])
  serverHttpRequestUrl.set(m, 'https://other/a')
  expect(url(m)).toBe('https://other/a')
  // The override for the local servers is relative to the page's address.
  vi.stubGlobal('location', { href: 'http://localhost:5173/home?x=1' })
  expect([m, wss_liveroom].map(url)).toEqual(['http://localhost:5173/m', 'ws://localhost:5173/wss_liveroom'])
})

test('A path is appended to a server’s address', () => {
  serverHttpRequestUrl.set(pic, 'https://pic.example/cdn/')
  expect(getMarkUri(api, '/info/x', { lang: 1, typeid: '2 3', none: undefined })).toBe(
    'https://api.kairon.example/info/x?lang=1&typeid=2+3',
  )
  expect(getMarkUri(pic, '//a//b?c=1', { d: 2 })).toBe('https://pic.example/cdn/a/b?c=1&d=2')
  expect(getMarkUri(pic)).toBe('https://pic.example/cdn/')
  expect(UrlExt.fillWith('/x.png', url(pic))).toBe('https://pic.example/cdn/x.png')
  expect(UrlExt.fillWith('http://h/x.png', url(pic))).toBe('http://h/x.png')
  expect(UrlExt.fillWith('HTTP://h', url(pic))).toBe('https://pic.example/cdn/HTTP://h')
})

test.each([
  ['https://h:443/x', 'http://h/x'],
  ['https://h:8443/x', 'http://h:8443/x'],
  ['wss://h/x', 'wss://h/x'],
])('%s becomes %s only when plain HTTP is forced', (uri, forced) => {
  expect(applyHttpRequestScheme(uri)).toBe(uri)
  setForceHttpRequest(true)
  expect(applyHttpRequestScheme(uri)).toBe(forced)
})

describe('Our own server', () => {
  test.each([
    ['https://kairon.example/x', true, true],
    ['https://news.kairon.example', true, true],
    ['http://api.kairon.example/x', false, true],
    ['https://mapped.example/pictures/x', true, true],
    ['http://mapped.example/pictures/x', false, true],
    ['https://mapped.example/elsewhere', false, false],
    ['http://plain.example/x', true, true],
    ['https://plain.example/x', true, true],
    ['https://store.example/servers.bin', false, false],
    ['https://evilkairon.example/', false, false],
    ['https://api.kairon.example@evil.example/', false, false],
    ['https://evil.example/?https://api.kairon.example', false, false],
    ['javascript://api.kairon.example/x', false, false],
    ['/home', false, false],
  ])('%s: %s, with plain HTTP forced: %s', (address, isOwn, isOwnWhenForced) => {
    serverHttpRequestUrl.set(pic, 'https://mapped.example/pictures')
    serverHttpRequestUrl.set(m, 'http://plain.example')
    expect(isOwnServer(address)).toBe(isOwn)
    setForceHttpRequest(true)
    expect(isOwnServer(address)).toBe(isOwnWhenForced)
  })
})

test.each([
  ['https://h/x', 'a+/=', 'https://h/x?app_token=a%2B%2F%3D'],
  ['https://h/x?a=1&a=%20#top', 't', 'https://h/x?a=1&a=%20&app_token=t#top'],
  ['https://h/x?app_token=old&a=1', 't', 'https://h/x?a=1&app_token=t'],
  ['https://h/x?app_token=old#top', undefined, 'https://h/x#top'],
])('%s with the token %s is %s', (address, token, expected) => {
  expect(withAppToken(address, token)).toBe(expected)
})
