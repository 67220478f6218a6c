import { expect } from '@playwright/test'
import { test } from './journey.ts'
import { openLoggedIn } from './log_in.ts'

test('a month of membership with a coupon: the answer is lost, and the user hears that it is paid, once', async ({
  page,
}) => {
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().click()
  await page.clock.install()
  await openLoggedIn(page, '/')
  await page.getByRole('tab', { name: '我的' }).click()
  await expect(page.getByText('1,288.5')).toBeVisible()

  // An impatient user taps ten times before anything covers the button.
  const tapOften = async (name: string) => {
    const button = page.getByRole('button', { name, exact: true }).last()
    await expect(button).toBeEnabled()
    await button.evaluate((button: HTMLElement) => {
      for (let tap = 0; tap < 10; tap++) button.click()
    })
  }
  await tapOften('获取')
  await expect(page.getByRole('radio', { name: '24球币' })).toBeChecked()
  // The button that pays appears late, and exactly where the user taps for the second time.
  await page.request.post('/control/disturb?path=/member/CouponSelectList&how=late&delayMs=500')
  const get = page.getByRole('button', { name: '获取' }).last()
  const { x, y, width, height } = (await get.boundingBox())!
  // The app's clock stands still until the second tap, which a busy machine may delay.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000))
  await get.tap()
  await expect(page.getByRole('button', { name: '确认支付' })).toBeVisible()
  await page.touchscreen.tap(x + width / 2, y + height / 2)
  await page.clock.resume()
  await page.getByRole('button', { name: '5张可用' }).click()
  await page.getByText('会员立减券').click()
  await press('确认')
  await expect(page.getByText('已优惠5球币')).toBeVisible()

  await page.request.post('/control/disturb?path=/Account/PurchaseVip2&how=lost')
  await tapOften('确认支付')
  await expect(page.getByText(/^\d{4}\.\d\d\.\d\d 到期$/)).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(page.getByText('1,269.5')).toBeVisible()
  await expect(page.getByRole('button', { name: '续费' })).toBeVisible()
  const payments = await (await page.request.get('/control/payments')).json()
  expect(payments).toMatchObject([{ coins: -19, request: { yuanbao: '24', ticketYuanbao: '19' } }])
})
