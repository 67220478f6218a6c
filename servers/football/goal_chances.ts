import { type Pair, pairOf } from '../season/calendar.ts'
import { goalChances, halfShare } from '../season/odds.ts'

/** The numbers of goals that a side may score. No side scores more. */
const goalCounts = Array.from({ length: 12 }, (_, goals) => goals)

export const allScores = goalCounts.flatMap((home) => goalCounts.map((away): Pair => [home, away]))

/** The chance of each score. The home side's goals come first. */
export function scoreChances(expected: Pair): (home: number, away: number) => number {
  const [home, away] = expected.map((mean) => {
    const chances = [Math.exp(-mean)]
    for (const goals of goalCounts.slice(1)) chances.push((chances[goals - 1]! * mean) / goals)
    return chances
  })
  return (scored, conceded) => home![scored]! * away![conceded]!
}

/** The chance of each result at half-time and at the end, such as "wd" when the home side loses its lead. */
export function halfAndFullChances(expected: Pair): Map<string, number> {
  const chanceOf = scoreChances(pairOf((side) => expected[side] * halfShare))
  const rest = pairOf((side) => expected[side] * (1 - halfShare))
  const chances = new Map<string, number>()
  for (const [home, away] of allScores) {
    const half = 'wdl'[1 - Math.sign(home - away)]!
    for (const [index, chance] of goalChances(rest, home - away).entries()) {
      const key = `${half}${'wdl'[index]}`
      chances.set(key, (chances.get(key) ?? 0) + chanceOf(home, away) * chance)
    }
  }
  return chances
}
