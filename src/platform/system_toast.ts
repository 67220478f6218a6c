import { Toast } from '#/platform/phone/plugins.ts'
import { definePort } from '#/platform/port.ts'

export interface SystemToastPort {
  /**
   * Shows a short text by the phone itself. It can also be seen over other apps, when this app is in the background.
   */
  show(text: string): Promise<void>
}

const onPhone = (): SystemToastPort => ({ show: (text) => Toast.show({ text, duration: 'short' }) })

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
