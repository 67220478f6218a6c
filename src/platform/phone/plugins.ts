import type { AppPlugin } from '@capacitor/app'
import type { AppLauncherPlugin } from '@capacitor/app-launcher'
import { registerPlugin } from '@capacitor/core'
import type { DevicePlugin } from '@capacitor/device'
import type { FilesystemPlugin } from '@capacitor/filesystem'
import type { PreferencesPlugin } from '@capacitor/preferences'
import type { ScreenOrientationPlugin } from '@capacitor/screen-orientation'
import type { SharePlugin } from '@capacitor/share'
import type { ToastPlugin } from '@capacitor/toast'
import type { KeepAwakePlugin } from '@capacitor-community/keep-awake'
import type { MediaPlugin } from '@capacitor-community/media'
import type { NativeSettingsPlugin } from 'capacitor-native-settings'
import type { SecureStoragePluginPlugin } from 'capacitor-secure-storage-plugin'

/*
 * The plugins whose native halves are among the dependencies. Each is registered here only, because Capacitor warns
 * about a second registration. The packages' own scripts are for browsers, so nothing but their types is imported.
 */

export const App = registerPlugin<AppPlugin>('App')
export const AppLauncher = registerPlugin<AppLauncherPlugin>('AppLauncher')
export const Device = registerPlugin<DevicePlugin>('Device')
export const Filesystem = registerPlugin<FilesystemPlugin>('Filesystem')
export const KeepAwake = registerPlugin<KeepAwakePlugin>('KeepAwake')
export const Media = registerPlugin<MediaPlugin>('Media')
export const NativeSettings = registerPlugin<NativeSettingsPlugin>('NativeSettings')
export const Preferences = registerPlugin<PreferencesPlugin>('Preferences')
export const ScreenOrientation = registerPlugin<ScreenOrientationPlugin>('ScreenOrientation')
export const SecureStorage = registerPlugin<SecureStoragePluginPlugin>('SecureStoragePlugin')
export const Share = registerPlugin<SharePlugin>('Share')
export const Toast = registerPlugin<ToastPlugin>('Toast')
