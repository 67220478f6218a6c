import { Device } from '#/platform/phone/plugins.ts'
import { definePort } from '#/platform/port.ts'

export interface DeviceDescription {
  readonly model: string
  readonly sdkLevel: number
  /** The version of the operating system, for example "15". */
  readonly release: string
}

export interface DevicePort {
  getDescription(): Promise<DeviceDescription>
  /** Stays the same as long as the app is installed. Some phones have none. */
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
