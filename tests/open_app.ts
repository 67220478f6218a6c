import type { Page } from '@playwright/test'

/**
 * Opens a location for a user who agreed to the privacy policy at an earlier start. Without the hub, the home page
 * begins with the scores.
 */
export async function openApp(
  page: Page,
  location = '/',
  { hasPopup = false, hasHub = false } = {},
): Promise<void> {
  const hub = hasHub ? '' : 'closed=37'
  // The popup advert would cover the home page in the middle of the journey.
  const popup = hasPopup ? '' : 'popup='
  await page.request.post(`/control/config?${hub}&${popup}`)
  // Earlier versions of the app stored the consent here. The app takes it over.
  await page.addInitScript(() => localStorage.setItem('kairon.AppBase.isAgreePrivacy', 'bool:true'))
  await page.goto(location)
}
