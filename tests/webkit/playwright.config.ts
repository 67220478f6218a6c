import { defineConfig } from '@playwright/test'
import journeys from '../../playwright.config.ts'
import type { Options } from './webkit_test.ts'

export default defineConfig<Options>(journeys, {
  testDir: '.',
  testMatch: 'journeys.ts',
  globalSetup: '../build.ts',
  workers: 1,
  retries: 0,
  timeout: 600_000,
  // These are for the browsers that Playwright drives itself.
  use: { trace: 'off', screenshot: 'off' },
  projects: [
    { name: 'WebKit' },
    { name: 'WebKit before Safari 26', use: { features: '-ScrollDrivenAnimations' } },
  ],
})
