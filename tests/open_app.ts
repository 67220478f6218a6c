import type { Page } from '@playwright/test'

/** Opens a location as somebody who agreed to the privacy policy at an earlier start. */
export async function openApp(page: Page, location = '/'): Promise<void> {
  await page.addInitScript(() => localStorage.setItem('kairon.AppBase.isAgreePrivacy', 'bool:true'))
  await page.goto(location)
}
