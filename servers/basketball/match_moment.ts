import type { Basketball } from '../season/basketball.ts'
import { BasketballStatus, basketballStateAt } from '../season/basketball_match.ts'
import { type Fixture, type Pair, pairOf } from '../season/calendar.ts'

export interface MatchMoment {
  readonly status: number
  /** Nothing before the match, nor for one that never began. */
  readonly score?: Pair
  /** Nothing before the break. */
  readonly half?: Pair
}

/** How a match stands, for those who list many: its course isn't kept. */
export function matchMoment(basketball: Basketball, fixture: Fixture, now: number): MatchMoment {
  const { status, score, quarters } = basketballStateAt(basketball.pastTimeline(fixture), now)
  const [first, second, third] = quarters
  if (!first) return { status }
  const isHalfOver = third !== undefined || status === BasketballStatus.half
  const half = pairOf((side) => first[side] + (second?.[side] ?? 0))
  return { status, score, half: isHalfOver ? half : undefined }
}
