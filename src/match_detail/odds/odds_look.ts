import { DoubleExt } from '#/core/text/number_text.ts'
import { type OddsChangeType, oddsChange } from '#/match/helper/odds_change.ts'
import type { BookmakerOdds } from '#/match_detail/odds/bookmaker_odds.ts'

/** The odds at one moment. A price of 0 isn't offered. */
export interface Odds {
  readonly home: number
  /** The line, or the price of a draw. */
  readonly middle: number
  readonly away: number
}

export type OddsPlace = keyof Odds

export const allPlaces: readonly OddsPlace[] = ['home', 'middle', 'away']

/** How a kind of odds is shown. */
export interface OddsLook {
  readonly places: readonly OddsPlace[]
  /** Writes the line. Undefined if the middle figure is a price like the others. */
  readonly writeLine?: (line: number) => string
  /** How many times as wide as a price the line is, where there is room. */
  readonly lineShare?: number
  /** For handicaps: a handicap counts as risen when it is farther from 0, whichever team it favours. */
  readonly comparesDistance?: boolean
}

/** For odds on the result, which are three prices. */
export const priceLook: OddsLook = { places: allPlaces }

/** For odds with a line that is a plain number. */
export const plainLineLook: OddsLook = {
  places: allPlaces,
  writeLine: (line) => DoubleExt.formatFromFractionDigits(line),
}

/** One figure of some odds, as it is shown. */
export interface OddsFigure {
  readonly place: OddsPlace
  readonly text: string
  readonly moved?: OddsChangeType
}

export const openingOf = (odds: BookmakerOdds): Odds => ({
  home: odds.firstHomeOdds,
  middle: odds.firstDrawOdds,
  away: odds.firstAwayOdds,
})

export const latestOf = (odds: BookmakerOdds): Odds => ({
  home: odds.homeOdds,
  middle: odds.drawOdds,
  away: odds.awayOdds,
})

/** A figure of the odds, or undefined if it isn't offered. A line of 0 is offered if it has prices beside it. */
export function offered(odds: Odds, place: OddsPlace, { writeLine }: OddsLook): number | undefined {
  const isOffered = place === 'middle' && writeLine ? odds.home || odds.away : odds[place]
  return isOffered ? odds[place] : undefined
}

const asItIs = (figure: number) => figure

/** Gives the size by which two figures in this place are compared. For a handicap, that can be its distance from 0. */
const sizeIn = (place: OddsPlace, { writeLine, comparesDistance }: OddsLook) =>
  place === 'middle' && writeLine && comparesDistance ? Math.abs : asItIs

/** The figures of some odds as texts. `before` has the earlier odds that they are compared with. */
export function figuresOf(odds: Odds, look: OddsLook, before?: Odds): readonly OddsFigure[] {
  return look.places.map((place) => {
    const isLine = place === 'middle' && look.writeLine !== undefined
    const value = offered(odds, place, look)
    const last = before && offered(before, place, look)
    const sizeOf = sizeIn(place, look)
    const write = isLine ? look.writeLine! : (price: number) => price.toFixed(2)
    return {
      place,
      text: value === undefined ? '-' : write(value),
      moved: oddsChange(value && sizeOf(value), last && sizeOf(last)),
    }
  })
}

const sum = (figures: readonly number[]) => figures.reduce((all, figure) => all + figure, 0)

/** Sums up the figures in a column, which has at least one. `sizeOf` gives that by which they are compared. */
export type Summarize = (figures: readonly number[], sizeOf: (figure: number) => number) => number

export const summaries = {
  highest: (figures, sizeOf) => figures.reduce((a, b) => (sizeOf(b) > sizeOf(a) ? b : a)),
  lowest: (figures, sizeOf) => figures.reduce((a, b) => (sizeOf(b) < sizeOf(a) ? b : a)),
  average: (figures) => sum(figures) / figures.length,
} satisfies Record<string, Summarize>

/** Sums up each column of a list. If nobody offers a figure in a column, the sum has none either. */
export function summaryOf(
  list: readonly BookmakerOdds[],
  look: OddsLook,
  summarize: Summarize,
): BookmakerOdds {
  const column = (oddsOf: typeof latestOf, place: OddsPlace) => {
    const figures = list.flatMap((odds) => offered(oddsOf(odds), place, look) ?? [])
    return figures.length > 0 ? summarize(figures, sizeIn(place, look)) : 0
  }
  return {
    firstHomeOdds: column(openingOf, 'home'),
    firstDrawOdds: column(openingOf, 'middle'),
    firstAwayOdds: column(openingOf, 'away'),
    homeOdds: column(latestOf, 'home'),
    drawOdds: column(latestOf, 'middle'),
    awayOdds: column(latestOf, 'away'),
  }
}
