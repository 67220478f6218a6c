import { registerPlugin } from '@capacitor/core'
import { updateInstallerInBrowser } from '#/platform/browser/update_installer.ts'
import { openExternal } from '#/platform/external_links.ts'
import type { Stop } from '#/platform/listeners.ts'
import { doNothing } from '#/platform/phone/missing_plugin.ts'
import { type EventPlugin, listenToPlugin } from '#/platform/phone/plugin_event.ts'
import { definePort } from '#/platform/port.ts'

export type InstallStatus =
  | 'downloading'
  | 'installing'
  | 'installationDone'
  | 'alreadyRunning'
  | 'installationFailed'
  | 'permissionNotGranted'
  | 'internalError'
  | 'downloadFailed'
  | 'checksumFailed'
  | 'cancelled'

export interface InstallEvent {
  readonly status: InstallStatus
  /** The progress of the download in percent, for example "42". */
  readonly value?: string
}

export interface UpdateInstallerPort {
  /** Downloads an update and lets the phone install it. Ends before that is done. `hear` gets all events. */
  install(
    update: { readonly url: string; readonly fileName: string },
    hear: (event: InstallEvent) => void,
  ): Promise<void>
  /** Ends a running download. */
  cancel(): Promise<void>
}

interface UpdateInstallerPlugin extends EventPlugin {
  install(options: { url: string; fileName: string }): Promise<void>
  cancel(): Promise<void>
}

function onPhone(): UpdateInstallerPort {
  const plugin = registerPlugin<UpdateInstallerPlugin>('UpdateInstaller')
  let stopFormer: Stop = () => {}
  return {
    install(update, hear) {
      stopFormer()
      stopFormer = listenToPlugin(plugin, 'install', hear)
      return plugin.install(update)
    },
    cancel: () => plugin.cancel(),
  }
}

/** The phone's browser downloads the package and offers to install it. */
const byPhonesBrowser = (): UpdateInstallerPort => ({
  async install({ url }, hear) {
    if (!(await openExternal(url))) throw new Error(`Nothing on the phone opens ${url}`)
    hear({ status: 'installing' })
  },
  cancel: doNothing,
})

export const updateInstaller = definePort<UpdateInstallerPort>({
  name: 'updateInstaller',
  phone: onPhone,
  browser: updateInstallerInBrowser,
  plugin: 'UpdateInstaller',
  withoutPlugin: byPhonesBrowser,
})
