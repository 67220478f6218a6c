import { registerPlugin } from '@capacitor/core'
import { definePort } from '#/platform/port.ts'

export interface HttpProxy {
  readonly host?: string
  readonly port?: string
}

export interface HttpProxyPort {
  /** The proxy that the phone's network settings name; either half may be missing. */
  getSystemProxy(): Promise<HttpProxy>
  /**
   * Every connection opened from now on goes through it, or directly when it lacks a host or a port or is absent. With
   * a proxy the app also trusts the authorities that the person has added to the phone.
   */
  setOverride(proxy: HttpProxy | undefined): Promise<void>
}

interface HttpProxyPlugin {
  getSystemProxy(): Promise<HttpProxy>
  setOverride(options: { proxy?: HttpProxy }): Promise<void>
}

function onPhone(): HttpProxyPort {
  const plugin = registerPlugin<HttpProxyPlugin>('HttpProxy')
  return {
    getSystemProxy: () => plugin.getSystemProxy(),
    setOverride: (proxy) => plugin.setOverride({ proxy }),
  }
}

/** A page can't choose its proxy: the settings of the browser or the phone rule. */
const inBrowser = (): HttpProxyPort => ({
  getSystemProxy: async () => ({}),
  setOverride: async () => {},
})

export const httpProxy = definePort<HttpProxyPort>({
  name: 'httpProxy',
  phone: onPhone,
  browser: inBrowser,
  plugin: 'HttpProxy',
  withoutPlugin: inBrowser,
})
