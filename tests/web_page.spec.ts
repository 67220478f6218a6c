import { expect, type Page } from '@playwright/test'
import { test } from './journey.ts'
import { openLoggedIn } from './log_in.ts'
import { openApp } from './open_app.ts'

/** Waits until nothing covers the web page. Playwright doesn't notice that when it clicks something in a frame. */
const waitForFrame = (page: Page) => page.locator('iframe').click({ trial: true })

test('a web page has the user log in, greets them by name and closes', async ({ page }) => {
  await openApp(page, '/web?url=/CouponStore')
  const web = page.frameLocator('iframe')
  await web.getByRole('button', { name: '登录' }).click()
  await page.getByRole('checkbox').first().check()
  await page.getByRole('button', { name: '游客登录' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: '确认' }).click()
  await expect(web.getByText('，球币')).toBeVisible()
  await expect(page).toHaveURL('/web?url=/CouponStore')

  await page.getByRole('button', { name: '返回' }).first().click()
  await expect(page).toHaveURL('/')
})

test('the app doesn’t run in a frame of itself', async ({ page }) => {
  await openApp(page)
  await page.evaluate(() => {
    const frame = document.body.appendChild(document.createElement('iframe'))
    frame.src = '/recharge'
    return new Promise((loaded) => frame.addEventListener('load', loaded))
  })
  const frame = page.frameLocator('iframe').last()
  await page.waitForTimeout(2000)
  await expect(frame.locator('#app')).toBeAttached()
  expect(await frame.getByRole('button').count()).toBe(0)
})

test("an article leads to the app's own pages of its author and its match", async ({ page }) => {
  await openApp(page)
  const { id } = await (await page.request.post('/control/article?author=1103')).json()
  await page.goto(`/web?url=/news/${id}.html`)
  const article = page.frameLocator('iframe')
  await article.getByRole('link', { name: '越位线上' }).click()
  await expect(page).toHaveURL(/^[^?]*\/prospectauthorhome\?authorTagId=1103/)
  await page.goBack()
  await waitForFrame(page)
  await article.getByRole('link', { name: ' VS ' }).click()
  await expect(page).toHaveURL(/^[^?]*\/footballmatchdetail\?/)
})

test('an article asks before it takes coins, and a double tap pays nothing', async ({ page }) => {
  const order = await page.request.post('/control/article?author=1103&price=28')
  const { id } = await order.json()
  await openLoggedIn(page, `/web?url=/news/${id}.html`)
  const article = page.frameLocator('iframe')
  await waitForFrame(page)
  await article.getByRole('button', { name: '解锁 28球币' }).dblclick()
  const question = article.getByRole('button', { name: '确认支付28球币？' })
  await expect(question).toBeVisible()
  const payments = async () => await (await page.request.get('/control/payments')).json()
  expect(await payments()).toEqual([])
  await page.waitForTimeout(800)
  await question.click()
  await expect(question).toBeHidden()
  expect(await payments()).toMatchObject([{ coins: -28 }])
})
