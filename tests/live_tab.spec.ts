/*
 * Follows one running football match on its live tab while the test server is told to add events,
 * take one back and end the match. Each order goes out while the page stays open, and the page
 * must show the effect by itself within a few seconds.
 */
import { expect } from '@playwright/test'
import { test } from './journey.ts'
import { matchesOf } from './matches.ts'
import { openApp } from './open_app.ts'

const soon = { timeout: 6000 }

test('the live tab of a football match tells what has just happened, until the end', async ({
  page,
  request,
}) => {
  // Late in the evening, some running matches have a commentary.
  await request.post('/control/clock?now=2026-12-30T14:10Z')
  const matches = await matchesOf(request, 'football')
  const { id } = matches.find(({ isHot, status }) => isHot && status === 3)!
  const order = (what: string) => request.post(`/control/football/${id}?what=${what}`)
  await openApp(page, `/footballmatchdetail?matchId=${id}`)
  await page.getByRole('tab', { name: '直播' }).click()
  const penalties = page.getByRole('listitem').filter({ hasText: '射失点球' })
  const own = page.getByRole('listitem').filter({ hasText: '乌龙' })
  await expect(page.getByText('角球事件')).toBeVisible()
  // The match may already have such events, so everything below is counted from these numbers.
  const [missed, ownGoals] = [await penalties.count(), await own.count()]

  await order('missedPenalty')
  await order('ownGoal')
  await expect(penalties).toHaveCount(missed + 1, soon)
  await expect(own).toHaveCount(ownGoals + 1, soon)
  const odds = page.locator('section', { hasText: '让球指数' }).getByRole('row')
  await expect(odds.nth(1)).toContainText('封', soon)
  await order('takeBack')
  // Only the own goal is taken back, so its count returns to where it began.
  await expect(own).toHaveCount(ownGoals, soon)

  const corners = page.getByRole('row').filter({ hasText: /^\d+角球\d+$/ })
  const before = await corners.innerText()
  await order('corner')
  await expect(corners).not.toHaveText(before, soon)

  // The own goal and the end follow each other without a pause: the last event must still arrive
  // although the match is over.
  await order('ownGoal')
  await order('end')
  await expect(own).toHaveCount(ownGoals + 1, { timeout: 15_000 })
  await page.getByRole('button', { name: '文字直播' }).click()
  await expect(page.getByRole('article').first()).toContainText('全场比赛结束')
  await page.goBack()
  await expect(own).toHaveCount(ownGoals + 1)

  const { goals } = await (await order('takeBack')).json()
  await page.getByRole('tab', { name: '专家' }).click()
  // Goals of 2 and 1 give the exact text `2完1`, which is the score after the own goal was taken
  // back again.
  await expect(page.getByText(goals.join('完'), { exact: true })).toBeVisible()
})
