/*
 * Checks the two ways to watch a running match: live video, whose sources the test server can add
 * and remove, and an animation in a web page of its own. The video test goes through login, choice
 * of source, full screen, loss of all sources and a reload. The animation test counts requests to
 * tell resting from loading anew.
 */
import { type APIRequestContext, expect, type Page } from '@playwright/test'
import { installClock } from './app_clock.ts'
import { test } from './journey.ts'
import { logIn } from './log_in.ts'
import { bigMatch } from './matches.ts'
import { openApp } from './open_app.ts'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const liveTab = (page: Page) => page.getByRole('tab', { name: '直播' })

async function findRunningMatch(request: APIRequestContext) {
  await request.post('/control/clock?now=2026-12-30T14:10Z')
  const { id } = await bigMatch(request, 'football')
  return { id, address: `/footballmatchdetail?matchId=${id}` }
}

test('live video opens with the login that it asks for, fills the screen of a phone on its side, and keeps its source', async ({
  page,
  request,
}) => {
  const { id, address } = await findRunningMatch(request)
  const setSources = (count: number) => request.post(`/control/sources/${id}?count=${count}`)
  await setSources(3)
  await openApp(page, address)
  await button(page, '视频直播').click()
  await button(page, '其他手机号码登录').click()
  await logIn(page)

  const video = page.locator('video')
  const controls = button(page, '视频控制栏')
  const source = page.getByRole('button', { name: /画面|信号/ })
  // The choice closes the controls, so each round has to open them again. The last name in the
  // list is the one that must survive the reload below.
  for (const name of ['主画面', '手机画面']) {
    await controls.click()
    await source.click()
    await page.getByRole('option', { name }).click()
    await expect(source).toHaveText(new RegExp(name))
    await expect(source).toBeHidden()
  }
  await controls.click()
  await button(page, '全屏').click()
  await expect(liveTab(page)).toBeHidden()
  await page.setViewportSize({ width: 844, height: 390 })
  await expect.poll(() => video.boundingBox()).toEqual({ x: 0, y: 0, width: 844, height: 390 })

  // Without any source the video must go away and leave full screen, so that the tabs can be
  // reached again.
  await setSources(0)
  await expect(liveTab(page)).toBeVisible()
  await expect(video).toHaveCount(0)
  await setSources(3)
  await page.reload()
  // Nobody opens the video by hand after the reload; it has to be there already, with the source
  // chosen before.
  await controls.click()
  await expect(source).toHaveText(/手机画面/)
})

test('the animation rests while another page covers it, and goes on without loading anew', async ({
  page,
  request,
}) => {
  const { address } = await findRunningMatch(request)
  const asked = { page: 0, news: 0 }
  page.on('request', (request) => {
    if (request.url().includes('/flash.html')) asked.page++
    if (request.url().includes('/api2/now/')) asked.news++
  })
  const pass = await installClock(page)
  await openApp(page, address)
  await button(page, '动画直播').click()
  // More than one request shows that the animation keeps asking, which gives the later silence a
  // meaning.
  await expect.poll(() => asked.news).toBeGreaterThan(1)
  await button(page, '文字直播').click()
  await expect(page).toHaveURL(/textlive/)
  // The last request may still be on its way.
  await expect(async () => {
    // A request that arrives while the 4 seconds pass makes the comparison fail, and toPass then
    // tries again with a fresh count.
    const { news } = asked
    await pass(4)
    expect(asked).toEqual({ page: 1, news })
  }).toPass({ timeout: 30_000 })

  const { news } = asked
  await page.goBack()
  await expect.poll(() => asked.news).toBeGreaterThan(news)
  expect(asked.page).toBe(1)
})
