import type { Fixture, Pair } from './calendar.ts'

export interface Standing {
  readonly teamId: number
  played: number
  won: number
  drawn: number
  lost: number
  scored: number
  conceded: number
  points: number
}

/** A match from the view of one of its teams. */
export interface Appearance {
  readonly teamId: number
  readonly scored: number
  readonly conceded: number
}

export const appearancesOf = (
  { homeId, awayId }: Fixture,
  [home, away]: Pair,
): [home: Appearance, away: Appearance] => [
  { teamId: homeId, scored: home, conceded: away },
  { teamId: awayId, scored: away, conceded: home },
]

/** These matches from the view of their teams: of both, or only of those at home or away. */
export const appearancesIn = (
  matches: readonly Fixture[],
  scoreOf: (fixture: Fixture) => Pair,
  venue?: 'home' | 'away',
): Appearance[] =>
  matches.flatMap((fixture) => {
    const [home, away] = appearancesOf(fixture, scoreOf(fixture))
    return venue === 'home' ? home : venue === 'away' ? away : [home, away]
  })

type Order = (a: Standing, b: Standing) => number

export const byPoints: Order = (a, b) => b.points - a.points || byGoals(a, b)
const byGoals: Order = (a, b) => b.scored - b.conceded - a.scored + a.conceded || b.scored - a.scored
/** For leagues without draws, in which the teams haven't all played the same number of matches. */
export const byShareOfWins: Order = (a, b) =>
  b.won / Math.max(b.played, 1) - a.won / Math.max(a.played, 1) || byGoals(a, b)

/** A table with the best team first. */
export function tableOf(
  teamIds: readonly number[],
  appearances: readonly Appearance[],
  order = byPoints,
): Standing[] {
  const rows = new Map(
    teamIds.map((teamId): [number, Standing] => [
      teamId,
      { teamId, played: 0, won: 0, drawn: 0, lost: 0, scored: 0, conceded: 0, points: 0 },
    ]),
  )
  for (const { teamId, scored, conceded } of appearances) {
    const row = rows.get(teamId)
    if (!row) continue
    row.played++
    row.scored += scored
    row.conceded += conceded
    if (scored > conceded) row.won++
    else if (scored === conceded) row.drawn++
    else row.lost++
    row.points = row.won * 3 + row.drawn
  }
  return [...rows.values()].sort(order)
}
