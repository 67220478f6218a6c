import { readdirSync, readFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'
import { expect, type Page, type Response, type Route } from '@playwright/test'
import { test } from './journey.ts'
import { openApp } from './open_app.ts'

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })

test('the first start asks for consent and does nothing else before it; no later start asks again', async ({
  page,
}) => {
  const asked: string[] = []
  page.on('request', (request) => {
    if (['fetch', 'xhr', 'document'].includes(request.resourceType()))
      asked.push(new URL(request.url()).pathname)
  })
  await page.goto('/')
  const agree = page.getByRole('button', { name: '已阅读并同意' })
  await expect(agree).toBeEnabled()
  await expect(page.frameLocator('iframe').getByRole('heading', { name: '隐私政策' })).toBeVisible()
  expect(asked).toEqual(['/', '/api/tool/personalprotection2'])

  await agree.click()
  await expect(tab(page, '比分')).toBeVisible()
  await page.reload()
  await expect(tab(page, '比分')).toBeVisible()
  await expect(agree).toBeHidden()
})

test('a privacy policy that does not answer is asked for again, and can then be agreed to', async ({
  page,
}) => {
  await page.clock.install()
  await page.request.post('/control/disturb?path=/tool/personalprotection2&how=hang')
  const asked = page.waitForRequest('**/personalprotection2*')
  await page.goto('/')
  await asked
  await page.clock.runFor(15_000)
  await page.getByRole('button', { name: '重试' }).click()
  await page.getByRole('button', { name: '已阅读并同意' }).click()
  await expect(tab(page, '比分')).toBeVisible()
})

test('a first start that hangs before it can ask says so, and can be tried again', async ({ page }) => {
  await page.clock.install()
  const code = /main_privacy_widget.*\.js/
  await page.route(code, () => {}, { times: 1 })
  const asked = page.waitForRequest(code)
  await page.goto('/', { waitUntil: 'commit' })
  await asked
  await page.clock.runFor(15_000)
  await page.getByRole('button', { name: '重试' }).click()
  await expect(page.getByRole('button', { name: '已阅读并同意' })).toBeEnabled()
})

test('the home page opens on the tab of the last visit, also offline and with the switches known then', async ({
  page,
}) => {
  await openApp(page)
  await tab(page, '广场').click()
  await expect(tab(page, '广场')).toHaveAttribute('aria-selected', 'true')

  await page.route('**', (route) =>
    ['fetch', 'xhr'].includes(route.request().resourceType()) ? route.abort() : route.continue(),
  )
  await page.reload()
  await expect(tab(page, '广场')).toHaveAttribute('aria-selected', 'true')
  await expect(page.getByRole('tablist').last().getByRole('tab')).toHaveText([
    '广场',
    '比分',
    '凯朗猫',
    '我的',
  ])
})

for (const [name, answer] of [
  ['without a network', (route: Route) => route.abort('internetdisconnected')],
  [
    'in a hotel, where each address leads to its login',
    (route: Route) => route.fulfill({ contentType: 'text/html', body: '<h1>Wi-Fi</h1>' }),
  ],
  ['on a network that stays silent', () => {}],
] as const) {
  test(`started ${name}, each tab says what is wrong and comes back with one tap`, async ({ page }) => {
    // At this first start, the phone learns which tabs there are.
    await openApp(page, '/', { hasHub: true })
    await expect(tab(page, '广场')).toBeVisible()
    await page.clock.install()
    let isDown = true
    await page.route('**', (route) =>
      isDown && ['fetch', 'xhr'].includes(route.request().resourceType()) ? answer(route) : route.fallback(),
    )
    await page.reload()
    // The scores also load while another tab is open. So their tab is tried first, before the network is back.
    for (const tabName of ['比分', '球迷圈', '广场', '凯朗猫']) {
      isDown = true
      await tab(page, tabName).click()
      const failure = page.getByRole('button', { name: /失败/ }).first()
      await expect(async () => {
        await page.clock.runFor(2000)
        await expect(failure).toBeVisible({ timeout: 100 })
      }).toPass()
      isDown = false
      await failure.click()
      await expect(page.locator('[data-index]:visible').first(), tabName).toBeVisible()
    }
  })
}

for (const [name, hasHub] of [
  ['球迷圈', true],
  ['比分', false],
] as const) {
  test(`the home page needs less than 300 KB of compressed scripts to open on ${name}`, async ({
    page: firstVisit,
    context,
  }) => {
    await openApp(firstVisit, '/', { hasHub })
    await expect(tab(firstVisit, name)).toHaveAttribute('aria-selected', 'true')
    await expect(firstVisit.locator('[data-index]:visible').first()).toBeVisible()
    await firstVisit.close()

    const page = await context.newPage()
    await page.addInitScript(() => {
      const { setInterval } = window
      // The other areas load after a while. Without their timers they never do, however slowly the first rows come.
      const start = (run: () => void, ms = 0) => (ms < 1000 ? setInterval(run, ms) : 0)
      window.setInterval = start as typeof setInterval
    })
    const sizes: Promise<number>[] = []
    const weigh = (response: Response) => {
      // The database has its own thread, so the first screen doesn't wait for its code.
      if (response.request().resourceType() !== 'script' || response.url().includes('worker')) return
      sizes.push(response.body().then((body) => gzipSync(body).length))
    }
    page.on('response', weigh)
    await openApp(page, '/', { hasHub })
    await expect(page.locator('[data-index]:visible').first()).toBeVisible()
    page.off('response', weigh)
    const total = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0)
    expect(total).toBeLessThan(300_000)
  })
}

/** When a later style sheet has layers, the browser lays out the whole page anew. That takes a phone 250 ms. */
test('only the first style sheet has layers', () => {
  const layered = readdirSync('dist/assets')
    .filter((file) => file.endsWith('.css'))
    .filter((file) => readFileSync(`dist/assets/${file}`, 'utf8').includes('@layer'))
  expect(layered).toEqual([expect.stringMatching(/^index-/)])
})
