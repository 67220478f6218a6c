import { openFramedPage } from '#/platform/browser/framed_page.ts'
import { openExternal } from '#/platform/external_links.ts'
import { http } from '#/platform/http.ts'
import { webAddress } from '#/platform/web_address.ts'
import type { WebView, WebViewOptions } from '#/platform/web_view.ts'

const longestAnswerMs = 15_000

const texts = {
  'zh-CN': { explanation: '此网页只能在手机浏览器中打开', open: '打开' },
  'zh-HK': { explanation: '此網頁只能在手機瀏覽器中開啟', open: '開啟' },
  en: { explanation: 'This page only opens in the phone’s browser', open: 'Open' },
}

/** The app's page uses HTTPS. So the phone refuses frames with plain HTTP, except from the phone itself. */
const isInsecure = ({ protocol, hostname }: URL) =>
  protocol === 'http:' && !['localhost', '127.0.0.1'].includes(hostname)

const refusesFrames = (headers: Readonly<Record<string, string>>) =>
  'x-frame-options' in headers || /frame-ancestors/i.test(headers['content-security-policy'] ?? '')

/**
 * A web view for phones whose shell has no plugin for it: a frame in the app's page. A frame doesn't tell whether a
 * page has loaded, so the app requests the page itself before. If a page doesn't allow frames, the user can open it in
 * the phone's browser.
 */
export function openFramedPageOnPhone(options: WebViewOptions): WebView {
  const { container, onError, onProgress, onPageFinished } = options
  const frame = openFramedPage(options)
  const offer = document.createElement('div')
  let visit = new AbortController()

  function leave() {
    visit.abort()
    frame.dispose()
    offer.remove()
  }

  async function canShow(address: URL, signal: AbortSignal): Promise<boolean> {
    if (isInsecure(address)) return false
    const ask = (method: string) =>
      http.send({
        method,
        url: address.href,
        headers: { 'user-agent': navigator.userAgent },
        connectTimeoutMs: longestAnswerMs,
        readTimeoutMs: longestAnswerMs,
        signal,
      })
    // The frame requests the page itself. If it came twice, a page that charges the user would do so twice. So the app
    // only asks for the headers, unless the server refuses that.
    let reply = await ask('HEAD').catch(() => undefined)
    if (!reply || reply.statusCode >= 400) reply = await ask('GET')
    if (reply.statusCode >= 400) throw new Error(`${address.href} answers ${reply.statusCode}`)
    return !refusesFrames(reply.headers)
  }

  async function load(url: string) {
    leave()
    visit = new AbortController()
    const { signal } = visit
    const address = webAddress(url)
    try {
      if (!address) throw new TypeError(`Not a web address: ${url}`)
      onProgress?.(5)
      const isShown = await canShow(address, signal)
      if (signal.aborted) return
      if (isShown) frame.load(address.href)
      else offerBrowser(address)
    } catch (error) {
      if (!signal.aborted) onError?.((error as Error).message)
    }
  }

  function offerBrowser(address: URL) {
    // Otherwise the browser would keep the user's login token in its history.
    address.searchParams.delete('app_token')
    const { explanation, open } = texts[document.documentElement.lang as keyof typeof texts] ?? texts['zh-CN']
    offer.style.cssText = 'display: grid; gap: 16px; height: 100%; padding: 16px; place-content: center'
    offer.innerHTML = `<p style="text-align: center">${explanation}</p>
      <button type="button" style="justify-self: center; padding: 8px 24px; border: 1px solid; border-radius: 99px">${open}</button>`
    offer.querySelector('button')!.onclick = () => void openExternal(address.href)
    container.append(offer)
    onProgress?.(100)
    onPageFinished?.()
  }

  return { ...frame, load: (url) => void load(url), dispose: leave }
}
