import type { AndroidSettings, IOSSettings } from 'capacitor-native-settings'
import { NativeSettings } from '#/platform/phone/plugins.ts'
import { definePort } from '#/platform/port.ts'

export interface AppSettingsPort {
  /** Opens the page of the phone's settings where the user can allow notifications of this app. */
  openNotifications(): Promise<void>
}

export const appSettings = definePort<AppSettingsPort>({
  name: 'appSettings',
  phone: () => ({
    async openNotifications() {
      await NativeSettings.open({
        optionAndroid: 'app_notification' as AndroidSettings,
        optionIOS: 'appNotification' as IOSSettings,
      })
    },
  }),
  browser: () => ({
    openNotifications: async () =>
      (await import('#/platform/browser/notification_settings.ts')).openNotificationSettings(),
  }),
})
