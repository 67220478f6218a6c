import { expect } from '@playwright/test'
import { test } from './journey.ts'
import { matchesOf } from './matches.ts'
import { openApp } from './open_app.ts'

// Only phones enlarge text.
test.use({ isMobile: true, viewport: { width: 320, height: 1200 } })

test('odds and clock keep to their cells on a small phone that enlarges all text', async ({
  page,
  request,
}) => {
  await page.addInitScript(() =>
    document.addEventListener('DOMContentLoaded', () => {
      document.body.style.setProperty('text-size-adjust', '130%')
    }),
  )
  await request.post('/control/clock?now=2026-12-31T12:00Z')
  const matches = await matchesOf(request, 'basketball')
  const { id } = matches.find(({ status }) => status === 4)!
  await openApp(page, `/basketballmatchdetail?matchId=${id}`)
  const odds = page.getByRole('row', { name: /^初/ })
  await expect(odds).toHaveCount(2)
  const tooWide = await page
    .getByRole('table')
    .locator('span:not(:has(*)):visible')
    .evaluateAll((texts) =>
      texts.filter((text) => text.scrollWidth > text.clientWidth + 1).map((text) => text.textContent),
    )
  expect(tooWide).toEqual([])
})
