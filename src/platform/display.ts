import { SystemBars } from '@capacitor/core'
import type { Stop } from '#/platform/listeners.ts'
import { ScreenOrientation } from '#/platform/phone/plugins.ts'
import { definePort } from '#/platform/port.ts'

export interface DisplayPort {
  /** Without a change of the resolution. */
  setHighestRefreshRate(): Promise<void>
  /** Turned to landscape and without system bars, or upright with them. */
  setFullScreen(isFullScreen: boolean): Promise<void>
  /** Browsers have a key or a gesture of their own that ends the full screen. */
  onFullScreenLeft(hear: () => void): Stop
}

const onPhone = (): DisplayPort => ({
  // The phone chooses the rate: no maintained plugin sets it.
  setHighestRefreshRate: async () => {},
  async setFullScreen(isFullScreen) {
    // Neither waits for the other: a change back right after it must find them in order.
    await Promise.all([
      ScreenOrientation.lock({ orientation: isFullScreen ? 'landscape' : 'portrait' }),
      isFullScreen ? SystemBars.hide() : SystemBars.show(),
    ])
  },
  onFullScreenLeft: () => () => {},
})

function inBrowser(): DisplayPort {
  let isWanted = false
  return {
    setHighestRefreshRate: async () => {},
    async setFullScreen(isFullScreen) {
      isWanted = isFullScreen
      if (isFullScreen) await document.documentElement.requestFullscreen()
      // Also when it was given up while the browser still changed over.
      if (!isWanted && document.fullscreenElement) await document.exitFullscreen()
    },
    onFullScreenLeft(hear) {
      const check = () => {
        if (!document.fullscreenElement) hear()
      }
      document.addEventListener('fullscreenchange', check)
      return () => document.removeEventListener('fullscreenchange', check)
    },
  }
}

export const display = definePort<DisplayPort>({ name: 'display', phone: onPhone, browser: inBrowser })
