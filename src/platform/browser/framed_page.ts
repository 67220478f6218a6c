import type { WebView, WebViewOptions } from '#/platform/web_view.ts'

/** A web view of the browser: a frame. Pages of the app's own origin talk to the app as they do on the phone. */
export function openFramedPage(options: WebViewOptions): WebView {
  const frame = document.createElement('iframe')
  frame.style.cssText = 'display: block; width: 100%; height: 100%; border: 0'
  options.container.append(frame)
  return {
    load(url) {
      const target = new URL(url, location.href)
      if (!/^https?:$/.test(target.protocol)) {
        options.onError?.(`Not a web address: ${url}`)
        return
      }
      options.onProgress?.(10)
      frame.onload = () => {
        options.onProgress?.(100)
        options.onPageFinished?.()
      }
      frame.src = target.href
    },
    setUserAgent() {},
    runScript: async (script) => (frame.contentWindow as unknown as typeof globalThis).eval(script),
    takePicture: async () => undefined,
    dispose: () => frame.remove(),
  }
}
