/*
 * Runs the league tabs in a real browser against a test server and checks what the user sees:
 * scroll position, headers, colors, sorting and folding. Each test sets the reply first, then
 * opens a tab, and reads the rows from the page. `server` and `season` are shared with the helper
 * module, so a new value in `season` makes the open tab load again, with whatever reply is set by
 * then.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { openLeagueTab, season, server, shownRows } from '#/match_database/league/test_league_tab.tsx'
import { LeaguePointWidget } from '#/match_database_basketball/league/league_point_widget.tsx'
import { LeagueScheduleWidget } from '#/match_database_basketball/league/league_schedule_widget.tsx'
import { LeagueTeamStatisticsWidget } from '#/match_database_basketball/league/league_team_statistics_widget.tsx'
import { InfoPointSchema } from '#/match_database_basketball/protos/points_pb.ts'
import { scrollerOf } from '#/ui/view_kit/refresh/scroller_of.ts'

const find = (text: string | RegExp) => page.getByText(text, { exact: true })
/**
 * Rounded, because browsers can lay out at fractions of a pixel.
 */
const topOf = (text: string | RegExp) => Math.round(find(text).element().getBoundingClientRect().top)
/**
 * The list starts below the bar with the menus, so a header at the top of the list is 36 pixels
 * down.
 */
const barHeight = 36

/** A reply with eight matches on each of 30 days. The matches from the day `firstToCome` on haven't been played. */
function monthOf(month: string, firstToCome: number) {
  const matches = Array.from({ length: 240 }, (_, index) => {
    // Indexes 0 to 7 fall on day 1 and 232 to 239 on day 30.
    const day = Math.floor(index / 8) + 1
    const date = `${month.replace('-', '')}${`${day}`.padStart(2, '0')}`
    // A match to come has status 0 and blank scores, a played one has -1 and a result.
    return `${date}120000^${day < firstToCome ? '-1^主^客^101^99' : '0^主^客^^'}^${index + 1}`
  })
  // One selected period that isn't the play-offs, one selected month, then the 240 matches.
  return ['1^1', `${month}^1`, matches.join('!')].join('$$')
}

test('The present month opens at the next match day, and a past one at its first day; only rows in sight are mounted', async () => {
  server.answer = monthOf('2026-12', 16)
  openLeagueTab(LeagueScheduleWidget)
  await expect.element(find('2026-12-16 星期三')).toBeVisible()
  // Polled, since the header can be visible before the list has finished scrolling to it.
  await expect.poll(() => topOf('2026-12-16 星期三')).toBe(barHeight)
  // Far fewer than the 240 matches of the reply, so rows out of sight aren't in the page.
  expect(shownRows().length).toBeLessThan(40)
  expect(shownRows().at(-1)).toMatch(/主 VS 客$/)

  const scroller = scrollerOf(find('2026-12-16 星期三').element())
  scroller.scrollTop = 0
  await expect.element(find('2026-12-01 星期二')).toBeVisible()
  scroller.scrollTop += 300
  // Leaves time for a late scroll to the 16th, which would move the list away from 300.
  await new Promise((resolve) => setTimeout(resolve, 200))
  expect(scroller.scrollTop, 'it does not jump again').toBe(300)

  // In this past month some matches were never played.
  server.answer = monthOf('2025-12', 20)
  season.next('2025-2026')
  await expect.element(find('2025-12-01 星期一')).toBeVisible()
  expect(topOf('2025-12-01 星期一')).toBe(barHeight)
})

test('The header of a series shows its wins, and is empty while the teams are unknown', async () => {
  // Used in both series, since only their headers matter here.
  const match = '20260601120000^-1^甲^乙^101^99^1'
  // Two series separated by `|`; the second has nothing before its `!`, so its teams are unknown.
  server.answer = `2^1$$4^总决赛^7^1$$甲^乙^4^2!${match}|!${match}`
  openLeagueTab(LeagueScheduleWidget)
  await expect.element(page.getByRole('button', { name: '总决赛' })).toBeVisible()
  const heads = page.getByRole('heading').elements()
  expect(heads.map(({ textContent }) => textContent)).toEqual(['甲4(7)2乙', ''])
  // The team with 4 wins leads, so its number has another color than the 2.
  const colors = ['4', '2'].map((wins) => getComputedStyle(find(wins).element()).color)
  expect(colors).toEqual(['rgb(208, 52, 24)', 'rgb(83, 166, 243)'])
})

test('The teams with the most points come first, and another column sorts them by its figures', async () => {
  const team = (name: string, points: string, rate: string, id: number) =>
    `${name}^34^${points}^98.5^${rate}^36.0%^79.2%^44.0^26.1^5.2^7.3^13.9^18.4^${id}`
  // The values tell sorting by number from sorting by text: as text, 99.5 would come before 101.2,
  // and 9.1% before 48.1%.
  server.answer = `1,true$$${team('甲', '99.5', '9.1%', 1)}!${team('乙', '101.2', '-', 2)}!${team('丙', '100', '48.1%', 3)}`
  openLeagueTab(LeagueTeamStatisticsWidget)
  const order = () =>
    shownRows()
      .map((row) => row[0])
      .join('')
  await expect.poll(order).toBe('乙丙甲')
  await userEvent.click(find('投篮命中'))
  // A missing rate, here `-`, ranks below every figure and so comes last.
  await expect.poll(order).toBe('丙甲乙')
  await userEvent.click(find('投篮命中'))
  // The second click on a column turns the order around, which puts the missing rate first.
  await expect.poll(order).toBe('乙甲丙')
  await userEvent.click(find('赛次'))
  // All three teams have 34 in this column, so the order stays as it was.
  expect(order()).toBe('乙甲丙')
})

test('Conferences fold until another season comes; a table without a conference always shows', async () => {
  // The id of the conference also serves as the id of its only team. Fields left out, such as the
  // wins, have the protobuf default of 0.
  const table = (teamLocationId: number, streak: number) => ({
    teamLocationId,
    detail: [
      { teamId: teamLocationId, rank: 1, streak, winScale: 66.67, conferenceWin: 10, conferenceLoss: 2 },
    ],
  })
  // Numbers 2 and 1 have a conference name, 5 has none.
  server.answerAlone(InfoPointSchema, { data: { pointHash: [table(2, -3), table(1, 4), table(5, 0)] } })
  openLeagueTab(LeaguePointWidget)
  await expect.element(find('西部联盟')).toBeVisible()
  // The last cell of a row is the streak, which differs in each table and so tells which tables
  // are unfolded.
  const shown = () => shownRows().map((row) => row.split(' ').at(-1))
  expect(shownRows()[0]).toBe('1 - 0 0 66.7 0 10-2 0-0 3连败')
  await userEvent.click(find('西部联盟'))
  await userEvent.click(find('东部联盟'))
  // The two named tables are folded now; the one without a title remains.
  await expect.poll(shown).toEqual(['0连胜'])
  season.next('2025-2026')
  // The reply is the same as before, so only the change of season can have unfolded the tables.
  await expect.poll(shown).toEqual(['3连败', '4连胜', '0连胜'])
})
