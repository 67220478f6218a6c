import { afterEach, expect, test } from 'vitest'
import { externalLinks, openExternal } from '#/platform/external_links.ts'
import { replaceSide } from '#/platform/port.ts'

let opened: string[] = []

function listen(isOpened = true) {
  opened = []
  replaceSide(externalLinks, {
    async open(url) {
      opened.push(url)
      return isOpened
    },
  })
}

afterEach(() => replaceSide(externalLinks, undefined))

test.each([
  'javascript:alert(1)',
  'JaVaScRiPt:alert(1)',
  ' \t\n javascript:alert(1)',
  '\u0000\u001fjavascript:alert(1)',
  'java\nscript:alert(1)',
  'java\tscript\r:alert(1)',
  'javascript://example.com/%0aalert(1)',
  'data:text/html,<script>alert(1)</script>',
  'da\nta:text/html;base64,PHNjcmlwdD4=',
  'file:///data/data/app/databases/ball.db',
  'FILE:/etc/hosts',
  'file\t://sdcard/x',
  'content://media/external/images/1',
  'blob:https://kairon.example/5c1',
  '',
  'http://',
  'https://exa mple.com/',
])('refuses %j', async (url) => {
  listen()
  expect(await openExternal(url)).toBe(false)
  expect(opened).toEqual([])
})

test.each([
  ['https://example.com/a?b=javascript:alert(1)#c', 'https://example.com/a?b=javascript:alert(1)#c'],
  ['  HTTPS://Example.com/pay\n', 'https://example.com/pay'],
  ['weixin://wxpay/bizpayurl?pr=1', 'weixin://wxpay/bizpayurl?pr=1'],
  ['tel:+8610000000', 'tel:+8610000000'],
  ['market://details?id=example.kairon.app', 'market://details?id=example.kairon.app'],
])('hands %j to the phone', async (url, handed) => {
  listen()
  expect(await openExternal(url)).toBe(true)
  expect(opened).toEqual([handed])
})

test('tells when the phone has no app for the address', async () => {
  listen(false)
  expect(await openExternal('weixin://dl')).toBe(false)
})
