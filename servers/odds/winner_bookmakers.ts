import type { Fixture } from '../season/calendar.ts'
import { placeName } from '../season/names.ts'
import { bookmakers, type Market } from '../season/odds.ts'

/** A bookmaker who takes bets on the winner. There are many more of them than bookmakers with lines. */
export interface WinnerBookmaker {
  readonly id: number
  readonly name: string
  readonly kind: 'main' | 'exchange' | 'other'
  /** Which price of this bookmaker is missing: the opening one or the latest. */
  readonly lacks?: 'first' | 'latest'
}

const [main, others] = [bookmakers.slice(0, 8), bookmakers.slice(8)]
/** Names that are hard to sort into a list: one has a blank in front, one a letter with dots, two a digit. */
const named = ['Älvspel', ' Fjordspel', '7Nova', '24Torg']

const all: readonly WinnerBookmaker[] = [
  ...main.map(({ id, names }) => ({ id, name: names[0], kind: 'main' as const })),
  ...['Openring', '平手交易', 'Vistamart'].map((name, index) => ({
    id: 101 + index,
    name,
    kind: 'exchange' as const,
  })),
  ...others.map(({ id, names }, index) => ({
    id,
    name: names[0],
    kind: 'other' as const,
    lacks: ([undefined, 'first', 'latest'] as const)[index],
  })),
  ...[
    ...named,
    ...Array.from({ length: 130 }, (_, index) => placeName(index + 500)[index % 6 === 0 ? 0 : 2]),
  ].map((name, index) => ({ id: 201 + index, name, kind: 'other' as const })),
]

/** A dozen bookmakers for small leagues. Some of the main ones are missing too. */
const few = all.filter((_, index) => index % 2 === 0 && index < 24)

export const winnerBookmakers = ({ competition }: Fixture): readonly WinnerBookmaker[] =>
  competition.isHot ? all : few

const inverse = (price: number | undefined) => (price ? 1 / price : 0)

/** The share of all bets that a bookmaker pays out. */
export const returnRate = ({ home, draw, away }: Market): number =>
  1 / (inverse(home) + inverse(draw) + inverse(away))

/** The Kelly index of each price: what it is worth if the chances are those that all bookmakers see on average. */
export function kellyOf(all: readonly Market[]): (market: Market) => Market {
  const mean = (priceOf: (market: Market) => number | undefined) =>
    all.reduce((sum, market) => sum + returnRate(market) * inverse(priceOf(market)), 0) / all.length
  const [home, draw, away] = [mean((it) => it.home), mean((it) => it.draw), mean((it) => it.away)]
  return (market) => ({
    home: market.home * home,
    draw: market.draw === undefined ? undefined : market.draw * draw,
    away: market.away * away,
  })
}

/** The number by which the app asks for a bookmaker's history. */
export const winnerOddsIdOf = ({ id }: WinnerBookmaker): number => 910_000 + id

export const withWinnerOddsId = (fixture: Fixture, oddsId: string | undefined): WinnerBookmaker | undefined =>
  winnerBookmakers(fixture).find((it) => winnerOddsIdOf(it) === Number(oddsId))
