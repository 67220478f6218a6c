import { registerPlugin } from '@capacitor/core'
import { definePort } from '#/platform/port.ts'

export interface DeviceDescription {
  readonly model: string
  readonly sdkLevel: number
  /** The system's release as it names it. */
  readonly release: string
}

export interface DevicePort {
  getDescription(): Promise<DeviceDescription>
  /** The same for the life of the installation; nothing where the phone gives none. */
  getDeviceId(): Promise<string | undefined>
  /** Makes the two advertising identities below readable. */
  registerIdentity(): Promise<void>
  /** Empty where the phone has none. */
  getOaid(): Promise<string>
  /** Empty where the phone has none. */
  getImei(): Promise<string>
}

/** The native side belongs to the phone's shell and is not built here. */
interface DevicePlugin {
  getDescription(): Promise<DeviceDescription>
  getDeviceId(): Promise<{ id?: string }>
  registerIdentity(): Promise<void>
  getOaid(): Promise<{ id?: string }>
  getImei(): Promise<{ id?: string }>
}

function onPhone(): DevicePort {
  const plugin = registerPlugin<DevicePlugin>('Device')
  return {
    getDescription: () => plugin.getDescription(),
    getDeviceId: async () => (await plugin.getDeviceId()).id,
    registerIdentity: () => plugin.registerIdentity(),
    getOaid: async () => (await plugin.getOaid()).id ?? '',
    getImei: async () => (await plugin.getImei()).id ?? '',
  }
}

const inBrowser = (): DevicePort => ({
  async getDescription() {
    const [, name = 'Browser', version = '0'] =
      /(Firefox|Edg|Chrome|Version)\/(\d+)/.exec(navigator.userAgent) ?? []
    return { model: name, sdkLevel: Number(version), release: version }
  },
  getDeviceId: async () => undefined,
  registerIdentity: async () => {},
  getOaid: async () => '',
  getImei: async () => '',
})

export const device = definePort<DevicePort>({ name: 'device', phone: onPhone, browser: inBrowser })
