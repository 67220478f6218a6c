/*
 * Runs one browser profile through three starts and checks that login, setting, star and note
 * outlive a SIGKILL sent a second after the last action. The first start logs in, the second
 * changes the data, and the third reads it back. All three use the same data folder, so they must
 * follow one another, and each must wait until the process before it is gone.
 */
import { readlink } from 'node:fs/promises'
import { chromium, expect, type Page } from '@playwright/test'
import { test } from './journey.ts'
import { logIn } from './log_in.ts'

const settings = '/MatchScoreSettingMain'

test('what was done a second before the process is killed is there at the next start', async ({
  contextOptions,
  launchOptions,
  extraHTTPHeaders,
  baseURL,
}, testInfo) => {
  const dataFolder = testInfo.outputPath('browser')
  async function start(location: string): Promise<Page> {
    const options = { ...contextOptions, ...launchOptions, extraHTTPHeaders, baseURL, locale: 'zh-CN' }
    const context = await chromium.launchPersistentContext(dataFolder, options)
    const page = context.pages()[0]!
    await page.route('**/GetPopup*', (route) => route.abort())
    await page.goto(location)
    return page
  }
  async function killAfterSecond(page: Page): Promise<void> {
    await page.waitForTimeout(1000)
    // The wait begins before the kill, as a close event that fires with nobody listening would be
    // missed. Awaiting it afterwards keeps the next start off a folder that is still in use.
    const end = page.context().waitForEvent('close')
    // Chromium's lock is a link to a name that ends with the number of its process.
    const lock = await readlink(`${dataFolder}/SingletonLock`)
    // A link to `my-host-4711` gives 4711: only the last part counts, so hyphens in the host name
    // do no harm. SIGKILL can't be caught, so the browser gets no chance to save anything on its
    // way out.
    process.kill(Number(lock.split('-').at(-1)), 'SIGKILL')
    await end
  }

  const star = (page: Page) => page.getByRole('button', { name: '关注赛事' }).first()
  const note = (page: Page) => page.getByRole('textbox', { name: '赛事笔记' })
  const verticalLayout = (page: Page) => page.getByRole('checkbox', { name: '竖版' })

  const first = await start('/accountlogin')
  await first.getByRole('button', { name: '已阅读并同意' }).click()
  await logIn(first)
  await expect(first).toHaveURL('/')
  await killAfterSecond(first)

  const second = await start('/')
  await second.getByRole('tab', { name: '比分', exact: true }).click()
  await second.getByRole('button', { name: '设置' }).click()
  await verticalLayout(second).check()
  await second.goBack()
  await star(second).click()
  await note(second).fill('主队缺阵')
  await killAfterSecond(second)

  // If the user is still logged in, the login page opens the wanted page at once.
  const last = await start(`/accountlogin?returnUrl=${encodeURIComponent(settings)}`)
  await expect(verticalLayout(last)).toBeChecked()
  await last.goBack()
  await expect(star(last)).toHaveAttribute('aria-pressed', 'true')
  await expect(note(last)).toHaveValue('主队缺阵')
  await last.context().close()
})
