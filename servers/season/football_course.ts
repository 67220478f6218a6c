import type { Fixture } from './calendar.ts'
import { playerIdOf } from './competition.ts'
import type { FootballEvent } from './football_match.ts'
import { chance, pick } from './random.ts'

/** An event of a match with the players who took part. */
export interface FootballDeed extends FootballEvent {
  readonly playerId: number
  /** The player whose pass led to a goal, or who goes off for `playerId`. */
  readonly otherId?: number
}

/** The first eleven of a squad start, and the first of them is the goalkeeper. The next seven sit on the bench. */
export const starters = 11
export const substitutes = 7

const placesUpTo = (end: number, start = 0) =>
  Array.from({ length: end - start }, (_, index) => start + index)

/** The players of one side who can take part in what comes next. */
class Side {
  /** The player in each place of the formation. The place is empty after a player was sent off. */
  private readonly places: (number | undefined)[]
  /** The players who can still come on. The second goalkeeper isn't among them. */
  private readonly bench: number[]
  private readonly booked = new Set<number>()
  private readonly fresh = new Set<number>()
  private readonly kickers = new Set<number>()

  constructor(teamId: number) {
    this.places = placesUpTo(starters).map((place) => playerIdOf(teamId, place))
    this.bench = placesUpTo(starters + substitutes, starters + 1).map((place) => playerIdOf(teamId, place))
  }

  private standing(from: number, to: number): number[] {
    return this.places.slice(from, to + 1).filter((id) => id !== undefined)
  }

  /**
   * A player with a place from `from` to `to`. If none of them is on the pitch, any other player, but the goalkeeper
   * only if nobody else is left.
   */
  any(from: number, to: number, seed: number, except?: number): number | undefined {
    const players = [this.standing(from, to), this.standing(1, 10), this.standing(0, 0)]
      .map((list) => list.filter((id) => id !== except))
      .find(({ length }) => length > 0)
    return players && pick(players, 8, seed)
  }

  book(seed: number): number | undefined {
    const players = this.standing(1, 10).filter((id) => !this.booked.has(id))
    // Defenders are booked more often than others.
    const playerId = players[Math.floor(chance(8, seed) ** 1.5 * players.length)]
    if (playerId !== undefined) this.booked.add(playerId)
    return playerId
  }

  sendOff(isBooked: boolean, seed: number): number | undefined {
    const players = this.standing(1, 10).filter((id) => this.booked.has(id) === isBooked)
    if (players.length === 0) return undefined
    const playerId = pick(players, 8, seed)
    this.places[this.places.indexOf(playerId)] = undefined
    return playerId
  }

  /**
   * Replaces a player. Booked players stay on, since they may get a second card later. Players who came on stay too, if
   * possible.
   */
  change(seed: number): Pick<FootballDeed, 'playerId' | 'otherId'> | undefined {
    const unbooked = this.standing(1, 10).filter((id) => !this.booked.has(id))
    const lasting = unbooked.filter((id) => !this.fresh.has(id))
    const tired = lasting.length > 0 ? lasting : unbooked
    if (tired.length === 0) return undefined
    const otherId = tired[Math.floor((1 - chance(8, seed) ** 2) * tired.length)]!
    const playerId = this.bench.shift()
    if (playerId === undefined) return undefined
    this.places[this.places.indexOf(otherId)] = playerId
    this.fresh.add(playerId)
    return { playerId, otherId }
  }

  /** The next player to take a penalty. Everybody takes one before anybody takes a second. */
  kick(): number {
    const players = this.standing(0, 10).reverse()
    const playerId = players.find((id) => !this.kickers.has(id))
    if (playerId === undefined) this.kickers.clear()
    const next = playerId ?? players[0]!
    this.kickers.add(next)
    return next
  }
}

/**
 * The players behind each event. They are worked out from the start of the match on, so that an event which is added
 * later changes no earlier name. Only players on the pitch take part. An event is left out if nobody can do it.
 */
export function footballCourse(
  { homeId, awayId }: Fixture,
  events: readonly FootballEvent[],
): FootballDeed[] {
  const sides = [new Side(homeId), new Side(awayId)] as const
  return events.flatMap((event) => {
    const { kind, at, period } = event
    const [own, other] = event.isHome ? sides : [sides[1], sides[0]]
    const by = (playerId: number | undefined, otherId?: number) =>
      playerId === undefined ? [] : { ...event, playerId, otherId }
    if (period === 4) return by(own.kick())
    if (kind === 'yellow') return by(own.book(at))
    if (kind === 'red') return by(own.sendOff(false, at))
    if (kind === 'secondYellow') return by(own.sendOff(true, at))
    if (kind === 'ownGoal') return by(other.any(1, 4, at))
    if (kind === 'change') {
      const change = own.change(at)
      return by(change?.playerId, change?.otherId)
    }
    const playerId = own.any(5, 10, at)
    const isAssisted = kind === 'goal' && chance(9, at) < 0.75
    return by(playerId, isAssisted ? own.any(1, 10, at + 1, playerId) : undefined)
  })
}
