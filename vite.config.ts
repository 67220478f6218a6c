import react from '@vitejs/plugin-react'
import { playwright } from '@vitest/browser-playwright'
import { defineConfig } from 'vitest/config'
import { findChromium } from './scripts/chromium.mjs'
import { contentSecurityPolicy } from './scripts/content_security_policy.ts'
import { refuseIdleTests } from './scripts/idle_tests.ts'
import { lazyDescriptors } from './scripts/lazy_descriptors.mjs'
import { thirdPartyNotices } from './scripts/third_party_notices.ts'
import { localServers } from './servers/plugin.ts'

const notices = thirdPartyNotices()
const server = { port: Number(process.env.PORT) || 5173, strictPort: true }

export default defineConfig({
  plugins: [react(), localServers(), lazyDescriptors(), contentSecurityPolicy(), notices, refuseIdleTests()],
  resolve: { tsconfigPaths: true },
  server,
  preview: server,
  // Each dev server bundles the libraries into its own folder. In a shared one, servers would break each other's files.
  cacheDir: `node_modules/.vite/${server.port}`,
  build: {
    cssTarget: ['chrome123', 'safari17.5'],
    rolldownOptions: {
      output: {
        // Puts the code of the first screen into two files. By default it would be spread over many, one for each set
        // of screens that share some code.
        codeSplitting: {
          groups: [
            { name: 'libraries', tags: ['$initial'], test: /node_modules/ },
            { name: 'app', tags: ['$initial'] },
          ],
        },
      },
    },
  },
  worker: { format: 'es', plugins: () => [notices] },
  optimizeDeps: {
    // Finds all libraries at the start. When Vite finds one later, it reloads the page, even in the middle of a test.
    entries: ['src/**/*.{ts,tsx}'],
    exclude: ['@sqlite.org/sqlite-wasm'],
  },
  test: {
    // A busy machine needs this long.
    testTimeout: 30_000,
    hookTimeout: 30_000,
    projects: [
      {
        extends: true,
        test: {
          name: 'node',
          include: ['src/**/*.test.ts', 'servers/**/*.test.ts'],
          environment: 'node',
          env: { TZ: 'Asia/Shanghai' },
        },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['src/**/*.test.tsx'],
          // The default of one second is too short for a busy machine.
          expect: { poll: { timeout: 10_000 } },
          // On a busy machine, the simulated fingers of some tests move unevenly. The report names tests that were
          // repeated.
          retry: 2,
          browser: {
            enabled: true,
            headless: true,
            api: { port: 63315, strictPort: false },
            screenshotFailures: false,
            provider: playwright({
              launchOptions: { executablePath: findChromium() },
              // The window is larger than the phone in it. Otherwise Vitest would scale the phone down and round its
              // sizes.
              contextOptions: { viewport: { width: 1280, height: 900 }, timezoneId: 'Asia/Shanghai' },
            }),
            instances: [{ browser: 'chromium', viewport: { width: 390, height: 844 } }],
          },
        },
      },
    ],
  },
})
