import { registerPlugin } from '@capacitor/core'
import { scanByCamera, scanInBrowser } from '#/platform/browser/code_scanner.ts'
import type { Stop } from '#/platform/listeners.ts'
import { type Box, followBox } from '#/platform/phone/follow_box.ts'
import { type EventPlugin, listenToPlugin } from '#/platform/phone/plugin_event.ts'
import { definePort } from '#/platform/port.ts'

export interface CodeScannerPort {
  /**
   * Shows the camera's picture in the element until the caller stops it. Reports the texts of all QR codes that are in
   * sight, several times a second.
   */
  scan(container: HTMLElement, hear: (texts: readonly string[]) => void): Stop
}

/** The native half. It shows the camera's picture under the app's page. */
interface CodeScannerPlugin extends EventPlugin {
  start(): Promise<void>
  place(options: Box): Promise<void>
  stop(): Promise<void>
}

function onPhone(): CodeScannerPort {
  const plugin = registerPlugin<CodeScannerPlugin>('CodeScanner')
  return {
    scan(container, hear) {
      void plugin.start()
      const stopFollowing = followBox(container, (box) => void plugin.place(box))
      const stopListening = listenToPlugin(plugin, 'codes', ({ texts }: { texts: string[] }) => hear(texts))
      return () => {
        stopFollowing()
        stopListening()
        void plugin.stop()
      }
    },
  }
}

export const codeScanner = definePort<CodeScannerPort>({
  name: 'codeScanner',
  phone: onPhone,
  browser: () => ({ scan: scanInBrowser }),
  plugin: 'CodeScanner',
  withoutPlugin: () => ({ scan: (container, hear) => scanByCamera(container, hear) }),
})
