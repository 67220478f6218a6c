import { webAddress } from '#/platform/web_address.ts'
import type { WebView, WebViewOptions } from '#/platform/web_view.ts'

/** The permissions of a foreign page. It can't reach the app or replace it in the tab. */
const foreignPermissions = 'allow-scripts allow-same-origin allow-forms allow-popups'
const ownPermissions = 'allow-same-origin allow-forms'

/** The used part of `window.navigation`. In browsers that don't have it, pages can open any address. */
interface Navigation {
  addEventListener(type: 'navigate', hear: (event: NavigateEvent) => void): void
}
interface NavigateEvent extends Event {
  readonly navigationType: 'push' | 'replace' | 'reload' | 'traverse'
  readonly destination: { readonly url: string; readonly sameDocument: boolean }
  readonly formData: FormData | null
}
type PageWindow = Window & typeof globalThis & { navigation?: Navigation }

/** Whether the server has sent the page successfully. True in browsers that don't tell the status. */
function isSuccess({ performance }: PageWindow): boolean {
  const [navigation] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
  return (navigation?.responseStatus ?? 0) < 400
}

/**
 * A web view for browsers: a frame. With pages of the local servers it can do all that a phone's web view can, because
 * they have the same origin as the app. All other pages are only shown.
 */
export function openFramedPage(options: WebViewOptions): WebView {
  const { container, isScriptEnabled = true, channels = {}, onNavigationRequest } = options
  let frame: HTMLIFrameElement | undefined
  let userAgent = navigator.userAgent

  function connect(page: PageWindow) {
    const sender = () => ({ url: page.location.href, isMainFrame: true })
    for (const [name, hear] of Object.entries(channels))
      Object.assign(page, { [name]: { postMessage: (message: unknown) => hear(String(message), sender()) } })
    Object.defineProperty(page.navigator, 'userAgent', { get: () => userAgent, configurable: true })
  }

  function watchNavigation(page: PageWindow) {
    page.navigation?.addEventListener('navigate', (event) => {
      const { url, sameDocument } = event.destination
      if (sameDocument) return
      const isAllowed =
        event.navigationType === 'reload' ||
        (webAddress(url) !== undefined && (onNavigationRequest?.(url) ?? true))
      if (isAllowed && event.formData) return
      // The app loads the next page itself. Otherwise its scripts would run before it has the channels to the app.
      event.preventDefault()
      if (isAllowed) load(url)
    })
    // A web view has no tabs, so links for a new tab open in the same frame.
    page.document.addEventListener('click', ({ target }) => {
      if (target instanceof page.Element) target.closest('a[target]')?.removeAttribute('target')
    })
  }

  function load(url: string) {
    const target = webAddress(url, location.href)
    if (!target) {
      options.onError?.(`Not a web address: ${url}`)
      return
    }
    const isOwn = target.origin === location.origin
    frame?.remove()
    const next = document.createElement('iframe')
    frame = next
    next.style.cssText = 'display: block; width: 100%; height: 100%; border: 0'
    if (!options.isTransparent) next.style.background = '#fff'
    if (!isOwn) next.sandbox.value = isScriptEnabled ? foreignPermissions : ''
    else if (!isScriptEnabled) next.sandbox.value = ownPermissions
    next.src = target.href
    next.onload = () => {
      const page = next.contentDocument?.defaultView as PageWindow | null | undefined
      if (isOwn && !(page && isSuccess(page))) {
        options.onError?.(`No page came from ${target.href}`)
        return
      }
      if (page) {
        connect(page)
        watchNavigation(page)
      }
      options.onProgress?.(100)
      options.onPageFinished?.()
    }
    container.append(next)
    // The page will use the window object that the frame has now. So its scripts find the channels from the beginning.
    if (isOwn) connect(next.contentWindow as PageWindow)
    options.onProgress?.(10)
  }

  return {
    load,
    setUserAgent(next) {
      userAgent = next
    },
    async runScript(script) {
      const value = (frame?.contentWindow as PageWindow | undefined)?.eval(script)
      return value === undefined ? undefined : JSON.parse(JSON.stringify(value))
    },
    async takePicture() {
      const page = frame?.contentDocument
      if (!page) return undefined
      const { drawView } = await import('#/platform/browser/draw_view.ts')
      return drawView(page.documentElement)
    },
    dispose: () => frame?.remove(),
  }
}
