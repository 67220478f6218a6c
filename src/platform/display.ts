import { SystemBars } from '@capacitor/core'
import type { Stop } from '#/platform/listeners.ts'
import { ScreenOrientation } from '#/platform/phone/plugins.ts'
import { definePort } from '#/platform/port.ts'

export interface DisplayPort {
  /** Chooses the highest refresh rate that the current resolution allows. */
  setHighestRefreshRate(): Promise<void>
  /** Turns the screen to landscape without the system bars, or upright with them. */
  setFullScreen(isFullScreen: boolean): Promise<void>
  /** Reports when the user ends the full screen by the browser's own key or gesture. */
  onFullScreenLeft(hear: () => void): Stop
}

const onPhone = (): DisplayPort => ({
  // The shell has already done this. `scripts/complete_phone_project.mjs` adds the code.
  setHighestRefreshRate: async () => {},
  async setFullScreen(isFullScreen) {
    // Both start at once. If one waited for the other, a change back in between would mix with this one.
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
      // The full screen may no longer be wanted by the time the browser has opened it.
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
