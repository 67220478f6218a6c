import { defineConfig } from '@playwright/test'
import { findChromium } from './scripts/chromium.mjs'

export default defineConfig({
  testDir: 'tests',
  globalSetup: './tests/build.ts',
  forbidOnly: Boolean(process.env.CI),
  reporter: 'line',
  fullyParallel: true,
  // The local servers need the rest of the processor. With more workers, all journeys together take longer.
  workers: '75%',
  // A busy machine needs this long.
  timeout: 120_000,
  expect: { timeout: 20_000 },
  retries: 2,
  use: {
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
    // Recording all journeys would take a third of the processor's time.
    trace: 'on-first-retry',
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: findChromium() },
  },
})
