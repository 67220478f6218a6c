/*
 * Opens the list of matches with the same odds from the analysis, first while its request fails
 * and then after a retry. It compares the share of wins with the rows below it, opens one of the
 * matches and returns step by step. The steps back matter, since they reveal whether the double
 * tap opened the list twice.
 */
import { expect } from '@playwright/test'
import { test } from './journey.ts'
import { matchesOf } from './matches.ts'
import { openApp } from './open_app.ts'

test('the matches that began with the same odds open from the analysis, once for a double tap', async ({
  page,
  request,
}) => {
  const [match] = await matchesOf(request, 'football')
  await request.post('/control/disturb?path=*percent*&how=fail&times=always')
  await openApp(page, `/footballmatchdetail?matchId=${match!.id}&defaultTab=2`)
  const link = page.getByRole('button', { name: '点击查看详细' })
  await link.dblclick()
  const failure = page.getByRole('button', { name: '请求失败' })
  await expect(failure).toBeVisible()
  await request.post('/control/calm')
  await failure.click()

  const unfold = page.getByRole('button', { name: '展示详细' }).first()
  await unfold.click()
  const row = page
    .getByRole('row')
    .filter({ has: page.getByText('初') })
    .locator('visible=true')
    .first()
  await expect(row).toBeVisible()
  // The share of wins above the table must be that of the matches in it.
  const results = await row.locator('..').locator('td:last-child').allTextContents()
  // With 7 wins in 20 rows the text must be `胜 35.0%`, always with one decimal.
  const wins = results.filter((result) => result === '胜').length
  await expect(
    page
      .getByText(`胜 ${((100 * wins) / results.length).toFixed(1)}%`)
      .locator('visible=true')
      .first(),
  ).toBeVisible()
  // A cell with `2-1` gives 2 and 1, which the opened match must show in the same order.
  const [home, away] = (await row.getByRole('cell').nth(2).textContent())!.split('-')
  await row.click()
  await expect(
    page
      .getByText(new RegExp(`^${home}.*${away}$`))
      .locator('visible=true')
      .first(),
  ).toBeVisible()
  await page.goBack()
  await expect(row).toBeVisible()

  // Had the double tap opened the list twice, this step would end on the second copy and the link
  // would not be in view.
  await page.goBack()
  await expect(link).toBeInViewport()
  await link.click()
  await expect(unfold).toBeVisible()
  await page.reload()
  await expect(unfold).toBeVisible()
})
