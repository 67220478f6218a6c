import { say } from '#/platform/browser/system_sheet.ts'
import type { Stop } from '#/platform/listeners.ts'

const lookEveryMs = 250

/** Not every browser reads codes itself; the field below the picture serves the others, and a test. */
interface CodeReader {
  detect(picture: HTMLVideoElement): Promise<readonly { readonly rawValue: string }[]>
}
declare global {
  var BarcodeDetector: (new (options: { formats: string[] }) => CodeReader) | undefined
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

export function scanInBrowser(container: HTMLElement, hear: (texts: readonly string[]) => void): Stop {
  const host = container.appendChild(document.createElement('div'))
  const root = host.attachShadow({ mode: 'open' })
  root.innerHTML = `<style>${style}</style><video autoplay muted playsinline></video><div class="aim"></div>
    <form><input name="code" autocomplete="off" required><button></button></form>`
  const video = root.querySelector('video')!
  const form = root.querySelector('form')!
  const field = form.querySelector('input')!
  field.placeholder = field.ariaLabel = say('Type the code', '输入二维码内容')
  form.querySelector('button')!.textContent = say('OK', '确定')
  form.onsubmit = (event) => {
    event.preventDefault()
    hear([field.value])
  }

  let isStopped = false
  let timer: ReturnType<typeof setInterval> | undefined
  async function watch() {
    const stream = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } })
    video.srcObject = stream
    if (isStopped) {
      release()
      return
    }
    const { BarcodeDetector } = globalThis
    if (!BarcodeDetector) return
    const reader = new BarcodeDetector({ formats: ['qr_code'] })
    timer = setInterval(async () => {
      const codes = await reader.detect(video).catch(() => [])
      if (codes.length > 0 && !isStopped) hear(codes.map((it) => it.rawValue))
    }, lookEveryMs)
  }
  function release() {
    for (const track of (video.srcObject as MediaStream | null)?.getTracks() ?? []) track.stop()
  }
  // Without a camera, or without leave to use it, the field is still there.
  void watch().catch(() => {})

  return () => {
    isStopped = true
    clearInterval(timer)
    release()
    host.remove()
  }
}
