import { registerPlugin } from '@capacitor/core'
import { oneClickLoginInBrowser } from '#/platform/browser/one_click_login.ts'
import type { Stop } from '#/platform/listeners.ts'
import { fail } from '#/platform/phone/missing_plugin.ts'
import { type EventPlugin, listenToPlugin } from '#/platform/phone/plugin_event.ts'
import { definePort } from '#/platform/port.ts'

/** A report of the mobile carrier's SDK. Its keys depend on the carrier. "msg" contains a JSON text. */
export type OneClickLoginData = Readonly<Record<string, unknown>>

export interface OneClickLoginHandlers {
  onInitialised?(data: OneClickLoginData): void
  onPreLogin?(data: OneClickLoginData): void
  onLogin?(data: OneClickLoginData): void
}

/** Logs in with the phone number of the SIM card. The mobile carrier confirms the number. */
export interface OneClickLoginPort {
  /** Replaces the handlers of an earlier call. */
  setHandlers(handlers: OneClickLoginHandlers): void
  initialise(appId: string): Promise<void>
  /** Asks the carrier for the number. The outcome goes to `onPreLogin`. */
  preLogin(): Promise<void>
  isPreLoginValid(): Promise<boolean>
  /** The carrier's terms for the user, known after `preLogin`. */
  getPreLoginResult(): Promise<OneClickLoginData | undefined>
  /** The outcome goes to `onLogin`. */
  login(): Promise<void>
}

interface OneClickLoginPlugin extends EventPlugin {
  initialise(options: { appId: string }): Promise<void>
  preLogin(): Promise<void>
  isPreLoginValid(): Promise<{ isValid: boolean }>
  getPreLoginResult(): Promise<{ result?: OneClickLoginData }>
  login(): Promise<void>
}

function onPhone(): OneClickLoginPort {
  const plugin = registerPlugin<OneClickLoginPlugin>('OneClickLogin')
  let stops: Stop[] = []
  return {
    setHandlers(handlers) {
      for (const stop of stops) stop()
      stops = [
        listenToPlugin<OneClickLoginData>(plugin, 'initialised', (it) => handlers.onInitialised?.(it)),
        listenToPlugin<OneClickLoginData>(plugin, 'preLogin', (it) => handlers.onPreLogin?.(it)),
        listenToPlugin<OneClickLoginData>(plugin, 'login', (it) => handlers.onLogin?.(it)),
      ]
    },
    initialise: (appId) => plugin.initialise({ appId }),
    preLogin: () => plugin.preLogin(),
    isPreLoginValid: async () => (await plugin.isPreLoginValid()).isValid,
    getPreLoginResult: async () => (await plugin.getPreLoginResult()).result,
    login: () => plugin.login(),
  }
}

export const oneClickLogin = definePort<OneClickLoginPort>({
  name: 'oneClickLogin',
  phone: onPhone,
  browser: oneClickLoginInBrowser,
  plugin: 'OneClickLogin',
  withoutPlugin: () => ({
    setHandlers: () => {},
    initialise: fail,
    preLogin: fail,
    isPreLoginValid: async () => false,
    getPreLoginResult: fail,
    login: fail,
  }),
})
