import { type Author, authors } from './cast.ts'
import type { SportCode } from './chat/chat_rooms.ts'
import type { Fixture } from './season/calendar.ts'
import { between } from './season/random.ts'

/** Who has written about a match, the first ones first. */
export function expertsOf(sport: SportCode, { id }: Fixture): Author[] {
  const first = between(0, authors.length - 1, 90, id, sport)
  const count = between(1, 12, 91, id, sport)
  return Array.from({ length: count }, (_, index) => authors[(first + index) % authors.length]!)
}
