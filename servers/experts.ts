import { type Author, authors } from './cast.ts'
import type { SportCode } from './chat/chat_rooms.ts'
import { type Fixture, hasTeams } from './season/calendar.ts'
import { between, chance } from './season/random.ts'
import type { Sport } from './season/sport.ts'

/** Without the first author: they have an account and write nothing but what they publish themselves. */
const experts = authors.slice(1)

export const isWrittenAbout = (sport: Pick<Sport<never, never>, 'isBig'>, match: Fixture): boolean =>
  hasTeams(match) && (sport.isBig(match) || (match.competition.isHot && chance(30, match.id) < 0.3))

/** The authors who write about a match. Each league has only a few, so that their tips on it add up to a record. */
export function expertsOf(code: SportCode, { id, competition }: Fixture): Author[] {
  const first = competition.id * 7 + between(0, 3, 90, id, code)
  const count = competition.isTop ? between(1, 5, 91, id, code) : 1
  return Array.from({ length: count }, (_, index) => experts[(first + index) % experts.length]!)
}
