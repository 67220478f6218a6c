import { expect, type Page } from '@playwright/test'
import { test } from './journey.ts'
import { matchesOf, type Sport } from './matches.ts'
import { openApp } from './open_app.ts'

const prices = /\d\.\d\d.*\d\.\d\d/s

test.beforeEach(async ({ request }) => {
  // The servers' clock stands still, and the odds with it. So the tapped odds can be found again.
  await request.post('/control/clock?now=2026-12-30T14:10Z&speed=0')
})

for (const { sport, address, toWin } of [
  { sport: '足球', address: /footballsboddsdetail/, toWin: '胜平负' },
  { sport: '篮球', address: /basketbaloddsdetails/, toWin: '胜负' },
]) {
  test(`${sport}: odds in a list lead to how they came to be, or to those of all bookmakers`, async ({
    page,
  }) => {
    const odds = page.getByRole('tabpanel', { name: '全部' }).getByRole('button').filter({ hasText: prices })
    await openApp(page)
    for (const line of [0, 1]) {
      await page.getByRole('tab', { name: sport }).click()
      await expect(page.getByRole('tabpanel', { name: '全部' })).toBeInViewport({ ratio: 0.99 })
      const tapped = (await odds.nth(line).textContent())!
      await odds.nth(line).dblclick()
      const newest = page.getByRole('row').nth(1)
      await expect(newest).toContainText(tapped)
      await expect(page).toHaveURL(address)
      await page.reload()
      await expect(newest).toContainText(tapped)
      await page.goBack()
    }
    await page.getByRole('tab', { name: sport }).click()
    await odds.first().click({ button: 'right' })
    await page.getByRole('button', { name: toWin }).click()
    await expect(page.getByRole('radio', { name: toWin })).toBeChecked()
  })
}

/** Makes two choices one after the other, and delays the reply to the first. Only the second choice may be shown. */
async function expectOnlyTheSecond(
  page: Page,
  path: string,
  [first, second]: readonly [() => Promise<void>, () => Promise<void>],
  between: () => Promise<void>,
) {
  const rows = page.getByRole('row').filter({ hasText: prices })
  const top = async () => (await rows.allTextContents()).slice(0, 10)
  await second()
  await expect(rows.first()).toBeVisible()
  // Long tables build their rows in groups, and not always the first group first.
  await page.waitForTimeout(300)
  const expected = await top()
  await between()
  await page.request.post(`/control/disturb?path=*${path}*&how=late&delayMs=1500`)
  const held = page.waitForRequest((request) => request.url().includes(path))
  await first()
  await second()
  await expect.poll(top).toEqual(expected)
  await (await (await held).response())?.finished()
  await page.waitForTimeout(300)
  await expect.poll(top).toEqual(expected)
}

test('a reply that comes late never stands under another bookmaker or another part of the match', async ({
  page,
  request,
}) => {
  const idOf = async (sport: Sport) => {
    const matches = await matchesOf(request, sport)
    return matches.find(({ isHot, status }) => isHot && status === 0)!.id
  }
  await openApp(page, `/footballmatchdetail?matchId=${await idOf('football')}&defaultTab=3`)
  const open = (company: string) => () => page.getByRole('row').getByText(company, { exact: true }).click()
  const back = async () => void (await page.goBack())
  await expectOnlyTheSecond(page, 'MultiHandicapDetail', [open('Crow*'), open('36*')], back)

  await back()
  await page.getByText('胜平负', { exact: true }).click()
  const openWinner = (company: string) => page.getByRole('button', { name: company }).click()
  const openAndClose = async () => {
    await openWinner('Crow*')
    await back()
  }
  await expectOnlyTheSecond(page, '1x2EuroDetail', [openAndClose, () => openWinner('36*')], back)

  await openApp(page, `/basketballmatchdetail?matchId=${await idOf('basketball')}&initialType=3`)
  const choose = (part: string) => () => page.getByText(part, { exact: true }).click()
  await expectOnlyTheSecond(
    page,
    'BBOddsData/MultiHandicap.aspx',
    [choose('半场'), choose('第一节')],
    choose('全场'),
  )
})
