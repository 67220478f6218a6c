import { registerPlugin } from '@capacitor/core'
import { definePort } from '#/platform/port.ts'

export interface AppSettingsPort {
  /** The phone's own page for the notifications of this app. */
  openNotifications(): Promise<void>
}

export const appSettings = definePort<AppSettingsPort>({
  name: 'appSettings',
  /** The native side belongs to the phone's shell and is not built here. */
  phone: () => registerPlugin<AppSettingsPort>('AppSettings'),
  browser: () => ({
    openNotifications: async () =>
      (await import('#/platform/browser/notification_settings.ts')).openNotificationSettings(),
  }),
})
