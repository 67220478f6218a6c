import { registerPlugin } from '@capacitor/core'
import { definePort } from '#/platform/port.ts'

export interface SystemToastPort {
  /** A short note of the phone's own: it shows over other apps too, so also when the app has just left the screen. */
  show(text: string): Promise<void>
}

/** The native side belongs to the phone's shell and is not built here. */
interface SystemToastPlugin {
  show(options: { text: string }): Promise<void>
}

function onPhone(): SystemToastPort {
  const plugin = registerPlugin<SystemToastPlugin>('SystemToast')
  return { show: (text) => plugin.show({ text }) }
}

const shownForMs = 2000

const inBrowser = (): SystemToastPort => ({
  async show(text) {
    const { element, showCard } = await import('#/platform/browser/system_sheet.ts')
    showCard(element('div', { className: 'toast', role: 'status', textContent: text }), shownForMs)
  },
})

export const systemToast = definePort<SystemToastPort>({
  name: 'systemToast',
  phone: onPhone,
  browser: inBrowser,
})
