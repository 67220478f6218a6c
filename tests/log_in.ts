import { expect, type Page } from '@playwright/test'
import { openApp } from './open_app.ts'

/** Fills in and sends the form for a login by password. `servers/accounts.ts` lists the accounts. */
export async function logIn(page: Page, phone = '13800000001', password = 'kairon123'): Promise<void> {
  await page.getByRole('textbox', { name: '请输入手机号码' }).fill(phone)
  await page.getByRole('textbox', { name: '请输入密码' }).fill(password)
  await page.getByRole('checkbox').check()
  await page.getByRole('button', { name: '登录', exact: true }).click()
}

/** Logs in on the way to a location. */
export async function openLoggedIn(
  page: Page,
  location: string,
  ...account: [phone?: string, password?: string]
): Promise<void> {
  await openApp(page, `/accountlogin?returnUrl=${encodeURIComponent(location)}`)
  await logIn(page, ...account)
}

/** The picture with a code that only people can read. */
export const codePicture = (page: Page) => page.getByRole('button', { name: '换一张图片' }).locator('img')

/** Types the code that the user reads off the picture, once it has come. */
export async function readPicture(page: Page): Promise<void> {
  await expect(codePicture(page)).toBeVisible()
  const code = await (await page.request.get('/control/code')).text()
  await page.getByRole('textbox', { name: '图片验证码' }).fill(code.toLowerCase())
}
