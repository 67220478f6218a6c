import { registerPlugin } from '@capacitor/core'
import { doNothing } from '#/platform/phone/missing_plugin.ts'
import { definePort } from '#/platform/port.ts'

/** The phone's identities for advertising. */
export interface DeviceIdentityPort {
  /** Makes the two identities readable. */
  registerIdentity(): Promise<void>
  /** Empty where the phone has none. */
  getOaid(): Promise<string>
  /** Empty where the phone has none. */
  getImei(): Promise<string>
}

interface DeviceIdentityPlugin {
  registerIdentity(): Promise<void>
  getOaid(): Promise<{ id?: string }>
  getImei(): Promise<{ id?: string }>
}

function onPhone(): DeviceIdentityPort {
  const plugin = registerPlugin<DeviceIdentityPlugin>('DeviceIdentity')
  return {
    registerIdentity: () => plugin.registerIdentity(),
    getOaid: async () => (await plugin.getOaid()).id ?? '',
    getImei: async () => (await plugin.getImei()).id ?? '',
  }
}

const withoutIdentity = (): DeviceIdentityPort => ({
  registerIdentity: doNothing,
  getOaid: async () => '',
  getImei: async () => '',
})

export const deviceIdentity = definePort<DeviceIdentityPort>({
  name: 'deviceIdentity',
  phone: onPhone,
  browser: withoutIdentity,
  plugin: 'DeviceIdentity',
  withoutPlugin: withoutIdentity,
})
