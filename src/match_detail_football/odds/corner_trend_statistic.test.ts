/*
 * Checks how a team's matches are tallied into wins, draws, losses and a rate.
 */
import { expect, test } from 'vitest'
import type { FootballCornerOddsTrendTeamItemModel } from '#/match_detail_football/odds/corner_odds_models.ts'
import { trendStatistic } from '#/match_detail_football/odds/corner_trend_statistic.ts'

test('Corners are counted from the team’s side, whatever became of the bets', () => {
  const match = (homeTeamId: number, homeScore: number, awayScore: number, result: string) =>
    ({ homeTeamId, homeScore, awayScore, result }) as FootballCornerOddsTrendTeamItemModel
  // Team 7 leads 5–3 at home and 6–2 away, draws 4–4 and trails 1–9. The rate reads only `result`:
  // 'w' and 'o' make 2 of 4.
  const matches = [match(7, 5, 3, 'l'), match(8, 2, 6, 'w'), match(8, 4, 4, 'd'), match(8, 9, 1, 'o')]
  expect(trendStatistic({ teamId: 7, name: '', dataList: [] }, matches)).toEqual({
    win: 2,
    draw: 1,
    loss: 1,
    rate: 50,
  })
})
