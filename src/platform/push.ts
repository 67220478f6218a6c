import { registerPlugin } from '@capacitor/core'
import { Listeners, type Stop } from '#/platform/listeners.ts'
import { doNothing, hearNothing } from '#/platform/phone/missing_plugin.ts'
import { type EventPlugin, listenToPlugin } from '#/platform/phone/plugin_event.ts'
import { offerControl } from '#/platform/platform_control.ts'
import { definePort } from '#/platform/port.ts'

/** The data of a push message. "payload" contains a JSON text. */
export type PushData = Readonly<Record<string, unknown>>

export interface PushPort {
  /** Starts the push service. It reports the client id later, through `onClientId`. */
  initialise(appId: string): Promise<void>
  onClientId(hear: (clientId: string) => void): Stop
  /** Reports messages that the phone doesn't show as notifications. */
  onMessage(hear: (data: PushData) => void): Stop
  /** Reports taps on notifications. If a tap has started the app, the first listener hears of it. */
  onNotificationTapped(hear: (data: PushData) => void): Stop
}

interface PushPlugin extends EventPlugin {
  initialise(options: { appId: string }): Promise<void>
}

function onPhone(): PushPort {
  const plugin = registerPlugin<PushPlugin>('Push')
  return {
    initialise: (appId) => plugin.initialise({ appId }),
    onClientId: (hear) =>
      listenToPlugin(plugin, 'clientId', ({ clientId }: { clientId: string }) => hear(clientId)),
    onMessage: (hear) => listenToPlugin(plugin, 'message', hear),
    onNotificationTapped: (hear) => listenToPlugin(plugin, 'notificationTapped', hear),
  }
}

const clientIds = new Listeners<string>()
const messages = new Listeners<PushData>()
const taps = new Listeners<PushData>()

/** Stays the same for all visits, as a phone's client id does while the app is installed. */
function clientIdOfBrowser(): string {
  const key = 'phone.pushClientId'
  const id = localStorage.getItem(key) ?? crypto.getRandomValues(new Uint32Array(4)).join('')
  localStorage.setItem(key, id)
  return id
}

const inBrowser = (): PushPort => ({
  async initialise() {
    setTimeout(() => clientIds.tell(clientIdOfBrowser()))
  },
  onClientId: (hear) => clientIds.add(hear),
  onMessage: (hear) => messages.add(hear),
  onNotificationTapped: (hear) => taps.add(hear),
})

if (import.meta.env.VITE_HOST_OVERRIDE) {
  offerControl({
    deliverMessage: (data) => messages.tell(data),
    tapNotification: (data) => taps.tell(data),
    async showNotification({ title, text, data }) {
      const { showNotification } = await import('#/platform/browser/notification.ts')
      showNotification(title, text, () => {
        globalThis.platformControl?.returnToForeground?.()
        taps.tell(data)
      })
    },
  })
}

export const push = definePort<PushPort>({
  name: 'push',
  phone: onPhone,
  browser: inBrowser,
  plugin: 'Push',
  withoutPlugin: () => ({
    initialise: doNothing,
    onClientId: hearNothing,
    onMessage: hearNothing,
    onNotificationTapped: hearNothing,
  }),
})
