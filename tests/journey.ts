import { randomUUID } from 'node:crypto'
import { test as base, expect } from '@playwright/test'
import { type Plugin, preview } from 'vite'

const firstPort = Number(process.env.PORT) || 4173

/** Compressing the app's code for each journey would only take time. */
const withoutCompression: Plugin = {
  name: 'without-compression',
  configurePreviewServer({ middlewares }) {
    middlewares.use((request, _response, next) => {
      delete request.headers['accept-encoding']
      next()
    })
  },
}

/**
 * Each journey has its own accounts, clock and matches on the local servers. The header "x-world" tells the servers to
 * which journey a request belongs. Playwright sends it with all requests of a page, and with those of `request` and
 * `page.request`.
 *
 * On the servers, each journey begins on the same evening, so that it always finds the same matches.
 */
export const test = base.extend<{ evening: undefined }, { address: string }>({
  /** Each worker process serves the app and the local servers itself, as a single server would be too slow for all. */
  address: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright insists on a pattern, even an empty one.
    async ({}, use, { parallelIndex }) => {
      const port = firstPort + parallelIndex
      const server = await preview({ preview: { port }, logLevel: 'warn', plugins: [withoutCompression] })
      await use(`http://localhost:${port}`)
      await server.close()
    },
    { scope: 'worker' },
  ],
  baseURL: ({ address }, use) => use(address),
  extraHTTPHeaders: ({ extraHTTPHeaders }, use) => use({ ...extraHTTPHeaders, 'x-world': randomUUID() }),
  /** The build only lets its own scripts run. If that stops a part of the app, the journey fails. */
  context: async ({ context }, use) => {
    const violations: string[] = []
    context.on('console', (message) => {
      const text = message.text()
      // Some texts by users contain event handlers. The browser reports these before the app removes them.
      const isFromUser = text.includes('inline event handler')
      if (text.includes('Content Security Policy') && !isFromUser) violations.push(text)
    })
    await use(context)
    expect(violations).toEqual([])
  },
  evening: [
    async ({ request }, use) => {
      await request.post('/control/clock?now=2026-12-30T14:10Z')
      await use(undefined)
    },
    { auto: true },
  ],
})
