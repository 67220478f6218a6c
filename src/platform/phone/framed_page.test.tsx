import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { externalLinks } from '#/platform/external_links.ts'
import { type HttpPort, http, type PlatformHttpRequest } from '#/platform/http.ts'
import { openFramedPageOnPhone } from '#/platform/phone/framed_page.ts'
import { disturb, type Fault, replaceSide } from '#/platform/port.ts'

const url = `${location.origin}/src/platform/browser/web_page.fixture.html`
const hear = vi.fn()
let container: HTMLElement

beforeEach(() => {
  hear.mockClear()
  container = document.body.appendChild(document.createElement('div'))
})
afterEach(() => {
  container.remove()
  disturb(http, 'send')
  replaceSide(http, undefined)
  replaceSide(externalLinks, undefined)
})

function open(address: string, answer: Fault) {
  disturb(http, 'send', answer)
  const view = openFramedPageOnPhone({
    container,
    onPageFinished: () => hear('finished'),
    onError: () => hear('error'),
  })
  view.load(address)
  return view
}
const reply = (statusCode: number, headers = {}): Fault => ({ answer: { statusCode, headers } })

test.each<[string, string, Fault, outcome: string, frames: number]>([
  ['comes', url, reply(200), 'finished', 1],
  ['has gone', url, reply(404), 'error', 0],
  ['doesn’t answer', url, { fail: new Error('offline') }, 'error', 0],
  ['refuses frames', url, reply(200, { 'x-frame-options': 'DENY' }), 'finished', 0],
  [
    'allows other frames',
    url,
    reply(200, { 'content-security-policy': "default-src *; frame-ancestors 'self'" }),
    'finished',
    0,
  ],
  ['comes by plain HTTP', 'http://page.example/', reply(200), 'finished', 0],
  ['is a script', 'javascript:alert(1)', reply(200), 'error', 0],
])('a page that %s', async (_name, address, answer, outcome, frames) => {
  open(address, answer)
  await expect.poll(() => hear.mock.calls).toEqual([[outcome]])
  expect(container.querySelectorAll('iframe')).toHaveLength(frames)
})

test.each<[string, head: () => Promise<object>, sent: string[]]>([
  ['answers', async () => ({ statusCode: 200, headers: {} }), ['HEAD']],
  ['refuses', async () => ({ statusCode: 405, headers: {} }), ['HEAD', 'GET']],
  ['refuses on Android', () => Promise.reject(new Error('FileNotFoundException')), ['HEAD', 'GET']],
])(
  'the app leaves the page to the frame if the server tells its headers: it %s',
  async (_how, head, sent) => {
    const send = vi.fn(({ method }: PlatformHttpRequest) =>
      method === 'HEAD' ? head() : Promise.resolve({ statusCode: 200, headers: {} }),
    )
    replaceSide(http, { send } as object as HttpPort)
    openFramedPageOnPhone({ container }).load(url)
    await expect.poll(() => container.querySelectorAll('iframe').length).toBe(1)
    expect(send.mock.calls.map(([{ method }]) => method)).toEqual(sent)
  },
)

test('a page that no frame may show opens in the phone’s browser, without the user’s token', async () => {
  document.documentElement.lang = 'zh-HK'
  const openLink = vi.fn(async () => true)
  replaceSide(externalLinks, { open: openLink })
  const view = open('http://page.example/?app_token=secret&id=1', reply(200))
  await page.getByRole('button', { name: '開啟' }).click()
  expect(openLink).toHaveBeenCalledWith('http://page.example/?id=1')
  view.load(url)
  await expect.poll(() => container.querySelectorAll('iframe').length).toBe(1)
  await expect.element(page.getByRole('button', { name: '開啟' })).not.toBeInTheDocument()
})
