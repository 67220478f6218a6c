import { expect, type Page } from '@playwright/test'
import { test } from './journey.ts'
import { openLoggedIn, readPicture } from './log_in.ts'
import { openApp } from './open_app.ts'

const field = (page: Page, name: string) => page.getByRole('textbox', { name })
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
const disturb = (page: Page, path: string, how: string) =>
  page.request.post(`/control/disturb?path=${path}&how=${how}`)

/** Waits until the page with this title is the only one on the screen. */
const expectPage = (page: Page, title: string) =>
  expect(page.getByRole('heading', { level: 1 })).toHaveText([title])

const openAs = (page: Page, location: string, password?: string) =>
  openLoggedIn(page, location, '13800000003', password)

async function comeAsVisitor(page: Page, location: string, title: string): Promise<void> {
  await openApp(page, `/accountlogin?returnUrl=${encodeURIComponent(location)}`)
  await page.getByRole('checkbox').check()
  await press(page, '游客登录')
  await page.getByRole('alertdialog').getByRole('button', { name: '确认' }).click()
  await expectPage(page, title)
}

async function typeForeignPhone(page: Page): Promise<void> {
  await press(page, '+86')
  await page.getByRole('option', { name: '+852' }).click()
  await field(page, '请输入手机号码').fill('61234567')
  await press(page, '发送验证码')
  await expect(page.getByRole('button', { name: /^\d+秒$/ })).toBeDisabled()
}

test('a visitor binds a phone; a wrong code keeps the typed text, and a lost answer the number', async ({
  page,
}) => {
  await comeAsVisitor(page, '/bindphone', '绑定手机')
  await typeForeignPhone(page)
  await field(page, '请输入验证码').fill('1')
  await field(page, '密码').fill('kairon456')
  await press(page, '提交')
  await expect(page.getByRole('alert')).toHaveText('验证码错误')
  await expect(field(page, '密码')).toHaveValue('kairon456')

  await field(page, '请输入验证码').fill('123456')
  await disturb(page, '/member/bindhandset', 'lost')
  await press(page, '提交')
  await expect(page.getByText('+852****4567')).toBeVisible()
})

test('a foreigner proves their identity, which is known after a restart', async ({ page }) => {
  await comeAsVisitor(page, '/identifyverification', '身份认证')
  await field(page, '真实姓名').fill('林小明')
  await field(page, '身份证').fill('440101 19900101 0011')
  await typeForeignPhone(page)
  await field(page, '输入验证码').fill('123456')
  await page.getByRole('checkbox').check()
  await press(page, '提交')
  await expect(page.getByText('认证成功')).toBeVisible()
  await expect(page).toHaveURL('/')
  // Within a second, the phone has stored what must be there after a restart.
  await page.waitForTimeout(1000)
  await page.goto('/identifyverification')
  await expect(page.getByText('林**')).toBeVisible()
})

test('a forgotten password is reset by phone, also by a user who is logged in; the next login takes the new one', async ({
  page,
}) => {
  await openAs(page, '/forgetpassword')
  await expectPage(page, '忘记密码')
  await field(page, '请输入手机号码').fill('13800000003')
  await readPicture(page)
  await press(page, '发送验证码')
  await field(page, '请输入验证码').fill('123456')
  await field(page, '密码为').fill('kairon456')
  await field(page, '再次输入新密码').fill('kairon45')
  await press(page, '提交')
  await expect(page.getByRole('alert')).toHaveText('两次输入密码不一致')
  await field(page, '再次输入新密码').fill('kairon456')
  await press(page, '提交')
  await expect(page).toHaveURL('/login')

  await openAs(page, '/bindphone')
  await expect(page.getByRole('alert')).toHaveText('手机号或密码错误')
  await openAs(page, '/bindphone', 'kairon456')
  await expect(page.getByText('138****0003')).toBeVisible()
})

test('a new phone takes a code from both; a user who goes back before the answer stays there and sees the new number', async ({
  page,
}) => {
  await openAs(page, '/personalfile')
  await page.getByRole('button', { name: '手机号码' }).click()
  const codes = field(page, '请输入验证码')
  await page.getByRole('button', { name: '发送验证码' }).first().click()
  await expect(page.getByRole('button', { name: /^\d+秒$/ })).toHaveCount(1)
  await codes.first().fill('123456')
  await field(page, '请输入手机号码').fill('13900000009')
  await press(page, '发送验证码')
  await expect(page.getByRole('button', { name: /^\d+秒$/ })).toHaveCount(2)
  await codes.last().fill('1')
  await press(page, '提交')
  await expect(page.getByRole('alert')).toHaveText('新手机验证码错误')

  await codes.last().fill('123456')
  await disturb(page, '/member/updatephone', 'late&delayMs=1500')
  await press(page, '提交')
  await page.goBack()
  await expect(page.getByRole('button', { name: '手机号码' })).toContainText('139****0009')
  await expect(page).toHaveURL('/personalfile')
})

test('a new password leads to the login, also when the answer was lost', async ({ page }) => {
  await openAs(page, '/personalfile')
  await press(page, '账号安全')
  await press(page, '修改登录密码')
  await field(page, '原来的密码').fill('kairon')
  await field(page, '密码为').fill('kairon456')
  await press(page, '提交')
  await expect(page.getByRole('alert')).toHaveText('原密码错误')

  await field(page, '原来的密码').fill('kairon123')
  await disturb(page, '/member/changepwd', 'lost')
  await press(page, '提交')
  await expect(page.getByText('登录已失效，请重新登录')).toBeVisible()
  await expect(page).toHaveURL('/login')

  await openAs(page, '/personalfile', 'kairon456')
  await press(page, '账号安全')
  await press(page, '修改登录密码')
  await field(page, '原来的密码').fill('kairon456')
  await field(page, '密码为').fill('kairon789')
  await press(page, '提交')
  await expect(page.getByText('密码已修改，请重新登录')).toBeVisible()
  await expect(page).toHaveURL('/login')
  await page.goBack()
  await expect(page).toHaveURL('/')
})
