/*
 * Checks that the players named for a match's events could really have done them. A helper replays
 * the course with its own record of who is on the pitch and who is booked, and returns the faults
 * it finds. It is applied to all matches live at one moment, and to a single match that is changed
 * by orders.
 */
import { expect, test } from 'vitest'
import type { Fixture } from './calendar.ts'
import { playerIdOf } from './competition.ts'
import { Football } from './football.ts'
import { footballCourse } from './football_course.ts'

/**
 * The offset is written out, so the moment is the same in every time zone.
 */
const evening = Date.parse('2026-12-31T20:30:00+08:00')

/** Events of players who weren't on the pitch, and cards that can't be given. */
function impossible(football: Football, fixture: Fixture): string[] {
  const { events } = football.timeline(fixture)
  const deeds = footballCourse(fixture, events)
  const teams = [fixture.homeId, fixture.awayId].map(
    (teamId) => new Set(Array.from({ length: 11 }, (_, place) => playerIdOf(teamId, place))),
  )
  const booked = new Set<number>()
  // `footballCourse` leaves out events that nobody can do, which shows as a difference in length.
  const faults = deeds.length === events.length ? [] : ['Something happened that nobody did']
  for (const { kind, isHome, period, playerId, otherId } of deeds) {
    // An own goal counted for the home side is done by an away player, so the sides are swapped
    // for it, except in a shoot-out.
    const own = teams[isHome === (kind !== 'ownGoal' || period === 4) ? 0 : 1]!
    const isThere = kind === 'change' ? own.has(otherId!) && !own.has(playerId) : own.has(playerId)
    const isPass = otherId === undefined || (own.has(otherId) && otherId !== playerId)
    const isCard = kind === 'yellow' || kind === 'red' || kind === 'secondYellow'
    // A second yellow card needs a booked player, the other two cards an unbooked one.
    if (!isThere || !isPass || (isCard && booked.has(playerId) !== (kind === 'secondYellow')))
      faults.push(`${fixture.id}: ${kind} ${playerId} ${otherId}`)
    // The record changes only after the checks, which concern the moment before the event.
    if (kind === 'yellow') booked.add(playerId)
    if (kind === 'red' || kind === 'secondYellow') own.delete(playerId)
    if (kind === 'change') own.delete(otherId!)
    if (kind === 'change') own.add(playerId)
  }
  return faults
}

test('In a whole day no player does anything before coming on or after leaving', () => {
  const football = new Football()
  const matches = football.live(evening)
  expect(matches.flatMap((fixture) => impossible(football, fixture))).toEqual([])
})

test('Events by order are done by players on the pitch, and change nothing that the others do', () => {
  const football = new Football()
  const fixture = football.live(evening)[0]!
  football.start(fixture, evening)
  const now = evening + 70 * 60_000
  const before = footballCourse(fixture, football.timeline(fixture).events).filter(({ at }) => at < now)
  const orders = ['secondYellow', 'change', 'red', 'goal', 'missedPenalty', 'secondYellow', 'yellow'] as const
  // Each order gets its own millisecond, since `add` finds its event by time.
  for (const [index, kind] of orders.entries()) football.add(fixture, now + index, kind, true)
  expect(impossible(football, fixture)).toEqual([])
  const deeds = footballCourse(fixture, football.timeline(fixture).events)
  expect(deeds.slice(0, before.length)).toEqual(before)
  // Two second yellow cards and a red one were ordered for the home side.
  expect(football.state(fixture, now + 10).reds[0]).toBeGreaterThanOrEqual(3)

  // Ten changes are too many: only six players on the bench can come on.
  const changeAll = () => {
    for (let at = 10; at < 20; at++) football.add(fixture, now + at, 'change', false)
  }
  expect(changeAll).toThrow('Nobody is left')
  football.shootOut(fixture, now + 100)
  expect(impossible(football, fixture)).toEqual([])
  const { kicks } = football.timeline(fixture).outcome
  expect(kicks).toEqual([expect.stringMatching(/^[GM]{4,5}$/), expect.stringMatching(/^[GM]{4,5}$/)])
})
