import { expect, type Page } from '@playwright/test'
import { wait } from '#/framework/vq/wait.ts'
import { test } from './journey.ts'
import { openLoggedIn } from './log_in.ts'

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click()
const fill = (page: Page, name: string, text: string) => page.getByRole('textbox', { name }).fill(text)

test('a user who tops up, in the app or outside, finds the coins on their return', async ({
  page,
  context,
}) => {
  await openLoggedIn(page, '/recharge')
  await page.getByRole('textbox', { name: '自定义金额' }).fill('50')
  await page.getByRole('checkbox', { name: /充值协议/ }).check()
  await press(page, '确定')
  const payPage = page.frameLocator('iframe')
  await expect(payPage.getByText('林间晚风，您将获得50球币')).toBeVisible()
  // The page slides in for a moment. Playwright's click waits for that, but not inside a frame.
  await wait(500)
  await payPage.getByRole('button', { name: '确认支付' }).click()
  await expect(payPage.getByText('支付成功')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('1,338.5')).toBeVisible()

  await page.getByRole('button', { name: '￥200' }).click()
  await page.getByRole('radio', { name: '电子钱包' }).check()
  const opening = context.waitForEvent('page')
  await press(page, '确定')
  const outside = await opening
  await page.evaluate(() => platformControl?.goToBackground())
  await outside.getByRole('button', { name: '确认支付' }).click()
  await expect(outside.getByText('支付成功')).toBeVisible()
  await page.evaluate(() => platformControl?.returnToForeground())
  await expect(page.getByText('1,548.5')).toBeVisible()
})

test('a user who exchanges coins binds a card on the way, and finds both the coins and the record', async ({
  page,
}) => {
  await openLoggedIn(page, '/recharge', '13800000002')
  await press(page, '球币兑换')
  await press(page, '+ 绑定账户资料')
  await press(page, '选择')
  await page.getByRole('option', { name: '交通银行' }).click()
  await fill(page, '填写', '6222021234567890')
  await press(page, '发送验证码')
  await fill(page, '请输入验证码', '1')
  await press(page, '提交')
  await expect(page.getByRole('alert').last()).toHaveText('验证码错误')
  await fill(page, '请输入验证码', '123456')
  await press(page, '提交')
  await expect(page.getByText('交通银行(****7890)')).toBeVisible()

  await fill(page, '输入兑换数额', '100')
  await press(page, '发送验证码')
  await fill(page, '输入验证码', '123456')
  // An impatient user taps ten times.
  const submit = page.getByRole('button', { name: '提交' })
  await expect(submit).toBeEnabled()
  await submit.evaluate((button: HTMLElement) => {
    for (let tap = 0; tap < 10; tap++) button.click()
  })
  await expect(page.getByText('申请已提交')).toBeVisible()
  await expect(page.getByText('460.5')).toBeVisible()
  const payments = await (await page.request.get('/control/payments')).json()
  expect(payments).toMatchObject([{ coins: -100, request: { amount: '100' } }])
  await press(page, '球币兑换')
  await press(page, '兑换记录')
  await expect(page.getByText('审核中')).toBeVisible()
})
