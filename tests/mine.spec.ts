import { expect } from '@playwright/test'
import { test } from './journey.ts'
import { logIn } from './log_in.ts'
import { openApp } from './open_app.ts'

test('in the tab 我的 people log in and out, and choose a language and a look that last', async ({
  page,
}) => {
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
  const user = (name: string) => page.getByRole('button', { name })
  async function logInAs(phone: string) {
    await press('登录/注册')
    await press('其他手机号码登录')
    await logIn(page, phone)
  }
  await openApp(page)
  await page.getByRole('tab', { name: '我的' }).click()
  await logInAs('13800000001')
  await expect(page.getByText('1,288.5')).toBeVisible()

  await user('林间晚风').click()
  await press('退出登录')
  await expect(page.getByRole('button', { name: '登录/注册' })).toBeVisible()
  await expect(page).toHaveURL('/')
  await logInAs('13800000002')
  await expect(user('北岸观球')).toBeVisible()

  await page.getByRole('button', { name: '语言' }).click()
  await page.getByRole('option', { name: '繁體' }).click()
  await page.getByRole('radio', { name: '深色模式' }).check()
  const expectChoice = async () => {
    await expect(page.getByRole('tab', { name: '廣場' })).toBeVisible()
    await expect(page.locator('html')).toHaveAttribute('data-theme', 'dark')
  }
  await expectChoice()
  // Within a second, the phone has stored what must be there after a restart.
  await page.waitForTimeout(1000)
  await page.reload()
  await expectChoice()
  await page.getByRole('tab', { name: '我的' }).click()
  await expect(user('北岸观球')).toBeVisible()
})
