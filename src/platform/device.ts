import { Device } from '#/platform/phone/plugins.ts'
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
}

const onPhone = (): DevicePort => ({
  async getDescription() {
    const { model, androidSDKVersion, iOSVersion, osVersion } = await Device.getInfo()
    return { model, sdkLevel: androidSDKVersion ?? iOSVersion ?? 0, release: osVersion }
  },
  getDeviceId: async () => (await Device.getId()).identifier,
})

const inBrowser = (): DevicePort => ({
  async getDescription() {
    const [, name = 'Browser', version = '0'] =
      /(Firefox|Edg|Chrome|Version)\/(\d+)/.exec(navigator.userAgent) ?? []
    return { model: name, sdkLevel: Number(version), release: version }
  },
  getDeviceId: async () => undefined,
})

export const device = definePort<DevicePort>({ name: 'device', phone: onPhone, browser: inBrowser })
