import { PlayType } from '#/match/type/play_type.ts'

/** The two markets of the game. The user predicts who wins with the handicap, or over or under. */
export type MarketType = PlayType.rq | PlayType.dx

export function marketTypeOf(value: unknown): MarketType {
  const type = PlayType.of(value)
  if (type === PlayType.jc) throw new RangeError('No prediction is about the result alone')
  return type
}

/** A side of a market. Home and over are 0, away and under are 1. */
export type Side = 0 | 1
