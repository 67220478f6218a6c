import react from '@vitejs/plugin-react'
import { playwright } from '@vitest/browser-playwright'
import { defineConfig } from 'vitest/config'
import { findChromium } from './scripts/chromium.mjs'
import { refuseIdleTests } from './scripts/idle_tests.ts'
import { lazyDescriptors } from './scripts/lazy_descriptors.mjs'
import { localServers } from './servers/plugin.ts'

const server = { port: Number(process.env.PORT) || 5173, strictPort: true }

export default defineConfig({
  plugins: [react(), localServers(), lazyDescriptors(), refuseIdleTests()],
  resolve: { tsconfigPaths: true },
  server,
  preview: server,
  // Dev servers that run side by side would break each other's bundled libraries.
  cacheDir: `node_modules/.vite/${server.port}`,
  build: {
    cssTarget: ['chrome123', 'safari17.5'],
    rolldownOptions: {
      output: {
        // What the first screen loads, in two files: by itself it would come in one for each set of screens that share
        // some of it.
        codeSplitting: {
          groups: [
            { name: 'libraries', tags: ['$initial'], test: /node_modules/ },
            { name: 'app', tags: ['$initial'] },
          ],
        },
      },
    },
  },
  worker: { format: 'es' },
  optimizeDeps: {
    // A library found late makes the page load again, in the middle of a test.
    entries: ['src/**/*.{ts,tsx}'],
    exclude: ['@sqlite.org/sqlite-wasm'],
  },
  test: {
    // The same for all kinds of tests, journeys too.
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
          // What a view shows soon, a busy machine shows later: the default of a second is too short there.
          expect: { poll: { timeout: 10_000 } },
          // Nobody's work is refused for a finger that a busy machine moved oddly. The report names the further tries.
          retry: 2,
          browser: {
            enabled: true,
            headless: true,
            api: { port: 63315, strictPort: false },
            screenshotFailures: false,
            provider: playwright({
              launchOptions: { executablePath: findChromium() },
              // Large enough for the phone: otherwise it would be scaled down, and its measures rounded.
              contextOptions: { viewport: { width: 1280, height: 900 } },
            }),
            instances: [{ browser: 'chromium', viewport: { width: 390, height: 844 } }],
          },
        },
      },
    ],
  },
})
