/*
 * Shows the camera's picture in an element and tells the texts of the QR codes in it, with a form
 * for typing as an addition. Starting takes several asynchronous steps, and the caller can stop
 * during any of them, so the code checks for that after each wait. The same code is told
 * repeatedly while it stays in view, so a listener has to cope with repeats.
 */
import { say } from '#/platform/browser/system_sheet.ts'
import type { Stop } from '#/platform/listeners.ts'

const lookEveryMs = 250

interface CodeReader {
  detect(picture: HTMLVideoElement): Promise<readonly { readonly rawValue: string }[]>
}
interface CodeReaderClass {
  new (options: { formats: 'qr_code'[] }): CodeReader
  getSupportedFormats(): Promise<readonly string[]>
}
declare global {
  var BarcodeDetector: CodeReaderClass | undefined
}

/** Uses the browser's own reader if it has one that works. On Android, that needs Google's services. */
async function createReader(): Promise<CodeReader> {
  const own = globalThis.BarcodeDetector
  // A browser can have the class but support no formats, so its existence isn't enough. Without
  // the class, the list is empty and the imported reader is used.
  const formats = (await own?.getSupportedFormats()) ?? []
  const Reader = own && formats.includes('qr_code') ? own : (await import('qr/decode.js')).BarcodeDetector
  return new Reader({ formats: ['qr_code'] })
}

const style = `
  :host { position: relative; display: block; width: 100%; height: 100%; overflow: hidden; background: #101114; font: 16px/1.4 system-ui, sans-serif; color: #fff; }
  video { width: 100%; height: 100%; object-fit: cover; }
  .aim { position: absolute; inset: 18% 14% auto; aspect-ratio: 1; border: 3px solid #fff; border-radius: 24px; box-shadow: 0 0 0 100vmax #0007; }
  form { position: absolute; inset: auto 16px calc(28px + env(safe-area-inset-bottom)); display: flex; gap: 8px; }
  input, button { font: inherit; padding: 12px 14px; border: 0; border-radius: 12px; }
  input { flex: 1; min-width: 0; color: #111; background: #fff; }
  button { color: #fff; background: #2962d9; cursor: pointer; }
`

type Hear = (texts: readonly string[]) => void

/** Shows the camera's picture and reads the codes in it. */
export function scanByCamera(container: HTMLElement, hear: Hear, ...more: readonly Node[]): Stop {
  const host = container.appendChild(document.createElement('div'))
  const root = host.attachShadow({ mode: 'open' })
  root.innerHTML = `<style>${style}</style><video autoplay muted playsinline></video><div class="aim"></div>`
  // Has to follow the assignment of innerHTML, which would otherwise replace these nodes.
  root.append(...more)
  const video = root.querySelector('video')!

  let isStopped = false
  let timer: ReturnType<typeof setInterval> | undefined
  async function watch() {
    // The facing mode given like this is a wish, not a demand, so a computer's only camera is
    // accepted too.
    video.srcObject = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } })
    // A stop during the permission question found no stream to release. The camera that arrives
    // afterwards must be switched off here, or it would stay on.
    if (isStopped) {
      release()
      return
    }
    const reader = await createReader()
    // By now the stream was set, so the stop has already released it. It is enough not to start
    // the timer.
    if (isStopped) return
    timer = setInterval(async () => {
      // A failed look counts as one without codes, and the next look tries again. The check for a
      // stop comes after the wait, because reading may finish after the scanner has gone.
      const codes = await reader.detect(video).catch(() => [])
      if (codes.length > 0 && !isStopped) hear(codes.map((it) => it.rawValue))
    }, lookEveryMs)
  }
  function release() {
    for (const track of (video.srcObject as MediaStream | null)?.getTracks() ?? []) track.stop()
  }
  // Without a camera, or without permission to use it, the picture stays dark.
  void watch().catch(() => {})

  return () => {
    isStopped = true
    clearInterval(timer)
    release()
    host.remove()
  }
}

/** A computer may have no camera, so the user can also type the code. */
export function scanInBrowser(container: HTMLElement, hear: Hear): Stop {
  const form = document.createElement('form')
  form.innerHTML = '<input name="code" autocomplete="off" required><button></button>'
  const field = form.querySelector('input')!
  field.placeholder = field.ariaLabel = say('Type the code', '输入二维码内容')
  form.querySelector('button')!.textContent = say('OK', '确定')
  form.onsubmit = (event) => {
    // Without this, sending the form would load the page anew.
    event.preventDefault()
    hear([field.value])
  }
  // The form goes into the scanner's shadow root, where the style above applies to it, and it
  // disappears along with the scanner.
  return scanByCamera(container, hear, form)
}
