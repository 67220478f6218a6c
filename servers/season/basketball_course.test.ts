/*
 * Compares two views of the same basketball match, the state with its score and the course with
 * its deeds, which must agree at each moment tried. The second test changes a match by hand and
 * checks that what was told before stays as it was. The date is fixed, so each run asks about the
 * same evening.
 */
import { expect, test } from 'vitest'
import { Basketball } from './basketball.ts'
import { tally } from './basketball_course.ts'
import type { BasketballGame } from './basketball_game.ts'
import { BasketballStatus } from './basketball_match.ts'
import { hour, minute, type Pair, pairOf } from './calendar.ts'

const evening = Date.parse('2026-12-31T12:30:00Z')

const pointsOf = ({ deeds }: BasketballGame, period?: number): Pair =>
  pairOf(
    (side) =>
      tally(deeds.filter((it) => it.isHome === (side === 0) && (!period || it.period === period))).points,
  )

/** The events of players who were on the bench at that time. */
function benchedActors({ deeds, home, away }: BasketballGame): string[] {
  // Replays the substitutions from the starters on, so each deed is checked against the players on
  // the court just then.
  const playing = new Set([...home, ...away].filter((it) => it.isStarter).map(({ player }) => player))
  const found: string[] = []
  for (const { kind, player, leaving } of deeds) {
    if (leaving) {
      // Deleting returns false if the leaving player was not on the court, so this catches a wrong
      // leaver as well as a newcomer who already plays.
      if (!playing.delete(leaving) || playing.has(player!)) found.push(kind)
      playing.add(player!)
    } else if (player && !playing.has(player)) found.push(kind)
  }
  return found
}

test('at any moment of a day players, periods and commentary make up the score', () => {
  const basketball = new Basketball()
  for (const fixture of basketball.live(evening)) {
    // Steps of 17 minutes over 4 hours give 15 moments, from 0 to 238 minutes after the planned
    // start.
    for (let now = fixture.startsAt; now < fixture.startsAt + 4 * hour; now += 17 * minute) {
      const { status, score, quarters } = basketball.state(fixture, now)
      const game = basketball.course(fixture, now)
      expect(pointsOf(game)).toEqual(score)
      expect([1, 2, 3, 4].map((period) => pointsOf(game, period))).toEqual(quarters.map((it) => it ?? [0, 0]))
      expect(game.deeds.at(-1)?.score ?? [0, 0]).toEqual(score)
      const playing = pairOf((side) => game[side ? 'away' : 'home'].filter((it) => it.isPlaying).length)
      // Five players a side also count as playing before the start, when there are no deeds yet.
      expect(playing).toEqual(status < 0 && game.deeds.length > 0 ? [0, 0] : [5, 5])
      expect(benchedActors(game)).toEqual([])
    }
  }
})

test('what a person lets happen follows what was told before', () => {
  const basketball = new Basketball()
  const fixture = basketball.live(evening).find((it) => basketball.state(it, evening).status === 0)!
  basketball.start(fixture, evening)
  const now = evening + 9 * minute
  let told = basketball.course(fixture, now).deeds
  const orders = [
    () => basketball.score(fixture, now, 7, false),
    () => basketball.call(fixture, now, 'timeout', true),
    () => basketball.call(fixture, now, 'change', false),
    () => basketball.extend(fixture, now),
    () => basketball.end(fixture, now),
  ]
  // The orders share one moment, and their sequence matters: points and calls need a running
  // period, which the last order ends.
  for (const order of orders) {
    order()
    const { deeds } = basketball.course(fixture, now)
    expect(deeds.slice(0, told.length)).toEqual(told)
    expect(deeds.length).toBeGreaterThan(told.length)
    told = deeds
  }
  const kinds = told.map(({ kind }) => kind)
  expect(kinds.slice(-3)).toEqual(['begin', 'finish', 'over'])
  expect(kinds).toContain('timeout')
  const { score, overtime, status } = basketball.state(fixture, now)
  expect([status, overtime, score[0] - score[1]]).toEqual([BasketballStatus.ended, [0, 0], 0])
})
