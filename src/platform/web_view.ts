import { registerPlugin } from '@capacitor/core'
import { bytesFromBase64 } from '#/platform/base64.ts'
import { openFramedPage } from '#/platform/browser/framed_page.ts'
import { type Box, followBox } from '#/platform/phone/follow_box.ts'
import { openFramedPageOnPhone } from '#/platform/phone/framed_page.ts'
import { type EventPlugin, listenToPlugin } from '#/platform/phone/plugin_event.ts'
import { definePort } from '#/platform/port.ts'
import { webAddress } from '#/platform/web_address.ts'

/** Who posted a message: foreign pages and the adverts within pages reach the channels too. */
export interface MessageSender {
  /** The address of the page or frame. */
  readonly url: string
  /** False for a frame within the page. */
  readonly isMainFrame: boolean
}

export interface WebViewOptions {
  /** The page fills it. */
  readonly container: HTMLElement
  /** True when absent. */
  readonly isScriptEnabled?: boolean
  readonly isTransparent?: boolean
  /** Receivers of the page's messages, by the name of the object that carries `postMessage(text)` there. */
  readonly channels?: Readonly<Record<string, (message: string, sender: MessageSender) => void>>
  /**
   * Asked before the page goes elsewhere by itself, not for `load` and not for the frames within it; false keeps it
   * where it is. There it also stays, unasked, when a link is for another app.
   */
  readonly onNavigationRequest?: (url: string) => boolean
  /** In percent. */
  readonly onProgress?: (progress: number) => void
  readonly onPageFinished?: () => void
  /** No page came, or a status of 400 and more in its place. Nothing is told of the page's pictures and frames. */
  readonly onError?: (message: string) => void
}

export interface WebView {
  /** Takes http and https addresses; any other is an error of the page. */
  load(url: string): void
  /** Holds from the next load on. */
  setUserAgent(userAgent: string): void
  /** Gives the script's value, as far as JSON can carry it. */
  runScript(script: string): Promise<unknown>
  /** The whole page, however long, as PNG; nothing when it can't be drawn. */
  takePicture(): Promise<Uint8Array<ArrayBuffer> | undefined>
  dispose(): void
}

export interface WebViewsPort {
  open(options: WebViewOptions): WebView
  getDefaultUserAgent(): Promise<string>
  /** Those of all web views; the app's own requests keep others. */
  clearCookies(): Promise<void>
}

/**
 * It lays its views under the app's page, which is transparent there. It refuses what a page wants to open and reports
 * it; the app then loads it or not.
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
        // The text itself may lead elsewhere: not all phones read "https://a.example\@b.example/" as the app does.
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
