import { expect } from '@playwright/test'
import { test } from './journey.ts'
import { openApp } from './open_app.ts'

test('an address opens its page above the home page, again after a reload, and "back" leads home', async ({
  page,
}) => {
  const tips = page.getByText('No route defined for /nowhere?id=2')
  const homeTab = page.getByRole('tab', { name: '比分' })
  await openApp(page, '/nowhere?app_token=secret&id=2')
  await expect(tips).toBeVisible()
  await expect(page).toHaveURL('/nowhere?id=2')

  await page.reload()
  await expect(tips).toBeVisible()

  await page.goBack()
  await expect(homeTab).toBeVisible()
  await expect(tips).toBeHidden()
  await expect(page).toHaveURL('/')
  // The browser's "forward" doesn't bring the closed page back.
  await page.goForward()
  await expect(page).toHaveURL('/')

  await page.goBack()
  await page.getByRole('dialog', { name: '主屏幕' }).getByRole('button', { name: 'Kairon' }).click()
  await expect(homeTab).toBeVisible()
  await expect(page).toHaveURL('/')
})

test('a page whose area can not be downloaded offers to try again', async ({ page }) => {
  const areas = '**/assets/program-*.js'
  await page.route(areas, (route) => route.abort())
  await openApp(page, '/accountlogin')
  const retry = page.getByRole('button', { name: '重试' })
  await expect(retry).toBeVisible()
  await expect(page).toHaveURL('/accountlogin')

  await page.unroute(areas)
  await retry.click()
  await expect(page.getByRole('textbox').first()).toBeVisible()
  await expect(retry).toBeHidden()
})

test('a finger that swipes beyond the first tab stays on the page', async ({ page, context }) => {
  await openApp(page)
  const firstTab = page.getByRole('tab', { name: '全部' }).first()
  await expect(firstTab).toHaveAttribute('aria-selected', 'true')
  // Unlike a click, a touch doesn't wait until the welcome page has gone.
  await firstTab.click({ trial: true })
  const devTools = await context.newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    devTools.send('Input.dispatchTouchEvent', { type, touchPoints })
  const swipe = async (from: number, to: number) => {
    await touch('touchStart', { x: from, y: 500 })
    for (let step = 1; step <= 8; step++) {
      await touch('touchMove', { x: from + ((to - from) * step) / 8, y: 500 })
    }
    await touch('touchEnd')
  }
  // The first swipe only counts as a touch. Without one, browsers ignore a swipe that means "back".
  await swipe(60, 340)
  await swipe(60, 340)
  // If the browser took the swipe for "back", the app would close and show the phone's home screen.
  await page.waitForTimeout(1000)
  await expect(page.getByRole('dialog', { name: '主屏幕' })).toBeHidden()
  // On a busy machine the finger can be so slow that the page springs back.
  await expect(async () => {
    await swipe(340, 60)
    await expect(page.getByRole('tab', { name: '进行中' })).toHaveAttribute('aria-selected', 'true', {
      timeout: 3000,
    })
  }).toPass()
})

test('each tab of the home page has a way back where its address opened it alone', async ({ page }) => {
  for (const address of ['/ballhubmain', '/matchscorescoremain', '/prospectmain', '/catmain', '/minemain']) {
    await openApp(page, address)
    await page.getByRole('button', { name: '返回', exact: true }).click()
    await expect(page).toHaveURL('/')
  }
})
