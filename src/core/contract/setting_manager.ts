import { serviceKey } from '#/framework/vq/object_container.ts'

export interface ISettingManager {
  /** Applies the settings that the user chose in an earlier run. */
  setup(): Promise<void>
  /** Whether the phone may darken its screen while the app is open. */
  readonly isAutomaticLockScreen: boolean
  /** If the phone refuses the change, this fails and the setting stays as it was. */
  automaticLockScreenToggle(isAutomaticLockScreen: boolean): Promise<void>
  /** The size of the pictures that are kept in memory. */
  readonly appCacheSizeBytes: number
  /** Writes a size as a text like "1.5M". */
  getAppCacheSizeText(bytes: number): string
  cleanAppCache(): Promise<void>
}
export const ISettingManager = serviceKey<ISettingManager>('core.ISettingManager')
