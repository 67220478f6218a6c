import { PlayType } from '#/match/type/play_type.ts'

/** The two questions of the game: who beats the handicap, and over or under. */
export type MarketType = PlayType.rq | PlayType.dx

export function marketTypeOf(value: unknown): MarketType {
  const type = PlayType.of(value)
  if (type === PlayType.jc) throw new RangeError('No prediction is about the result alone')
  return type
}

/** Which side of a market is chosen: home or over, away or under. */
export type Side = 0 | 1
