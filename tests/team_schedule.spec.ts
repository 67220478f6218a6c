import { expect, type Page } from '@playwright/test'
import { test } from './journey.ts'
import { bigMatch } from './matches.ts'
import { openApp } from './open_app.ts'

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).last()

for (const { sport, scoreOf } of [
  { sport: 'football' as const, scoreOf: ({ goals }: { goals: number[] }) => goals },
  { sport: 'basketball' as const, scoreOf: ({ score }: { score: number[] }) => score },
]) {
  test(`a ${sport} match that has just ended stands in the schedules of both teams, and opens from there`, async ({
    page,
    request,
  }) => {
    await request.post('/control/clock?now=2026-12-30T14:10Z')
    const match = await bigMatch(request, sport)
    const score = scoreOf(await (await request.post(`/control/${sport}/${match.id}?what=end`)).json()).join(
      '-',
    )

    for (const team of [match.home, match.away]) {
      await openApp(page, `/${sport}matchdetail?matchId=${match.id}`)
      await page.getByRole('button', { name: team }).click()
      await tab(page, '资料').waitFor()
      await tab(page, '赛程').click()
      const row = page.getByRole('button', { name: new RegExp(`${match.home}\\s*${score} .*${match.away}`) })
      // The row ends with the results against the handicap and the total.
      await expect(row).toContainText(/[赢走输].*[大走小]$/)
      await row.click()
      await expect(page).toHaveURL(new RegExp(`matchId=${match.id}`))
    }
  })
}
