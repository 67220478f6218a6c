import { expect } from '@playwright/test'
import { test } from './journey.ts'
import { openApp } from './open_app.ts'

test('an address opens its page above the home page, again after a reload, and "back" leads home', async ({
  page,
}) => {
  const tips = page.getByText('No route defined for /nowhere?id=2')
  const homeTab = page.getByRole('tab', { name: '比分' })
  await openApp(page, '/nowhere?app_token=secret&id=2')
  await expect(tips).toBeVisible()
  await expect(page).toHaveURL('/nowhere?id=2')

  await page.reload()
  await expect(tips).toBeVisible()

  await page.goBack()
  await expect(homeTab).toBeVisible()
  await expect(tips).toBeHidden()
  await expect(page).toHaveURL('/')
  // Nothing lies ahead: a closed page is gone.
  await page.goForward()
  await expect(page).toHaveURL('/')

  await page.goBack()
  await page.getByRole('dialog', { name: '主屏幕' }).getByRole('button', { name: 'Kairon' }).click()
  await expect(homeTab).toBeVisible()
  await expect(page).toHaveURL('/')
})

test('a page whose area can not be downloaded offers to try again', async ({ page }) => {
  const areas = '**/assets/program-*.js'
  await page.route(areas, (route) => route.abort())
  await openApp(page, '/accountlogin')
  const retry = page.getByRole('button', { name: '重试' })
  await expect(retry).toBeVisible()
  await expect(page).toHaveURL('/accountlogin')

  await page.unroute(areas)
  await retry.click()
  await expect(page.getByRole('textbox').first()).toBeVisible()
  await expect(retry).toBeHidden()
})
