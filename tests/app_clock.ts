import type { Page, Request } from '@playwright/test'
import { wait } from '#/framework/vq/wait.ts'

/**
 * Gives the page a clock that the journey can put forward by some seconds, in steps of one second unless told
 * otherwise. After each step, the journey waits in real time until the servers have answered. It doesn't wait for
 * requests that hang on purpose.
 */
export async function installClock(
  page: Page,
  isHanging: (request: Request) => boolean = () => false,
): Promise<(seconds: number, step?: number) => Promise<void>> {
  const unanswered = new Set<Request>()
  page.on('request', (request) => isHanging(request) || unanswered.add(request))
  page.on('requestfinished', (request) => unanswered.delete(request))
  page.on('requestfailed', (request) => unanswered.delete(request))
  await page.clock.install()
  return async (seconds, step = 1) => {
    for (let passed = 0; passed < seconds; passed += step) {
      await page.clock.runFor(step * 1000)
      const end = Date.now() + 5000
      do await wait(50)
      while (unanswered.size > 0 && Date.now() < end)
    }
  }
}
