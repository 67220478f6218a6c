/*
 * Reports usage events through a Capacitor plugin on the phone and through the console in a
 * browser. Both implementations take the same positional arguments, and the phone's packs them
 * into the options object that the plugin expects.
 */
import { registerPlugin } from '@capacitor/core'
import { doNothing } from '#/platform/phone/missing_plugin.ts'
import { definePort } from '#/platform/port.ts'

export interface AnalyticsPort {
  initialise(appId: string, channel: string): Promise<void>
  addEvent(eventId: string, attributes: Readonly<Record<string, unknown>>): Promise<void>
}

interface AnalyticsPlugin {
  initialise(options: { appId: string; channel: string }): Promise<void>
  addEvent(options: { eventId: string; attributes: Readonly<Record<string, unknown>> }): Promise<void>
}

function onPhone(): AnalyticsPort {
  const plugin = registerPlugin<AnalyticsPlugin>('Analytics')
  return {
    initialise: (appId, channel) => plugin.initialise({ appId, channel }),
    addEvent: (eventId, attributes) => plugin.addEvent({ eventId, attributes }),
  }
}

/** The browser's console shows the events, among its verbose messages. */
const inBrowser = (): AnalyticsPort => ({
  initialise: async (appId, channel) => console.debug('analytics', { appId, channel }),
  addEvent: async (eventId, attributes) => console.debug('analytics event', eventId, attributes),
})

export const analytics = definePort<AnalyticsPort>({
  name: 'analytics',
  phone: onPhone,
  browser: inBrowser,
  plugin: 'Analytics',
  // Both methods do nothing here, unlike the advert ports, whose loading fails without a plugin.
  // Features that report events can thus go on without analytics.
  withoutPlugin: () => ({ initialise: doNothing, addEvent: doNothing }),
})
