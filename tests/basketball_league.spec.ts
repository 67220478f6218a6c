import { expect, type Page } from '@playwright/test'
import { test } from './journey.ts'
import { bigMatch } from './matches.ts'
import { openApp } from './open_app.ts'

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).last()
const cellsOf = (page: Page, panel: string, team: string) =>
  page.getByRole('tabpanel', { name: panel }).getByRole('row').filter({ hasText: team }).getByRole('cell')

test('a basketball match that has just ended counts in its league’s table, schedule and figures', async ({
  page,
  request,
}) => {
  await request.post('/control/clock?now=2026-12-30T14:10Z')
  const { id, home, away } = await bigMatch(request, 'basketball')

  const openLeague = async () => {
    await openApp(page, `/basketballmatchdetail?matchId=${id}`)
    await page.getByRole('button', { name: /第\d+轮/ }).click()
  }
  /** The number of matches that the team has won and lost, as its row in the table says. */
  const recordOf = async (team: string) => {
    const cells = cellsOf(page, '积分排行', team)
    await cells.first().waitFor()
    return (await cells.allTextContents()).slice(2, 4).map(Number)
  }
  const played = async () => {
    await tab(page, '球队统计').click()
    return Number(await cellsOf(page, '球队统计', home).nth(1).textContent())
  }
  await openLeague()
  const before = [await recordOf(home), await recordOf(away)]
  const playedBefore = await played()

  const { score } = await (await request.post(`/control/basketball/${id}?what=end`)).json()
  const hasHomeWon = score[0] > score[1]
  await openLeague()
  const [[homeWon, homeLost], [awayWon, awayLost]] = before as [[number, number], [number, number]]
  expect([await recordOf(home), await recordOf(away)]).toEqual(
    hasHomeWon
      ? [
          [homeWon + 1, homeLost],
          [awayWon, awayLost + 1],
        ]
      : [
          [homeWon, homeLost + 1],
          [awayWon + 1, awayLost],
        ],
  )
  expect(await played()).toBe(playedBefore + 1)

  await tab(page, '赛程赛果').click()
  const row = page.getByRole('row').filter({ hasText: `${home}${score.join('-')}${away}` })
  await row.click()
  await expect(page).toHaveURL(new RegExp(`matchId=${id}`))
})

test('"back" leads through the basketball database to each place where it was left', async ({ page }) => {
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().click()
  await openApp(page, '/matchdatabasebasketballdatabasemain')
  await press('美国')
  await expect(page).toHaveURL(/leagueresult/)
  await press('北美星盟')
  const table = page.getByRole('tabpanel', { name: '积分排行' })
  const last = table.getByRole('row').last()
  await last.scrollIntoViewIfNeeded()
  const { y } = (await last.boundingBox())!
  await last.getByRole('cell').nth(1).click()
  await expect(page).toHaveURL(/basketballteammain/)
  await page.goBack()
  await expect(page).toHaveURL(/detailmain/)
  await expect.poll(async () => (await last.boundingBox())?.y).toBe(y)
  await page.goBack()
  await expect(page).not.toHaveURL(/detailmain/)
  await page.goBack()
  await expect(page).toHaveURL(/databasemain/)
})
