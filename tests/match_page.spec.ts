/*
 * Opens matches from the list or by address and checks what their page shows while data is fresh,
 * pending, failing or absent. Goals and the final whistle are ordered from the test server, and
 * the page has to pick them up by itself. The helpers find a match that is both known to the
 * server and visible in the list, because several tests start with a tap on its row.
 */
import { expect, type Page } from '@playwright/test'
import { installClock } from './app_clock.ts'
import { test } from './journey.ts'
import { matchesOf } from './matches.ts'
import { openApp } from './open_app.ts'

const tab = (page: Page, name: string) => page.getByRole('tab', { name })
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const soon = { timeout: 5000 }

/**
 * Outer divs contain the name and the button too. They come earlier in the document than the divs
 * inside them, so last() gives the innermost one that holds both.
 */
const rowOf = (page: Page, home: string) =>
  page
    .locator('div', { has: page.getByText(home, { exact: true }) })
    .filter({ has: button(page, '关注赛事') })
    .last()

/** A running match of a top league that stands on the first screen of the open list. */
async function listedMatch(page: Page) {
  // isVisible below answers at once without waiting, so the list has to be there before the loop
  // starts.
  await expect(button(page, '关注赛事').first()).toBeVisible()
  for (const match of await matchesOf(page.request, 'football')) {
    if (match.isHot && match.status > 0 && (await rowOf(page, match.home).isVisible())) return match
  }
  throw new Error('No match of a top league is listed')
}

test('a tap on a match opens it, with the score of the moment until the final whistle, and what is done there shows in the list', async ({
  page,
  request,
}) => {
  let headers = 0
  page.on('request', (request) => {
    if (request.url().includes('/analysisheader/')) headers++
  })
  const pass = await installClock(page)

  await openApp(page)
  const { id, home } = await listedMatch(page)
  const row = rowOf(page, home)
  await row.getByText(home).click()
  await expect(tab(page, '直播')).toHaveAttribute('aria-selected', 'true')
  const { goals } = await (await request.post(`/control/football/${id}?what=goal`)).json()
  // Goals of 2 and 1 give `^2.*1$`, which leaves open what stands between the two numbers.
  const score = page.getByText(new RegExp(`^${goals[0]}.*${goals[1]}$`)).first()
  await expect(score).toBeVisible(soon)

  // The list has buttons of the same name, so the one that comes last in the document is taken for
  // the match page.
  await button(page, '关注赛事').last().click()
  await button(page, '以浮窗显示').click()
  await request.post(`/control/football/${id}?what=end`)
  await expect(page.getByText('完', { exact: true }).filter({ visible: true }).first()).toBeVisible(soon)
  // The page may hear of the end before its header does, which then asks once more.
  await pass(6)
  // The first 6 seconds leave room for that extra request. From this count on, another 6 seconds
  // must bring none.
  const asked = headers
  await pass(6)
  expect(headers).toBe(asked)

  await page.goBack()
  await expect(row.getByRole('button', { name: '关注赛事' })).toHaveAttribute('aria-pressed', 'true')
  // A followed match moves to the top of the list.
  await expect(button(page, '关注赛事').first()).toHaveAttribute('aria-pressed', 'true')
  await button(page, '浮窗').click()
  // The floating score has the name of the home team too. The first one is in the list.
  await page.getByText(home).nth(1).click()
  await expect(button(page, '以浮窗显示')).toHaveAttribute('aria-pressed', 'true')
})

test('a match opened from the list shows its score though its page has no answer yet', async ({
  page,
  request,
}) => {
  await request.post('/control/disturb?path=*analysisheader*&how=hang&times=always')
  await openApp(page)
  const { id, home } = await listedMatch(page)
  const { goals } = await (await request.post(`/control/football/${id}?what=goal`)).json()
  // The list must show the new goal before the tap, as this is the score that the opened page is
  // to take over.
  await expect(rowOf(page, home)).toContainText(new RegExp(`${goals[0]}\\D+${goals[1]}`))
  await rowOf(page, home).getByText(home).click()
  await expect(page.getByText(new RegExp(`^${goals[0]}.*${goals[1]}$`)).last()).toBeVisible()
  // The tabs are still missing, which shows that the header has no answer yet and that the score
  // above can't have come from it.
  await expect(tab(page, '直播')).not.toBeAttached()
})

test('a match that can not be had says so, and comes by itself once the servers answer', async ({
  page,
  request,
}) => {
  const [match] = await matchesOf(request, 'basketball')
  await request.post('/control/disturb?path=*lqanalysisheader*&how=fail&times=always')
  await openApp(page, `/basketballmatchdetail?matchId=${match!.id}`)
  await expect(page.getByText('请求失败')).toBeVisible()
  await request.post('/control/calm')
  // Nothing is pressed or reloaded after the servers have calmed down, so the page must have asked
  // again by itself.
  await expect(tab(page, '统计')).toBeVisible()

  await page.goto('/footballmatchdetail?matchId=12345678')
  await expect(page.getByText('没有找到这场比赛')).toBeVisible()
  await button(page, '返回').click()
  await expect(tab(page, '比分')).toBeVisible()
})

test('the code of a match’s tabs is there before they are tapped', async ({ page, request }) => {
  const [match] = await (await request.get('/control/basketball')).json()
  // Set up before the page opens, or the response could pass unnoticed and the wait would end in a
  // timeout.
  const analysis = page.waitForResponse(/analysis_widget.*js/)
  await openApp(page, `/basketballmatchdetail?matchId=${match.id}`)
  await analysis
  await page.waitForLoadState('networkidle')
  // From here on no file of the app can be fetched, so the tab opens only if its code has been
  // loaded before.
  await page.route('**/assets/**', (route) => route.abort())
  await page.getByRole('tab', { name: '分析' }).click()
  await expect(page.getByRole('heading', { name: '对赛往绩' })).toBeVisible()
})
