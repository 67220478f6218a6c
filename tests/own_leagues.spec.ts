import { expect, type Page } from '@playwright/test'
import { test } from './journey.ts'
import { openApp } from './open_app.ts'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

test('a league chosen from its country fills the custom list, and stands in the database after a restart', async ({
  page,
  request,
}) => {
  // On a Saturday most leagues play.
  await request.post('/control/clock?now=2026-12-26T12:00Z')
  await openApp(page)
  // While the welcome page covers the button, Playwright's click would scroll and so swipe the tabs. A key doesn't.
  await page.getByRole('radio', { name: '自选' }).press(' ')
  await button(page, '自选设置').last().click()
  await button(page, '欧洲').click()
  await button(page, '英格兰').click()
  await button(page, '选择').first().click()
  await expect(button(page, '取消')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('英星联').first()).toBeVisible()

  await page.reload()
  await page.getByRole('button', { name: '资料', exact: true }).click()
  const own = page.locator('section', { hasText: '自选赛事' })
  await own.getByRole('button', { name: '英星联' }).click()
  await expect(page).toHaveURL(/detailmain\?leagueId=\d+$/)
  await page.goBack()
  await button(page, '欧洲').click()
  await button(page, '英格兰').click()
  await expect(button(page, '英格兰星耀联赛')).toBeVisible()
})
