/*
 * Checks that play-offs stay consistent when a result changes, and that pairings are not known too
 * early. Both tests build on `lastPlayOffs`, which takes the season before the current one and
 * hands the sport a clock object. Setting `watch.now` moves the time for the sport and its
 * calendar, and `stages` asks the calendar afresh at each call.
 */
import { expect, test } from 'vitest'
import { counted } from '../counted.ts'
import { Basketball } from './basketball.ts'
import { day, type Fixture, hour } from './calendar.ts'
import { stagesOf } from './play_offs.ts'

const evening = Date.parse('2026-12-31T20:30:00+08:00')

function lastPlayOffs(leagueId: number) {
  const watch = { now: evening }
  const basketball = new Basketball(watch)
  const league = basketball.calendar.competitions[leagueId - 1]!
  const season = basketball.calendar.current(league, evening).season - 1
  const stages = () => stagesOf(league).map((stage) => basketball.calendar.series(league, season, stage))
  const winsIn = (fixtures: readonly Fixture[]) =>
    counted(fixtures.map((fixture) => basketball.resultOf(fixture)?.winnerId))
  const winnerOf = (fixtures: readonly Fixture[]) => winsIn(fixtures).find(([, wins]) => wins === 4)?.[0]
  return { basketball, stages, winnerOf, watch }
}

test.each([1, 5])(
  'in the play-offs of league %i a team that has won four matches reaches the next round',
  (leagueId) => {
    const { basketball, stages, winnerOf } = lastPlayOffs(leagueId)
    const check = () => {
      for (const [index, stage] of stages().entries()) {
        for (const { fixtures } of stage) {
          expect(winnerOf(fixtures)).toBe(basketball.resultOf(fixtures.at(-1)!)!.winnerId)
          // Without its last match a series has no winner yet, so none goes on after the fourth
          // win.
          expect(winnerOf(fixtures.slice(0, -1))).toBeUndefined()
        }
        const next = stages()[index + 1]?.flatMap(({ teamIds }) => teamIds)
        if (next) expect(next.toSorted()).toEqual(stage.map(({ fixtures }) => winnerOf(fixtures)).toSorted())
      }
    }
    check()
    // The loser of this match gets 99 points by order. A series that ended 4-2 then stands at 3-3
    // and needs a seventh match; one that ended 4-3 gets another winner, whom the next stage has
    // to take over.
    const last = stages()[0]![0]!.fixtures.at(-1)!
    const loserIsHome = basketball.resultOf(last)!.winnerId === last.awayId
    basketball.start(last, last.startsAt)
    basketball.score(last, last.startsAt + 60_000, 99, loserIsHome)
    basketball.end(last, last.startsAt + hour)
    expect(basketball.resultOf(last)!.winnerId).toBe(loserIsHome ? last.homeId : last.awayId)
    check()
  },
)

test('before a day of play-offs begins it is known who plays, and nothing of what comes after it', () => {
  const { basketball, stages, watch } = lastPlayOffs(1)
  const { calendar } = basketball
  for (const stage of stages()) {
    const fixtures = stage.flatMap((series) => series.fixtures)
    const first = calendar.dayOf(fixtures[0]!.startsAt)
    for (const fixture of fixtures) {
      const start = calendar.startOf(calendar.dayOf(fixture.startsAt))
      watch.now = start
      expect(basketball.live(start)).toContainEqual(fixture)
      expect(calendar.fixture(fixture.id)).toEqual(fixture)
      // The teams are known one day before a stage's first match. Two days before it both are
      // still 0, and a match that may not be needed cannot be found at all.
      watch.now = calendar.startOf(first) - 2 * day
      const known = calendar.fixture(fixture.id)
      if (fixture.isIfNeeded) expect(known).toBeUndefined()
      else expect(known).toMatchObject({ id: fixture.id, homeId: 0, awayId: 0 })
    }
    watch.now = evening
  }
})
