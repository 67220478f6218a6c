import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type WebView, type WebViewOptions, webViews } from '#/platform/web_view.ts'

const page = '/src/platform/browser/web_page.fixture.html'
let container: HTMLElement
let view: WebView

beforeEach(() => {
  container = document.body.appendChild(document.createElement('div'))
  container.style.cssText = 'width: 300px; height: 200px'
})
afterEach(() => {
  view.dispose()
  container.remove()
})

/** Opens a page and waits until it has loaded. */
function open(options: Partial<WebViewOptions> = {}, url = page): Promise<void> {
  return new Promise((resolve, reject) => {
    view = webViews.open({
      container,
      onPageFinished: resolve,
      onError: (message) => reject(new Error(message)),
      ...options,
    })
    view.setUserAgent('Phone (kairon;1)')
    view.load(url)
  })
}

test('a page of the app’s own reaches the app from its first script on, also after it has moved', async () => {
  const hear = vi.fn()
  const options = { channels: { JsBridge: hear } }
  await open(options)
  const sender = { url: `${location.origin}${page}`, isMainFrame: true }
  expect(hear.mock.calls).toEqual([['hello from Phone (kairon;1)', sender]])

  await view.runScript('document.querySelector("a").click()')
  await expect.poll(() => hear.mock.calls.length).toBe(2)
  expect(await view.runScript('location.search')).toBe('?next=1')
})

test('the app may keep a page from going elsewhere', async () => {
  const onNavigationRequest = vi.fn(() => false)
  await open({ onNavigationRequest })
  await view.runScript('document.querySelector("a").click()')
  await view.runScript('location.href = "https://other.example/"')
  // Links to other apps are refused without a question.
  await view.runScript('location.href = "tel:13800000001"')
  expect(onNavigationRequest.mock.calls).toEqual([
    [`${location.origin}${page}?next=1`],
    ['https://other.example/'],
  ])
  expect(await view.runScript('location.search')).toBe('')
})

test.each(['javascript:parent.document.body.remove()', 'data:text/html,x', 'blob:x', 'http://'])(
  'never loads %s',
  async (url) => {
    await expect(open({}, url)).rejects.toThrow('Not a web address')
    expect(container.childElementCount).toBe(0)
  },
)

test('what a server says of its failure is no page', async () => {
  // The test server refuses files outside of the project.
  await expect(open({}, '/@fs/etc/hosts')).rejects.toThrow('No page came')
})

test('a picture holds the whole page, not only what is in sight', async () => {
  await open()
  const png = await view.takePicture()
  const picture = await createImageBitmap(new Blob([png!]))
  expect(picture.height / devicePixelRatio).toBe(
    await view.runScript('document.documentElement.scrollHeight'),
  )
  expect(picture.height / devicePixelRatio).toBeGreaterThan(900)
})
