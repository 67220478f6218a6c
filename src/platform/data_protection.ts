import { definePort } from '#/platform/port.ts'

export interface DataProtectionPort {
  /**
   * Asks the browser to clear nothing of the app when the disk gets full. Some pass the question on to the user, so it
   * comes when he has just made something worth keeping. A phone keeps the data of its apps anyway.
   */
  request(): Promise<void>
}

function inBrowser(): DataProtectionPort {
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
  phone: () => ({ request: async () => {} }),
  browser: inBrowser,
})
