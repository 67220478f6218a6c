/*
 * Follows a running basketball match on its page until the end while single requests are made to
 * hang. Orders to the test server change the match, and an installed clock lets the page's time
 * pass. Every request of the page's own is recorded, so the test can show that polling for this
 * match stops once it has ended.
 */
import { expect } from '@playwright/test'
import { installClock } from './app_clock.ts'
import { test } from './journey.ts'
import { matchesOf } from './matches.ts'
import { openApp } from './open_app.ts'

test('the live tab of a basketball match follows it to its end, whichever request hangs, and then asks for nothing more', async ({
  page,
  request,
}) => {
  // Uses `id`, which is declared further down. That works because the first call comes after the
  // declaration; an earlier one would throw a ReferenceError.
  const order = async (what: string) => (await request.post(`/control/basketball/${id}?what=${what}`)).json()
  await request.post('/control/clock?now=2026-12-31T12:00Z')
  const matches = await matchesOf(request, 'basketball')
  const { id } = matches.find(({ status }) => status === 4)!
  const asked: string[] = []
  page.on('request', (request) => {
    // The animation of the match is a web page in a frame. Its requests aren't the app's.
    const isOwn = !request.isNavigationRequest() && request.frame() === page.mainFrame()
    if (isOwn) asked.push(request.url())
  })
  const pass = await installClock(page)

  await openApp(page, `/basketballmatchdetail?matchId=${id}`)
  const events = page.getByRole('listitem').filter({ hasText: /第\d节 \d+:\d\d/ })
  await expect(events).not.toHaveCount(0)
  // The new event is counted from here, as the match already has some.
  const count = await events.count()
  await request.post('/control/disturb?path=*lqteamtechnic*&how=hang&times=1')
  await order('timeout')
  await expect(events).toHaveCount(count + 1, { timeout: 6000 })
  await expect(events.last()).toContainText('暂停')

  await request.post('/control/calm')
  await order('score&points=3')
  const { score } = await order('end')
  await pass(15)
  await expect(page.getByRole('row', { name: /^完/ })).toBeVisible()
  // A score of 80 to 75 must give `全:155`. The `$` keeps a longer number from matching.
  await expect(page.getByRole('row', { name: new RegExp(`全:${score[0] + score[1]}$`) })).toBeVisible()
  await pass(5)
  // Emptied in place, because the listener keeps pushing into this same array. The time passed
  // before lets the last planned requests go out uncounted.
  asked.length = 0
  await pass(5)
  expect(asked.filter((url) => url.includes(String(id)))).toEqual([])

  const totals = page.getByRole('row').filter({ hasText: /^总计/ })
  await expect(totals.first().getByRole('cell').nth(3)).toHaveText(String(score[0]))
  await expect(totals.last().getByRole('cell').nth(3)).toHaveText(String(score[1]))
  await page.getByRole('button', { name: '文字直播' }).click()
  const newest = page.getByRole('article').first()
  await expect(newest).toContainText(`${score[0]}-${score[1]}比赛结束`)
  await expect(newest).toBeInViewport()
})
