import { registerPlugin } from '@capacitor/core'
import { bytesFromBase64 } from '#/platform/base64.ts'
import { openFramedPage } from '#/platform/browser/framed_page.ts'
import { type Box, followBox } from '#/platform/phone/follow_box.ts'
import { openFramedPageOnPhone } from '#/platform/phone/framed_page.ts'
import { type EventPlugin, listenToPlugin } from '#/platform/phone/plugin_event.ts'
import { definePort } from '#/platform/port.ts'
import { webAddress } from '#/platform/web_address.ts'

/** The page that has sent a message. Foreign pages can send messages too, and so can adverts in a frame of a page. */
export interface MessageSender {
  /** The address of the page or frame. */
  readonly url: string
  /** False for a frame within the page. */
  readonly isMainFrame: boolean
}

export interface WebViewOptions {
  /** The element that the page fills. */
  readonly container: HTMLElement
  /** True when absent. */
  readonly isScriptEnabled?: boolean
  readonly isTransparent?: boolean
  /** Functions that receive messages. For each name, the page gets an object with `postMessage(text)`. */
  readonly channels?: Readonly<Record<string, (message: string, sender: MessageSender) => void>>
  /**
   * Called before the page opens another address by itself, and can refuse that with false. Isn't called for `load`,
   * for frames in the page, or for links to other apps, which are always refused.
   */
  readonly onNavigationRequest?: (url: string) => boolean
  /** In percent. */
  readonly onProgress?: (progress: number) => void
  readonly onPageFinished?: () => void
  /**
   * Called when the page couldn't be loaded, or when its status is 400 or more. Its pictures and frames don't count.
   */
  readonly onError?: (message: string) => void
}

export interface WebView {
  /** Opens an address that begins with "http" or "https". Any other address is reported to `onError`. */
  load(url: string): void
  /** Takes effect when the next page is loaded. */
  setUserAgent(userAgent: string): void
  /** Returns the value of the script, converted through JSON. */
  runScript(script: string): Promise<unknown>
  /** Makes a PNG picture of the whole page, also of what must be scrolled. Gives nothing if that is impossible. */
  takePicture(): Promise<Uint8Array<ArrayBuffer> | undefined>
  dispose(): void
}

export interface WebViewsPort {
  open(options: WebViewOptions): WebView
  getDefaultUserAgent(): Promise<string>
  /** Deletes the cookies of all web views. The app's own requests have other cookies. */
  clearCookies(): Promise<void>
}

/**
 * The native half. Its views lie under the app's page, which is transparent there. When a page wants to open another
 * address, the plugin prevents and reports that. The app then decides whether to load it.
 */
interface WebViewsPlugin extends EventPlugin {
  open(options: {
    view: string
    isScriptEnabled: boolean
    isTransparent: boolean
    channels: string[]
  }): Promise<void>
  place(options: { view: string } & Box): Promise<void>
  load(options: { view: string; url: string }): Promise<void>
  setUserAgent(options: { view: string; userAgent: string }): Promise<void>
  runScript(options: { view: string; script: string }): Promise<{ json?: string }>
  takePicture(options: { view: string }): Promise<{ png?: string }>
  dispose(options: { view: string }): Promise<void>
  getDefaultUserAgent(): Promise<{ userAgent: string }>
  clearCookies(): Promise<void>
}

type WebViewEvent = { view: string } & (
  | { event: 'message'; channel: string; message: string; sender: MessageSender }
  | { event: 'navigationRequest'; url: string }
  | { event: 'progress'; progress: number }
  | { event: 'pageFinished' }
  | { event: 'error'; message: string }
)

function onPhone(): WebViewsPort {
  const plugin = registerPlugin<WebViewsPlugin>('WebViews')
  let opened = 0
  return {
    open(options) {
      const view = String(++opened)
      void plugin.open({
        view,
        isScriptEnabled: options.isScriptEnabled ?? true,
        isTransparent: options.isTransparent ?? false,
        channels: Object.keys(options.channels ?? {}),
      })
      const stopFollowing = followBox(options.container, (box) => void plugin.place({ view, ...box }))
      const load = (url: string) => {
        // Sends the parsed address, not the original text. A phone could read "https://a.example\@b.example/"
        // differently and open another host than the app has checked.
        const address = webAddress(url)
        if (address) void plugin.load({ view, url: address.href })
        else options.onError?.(`Not a web address: ${url}`)
      }
      const stopListening = listenToPlugin<WebViewEvent>(plugin, 'webView', (it) => {
        if (it.view !== view) return
        if (it.event === 'message') options.channels?.[it.channel]?.(it.message, it.sender)
        else if (it.event === 'progress') options.onProgress?.(it.progress)
        else if (it.event === 'pageFinished') options.onPageFinished?.()
        else if (it.event === 'error') options.onError?.(it.message)
        else if (webAddress(it.url) && (options.onNavigationRequest?.(it.url) ?? true)) load(it.url)
      })
      return {
        load,
        setUserAgent: (userAgent) => void plugin.setUserAgent({ view, userAgent }),
        async runScript(script) {
          const { json } = await plugin.runScript({ view, script })
          return json === undefined ? undefined : JSON.parse(json)
        },
        async takePicture() {
          const { png } = await plugin.takePicture({ view })
          return png === undefined ? undefined : bytesFromBase64(png)
        },
        dispose() {
          stopFollowing()
          stopListening()
          void plugin.dispose({ view })
        },
      }
    },
    getDefaultUserAgent: async () => (await plugin.getDefaultUserAgent()).userAgent,
    clearCookies: () => plugin.clearCookies(),
  }
}

const inBrowser = (): WebViewsPort => ({
  open: openFramedPage,
  getDefaultUserAgent: async () => navigator.userAgent,
  async clearCookies() {
    for (const cookie of document.cookie.split('; ')) {
      // biome-ignore lint/suspicious/noDocumentCookie: the newer interface is missing in some browsers.
      document.cookie = `${cookie.split('=')[0]}=; path=/; max-age=0`
    }
  },
})

export const webViews = definePort<WebViewsPort>({
  name: 'webViews',
  phone: onPhone,
  browser: inBrowser,
  plugin: 'WebViews',
  withoutPlugin: () => ({ ...inBrowser(), open: openFramedPageOnPhone }),
})
