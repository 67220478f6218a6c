import type { Fixture } from '../season/calendar.ts'
import type { Market } from '../season/odds.ts'
import { type OddsChange, oddsHistory, type Quote } from '../season/odds_history.ts'
import { kellyOf, type WinnerBookmaker, winnerBookmakers } from './winner_bookmakers.ts'

export interface WinnerOdds {
  readonly bookmaker: WinnerBookmaker
  readonly first?: Market
  readonly firstKelly?: Market
  readonly latest?: Market
  readonly latestKelly?: Market
}

type QuoteAt = (bookmakerId: number, at: number) => Quote

/** The odds of all bookmakers on the winner: the first ones and the present ones. */
export function allWinnerOdds(fixture: Fixture, moments: readonly number[], quoteAt: QuoteAt): WinnerOdds[] {
  if (moments.length === 0) return []
  const bookmakers = winnerBookmakers(fixture)
  const [first, latest] = [moments[0]!, moments.at(-1)!].map((at) => {
    const markets = bookmakers.map(({ id }) => quoteAt(id, at).market)
    return { markets, kelly: kellyOf(markets) }
  })
  return bookmakers.map((bookmaker, index) => {
    const [opening, now] = [first!.markets[index]!, latest!.markets[index]!]
    return {
      bookmaker,
      ...(bookmaker.lacks !== 'first' && { first: opening, firstKelly: first!.kelly(opening) }),
      ...(bookmaker.lacks !== 'latest' && { latest: now, latestKelly: latest!.kelly(now) }),
    }
  })
}

/**
 * A bookmaker's odds on the winner after each change, the newest first. `kelly` compares them with all bookmakers' odds
 * at the time of the change. The newest odds are compared with the present ones, as in the list.
 */
export function winnerOddsHistory(
  fixture: Fixture,
  { id, lacks }: WinnerBookmaker,
  moments: readonly number[],
  quoteAt: QuoteAt,
): (OddsChange & { kelly: Market })[] {
  const bookmakers = winnerBookmakers(fixture)
  // A bookmaker without a latest price has never changed the opening one.
  const own = lacks === 'latest' ? moments.slice(0, 1) : moments
  return oddsHistory(own, (at) => quoteAt(id, at)).map((change, index) => {
    const at = index === 0 ? own.at(-1)! : change.at
    const kelly = kellyOf(bookmakers.map((it) => quoteAt(it.id, at).market))
    return { ...change, kelly: kelly(change.market) }
  })
}
