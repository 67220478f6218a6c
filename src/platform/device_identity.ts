import { registerPlugin } from '@capacitor/core'
import { doNothing } from '#/platform/phone/missing_plugin.ts'
import { definePort } from '#/platform/port.ts'

/** The numbers by which advertisers recognise the phone. */
export interface DeviceIdentityPort {
  /** Must be called once before the two others. */
  registerIdentity(): Promise<void>
  /** Empty if the phone has none. */
  getOaid(): Promise<string>
  /** Empty if the phone has none. */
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
