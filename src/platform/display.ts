import { registerPlugin, SystemBars } from '@capacitor/core'
import type { Stop } from '#/platform/listeners.ts'
import { definePort } from '#/platform/port.ts'

export interface DisplayPort {
  /** Without a change of the resolution. */
  setHighestRefreshRate(): Promise<void>
  /** Turned to landscape and without system bars, or upright with them. */
  setFullScreen(isFullScreen: boolean): Promise<void>
  /** Browsers have a key or a gesture of their own that ends the full screen. */
  onFullScreenLeft(hear: () => void): Stop
}

/** The native side belongs to the phone's shell and is not built here. */
interface DisplayPlugin {
  setHighestRefreshRate(): Promise<void>
  setOrientation(options: { orientation: 'landscape' | 'portrait' }): Promise<void>
}

function onPhone(): DisplayPort {
  const plugin = registerPlugin<DisplayPlugin>('Display')
  return {
    setHighestRefreshRate: () => plugin.setHighestRefreshRate(),
    async setFullScreen(isFullScreen) {
      // Neither waits for the other: a change back right after it must find them in order.
      await Promise.all([
        plugin.setOrientation({ orientation: isFullScreen ? 'landscape' : 'portrait' }),
        isFullScreen ? SystemBars.hide() : SystemBars.show(),
      ])
    },
    onFullScreenLeft: () => () => {},
  }
}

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
