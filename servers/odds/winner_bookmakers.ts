import type { Fixture } from '../season/calendar.ts'
import { placeName } from '../season/names.ts'
import { bookmakers, type Market } from '../season/odds.ts'

/** Whoever takes bets on the winner, which many more do than on lines. */
export interface WinnerBookmaker {
  readonly id: number
  readonly name: string
  readonly kind: 'main' | 'exchange' | 'other'
  /** Of this bookmaker nobody has noted the opening or the latest price. */
  readonly lacks?: 'first' | 'latest'
}

const [main, others] = [bookmakers.slice(0, 8), bookmakers.slice(8)]
/** A blank in front and a letter with dots come from careless typing, and have to find their place in a list. */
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

/** A dozen in small leagues, where some of the main ones are missing too. */
const few = all.filter((_, index) => index % 2 === 0 && index < 24)

export const winnerBookmakers = ({ competition }: Fixture): readonly WinnerBookmaker[] =>
  competition.isHot ? all : few

const inverse = (price: number | undefined) => (price ? 1 / price : 0)

/** The share of all bets that a bookmaker pays out. */
export const returnRate = ({ home, draw, away }: Market): number =>
  1 / (inverse(home) + inverse(draw) + inverse(away))

/** What each price promises, measured by the chances that all bookmakers see on average. */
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

/** The number that a bookmaker's history is asked for by. */
export const winnerOddsIdOf = ({ id }: WinnerBookmaker): number => 910_000 + id

export const withWinnerOddsId = (fixture: Fixture, oddsId: string | undefined): WinnerBookmaker | undefined =>
  winnerBookmakers(fixture).find((it) => winnerOddsIdOf(it) === Number(oddsId))
