import { randomUUID } from 'node:crypto'
import { test as base } from '@playwright/test'

/**
 * Each journey has the local servers to itself: its accounts, its clock, its goals. The header goes with all that its
 * pages ask for, frames and sockets included, and with its own orders through `request` and `page.request`.
 *
 * It begins on the same evening on whatever day it runs, so that it always meets the same matches.
 */
export const test = base.extend<{ evening: undefined }>({
  extraHTTPHeaders: ({ extraHTTPHeaders }, use) => use({ ...extraHTTPHeaders, 'x-world': randomUUID() }),
  evening: [
    async ({ request }, use) => {
      await request.post('/control/clock?now=2026-12-30T14:10Z')
      await use(undefined)
    },
    { auto: true },
  ],
})
