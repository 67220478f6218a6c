import { randomUUID } from 'node:crypto'
import { test as base } from '@playwright/test'

/**
 * Each journey has the local servers to itself: its accounts, its clock, its goals. The header goes with all that its
 * pages ask for, frames and sockets included, and with its own orders through `request` and `page.request`.
 */
export const test = base.extend({
  extraHTTPHeaders: ({ extraHTTPHeaders }, use) => use({ ...extraHTTPHeaders, 'x-world': randomUUID() }),
})
