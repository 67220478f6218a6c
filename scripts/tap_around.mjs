// Uses the app by itself: as several users with several phones, it taps everything that can be tapped, and reports what
// looks broken.
import { randomUUID } from 'node:crypto'
import { mkdirSync, rmSync } from 'node:fs'
import { parseArgs } from 'node:util'
import { chromium } from '@playwright/test'
import { build, preview } from 'vite'
import { findChromium } from './chromium.mjs'
import { findTargets, readScreen, watchChanges } from './tapped_page.mjs'

const { values: options } = parseArgs({
  options: {
    minutes: { type: 'string', default: '30' },
    /** The same seed begins with the same taps. Later the live matches make a difference. */
    seed: { type: 'string', default: String(Date.now() % 1_000_000) },
    /** Chooses one of `people`. Without it, all of them have a turn. */
    as: { type: 'string' },
  },
})
const people = ['guest', '13800000001', '13800000003']
const outDir = `node_modules/.tap_around/${options.seed}`
/** The time in which the page must react to a tap. After a longer wait, a goal could look like a reaction. */
const answerMs = 700
/** How often a tap may have no effect before it is reported. It may have come too early, or the machine is busy. */
const mostTries = 3
/** How long a page moves in. Until then it takes no taps. */
const settleMs = 450
/** A page that is still empty after this time is reported. */
const loadMs = 8000
const mostVainBacks = 2
const lastTapsShown = 6

let state = Number(options.seed)
function random() {
  state = (state + 0x6d2b79f5) | 0
  let mixed = Math.imul(state ^ (state >>> 15), 1 | state)
  mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)
  return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32
}
const oneOf = (all) => all[Math.floor(random() * all.length)]

/** The keys of everything that any of the users has tapped. */
const tapped = new Set()
const found = new Set()
const pages = new Set()
let taps = 0

/** A user with a phone who has agreed to the privacy policy. */
class Walker {
  lastTaps = []
  requests = 0
  vainBacks = 0

  constructor(page, name) {
    this.page = page
    this.name = name
    page.on('request', () => this.requests++)
    page.on('filechooser', () => this.requests++)
    page.on('dialog', (dialog) => dialog.accept())
    page.on('pageerror', (error) => this.report('An error in the page', error.message))
    page.on('console', (message) => {
      // Before a match begins, the servers don't have some of its texts.
      const isMissingText = /404/.test(message.text()) && message.location().url.includes('/txt/')
      if (message.type() === 'error' && !isMissingText)
        void this.report('An error on the console', `${message.text()} ${message.location().url}`)
    })
    page.context().on('page', async (other) => {
      this.requests++
      await other.close()
    })
  }

  /** Prints a fault with a picture of the screen, but only once for each page. */
  async report(what, detail = '') {
    const address = this.page.url().replace(/^\w+:\/\/[^/]+/, '')
    const key = `${what} ${detail.replace(/\d+/g, '#')} ${address.replace(/\?.*/, '')}`
    if (found.has(key)) return
    found.add(key)
    const picture = `${outDir}/${found.size}.png`
    const lines = [`\n${found.size}. ${what}: ${detail}`, `   ${address}, ${this.name}, ${picture}`]
    console.log([...lines, `   after ${this.lastTaps.join(' > ')}`].join('\n'))
    await this.page.screenshot({ path: picture, timeout: 5000 }).catch(() => {})
  }

  async logIn(phone) {
    await this.page.goto('/accountlogin')
    const fields = this.page.getByRole('textbox')
    await fields.first().fill(phone)
    await fields.nth(1).fill('kairon123')
    await this.page.getByRole('checkbox').check()
    await fields.nth(1).press('Enter')
    await this.page.waitForURL((url) => !url.pathname.includes('login'))
  }

  /** Calls `act` and tells whether the page has reacted to it. */
  async isAnswered(act) {
    const signs = async () => this.requests + (await this.page.evaluate(() => window.changes).catch(() => -1))
    const before = await signs()
    await act()
    const end = Date.now() + answerMs
    let isAnswered = false
    while (!isAnswered && Date.now() < end) {
      await this.page.waitForTimeout(50)
      isAnswered = (await signs()) !== before
    }
    await this.page.waitForTimeout(settleMs)
    return isAnswered
  }

  async tap(target, tries = mostTries) {
    tapped.add(target.key)
    taps++
    this.lastTaps = [...this.lastTaps, target.label].slice(-lastTapsShown)
    const isAnswered = await this.isAnswered(() => this.page.touchscreen.tap(target.x, target.y))
    if (target.isField) return this.page.keyboard.type(oneOf(['20', '好球啊']))
    if (isAnswered || target.isStill) return
    if (tries === 1) return this.report('Nothing came of a tap', target.label)
    // The target may have moved.
    const again = (await this.page.evaluate(findTargets)).find(({ key }) => key === target.key)
    if (again) await this.tap(again, tries - 1)
  }

  /** Uses the page's own back button or the phone's. */
  async goBack(targets) {
    const button = targets.find(({ isBack }) => isBack)
    if (button && random() < 0.5) return this.tap(button)
    const before = this.page.url()
    this.lastTaps = [...this.lastTaps, '(back)'].slice(-lastTapsShown)
    const isAnswered = await this.isAnswered(() => this.page.goBack())
    this.vainBacks = isAnswered || this.page.url() !== before ? 0 : this.vainBacks + 1
    if (this.vainBacks > mostVainBacks) await this.report('No way leads back')
  }

  async look() {
    let screen = await this.page.evaluate(readScreen)
    const end = Date.now() + loadMs
    while (screen.isEmpty && Date.now() < end) {
      await this.page.waitForTimeout(300)
      screen = await this.page.evaluate(readScreen)
    }
    if (screen.isEmpty) await this.report('An empty page')
    for (const [what, detail] of screen.faults) await this.report(what, detail)
  }

  async step() {
    await this.look()
    const targets = await this.page.evaluate(findTargets)
    const { pathname } = new URL(this.page.url())
    pages.add(pathname)
    const isHome = pathname === '/'
    const tabs = targets.filter(({ isTab }) => isHome && isTab)
    if (tabs.length > 0 && random() < 0.1) return this.tap(oneOf(tabs))
    const fresh = targets.filter(({ key }) => !tapped.has(key))
    if (fresh.length > 0) return this.tap(oneOf(fresh))
    if (random() < 0.5 && (await this.isAnswered(() => this.page.mouse.wheel(0, 600)))) return
    if (!isHome && random() < 0.7) return this.goBack(targets)
    if (targets.length > 0) await this.tap(oneOf(tabs.length > 0 ? tabs : targets))
  }
}

async function walk(browser, address, { person, locale, colorScheme, shop }, end) {
  const context = await browser.newContext({
    baseURL: address,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    locale,
    colorScheme,
    timezoneId: 'Asia/Shanghai',
    extraHTTPHeaders: { 'x-world': randomUUID() },
  })
  await context.addInitScript(() => {
    if (window === top) localStorage.setItem('kairon.AppBase.isAgreePrivacy', 'bool:true')
  })
  await context.addInitScript(watchChanges)
  const walker = new Walker(await context.newPage(), `${person} ${locale} ${colorScheme} ${shop}`.trim())
  try {
    if (person !== 'guest') await walker.logIn(person)
    await walker.page.goto('/')
    while (Date.now() < end) {
      // If a tap reloads the page, the step breaks off, which is no fault.
      await walker.step().catch((error) => {
        if (!/context was destroyed|navigation/i.test(error.message)) throw error
      })
    }
  } catch (error) {
    await walker.report('The walk broke off', error.message)
  } finally {
    await context.close()
  }
}

/** Builds the app for an app store, or for none if the name is empty, and serves it while `use` runs. */
async function withApp(shop, use) {
  process.env.VITE_CHANNEL = shop
  const appDir = `${outDir}/app${shop}`
  await build({ logLevel: 'warn', build: { outDir: appDir, emptyOutDir: true } })
  const port = Number(process.env.PORT) || 4175
  const server = await preview({ build: { outDir: appDir }, preview: { port, strictPort: false } })
  try {
    await use(server.resolvedUrls.local[0])
  } finally {
    await server.close()
    rmSync(appDir, { recursive: true })
  }
}

const looks = ['light', 'dark'].flatMap((colorScheme) =>
  ['zh-CN', 'zh-HK'].map((locale) => ({ colorScheme, locale })),
)
const walks = [
  { shop: '', looks },
  { shop: 'AppStore', looks: looks.slice(0, 1) },
]
const walkers = people.filter((one) => !options.as || one === options.as)
const walkMs = (Number(options.minutes) * 60_000) / walkers.length / (looks.length + 1)
mkdirSync(outDir, { recursive: true })
console.log(`Seed ${options.seed}`)
const browser = await chromium.launch({ executablePath: findChromium() })
try {
  for (const { shop, looks } of walks) {
    await withApp(shop, async (address) => {
      for (const look of looks) {
        for (const person of walkers)
          await walk(browser, address, { ...look, person, shop }, Date.now() + walkMs)
      }
    })
  }
} finally {
  await browser.close()
}
console.log(`\n${taps} taps on ${tapped.size} things: ${found.size || 'no'} findings`)
console.log(`Pages seen: ${[...pages].sort().join(' ')}`)
