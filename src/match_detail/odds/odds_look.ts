import { DoubleExt } from '#/core/text/number_text.ts'
import { type OddsChangeType, oddsChange } from '#/match/helper/odds_change.ts'
import type { BookmakerOdds } from '#/match_detail/odds/bookmaker_odds.ts'

/** The odds of one moment. A price of 0 isn't offered. */
export interface Odds {
  readonly home: number
  /** The line, or the price of a draw. */
  readonly middle: number
  readonly away: number
}

export type OddsPlace = keyof Odds

export const allPlaces: readonly OddsPlace[] = ['home', 'middle', 'away']

/** What odds of a kind look like, side by side. */
export interface OddsLook {
  readonly places: readonly OddsPlace[]
  /** Absent where the middle is a price like the others. */
  readonly writeLine?: (line: number) => string
  /** By how much the line is wider than a price, where there is room. */
  readonly lineShare?: number
  /** A handicap has risen when it is farther from 0, whichever team it favours. */
  readonly comparesDistance?: boolean
}

/** On a result: three prices. */
export const priceLook: OddsLook = { places: allPlaces }

/** The line is a plain number between its prices. */
export const plainLineLook: OddsLook = {
  places: allPlaces,
  writeLine: (line) => DoubleExt.formatFromFractionDigits(line),
}

/** A figure as it is shown. */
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

/** Nothing where it isn't offered. A line of 0 is one too, but only beside prices. */
export function offered(odds: Odds, place: OddsPlace, { writeLine }: OddsLook): number | undefined {
  const isOffered = place === 'middle' && writeLine ? odds.home || odds.away : odds[place]
  return isOffered ? odds[place] : undefined
}

/** `before` is what the figures have moved from. */
export function figuresOf(odds: Odds, look: OddsLook, before?: Odds): readonly OddsFigure[] {
  return look.places.map((place) => {
    const isLine = place === 'middle' && look.writeLine !== undefined
    const value = offered(odds, place, look)
    const last = before && offered(before, place, look)
    const measure = (figure: number | undefined) =>
      isLine && look.comparesDistance && figure !== undefined ? Math.abs(figure) : figure
    const write = isLine ? look.writeLine! : (price: number) => price.toFixed(2)
    return {
      place,
      text: value === undefined ? '-' : write(value),
      moved: oddsChange(measure(value), measure(last)),
    }
  })
}

const sum = (figures: readonly number[]) => figures.reduce((all, figure) => all + figure, 0)

/** One figure out of all that are offered in a column. */
export const summaries = {
  highest: (figures: readonly number[]): number => Math.max(...figures),
  lowest: (figures: readonly number[]): number => Math.min(...figures),
  average: (figures: readonly number[]): number => sum(figures) / figures.length,
}

/** Sums up each column of a list by itself. What nobody offers stays missing. */
export function summaryOf(
  list: readonly BookmakerOdds[],
  look: OddsLook,
  summarize: (figures: readonly number[]) => number,
): BookmakerOdds {
  const column = (oddsOf: typeof latestOf, place: OddsPlace) => {
    const figures = list.flatMap((odds) => offered(oddsOf(odds), place, look) ?? [])
    return figures.length > 0 ? summarize(figures) : 0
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
