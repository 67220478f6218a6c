import { expect } from '@playwright/test'
import { guestPages, openAll, userPages } from '../declared_pages.ts'
import { bigMatch } from '../matches.ts'
import type { WebDriver } from './web_driver.ts'
import { test } from './webkit_test.ts'

declare global {
  /** What the app has logged as errors. */
  var errors: string[]
}

/** Opens the app as a user who agreed to the privacy policy at an earlier start. */
async function openApp(phone: WebDriver, address: string): Promise<void> {
  await phone.open(new URL('/icon.svg', address).href)
  await phone.evaluate(() => localStorage.setItem('kairon.AppBase.isAgreePrivacy', 'bool:true'))
  await phone.open(address)
  await phone.evaluate(() => {
    globalThis.errors = []
    const { error } = console
    console.error = (...words) => {
      errors.push(words.join(' '))
      error(...words)
    }
    // The event has no `error` if it only says that a `ResizeObserver` continues in the next frame.
    addEventListener('error', ({ error }) => error && errors.push(String(error)))
    addEventListener('unhandledrejection', ({ reason }) => errors.push(String(reason)))
  })
}

const conditionsOf = (phone: WebDriver) => ({
  takeErrors: () => phone.evaluate(() => errors.splice(0)),
  mayBeEmpty: true,
})

const findTab = (name: string) =>
  Array.from(document.querySelectorAll('[role=tab]')).findLast(
    (tab) => tab.textContent === name && tab.checkVisibility({ visibilityProperty: true }),
  )
const findInput = (place: number) => document.querySelectorAll('input')[place]
const findButton = (name: string) =>
  Array.from(document.querySelectorAll('button')).findLast(({ textContent }) => textContent === name)

const waitForTab = (phone: WebDriver, name: string) =>
  expect.poll(() => phone.evaluate(findTab, name), `the tab ${name}`).toBeTruthy()

test.beforeEach(async ({ request }) => {
  // Adverts would cover the home page.
  await request.post('/control/config?popup=')
})

test('the pages for guests open', async ({ phone, request, baseURL }) => {
  await openApp(phone, baseURL!)
  await waitForTab(phone, '我的')
  await openAll(phone, request, guestPages, conditionsOf(phone))
})

test('the pages for users open', async ({ phone, request, baseURL }) => {
  await openApp(phone, `${baseURL}/accountlogin?returnUrl=/`)
  await expect.poll(() => phone.evaluate(findInput, 2)).toBeTruthy()
  await phone.type(findInput, 0, '13800000001')
  await phone.type(findInput, 1, 'kairon123')
  await phone.tap(findInput, 2)
  await phone.tap(findButton, '登录')
  await waitForTab(phone, '我的')
  await openAll(phone, request, userPages, conditionsOf(phone))
})

/**
 * Scrolls the open tab of the page on top, if a place is given. Returns where its tab bar stands, and how far below that
 * the content of the tab begins.
 */
function scrollTab(top?: number) {
  const last = (selector: string) =>
    Array.from(document.querySelectorAll(selector)).findLast((element) =>
      element.checkVisibility({ visibilityProperty: true }),
    )
  const scroller = Array.from(last('[role=tabpanel]:not([inert])')?.querySelectorAll('*') ?? []).find(
    (element) =>
      element.scrollHeight > element.clientHeight && /auto|scroll/.test(getComputedStyle(element).overflowY),
  )
  const bar = last('[role=tablist]')
  if (!scroller?.lastElementChild || !bar) return
  if (top !== undefined) scroller.scrollTop = top
  const { bottom } = bar.getBoundingClientRect()
  const content = scroller.lastElementChild.getBoundingClientRect()
  return { bar: Math.round(bar.getBoundingClientRect().top), gap: Math.round(content.top - bottom) }
}

test('the header of a match folds, and other tabs begin below it', async ({ phone, request, baseURL }) => {
  await openApp(phone, baseURL!)
  await waitForTab(phone, '我的')
  const { id } = await bigMatch(request, 'football')
  const payload = JSON.stringify({ route: `/footballmatchdetail?matchId=${id}` })
  await phone.evaluate((payload) => platformControl?.tapNotification({ payload }), payload)
  await waitForTab(phone, '直播')
  const expectFold = (step: string, top?: number) => expect.poll(() => phone.evaluate(scrollTab, top), step)
  await expectFold('at first').toMatchObject({ gap: 0 })
  // Fonts and versions of WebKit differ in how high the header is.
  const { bar } = (await phone.evaluate(scrollTab))!
  await expectFold('after a short way', 60).toEqual({ bar: bar - 60, gap: 0 })
  const scrolled = { bar: 56, gap: bar - 56 - 200 }
  await expectFold('after a long way', 200).toEqual(scrolled)
  for (const tab of ['分析', '走势']) {
    await phone.tap(findTab, tab)
    await expectFold(tab).toEqual({ bar: 56, gap: 0 })
  }
  await expectFold('back at the top', 0).toEqual({ bar, gap: 0 })
  await phone.tap(findTab, '直播')
  await expectFold('the first tab keeps its place').toEqual(scrolled)
})

const findLabel = (label: string) =>
  Array.from(document.querySelectorAll(`[aria-label="${label}"]`)).find((element) =>
    element.checkVisibility({ visibilityProperty: true }),
  )

// WebKit on Linux refuses the files that SQLite needs, as some iPhones may.
test('a match that was followed is still followed after a new start', async ({ phone, baseURL }) => {
  await openApp(phone, baseURL!)
  await waitForTab(phone, '比分')
  // The welcome page may still cover the tab.
  await expect(() => phone.tap(findTab, '比分')).toPass()
  await expect.poll(() => phone.evaluate(findLabel, '关注赛事'), 'a star').toBeTruthy()
  await phone.tap(findLabel, '关注赛事')
  await waitForTab(phone, '关注1')
  await phone.open(baseURL!)
  await waitForTab(phone, '关注1')
})
