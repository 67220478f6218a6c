import { definePort } from '#/platform/port.ts'

export interface DataProtectionPort {
  /**
   * Asks the browser, or the web view of a phone, to keep the app's data when the disk gets full. Some browsers then ask
   * the user. So call this when the user has just made something worth keeping.
   */
  request(): Promise<void>
}

function byStorageManager(): DataProtectionPort {
  let answer: Promise<boolean> | undefined
  return {
    async request() {
      answer ??= navigator.storage?.persist()
      await answer
    },
  }
}

export const dataProtection = definePort<DataProtectionPort>({
  name: 'dataProtection',
  phone: byStorageManager,
  browser: byStorageManager,
})
