import { registerPlugin } from '@capacitor/core'
import { definePort } from '#/platform/port.ts'

export interface HttpProxy {
  readonly host?: string
  readonly port?: string
}

export interface HttpProxyPort {
  /** The proxy in the phone's network settings. It may have no host or no port. */
  getSystemProxy(): Promise<HttpProxy>
  /**
   * Sends all new connections through this proxy, or directly if it has no host or port. With a proxy, the app also
   * trusts the certificate authorities that the user has added to the phone.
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

/** A page can't choose a proxy. The settings of the browser or the phone decide. */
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
