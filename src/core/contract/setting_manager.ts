import { serviceKey } from '#/framework/vq/object_container.ts'

export interface ISettingManager {
  /** Applies what was chosen in the last run. */
  setup(): Promise<void>
  /** Whether the phone may darken its screen while the app is in front. */
  readonly isAutomaticLockScreen: boolean
  /** Fails, and changes nothing, when the phone refuses. */
  automaticLockScreenToggle(isAutomaticLockScreen: boolean): Promise<void>
  /** Of the pictures kept in memory. */
  readonly appCacheSizeBytes: number
  /** "1.5M" */
  getAppCacheSizeText(bytes: number): string
  cleanAppCache(): Promise<void>
}
export const ISettingManager = serviceKey<ISettingManager>('core.ISettingManager')
