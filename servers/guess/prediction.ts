import type { SportCode } from '../chat/chat_rooms.ts'
import type { Season, Subject } from '../posts/match_articles.ts'
import { type Fixture, minute } from '../season/calendar.ts'
import { basketballOddsBefore, footballOddsBefore, type Market } from '../season/odds.ts'

/** What can be predicted: the handicap and the total. */
export const Kind = { handicap: 1, total: 2 } as const
export type Kind = (typeof Kind)[keyof typeof Kind]

/** The app's numbers for the outcome of a prediction. It is 0 until the match has decided. */
export const Outcome = { open: 0, lost: 1, won: 2, even: 3, halfWon: 4, halfLost: 5 } as const
export type Outcome = (typeof Outcome)[keyof typeof Outcome]

export const isWon = (outcome: Outcome): boolean => outcome === Outcome.won || outcome === Outcome.halfWon
export const isLost = (outcome: Outcome): boolean => outcome === Outcome.lost || outcome === Outcome.halfLost

/** What a person expects of a match, at the line and the price of that moment. */
export interface Prediction {
  readonly id: number
  readonly userId: number
  readonly subject: Subject
  readonly kind: Kind
  readonly market: Market
  /** 0 for the home side or "over", 1 for the other side. */
  readonly side: 0 | 1
  readonly at: number
}

/** Nobody can predict something that pays less than this. */
export const leastOdds = 0.8
/** Predictions close this long before the match. */
const closing = minute
/** The bookmaker whose lines and prices the game takes. */
const bookmaker = 3

export const priceFor = ({ home, away }: Market, side: 0 | 1): number => (side === 0 ? home : away)

export function offerOn(code: SportCode, match: Fixture, at: number): Readonly<Record<Kind, Market>> {
  const { handicap, total } = (code === 2 ? basketballOddsBefore : footballOddsBefore)(match, bookmaker, at)
  return { 1: handicap, 2: total }
}

export const stateOf = ({ football, basketball }: Season, { code, match }: Subject, now: number) => {
  if (code === 2) return basketball.state(match, now)
  const { goals, ...state } = football.state(match, now)
  return { ...state, score: goals }
}

export const isClosed = (season: Season, subject: Subject, now: number): boolean =>
  stateOf(season, subject, now).status !== 0 || subject.match.startsAt - closing <= now

/** The outcome of a prediction. A match that isn't played to its end decides nothing. */
export function outcomeOf(
  { football, basketball }: Season,
  { subject: { code, match }, kind, market: { line = 0 }, side }: Prediction,
  now: number,
): Outcome {
  const sport = code === 2 ? basketball : football
  if (!sport.hadEnded(match, now)) return Outcome.open
  const [home, away] = sport.resultOf(match)!.settled
  const over = kind === Kind.total ? home + away - line : home - away - line
  const lead = side === 0 ? over : -over
  if (lead === 0) return Outcome.even
  // The result lies between two lines, so only half of the prediction is won or lost.
  if (Math.abs(lead) === 0.25) return lead > 0 ? Outcome.halfWon : Outcome.halfLost
  return lead > 0 ? Outcome.won : Outcome.lost
}
