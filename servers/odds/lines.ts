import { bookmakers, type Market } from '../season/odds.ts'

/** A line of a bookmaker. All of this is packed into the line's number, by which the app asks for its history. */
export interface Line {
  readonly companyId: number
  /** The place of the market in its sport's list of markets. */
  readonly market: number
  /** Counts the lines of a market from 1, which is the main line. */
  readonly num: number
}

export const oddsIdOf = ({ companyId, market, num }: Line): number => (companyId * 100 + market) * 10 + num

export const lineOf = (oddsId: number): Line => ({
  companyId: Math.floor(oddsId / 1000),
  market: Math.floor(oddsId / 10) % 100,
  num: oddsId % 10,
})

/** The bookmakers, each with the numbers of its lines. The last bookmaker has none. */
export const companiesWithLines = bookmakers.map((bookmaker, index) => ({
  ...bookmaker,
  nums: index === bookmakers.length - 1 ? [] : [1, 2, 3, 4].slice(0, 4 - (index % 4)),
}))

/** The odds on a further line. It is harder to reach for the home side, or for "over", and pays more. */
export function onLine(market: Market, num: number, step: number, perStep: number): Market {
  const by = num - 1
  const moved = (price: number, sign: 1 | -1) =>
    Math.max(Math.round((price + sign * by * perStep) * 100) / 100, 0.2)
  return {
    ...market,
    line: market.line! + by * step,
    home: moved(market.home, 1),
    away: moved(market.away, -1),
  }
}
