import { type Line, onLine } from '../odds/lines.ts'
import type { Basketball } from '../season/basketball.ts'
import type { Fixture } from '../season/calendar.ts'
import { type BasketballPart, basketballOdds } from '../season/odds.ts'
import { basketballMoments, type OddsChange, oddsHistory, type Quote } from '../season/odds_history.ts'

export const parts: readonly BasketballPart[] = ['full', 'half', 1, 2, 3, 4]
const kinds = ['handicap', 'total'] as const
export type LineKind = (typeof kinds)[number]

/** The number for a kind of odds on a part of the match. It is a piece of the line's number. */
export const marketOf = (kind: LineKind, part: BasketballPart): number =>
  kinds.indexOf(kind) * parts.length + parts.indexOf(part)

export const isMarket = (market: number): boolean => market < kinds.length * parts.length

/** The part of the match that a request is about. "section" names a quarter, "half" or "isHalf" the first half. */
export function partAskedFor({
  section,
  half,
  isHalf,
}: Readonly<Partial<Record<string, string>>>): BasketballPart {
  if (section) return parts.find((part) => String(part) === section) ?? 'full'
  return half === '1' || isHalf === '1' ? 'half' : 'full'
}

/** The changes of a line's odds, the newest first. */
export const lineHistory = (
  basketball: Basketball,
  fixture: Fixture,
  { companyId, market, num }: Line,
  now: number,
): OddsChange[] =>
  oddsHistory(basketballMoments(basketball, fixture, now), (at) => {
    const part = parts[market % parts.length]!
    const odds = basketballOdds(basketball, fixture, companyId, at, part)
    const name = kinds[Math.floor(market / parts.length)]!
    return { market: onLine(odds[name], num, 2, 0.16), isClosed: odds.isClosed }
  })

export const winnerQuote =
  (basketball: Basketball, fixture: Fixture) =>
  (companyId: number, at: number): Quote => {
    const { result, isClosed } = basketballOdds(basketball, fixture, companyId, at)
    return { market: result, isClosed }
  }
