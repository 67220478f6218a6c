import type { Page } from '@playwright/test'

/** Opens a location as somebody who agreed to the privacy policy at an earlier start. */
export async function openApp(page: Page, location = '/'): Promise<void> {
  // The popup of the home page comes at any time and lies over everything.
  await page.route('**/GetPopup*', (route) => route.abort())
  await page.addInitScript(() => localStorage.setItem('kairon.AppBase.isAgreePrivacy', 'bool:true'))
  await page.goto(location)
}
