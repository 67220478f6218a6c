import { placeOfPlayer, playerIdOf, teamIdOfPlayer } from './competition.ts'
import { type Names, personName } from './names.ts'
import { between } from './random.ts'

export interface Player {
  readonly id: number
  readonly names: Names
  readonly teamId: number
  readonly shirtNumber: number
  readonly birthday: number
  /** Centimetres; `weight` is in kilograms. */
  readonly height: number
  readonly weight: number
}

export function player(id: number): Player {
  const place = placeOfPlayer(id)
  return {
    id,
    names: personName(id),
    teamId: teamIdOfPlayer(id),
    shirtNumber: place < 11 ? place + 1 : place + between(1, 3, 1, id) * 20,
    birthday: Date.UTC(between(1988, 2006, 2, id), 0, between(1, 365, 5, id)),
    height: between(168, 198, 3, id),
    weight: between(62, 95, 4, id),
  }
}

export function ageOf({ birthday }: Player, now: number): number {
  const [born, today] = [new Date(birthday), new Date(now)]
  const years = today.getUTCFullYear() - born.getUTCFullYear()
  return born.setUTCFullYear(today.getUTCFullYear()) > now ? years - 1 : years
}

/**
 * The players of a team. The first ones start. In football they are a goalkeeper, then defenders, midfielders and
 * forwards.
 */
export const squad = (teamId: number, size: number): Player[] =>
  Array.from({ length: size }, (_, place) => player(playerIdOf(teamId, place)))
