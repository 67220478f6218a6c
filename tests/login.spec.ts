/*
 * Walks through the ways to log in: password, SMS code, both together, one click, WeChat and
 * visitor. Most tests start at a login address that carries a wanted page, and reaching that page
 * is the sign of success. Several also restart the app to see whether the login was stored.
 * Disturbances ordered from the test server make answers late, lost or absent, and they must be
 * ordered before the request they are meant for.
 */
import { expect, type Page, type Route } from '@playwright/test'
import { installClock } from './app_clock.ts'
import { test } from './journey.ts'
import { logIn, readPicture } from './log_in.ts'
import { openApp } from './open_app.ts'

const wantedPage = '/web?url=%2Fmatch%2Fstatements'
/**
 * The wanted page has an encoded query of its own, so it is encoded once more: `%2F` becomes
 * `%252F`, and the whole address arrives as one returnUrl.
 */
const phoneLogin = `/accountlogin?returnUrl=${encodeURIComponent(wantedPage)}`

const field = (page: Page, name: string) => page.getByRole('textbox', { name })
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
const agree = (page: Page) => page.getByRole('checkbox').check()

/** Restarts the app on the login page. If the user is still logged in, it opens the wanted page at once. */
async function expectLoggedIn(page: Page): Promise<void> {
  // Within a second, the phone has stored what must be there after a restart.
  await page.waitForTimeout(1000)
  await page.goto(phoneLogin)
  await expect(page).toHaveURL(wantedPage)
}

test('by password: to the wanted page, still after a restart, until the server ends it', async ({ page }) => {
  await openApp(page, phoneLogin)
  // The number is typed with spaces here, yet the form must offer it without them at the end of
  // this test.
  await field(page, '请输入手机号码').fill('138 0000 0001')
  // One character short of the password that works below, so the form has something to refuse once
  // the box is ticked.
  await field(page, '请输入密码').fill('kairon12')
  await press(page, '登录')
  await expect(page.getByText('请先阅读《注册协议》和《隐私政策》')).toBeVisible()
  await agree(page)
  await press(page, '登录')
  await expect(page.getByRole('alert')).toHaveText('手机号或密码错误')

  await field(page, '请输入密码').fill('kairon123')
  await field(page, '请输入密码').press('Enter')
  await expect(page).toHaveURL(wantedPage)
  await expectLoggedIn(page)

  await page.goto('/')
  await page.request.post('/control/disturb?path=/Account/GetUserBaseInfo&how=login')
  // The wait is set up before the tap that causes the request, so a quick answer isn't missed.
  // Opening the login page before the refusal has arrived could still lead straight to the wanted
  // page.
  const refusal = page.waitForResponse('**/GetUserBaseInfo*')
  await page.getByRole('tab', { name: '我的' }).click()
  await refusal
  await page.goto(phoneLogin)
  await expect(field(page, '请输入手机号码')).toHaveValue('13800000001')
})

test('a login that the person turns away from is none, and one without an answer leaves the form usable', async ({
  page,
}) => {
  const disturb = (how: string) => page.request.post(`/control/disturb?path=/account/validateuser&how=${how}`)
  // Hides the imported logIn within this test. It returns as soon as the request has been sent,
  // not when it is answered, so the caller can go back or let time pass in between.
  async function logIn() {
    await openApp(page, phoneLogin)
    await field(page, '请输入手机号码').fill('13800000001')
    await field(page, '请输入密码').fill('kairon123')
    await agree(page)
    const request = page.waitForRequest('**/validateuser*')
    await press(page, '登录')
    await request
  }
  const pass = await installClock(page, (request) => request.url().includes('/validateuser'))
  // The text is put into the query as it is, so this sets two parameters: `how=late` and
  // `delayMs=1500`.
  await disturb('late&delayMs=1500')
  await logIn()
  await page.goBack()
  await expect(page).toHaveURL('/')
  // Meanwhile the servers answer the login that the user has left.
  await page.waitForTimeout(2500)

  await disturb('hang')
  await logIn()
  await pass(15)
  await expect(page.getByRole('alert')).toHaveText('网络请求失败，请稍后重试')
  // Nothing is typed or ticked again, so this works only if the form has kept its contents and the
  // button can be pressed once more.
  await press(page, '登录')
  await expect(page).toHaveURL(wantedPage)
})

test('by SMS code, which a code off a picture protects', async ({ page }) => {
  await openApp(page, phoneLogin)
  await press(page, '验证码登录')
  await page.getByRole('button', { name: '+86' }).click()
  await page.getByRole('option', { name: '+852' }).click()
  await field(page, '请输入手机号码').fill('61234567')
  await field(page, '图片验证码').fill('?')
  await press(page, '发送验证码')
  await expect(page.getByRole('alert')).toHaveText('图片验证码错误')
  // A refused code is cleared away, and readPicture below then asks the server for the code to
  // type.
  await expect(field(page, '图片验证码')).toHaveValue('')

  await readPicture(page)
  await press(page, '发送验证码')
  // After sending, the button counts down with a label such as `59秒` and can't be pressed
  // meanwhile.
  await expect(page.getByRole('button', { name: /^\d+秒$/ })).toBeDisabled()
  await field(page, '请输入验证码').fill('123456')
  await agree(page)
  await press(page, '登录')
  await expect(page).toHaveURL(wantedPage)
})

test('by password and an SMS code, where the server wants both', async ({ page }) => {
  await openApp(page, phoneLogin)
  await logIn(page, '13800000004')
  await press(page, '确认')
  const dialog = page.getByRole('dialog')
  await readPicture(page)
  await dialog.getByRole('button', { name: '发送验证码' }).click()
  // No button is pressed after this, so the dialog has to send the code by itself once it is
  // filled in.
  await dialog.getByRole('textbox', { name: '请输入验证码' }).fill('123456')
  await expect(page.getByText('登录成功')).toBeVisible()
  await expect(page).toHaveURL(wantedPage)
})

test('by one click, which makes a new account', async ({ page }) => {
  await openApp(page, `/login?returnUrl=${encodeURIComponent(wantedPage)}`)
  await expect(page.getByText('138****2046')).toBeVisible()
  await agree(page)
  await press(page, '一键登录')
  await press(page, '同意')
  await expect(page.getByText('该手机号还没有账户')).toBeVisible()
  // An array demands exactly as many elements as it has entries, so this also checks that binding
  // an existing account isn't offered here.
  await expect(page.getByRole('option')).toHaveText(['创建新账户'])
  await page.getByRole('option').click()
  await field(page, '昵称').fill('新球迷')
  await press(page, '提交')
  await expect(page).toHaveURL(wantedPage)
})

test('with WeChat for an account that exists, from then on without a question', async ({ page, browser }) => {
  // The page is a parameter because a second phone asks in the same way further down.
  async function askWeChat(page: Page) {
    await agree(page)
    await press(page, '微信')
    await page.getByLabel('微信账号').fill('fan')
  }
  await openApp(page, phoneLogin)
  await askWeChat(page)
  await press(page, '同意')
  await page.getByRole('option', { name: '创建新账户' }).click()
  await expect(field(page, '昵称')).toBeVisible()
  // Goes back from the form for a new account to the question, to choose the other answer.
  await page.goBack()
  // The first question may still be leaving when it is asked again.
  await page.getByRole('option', { name: '绑定已有账户' }).last().click()
  await expect(page.getByRole('heading', { name: '绑定已有账户' })).toBeVisible()
  // The page slides in over the login page, which has a field of the same name.
  await expect(field(page, '请输入手机号码')).toHaveCount(1)
  await field(page, '请输入手机号码').fill('13800000003')
  await field(page, '密码').fill('kairon123')
  await press(page, '提交')
  await expect(page).toHaveURL(wantedPage)
  await expectLoggedIn(page)

  // A page made by the browser itself gets a context of its own and shares no storage with the
  // first one. The link between `fan` and the account must therefore come from the server.
  const otherPhone = await browser.newPage()
  await openApp(otherPhone, phoneLogin)
  await askWeChat(otherPhone)
  await press(otherPhone, '同意')
  await expect(otherPhone).toHaveURL(wantedPage)
})

test('with WeChat for a new account whose answer is lost: the next try opens that account', async ({
  page,
  request,
}) => {
  await openApp(page, phoneLogin)
  await agree(page)
  await press(page, '微信')
  await page.getByLabel('微信账号').fill('newcomer')
  await press(page, '同意')
  await page.getByRole('option', { name: '创建新账户' }).click()
  // Loses one answer only, so the second press of the button gets through.
  await request.post('/control/disturb?path=/account/registerbyother&how=lost&times=1')
  await field(page, '昵称').fill('第一个名字')
  await press(page, '提交')
  await expect(page.getByRole('alert')).toHaveText('网络请求失败，请稍后重试')
  await field(page, '昵称').fill('第二个名字')
  await press(page, '提交')
  await expect(page).toHaveURL(wantedPage)
  await page.goto('/personalfile')
  // The first name shows that the request with the lost answer did make the account. The second
  // try, though sent with another name, opened it without renaming it.
  await expect(page.getByText('第一个名字')).toBeVisible()
})

test('as a visitor, after a word of warning', async ({ page }) => {
  await openApp(page, phoneLogin)
  await agree(page)
  await press(page, '游客登录')
  await page.getByRole('alertdialog').getByRole('button', { name: '确认' }).click()
  await expect(page).toHaveURL(wantedPage)
  await expectLoggedIn(page)
})

test('as a visitor from a link, which waits for the servers’ switches on a new phone', async ({ page }) => {
  const held: Route[] = []
  // The handler neither continues nor aborts the request, so it stays pending until the test lets
  // it go. With `times: 1`, later requests pass untouched.
  await page.route(/switchconfig/i, (route) => void held.push(route), { times: 1 })
  await openApp(page, '/visitorlogin')
  await expect(page.getByText('正在加载')).toBeVisible()
  // toBeHidden also passes on a blank page, which is why the loading text is awaited first.
  await expect(page.getByRole('textbox').or(page.getByRole('button', { name: '一键登录' }))).toBeHidden()
  await held[0]!.continue()
  await expect(page.getByRole('button', { name: '游客登录' })).toBeVisible()
})
