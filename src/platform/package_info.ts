import { App } from '#/platform/phone/plugins.ts'
import { definePort } from '#/platform/port.ts'

export interface PackageInfo {
  readonly appName: string
  readonly packageName: string
  readonly versionName: string
  readonly buildNumber: string
}

export interface PackageInfoPort {
  getPackageInfo(): Promise<PackageInfo>
  /** The app store that the build was made for. Empty or missing if there is none. */
  getChannel(): Promise<string | undefined>
  /** The address of the app's icon. */
  getAppIcon(): Promise<string>
}

/** These two are known when the app is built. */
const ofBuild = {
  getChannel: async () => import.meta.env.VITE_CHANNEL,
  getAppIcon: async () => '/icon.svg',
}

const onPhone = (): PackageInfoPort => ({
  ...ofBuild,
  async getPackageInfo() {
    const { name, id, version, build } = await App.getInfo()
    return { appName: name, packageName: id, versionName: version, buildNumber: build }
  },
})

const inBrowser = (): PackageInfoPort => ({
  ...ofBuild,
  getPackageInfo: async () => ({
    appName: 'Kairon',
    packageName: 'example.kairon.app',
    versionName: '1.0.0',
    buildNumber: '100',
  }),
})

export const packageInfo = definePort<PackageInfoPort>({
  name: 'packageInfo',
  phone: onPhone,
  browser: inBrowser,
})
