import type { AppPlugin } from '@capacitor/app'
import type { AppLauncherPlugin } from '@capacitor/app-launcher'
import { registerPlugin } from '@capacitor/core'
import type { DevicePlugin } from '@capacitor/device'
import type { FilesystemPlugin } from '@capacitor/filesystem'
import type { HapticsPlugin } from '@capacitor/haptics'
import type { PreferencesPlugin } from '@capacitor/preferences'
import type { ScreenOrientationPlugin } from '@capacitor/screen-orientation'
import type { SharePlugin } from '@capacitor/share'
import type { ToastPlugin } from '@capacitor/toast'
import type { KeepAwakePlugin } from '@capacitor-community/keep-awake'
import type { MediaPlugin } from '@capacitor-community/media'
import type { NativeSettingsPlugin } from 'capacitor-native-settings'

/*
 * The plugins whose native halves are among the dependencies. Each is registered here only, because Capacitor warns
 * about a second registration. The packages' own scripts are for browsers, so nothing but their types is imported.
 */

/** The native half of `@aparajita/capacitor-secure-storage`, which the package's types don't describe. */
interface SecureStoragePlugin {
  internalGetItem(options: { prefixedKey: string }): Promise<{ data: string | null }>
  internalSetItem(options: { prefixedKey: string; data: string }): Promise<void>
  internalRemoveItem(options: { prefixedKey: string }): Promise<unknown>
}

export const App = registerPlugin<AppPlugin>('App')
export const AppLauncher = registerPlugin<AppLauncherPlugin>('AppLauncher')
export const Device = registerPlugin<DevicePlugin>('Device')
export const Filesystem = registerPlugin<FilesystemPlugin>('Filesystem')
export const Haptics = registerPlugin<HapticsPlugin>('Haptics')
export const KeepAwake = registerPlugin<KeepAwakePlugin>('KeepAwake')
export const Media = registerPlugin<MediaPlugin>('Media')
export const NativeSettings = registerPlugin<NativeSettingsPlugin>('NativeSettings')
export const Preferences = registerPlugin<PreferencesPlugin>('Preferences')
export const ScreenOrientation = registerPlugin<ScreenOrientationPlugin>('ScreenOrientation')
export const SecureStorage = registerPlugin<SecureStoragePlugin>('SecureStorage')
export const Share = registerPlugin<SharePlugin>('Share')
export const Toast = registerPlugin<ToastPlugin>('Toast')
