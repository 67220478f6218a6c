import type { Page } from '@playwright/test'

/**
 * Opens a location as somebody who agreed to the privacy policy at an earlier start. Without the hub, the home page begins
 * with the scores.
 */
export async function openApp(
  page: Page,
  location = '/',
  { hasPopup = false, hasHub = false } = {},
): Promise<void> {
  if (!hasHub) await page.request.post('/control/config?closed=37')
  // The advert lies over the home page from some moment on.
  if (!hasPopup) await page.route('**/GetPopup*', (route) => route.abort())
  // Where earlier versions have left it: the app moves it over.
  await page.addInitScript(() => localStorage.setItem('kairon.AppBase.isAgreePrivacy', 'bool:true'))
  await page.goto(location)
}
