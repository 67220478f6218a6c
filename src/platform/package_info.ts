import { registerPlugin } from '@capacitor/core'
import { definePort } from '#/platform/port.ts'

export interface PackageInfo {
  readonly appName: string
  readonly packageName: string
  readonly versionName: string
  readonly buildNumber: string
}

export interface PackageInfoPort {
  getPackageInfo(): Promise<PackageInfo>
  /** The shop that the build was made for; nothing or an empty text when it names none. */
  getChannel(): Promise<string | undefined>
  /** The address of a picture of the launcher icon. */
  getAppIcon(): Promise<string>
}

/** The native side belongs to the phone's shell and is not built here. */
interface PackageInfoPlugin {
  getPackageInfo(): Promise<PackageInfo>
  getChannel(): Promise<{ channel?: string }>
  /** A PNG in Base64. */
  getAppIcon(): Promise<{ icon: string }>
}

function onPhone(): PackageInfoPort {
  const plugin = registerPlugin<PackageInfoPlugin>('PackageInfo')
  return {
    getPackageInfo: () => plugin.getPackageInfo(),
    getChannel: async () => (await plugin.getChannel()).channel,
    getAppIcon: async () => `data:image/png;base64,${(await plugin.getAppIcon()).icon}`,
  }
}

const inBrowser = (): PackageInfoPort => ({
  getPackageInfo: async () => ({
    appName: 'Kairon',
    packageName: 'example.kairon.app',
    versionName: '1.0.0',
    buildNumber: '100',
  }),
  getChannel: async () => import.meta.env.VITE_CHANNEL,
  getAppIcon: async () => '/icon.svg',
})

export const packageInfo = definePort<PackageInfoPort>({
  name: 'packageInfo',
  phone: onPhone,
  browser: inBrowser,
})
