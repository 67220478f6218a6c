import { expect, test } from '@playwright/test'

test('an address opens its page above the home page, again after a reload, and "back" leads home', async ({
  page,
}) => {
  const tips = page.getByText('No route defined for /nowhere?id=2')
  await page.goto('/nowhere?app_token=secret&id=2')
  await expect(tips).toBeVisible()
  await expect(page).toHaveURL('/nowhere?id=2')

  await page.reload()
  await expect(tips).toBeVisible()

  await page.goBack()
  await expect(page.getByRole('heading', { name: 'Kairon' })).toBeVisible()
  await expect(tips).toBeHidden()
  await expect(page).toHaveURL('/')
  // Nothing lies ahead: a closed page is gone.
  await page.goForward()
  await expect(page).toHaveURL('/')

  await page.goBack()
  await page.getByRole('dialog', { name: '主屏幕' }).getByRole('button', { name: 'Kairon' }).click()
  await expect(page.getByRole('heading', { name: 'Kairon' })).toBeVisible()
  await expect(page).toHaveURL('/')
})
