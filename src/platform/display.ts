import { registerPlugin, SystemBars } from '@capacitor/core'
import { definePort } from '#/platform/port.ts'

export interface DisplayPort {
  /** Without a change of the resolution. */
  setHighestRefreshRate(): Promise<void>
  /** Turned to landscape and without system bars, or upright with them. */
  setFullScreen(isFullScreen: boolean): Promise<void>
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
      await plugin.setOrientation({ orientation: isFullScreen ? 'landscape' : 'portrait' })
      await (isFullScreen ? SystemBars.hide() : SystemBars.show())
    },
  }
}

const inBrowser = (): DisplayPort => ({
  setHighestRefreshRate: async () => {},
  async setFullScreen(isFullScreen) {
    if (isFullScreen) await document.documentElement.requestFullscreen()
    else if (document.fullscreenElement) await document.exitFullscreen()
  },
})

export const display = definePort<DisplayPort>({ name: 'display', phone: onPhone, browser: inBrowser })
