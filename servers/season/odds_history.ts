/*
 * Works out at which moments the prices of a match may have moved, and turns them into a list of
 * changes. The football and basketball variants gather the moments from the timeline, the news and
 * the price steps, and `oddsHistory` asks for a quote at each moment it is given. The moments have
 * to come oldest first, because each quote is compared with the last one kept.
 */
import type { Basketball } from './basketball.ts'
import { type Fixture, hasTeams } from './calendar.ts'
import type { Football } from './football.ts'
import { type Market, opensBefore, reopenedAfter, stepLength, stepStart } from './odds.ts'
import type { Timeline } from './sport.ts'

export interface Quote {
  readonly market: Market
  readonly isClosed: boolean
}

export interface OddsChange extends Quote {
  readonly at: number
}

/**
 * The moments at which prices may have changed, from the opening until now, the oldest first. There are none while the
 * teams are unknown.
 */
function momentsOf(
  sport: { timeline: (fixture: Fixture) => Timeline<unknown> },
  fixture: Fixture,
  now: number,
  news: readonly number[],
): number[] {
  if (!hasTeams(fixture)) return []
  const { phases } = sport.timeline(fixture)
  const [kickOff, end] = [phases[0]!.at, phases.at(-1)!.at]
  const opened = fixture.startsAt - opensBefore
  if (now <= opened) return [stepStart(fixture, now, false)]
  const moments = new Set([opened, ...phases.map(({ at }) => at), ...news])
  const addSteps = (from: number, until: number, isRunning: boolean) => {
    const length = stepLength(isRunning)
    // `stepStart` lies at or before `from`, which is in the set already, so adding starts one step
    // later. If a running step began 10 seconds before kick-off, the first moment added is 30
    // seconds after it.
    for (let at = stepStart(fixture, from, isRunning) + length; at <= until; at += length) moments.add(at)
  }
  addSteps(opened, Math.min(now, kickOff, fixture.startsAt), false)
  addSteps(kickOff, Math.min(now, end), true)
  return [...moments].filter((at) => at >= opened && at <= now).sort((a, b) => a - b)
}

export const footballMoments = (football: Football, fixture: Fixture, now: number): number[] =>
  momentsOf(
    football,
    fixture,
    now,
    football.timeline(fixture).events.flatMap(({ at }) => [at, at + reopenedAfter]),
  )

export const basketballMoments = (basketball: Basketball, fixture: Fixture, now: number): number[] =>
  momentsOf(basketball, fixture, now, [])

/** The changes of a price, the newest first. Changes while the market is closed are left out. */
export function oddsHistory(moments: readonly number[], quoteAt: (at: number) => Quote): OddsChange[] {
  const changes: OddsChange[] = []
  for (const at of moments) {
    const next = quoteAt(at)
    const last = changes.at(-1)
    // While the market stays closed a single entry remains: closed quotes at 100 and 140 give one
    // at 100 with the prices of 140.
    if (last?.isClosed && next.isClosed) changes[changes.length - 1] = { ...next, at: last.at }
    else if (!last || last.isClosed !== next.isClosed || !isSame(last.market, next.market))
      changes.push({ ...next, at })
  }
  return changes.reverse()
}

const isSame = (a: Market, b: Market) =>
  a.line === b.line && a.home === b.home && a.draw === b.draw && a.away === b.away
