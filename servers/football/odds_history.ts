/*
 * Rebuilds how odds changed by working them out again at the moments of a match. Both histories
 * hand oddsHistory a list of moments and a function that gives the market at one of them. For
 * markets with lines, the line's market number picks the entry of lineMarkets that says how to get
 * the odds and how to shift them to the wanted line.
 */
import { type Line, onLine } from '../odds/lines.ts'
import type { Fixture } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import { cornerOdds, footballOdds, type Odds } from '../season/odds.ts'
import { footballMoments, type OddsChange, oddsHistory } from '../season/odds_history.ts'

/**
 * Goals and corners share this shape, so that one table can hold both and lineHistory needn't tell
 * them apart.
 */
type OddsAt = (
  football: Football,
  fixture: Fixture,
  companyId: number,
  at: number,
) => Pick<Odds, 'handicap' | 'total' | 'isClosed'>

/**
 * Fixes the part of the match first and returns a function without that parameter, which then fits
 * OddsAt just as cornerOdds does.
 */
const onGoals =
  (part: 'full' | 'half'): OddsAt =>
  (football, fixture, companyId, at) =>
    footballOdds(football, fixture, companyId, at, part)

/** The markets that have lines. Each market's place in this list is part of its lines' numbers. */
export const lineMarkets = [
  { name: 'handicap', oddsAt: onGoals('full'), step: 0.25, perStep: 0.2 },
  { name: 'total', oddsAt: onGoals('full'), step: 0.25, perStep: 0.2 },
  { name: 'handicap', oddsAt: onGoals('half'), step: 0.25, perStep: 0.2 },
  { name: 'total', oddsAt: onGoals('half'), step: 0.25, perStep: 0.2 },
  { name: 'handicap', oddsAt: cornerOdds, step: 0.5, perStep: 0.2 },
  { name: 'total', oddsAt: cornerOdds, step: 0.5, perStep: 0.2 },
] as const satisfies { name: 'handicap' | 'total'; oddsAt: OddsAt; step: number; perStep: number }[]

/** The changes of a line's odds, the newest first. */
export function lineHistory(
  football: Football,
  fixture: Fixture,
  { companyId, market, num }: Line,
  now: number,
): OddsChange[] {
  // The market must be a valid place in the list, from 0 to 5. For example, 3 means the total of
  // the first half.
  const { name, oddsAt, step, perStep } = lineMarkets[market]!
  return oddsHistory(footballMoments(football, fixture, now), (at) => {
    const odds = oddsAt(football, fixture, companyId, at)
    // The odds are known for the main line, so onLine derives those of line num from them with the
    // market's step and price change per step.
    return { market: onLine(odds[name], num, step, perStep), isClosed: odds.isClosed }
  })
}

/**
 * The winner market has no lines, so its prices go into the history as they are.
 */
export const winnerHistory = (
  football: Football,
  fixture: Fixture,
  companyId: number,
  part: 'full' | 'half',
  now: number,
): OddsChange[] =>
  oddsHistory(footballMoments(football, fixture, now), (at) => {
    const { result, isClosed } = footballOdds(football, fixture, companyId, at, part)
    return { market: result, isClosed }
  })
