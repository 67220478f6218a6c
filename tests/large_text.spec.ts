/*
 * Opens pages on a narrow phone with text enlarged to 130% and collects the texts that don't fit.
 * One helper compares the box of a text with that of its cell or button, the other compares the
 * scroll width of a span with its client width. Both return the offending texts, so a failed
 * comparison with an empty list names them.
 */
import { expect, type Locator, type Page } from '@playwright/test'
import { test } from './journey.ts'
import { matchesOf } from './matches.ts'
import { openApp } from './open_app.ts'

// Chromium enlarges text only when it imitates a phone.
test.use({ isMobile: true, viewport: { width: 320, height: 1200 } })

test.beforeEach(async ({ page, request }) => {
  // An init script runs before the page has a body, hence the wait for DOMContentLoaded. It runs
  // again on every navigation, so the style outlasts a change of page.
  await page.addInitScript(() =>
    document.addEventListener('DOMContentLoaded', () => {
      document.body.style.setProperty('text-size-adjust', '130%')
    }),
  )
  await request.post('/control/clock?now=2026-12-31T12:00Z')
})

/** The texts in sight that are wider or higher than their cell or button. */
const textsBeyondCells = (page: Page) =>
  page.locator('td:visible, th:visible, button[aria-pressed]:visible').evaluateAll((cells) =>
    cells
      .filter((cell) => {
        const range = document.createRange()
        range.selectNodeContents(cell)
        const [text, box] = [range.getBoundingClientRect(), cell.getBoundingClientRect()]
        // For a cell from x = 100 to 160 and a text from 98 to 163, the sides give 2 and 3, so 3
        // counts unless the bottom sticks out further.
        const beyond = Math.max(box.left - text.left, text.right - box.right, text.bottom - box.bottom)
        // Empty cells have a text width of 0 and drop out. One pixel is tolerated, as boxes can
        // have fractional sizes.
        return text.width > 0 && beyond > 1
      })
      .map((cell) => cell.textContent),
  )

/** The texts in sight that have less room than they need. */
const textsTooWide = (place: Locator) =>
  place
    .locator('span:not(:has(*)):visible')
    .evaluateAll((texts) =>
      texts.filter((text) => text.scrollWidth > text.clientWidth + 1).map((text) => text.textContent),
    )

test('odds, clock and filters have room for their texts on a small phone that enlarges all text', async ({
  page,
  request,
}) => {
  const matches = await matchesOf(request, 'basketball')
  const { id } = matches.find(({ status }) => status === 4)!
  await openApp(page, `/basketballmatchdetail?matchId=${id}`)
  const odds = page.getByRole('row', { name: /^初/ })
  await expect(odds).toHaveCount(2)
  expect(await textsTooWide(page.getByRole('table'))).toEqual([])

  await page.getByRole('tab', { name: '分析', exact: true }).click()
  const filters = page.getByRole('button', { name: /^(近10场|所有赛事)$/ })
  // evaluateAll doesn't wait and yields an empty list when nothing matches, so without this line
  // the next check could pass before the filters are there.
  await expect(filters).not.toHaveCount(0)
  expect(await textsTooWide(filters)).toEqual([])
})

for (const [content, location, tab, text] of [
  ['the leagues of the day', '/footballtodayhotleagues', undefined, '塞内加尔星耀联赛'],
  ['the standings in basketball', '/matchdatabasebasketballdetailmain?leagueId=1', undefined, /连[胜败]/],
  ['the scores in basketball', '/matchdatabasebasketballdetailmain?leagueId=1', '赛程赛果', /^\d+-\d+$/],
  ['the top scorers', '/matchdatabasefootballdetailmain?leagueId=1', '射手榜', '主进'],
] as const) {
  test(`${content} keep to their cells too`, async ({ page }) => {
    await openApp(page, location)
    if (tab) await page.getByRole('tab', { name: tab }).click()
    await expect(page.getByText(text).first()).toBeVisible()
    expect(await textsBeyondCells(page)).toEqual([])
  })
}
