import { expect, test } from 'vitest'
import { footballLeagueColor } from '#/match_score_football/view/score/football_league_color.ts'

test.each([
  ['#FF3333', '#FF3333'],
  ['ff3333', '#ff3333'],
  // The feed writes the opacity first, CSS writes it last.
  ['#80FF3333', '#FF333380'],
  [undefined, '#53ac97'],
  ['', '#53ac97'],
  ['red', '#53ac97'],
  ['#FF33', '#53ac97'],
])('A league whose colour is %j is drawn in %s', (leagueColor, expected) => {
  expect(footballLeagueColor({ id: 37, shortName: '', leagueColor })).toBe(expected)
})
