import { expect, type Page } from '@playwright/test'
import { allOf, declared, guestPages, openAll, sourcesOf, userPages } from './declared_pages.ts'
import { test } from './journey.ts'
import { openLoggedIn } from './log_in.ts'
import { openApp } from './open_app.ts'

/** The journeys that share the pages among them. Each opens its part in one run of the app. */
const parts = 8

test.beforeEach(async ({ page, request }) => {
  // An evening on which some matches run and others are still to come, for the phone and the servers.
  const evening = '2026-12-31T12:00Z'
  await page.clock.install({ time: evening })
  await request.post(`/control/clock?now=${evening}`)
})

/** Returns a function that takes the errors that the page has logged since the last call. */
function watchErrors(page: Page): () => Promise<string[]> {
  const errors: string[] = []
  page.on('console', (message) => message.type() === 'error' && errors.push(message.text()))
  page.on('pageerror', (error) => errors.push(error.message))
  return async () => errors.splice(0)
}

const homeTab = (page: Page) => page.getByRole('tab', { name: '我的', exact: true })

test('the pages for guests open', async ({ page, request }) => {
  await openApp(page)
  await homeTab(page).waitFor()
  await openAll(page, request, guestPages, { takeErrors: watchErrors(page) })
})

for (let part = 0; part < parts; part++) {
  test(`the pages of part ${part + 1} open`, async ({ page, request }) => {
    await openLoggedIn(page, '/')
    await homeTab(page).waitFor()
    const pages = userPages.filter((_, index) => index % parts === part)
    await openAll(page, request, pages, { takeErrors: watchErrors(page) })
  })
}

/** Finds the addresses in the sources to which web pages, messages, adverts and buttons lead. */
const address =
  /(?:navigator\.push', |route: |address: |href=|wholeWebPage\(|url: |: string => )['"`](\/[\w/.]+)(?=['"`?])/g

test('what the app and the local servers lead to is there', async ({ request }) => {
  const pages = new Set(declared.map((name) => `/${name.toLowerCase()}`))
  const missing: string[] = []
  for (const path of new Set(allOf([...sourcesOf('src'), ...sourcesOf('servers')], address))) {
    if (pages.has(path)) continue
    const reply = await request.get(path.startsWith('/api/') ? path : `/api${path}`)
    if (!reply.ok()) missing.push(path)
  }
  expect(missing).toEqual([])
})
