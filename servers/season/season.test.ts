/*
 * Tests the generated seasons of both sports as a whole: the calendar, the course of single
 * matches, the tables and cups that follow from them, and the orders that people give to a match.
 * Times are fixed moments passed in as arguments, so the results do not depend on when the tests
 * run. Tests that give orders create a sport of their own, because an order changes what that
 * instance answers from then on.
 */
import { expect, test } from 'vitest'
import { Basketball } from './basketball.ts'
import { basketballTeamName } from './basketball_competitions.ts'
import { dateOf, day, hour, minute } from './calendar.ts'
import { Football } from './football.ts'
import { footballTeamName } from './football_competitions.ts'
import { FootballStatus } from './football_match.ts'

/** 10:30 in China, when a football day begins. */
const dayStart = Date.parse('2026-12-31T10:30:00+08:00')
const evening = dayStart + 10 * 60 * minute

test('a day of football has a thousand matches and the same ones until the next day begins', () => {
  const football = new Football()
  const ids = (now: number) => football.live(now).map(({ id }) => id)
  const today = ids(dayStart)
  expect(today.length).toBeGreaterThanOrEqual(1000)
  // One millisecond before the next day begins, the list still has to be the same, in the same
  // order.
  expect(ids(dayStart + day - 1)).toEqual(today)
  // Only the lowest numbers are compared, so the two days may have some matches in common.
  expect(Math.min(...ids(dayStart + day))).toBeGreaterThan(Math.min(...today))
})

test('at any hour of a week matches are being played, also in the leagues that stand first', () => {
  for (const sport of [new Football(), new Basketball()]) {
    // Half-hour steps over seven days give 336 moments for each sport, nights included.
    for (let now = dayStart; now < dayStart + 7 * day; now += 30 * minute) {
      const running = sport.live(now).filter((fixture) => sport.state(fixture, now).status > 0)
      expect(running.length).toBeGreaterThan(sport instanceof Football ? 40 : 3)
      expect(running.filter(({ competition }) => competition.isTop).length).toBeGreaterThanOrEqual(2)
    }
  }
})

test('a match is found by its number after a restart, with the same course', () => {
  // Two instances share no state, so the second stands for the server after a restart: it has to
  // derive the match from its number alone.
  const [before, after] = [new Football(), new Football()]
  for (const fixture of before.live(evening).slice(0, 50)) {
    const found = after.calendar.fixture(fixture.id)!
    expect(found).toEqual(fixture)
    expect(after.timeline(found)).toEqual(before.timeline(fixture))
  }
  expect(after.calendar.fixture(1)).toBeUndefined()
  expect(after.calendar.fixture(Number.NaN)).toBeUndefined()
})

test('a client that polls the changes misses nothing', () => {
  const football = new Football()
  const fixtures = football.live(evening)
  const interval = 3000
  for (let now = evening; now < evening + minute; now += interval) {
    for (const fixture of fixtures) {
      // A "yes" is accepted even if nothing differs. Only a "no" is a promise, and then both
      // states have to be equal.
      if (football.hasChanged(fixture, now - interval, now)) continue
      expect(football.state(fixture, now)).toEqual(football.state(fixture, now - interval))
    }
  }
})

test.each([
  ['football', new Football()],
  ['basketball', new Basketball()],
])('no team plays twice on one date in %s', (_, { calendar }) => {
  const fixtures = calendar.between(evening - 40 * day, evening + 20 * day)
  // A side that is not known yet has the number 0. `filter(Boolean)` drops it, or all the open
  // places on one date would count as one team playing twice.
  const dates = fixtures.flatMap(({ homeId, awayId, startsAt }) =>
    [homeId, awayId].filter(Boolean).map((teamId) => `${teamId} on ${dateOf(startsAt)}`),
  )
  const seen = new Set<string>()
  // The left side is read before `add` runs. A new date makes the set grow, say from 4 to 5, and
  // is filtered out; a repeated one leaves the size at 4 and stays in the list.
  expect(dates.filter((date) => seen.size === seen.add(date).size)).toEqual([])
})

test.each([
  ['football', new Football(), footballTeamName],
  ['basketball', new Basketball(), basketballTeamName],
])('no two teams have the same name in %s', (_, { calendar }, nameOf) => {
  const teamIds = new Set(calendar.competitions.flatMap((competition) => competition.teamIds))
  const seen = new Set<string>()
  const names = Array.from(teamIds, (id) => nameOf(id)[0])
  expect(names.filter((name) => seen.size === seen.add(name).size)).toEqual([])
})

test('a table counts the goals that the matches show at their end', () => {
  const football = new Football()
  const league = football.calendar.competitions[0]!
  const { season, round } = football.calendar.current(league, evening)
  const scored = new Map<number, number>()
  for (let played = 0; played < round; played++) {
    for (const fixture of football.calendar.round(league, season, played)) {
      const { status, goals } = football.state(fixture, evening)
      // Only matches that ended count for the table, so one that was interrupted or is still
      // running adds nothing here either.
      if (status !== FootballStatus.ended) continue
      scored.set(fixture.homeId, (scored.get(fixture.homeId) ?? 0) + goals[0])
      scored.set(fixture.awayId, (scored.get(fixture.awayId) ?? 0) + goals[1])
    }
  }
  const table = football.calendar.standings(league, season, round)
  // Without this, a table full of zeros could pass the comparison below.
  expect(table.reduce((sum, row) => sum + row.scored, 0)).toBeGreaterThan(0)
  expect(new Map(table.map((row) => [row.teamId, row.scored]))).toEqual(scored)
})

test('every tie of a cup has a winner, who plays in the next round', () => {
  const football = new Football()
  for (const cup of football.calendar.competitions.filter(({ isCup }) => isCup)) {
    const { season } = football.calendar.current(cup, evening)
    // The season before the current one is used so that its ties are decided. Of ties with more
    // than one match, only the decider is kept, because its result names the winner.
    const deciders = Array.from({ length: 11 }, (_, round) => football.calendar.round(cup, season - 1, round))
      .flat()
      .filter(({ isDecider }) => isDecider)
    const winners = (stage: string) =>
      deciders.filter((it) => it.stage === stage).map((fixture) => football.resultOf(fixture)?.winnerId)
    const teams = (stage: string) =>
      deciders.filter((it) => it.stage === stage).flatMap(({ homeId, awayId }) => [homeId, awayId])
    // Sets, because the order of the ties may differ from one stage to the next.
    expect(new Set(teams('semi'))).toEqual(new Set(winners('quarter')))
    expect(new Set(teams('final'))).toEqual(new Set(winners('semi')))
    // There has to be exactly one final, and a missing winner would be `undefined`, which is not a
    // number.
    expect(winners('final')).toEqual([expect.any(Number)])
  }
})

test('a goal by order counts at once, for good, and can be taken back', () => {
  const football = new Football()
  // A match that has yet to start, so that its course comes from the orders below.
  const fixture = football.live(evening).find(({ startsAt }) => startsAt > evening)!
  football.start(fixture, evening)
  const now = evening + 10_000
  football.add(fixture, now, 'goal', false)
  expect(football.state(fixture, now)).toMatchObject({ status: FootballStatus.firstHalf, goals: [0, 1] })
  expect(football.hasChanged(fixture, evening, now)).toBe(true)
  // The client's last poll seems to lie three hours ahead of the present. No span of time can be
  // compared then, so the answer has to be "yes" to make it load the state again.
  const beforeClockWentBack = now + 3 * hour
  expect(football.hasChanged(fixture, beforeClockWentBack, now + 3000)).toBe(true)
  football.end(fixture, now)
  expect(football.resultOf(fixture)).toMatchObject({ score: [0, 1], winnerId: fixture.awayId })
  // Taking back works after the end too, and the result follows: 0-1 becomes 0-0.
  football.takeBack(fixture, now, false)
  expect(football.resultOf(fixture)?.score).toEqual([0, 0])
})

test('a knock-out match that is ended early by order has no extra time', () => {
  const football = new Football()
  const cups = football.calendar.competitions.filter(({ isCup }) => isCup)
  // Looks in a round of last season for a match that went to extra time by itself, so that its
  // absence below can only come from the order to end it.
  const extended = cups
    .flatMap((cup) => football.calendar.round(cup, football.calendar.current(cup, evening).season - 1, 7))
    .find((fixture) => football.timeline(fixture).outcome.overtime)!
  football.start(extended, evening)
  football.end(extended, evening + minute)
  expect(football.timeline(extended).outcome.overtime).toBeUndefined()
})

test('the quarters of a basketball match add up to its score, and nobody draws', () => {
  const basketball = new Basketball()
  for (const fixture of basketball.live(evening)) {
    // Two days later the matches of this evening should be over; those with a status other than -1
    // are passed over.
    const { status, score, quarters, overtime } = basketball.state(fixture, evening + 2 * day)
    if (status !== -1) continue
    // A period that was not played, such as the overtime of most matches, is undefined and counts
    // as 0.
    const sum = (side: 0 | 1) =>
      [...quarters, overtime].reduce((total, period) => total + (period?.[side] ?? 0), 0)
    expect([sum(0), sum(1)]).toEqual(score)
    expect(score[0]).not.toBe(score[1])
  }
})

test('what a season comes to follows each match that ends, and what people do to it', () => {
  const football = new Football()
  const league = football.calendar.competitions[0]!
  const { season, round } = football.calendar.current(league, evening)
  // Taken from a later round, so that it is not among the ended matches when `before` and `count`
  // are read.
  const fixture = football.calendar.round(league, season, round + 1)[0]!
  const goals = () =>
    [...football.figures.of(league, season, evening + minute).values()].reduce((sum, it) => sum + it.goals, 0)
  const before = goals()
  const count = football.ended.of(league, season, evening + minute).length
  football.start(fixture, evening)
  for (let goal = 0; goal < 3; goal++) football.add(fixture, evening + 1000, 'goal', true)
  // The three goals are scored but the match is still running, so the season's figures must not
  // move yet.
  expect(goals()).toBe(before)
  football.end(fixture, evening + minute)
  expect(football.ended.of(league, season, evening + minute)).toHaveLength(count + 1)
  expect(goals()).toBe(before + 3)
  const end = fixture.startsAt + day
  expect(football.ended.of(league, season, end).length).toBeGreaterThan(count + 1)
  // Asking about a later moment must not leave its matches in the answer for an earlier one.
  expect(football.ended.of(league, season, evening + minute)).toHaveLength(count + 1)
})
