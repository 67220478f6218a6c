// Measures how fast the first screen and the live list are on a phone that is four times slower than this machine.
// It only prints figures, and never fails because of them.
import { availableParallelism, loadavg } from 'node:os'
import { setTimeout } from 'node:timers/promises'
import { chromium } from '@playwright/test'
import { build, preview } from 'vite'
import { createBusyDay } from './busy_day.mjs'
import { findChromium } from './chromium.mjs'

const slowdown = 4
const pollSeconds = 3
const polls = 12
/** How long the page needs at most to show the changes that a poll has brought. */
const pollMs = 700
/** How fast a finger flings the list, in pixels per second. */
const scrollSpeed = 4000
const outDir = 'node_modules/.bench'

const day = createBusyDay()
let isQuiet = true
/** How long scripts ran after each poll, in milliseconds. */
let pollScripts = []

const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]

/** Opens a phone whose user has agreed to the privacy policy. Its football feeds come from the busy day. */
async function openPhone(browser) {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
    locale: 'zh-CN',
  })
  await context.addInitScript(() => {
    localStorage.setItem('kairon.AppBase.isAgreePrivacy', 'bool:true')
    const record = { tasks: [], rows: 0, frames: 0, gaps: 0 }
    window.bench = record
    new PerformanceObserver((list) => {
      record.tasks.push(...list.getEntries().map(({ duration }) => Math.round(duration)))
    }).observe({ type: 'longtask' })
    window.rowObserver = new MutationObserver((mutations) => {
      record.firstList ??= document.querySelector('[data-index]') ? performance.now() : undefined
      const rowOf = ({ target }) => (target.closest ? target : target.parentElement)?.closest('[data-index]')
      record.rows += new Set(mutations.map(rowOf).filter(Boolean)).size
    })
    window.rowObserver.observe(document, {
      attributes: true,
      characterData: true,
      childList: true,
      subtree: true,
    })
    // The event comes before the list has drawn new rows. So this sees what the user saw in the last frame.
    const look = ({ target: list }) => {
      const { top, bottom, height } = list.getBoundingClientRect()
      const rows = [...list.querySelectorAll('[data-index]')].map((row) => row.getBoundingClientRect())
      const isFullAbove = list.scrollTop < height || Math.min(...rows.map((row) => row.top)) <= top
      record.frames++
      if (!isFullAbove || Math.max(...rows.map((row) => row.bottom)) < bottom) record.gaps++
    }
    addEventListener('scroll', look, { capture: true, passive: true })
  })
  const answer = (path, text) => context.route(path, (route) => route.fulfill({ body: text() }))
  await answer(/\/phone\/schedule_\d_\d\.txt/, day.list)
  await answer(/\/phone\/goal\d+\.xml/, day.odds)
  await answer(/\/phone\/ch_goal\d+\.xml/, () => '<c></c>')
  await context.route(/\/tool\/GetPopup/, (route) => route.abort())

  const page = await context.newPage()
  const devTools = await context.newCDPSession(page)
  await devTools.send('Performance.enable')
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  const scriptMs = async () => {
    const { metrics } = await devTools.send('Performance.getMetrics')
    return metrics.find(({ name }) => name === 'ScriptDuration').value * 1000
  }
  await context.route(/\/phone\/livechange/, async (route) => {
    const start = await scriptMs()
    await route.fulfill({ body: isQuiet ? '' : day.changes() })
    await setTimeout(pollMs)
    if (!page.isClosed()) pollScripts.push((await scriptMs()) - start)
  })
  return { page, devTools }
}

const firstListOf = async ({ page }) => {
  await page.locator('[data-index]:visible').first().waitFor()
  return (await page.evaluate(() => window.bench)).firstList
}

/** Measures when the first news appear on a phone that opens with the hub. The first start only prepares that. */
async function openHub(browser, address) {
  const phone = await openPhone(browser)
  await phone.page.goto(address)
  await firstListOf(phone)
  await phone.page.waitForTimeout(5000)
  await phone.page.reload()
  const firstNews = await firstListOf(phone)
  await phone.page.context().close()
  return firstNews
}

/** Measures the page's work while it polls the feed a few times. */
async function watch({ page }) {
  pollScripts = []
  await page.evaluate(() => Object.assign(window.bench, { tasks: [], rows: 0 }))
  await page.waitForTimeout(polls * pollSeconds * 1000)
  return { script: median(pollScripts), ...(await page.evaluate(() => window.bench)) }
}

/** Drags the list with a finger, as far as wanted: the finger may leave the screen. */
async function drag(devTools, from, distance) {
  const sent = []
  const touch = (type, ...touchPoints) =>
    sent.push(devTools.send('Input.dispatchTouchEvent', { type, touchPoints }))
  touch('touchStart', { x: 195, y: from })
  const start = performance.now()
  for (let way = 0; way < Math.abs(distance); ) {
    await setTimeout(8)
    way = Math.min(((performance.now() - start) * scrollSpeed) / 1000, Math.abs(distance))
    touch('touchMove', { x: 195, y: from + way * Math.sign(distance) })
  }
  // The finger rests before it lifts, so that the list stops with it.
  await setTimeout(100)
  touch('touchEnd')
  await Promise.all(sent)
}

/** Scrolls fast down the list and up again while its matches change. */
async function scrollFast({ page, devTools }) {
  await page.evaluate(() => Object.assign(window.bench, { tasks: [], frames: 0, gaps: 0 }))
  for (const way of [-6000, -6000, -6000, 6000, 6000]) await drag(devTools, way < 0 ? 700 : 300, way)
  return page.evaluate(() => window.bench)
}

await build({ logLevel: 'warn', build: { outDir, emptyOutDir: true } })
const server = await preview({ build: { outDir }, preview: { port: 4174, strictPort: false } })
const browser = await chromium.launch({ executablePath: findChromium() })
try {
  const [address] = server.resolvedUrls.local
  const firstNews = await openHub(browser, address)
  // Without the hub, the app opens with the scores.
  await fetch(new URL('/control/config?closed=37', address), { method: 'POST' })
  const phone = await openPhone(browser)
  await phone.page.goto(address)
  const firstList = await firstListOf(phone)
  await phone.page.waitForTimeout(10_000)

  isQuiet = false
  // The first round only counts rows. The times are measured later, when the browser has compiled the busy code.
  const { rows } = await watch(phone)
  // The observer's own work would count as the page's.
  await phone.page.evaluate(() => window.rowObserver.disconnect())
  const busy = await watch(phone)
  isQuiet = true
  const quiet = await watch(phone)
  isQuiet = false
  const mounted = await phone.page.locator('[data-index]').count()
  await scrollFast(phone)
  const scrolled = await scrollFast(phone)
  const figures = [
    ['First news after opening', `${(firstNews / 1000).toFixed(1)} s`, 'at most 2'],
    ['First scores after opening', `${(firstList / 1000).toFixed(1)} s`, 'at most 2'],
    ['Script per batch of 100 changes', `${(busy.script - quiet.script).toFixed(1)} ms`, 'under 8'],
    ['Longest task', `${Math.max(...busy.tasks, ...scrolled.tasks, 0) || 'under 50'} ms`, 'under 50'],
    ['Rows mounted, of 1,000', mounted],
    ['Rows changed on screen per batch', (rows / polls).toFixed(1)],
    ['Fast scroll: frames without all rows', `${scrolled.gaps} of ${scrolled.frames}`, 'none'],
  ]
  for (const [name, value, goal] of figures) {
    console.log(`${name.padEnd(40)}${String(value).padEnd(14)}${goal ? `goal: ${goal}` : ''}`)
  }
  if (loadavg()[0] > availableParallelism() / 2) {
    console.log('\nThis machine has much else to do: on a quiet one the figures are better.')
  }
} finally {
  await browser.close()
  await server.close()
}
