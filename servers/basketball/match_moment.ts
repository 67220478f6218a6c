import type { Basketball } from '../season/basketball.ts'
import { BasketballStatus, basketballStateAt } from '../season/basketball_match.ts'
import { type Fixture, type Pair, pairOf } from '../season/calendar.ts'

export interface MatchMoment {
  readonly status: number
  /** Missing before the match, and when the match never began. */
  readonly score?: Pair
  /** The half-time score. Missing before the break. */
  readonly half?: Pair
}

/** The state of a match at a moment, for long lists of matches: the course of the match isn't kept in memory. */
export function matchMoment(basketball: Basketball, fixture: Fixture, now: number): MatchMoment {
  const { status, score, quarters } = basketballStateAt(basketball.pastTimeline(fixture), now)
  const [first, second, third] = quarters
  if (!first) return { status }
  const isHalfOver = third !== undefined || status === BasketballStatus.half
  const half = pairOf((side) => first[side] + (second?.[side] ?? 0))
  return { status, score, half: isHalfOver ? half : undefined }
}
