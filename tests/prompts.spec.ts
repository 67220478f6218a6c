import { expect, type Page } from '@playwright/test'
import { installClock } from './app_clock.ts'
import { test } from './journey.ts'
import { openApp } from './open_app.ts'

const advert = (page: Page) => page.getByRole('dialog', { name: '广告' })
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })

test('a new version comes first, then the advert, which counts as shown for that day', async ({ page }) => {
  const pass = await installClock(page)
  await page.request.post('/control/config?force=2&version=101&popup=3')
  await openApp(page, '/accountlogin', { hasPopup: true })
  const update = page.getByRole('alertdialog')
  await page.getByRole('textbox').first().waitFor()
  await pass(8)
  await expect(update.or(advert(page))).toBeHidden()

  await page.goBack()
  await expect(update).toBeVisible()
  await expect(advert(page)).toBeHidden()
  await update.getByRole('button', { name: '关闭' }).click()
  await expect(advert(page)).toBeVisible()
  await advert(page).getByRole('button', { name: '关闭', exact: true }).click()
  await expect(advert(page)).toBeHidden()

  const popup = page.waitForResponse('**/GetPopup*')
  await page.reload()
  await popup
  await tab(page, '比分').waitFor()
  await pass(8)
  await expect(advert(page)).toHaveCount(0)
})

test('an advert that never answers stays out of the way and comes at the next start', async ({ page }) => {
  const pass = await installClock(page, (request) => request.url().includes('/api/popup?'))
  await page.request.post('/control/disturb?path=/popup&how=hang')
  const asked = page.waitForRequest('**/api/popup?*')
  await openApp(page, '/', { hasPopup: true })
  await tab(page, '广场').waitFor()
  await pass(5)
  await asked
  await tab(page, '广场').click()
  await expect(tab(page, '广场')).toHaveAttribute('aria-selected', 'true')
  await pass(15)
  await expect(page.locator('iframe')).toHaveCount(0)

  await page.reload()
  await expect(advert(page)).toBeVisible()
  await page.goBack()
  await expect(advert(page)).toBeHidden()
})
