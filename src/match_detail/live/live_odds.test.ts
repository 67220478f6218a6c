/*
 * Checks that each price is compared with the same place in the former reply.
 */
import { expect, test } from 'vitest'
import { markOdds, toOddsModel } from '#/match_detail/live/live_odds.ts'

test('Odds are marked where they have moved since the last reply, and only then', () => {
  const before = toOddsModel({ home: 0.85, draw: 2.5, away: 0.95 })
  const now = markOdds(toOddsModel({ home: 0.9, draw: 2.5, away: 0.9 }), before)
  expect([now.home.changeType, now.draw.changeType, now.away.changeType]).toEqual(['up', undefined, 'down'])
  // Marks don't carry over: equal values give an undefined `changeType`, which `toEqual` treats
  // like a missing one.
  expect(markOdds(now, now)).toEqual(toOddsModel({ home: 0.9, draw: 2.5, away: 0.9 }))
  expect(markOdds(now, undefined).home.changeType).toBeUndefined()
})
