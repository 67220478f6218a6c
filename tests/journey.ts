import { randomUUID } from 'node:crypto'
import { test as base } from '@playwright/test'
import { preview } from 'vite'

const firstPort = Number(process.env.PORT) || 4173

/**
 * Each journey has the local servers to itself: its accounts, its clock, its goals. The header goes with all that its
 * pages ask for, frames and sockets included, and with its own orders through `request` and `page.request`.
 *
 * It begins on the same evening on whatever day it runs, so that it always meets the same matches.
 */
export const test = base.extend<{ evening: undefined }, { address: string }>({
  /** Each worker process serves the app and the local servers itself: one server for all would keep journeys waiting. */
  address: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads off this pattern what the fixture needs.
    async ({}, use, { parallelIndex }) => {
      const port = firstPort + parallelIndex
      const server = await preview({ preview: { port }, logLevel: 'warn' })
      await use(`http://localhost:${port}`)
      await server.close()
    },
    { scope: 'worker' },
  ],
  baseURL: ({ address }, use) => use(address),
  extraHTTPHeaders: ({ extraHTTPHeaders }, use) => use({ ...extraHTTPHeaders, 'x-world': randomUUID() }),
  evening: [
    async ({ request }, use) => {
      await request.post('/control/clock?now=2026-12-30T14:10Z')
      await use(undefined)
    },
    { auto: true },
  ],
})
