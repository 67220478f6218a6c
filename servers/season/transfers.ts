import { type Calendar, day } from './calendar.ts'
import {
  type Competition,
  homeCompetitionIdOf,
  placeOfPlayer,
  playerIdOf,
  teamIdOfPlayer,
} from './competition.ts'
import { starters, substitutes } from './football_course.ts'
import { ageOf, player } from './players.ts'
import { between, pick } from './random.ts'

export interface Transfer {
  readonly playerId: number
  readonly fromId: number
  readonly toId: number
  readonly at: number
  readonly kind: TransferKind
}

export const transferKinds = ['bought', 'loan', 'free'] as const
export type TransferKind = (typeof transferKinds)[number]

/** Players beyond the first eleven and the substitutes all came within this many seasons. */
const cycle = 4
/**
 * The first eleven and the substitutes came to their club this many seasons ago. The app can't open seasons that old,
 * so they never change their club in the seasons that it shows.
 */
const longAgo = { from: 9, to: 13 }

const youngest = 15

/** The club that trades players with this one. It gives the same pair, whichever of the two asks. */
function partnerOf({ teamIds }: Competition, teamId: number, seed: number): number {
  // The sum is odd, so no club is its own partner.
  const sum = between(0, teamIds.length / 2 - 1, 96, seed) * 2 + 1
  return teamIds[(sum - teamIds.indexOf(teamId) + teamIds.length) % teamIds.length]!
}

/**
 * How a player came to their club. There is no transfer if they grew up there. Two clubs swap players who have the same
 * place in their squads.
 */
export function lastTransfer(calendar: Calendar, playerId: number, now: number): Transfer | undefined {
  const teamId = teamIdOfPlayer(playerId)
  const place = placeOfPlayer(playerId)
  const league = calendar.competitions[homeCompetitionIdOf(teamId) - 1]
  if (!league || league.isCup) return undefined
  const present = calendar.current(league, now).season
  const plays = place < starters + substitutes
  const season = plays
    ? present - between(longAgo.from, longAgo.to, 97, place)
    : present - ((((present - place) % cycle) + cycle) % cycle)
  const at = calendar.seasonStart(league, season) - between(1, 40, 98, season, place) * day
  if (ageOf(player(playerId), at) < youngest) return undefined
  return {
    playerId,
    fromId: partnerOf(league, teamId, season * 100 + place),
    toId: teamId,
    at,
    kind: pick(transferKinds, 99, playerId),
  }
}

/** The players who came to a club before a season and those who left it, the newest first. */
export function transfersOf(
  calendar: Calendar,
  teamId: number,
  season: number,
  squadSize: number,
  now: number,
): Transfer[] {
  const league = calendar.competitions[homeCompetitionIdOf(teamId) - 1]
  if (!league || league.isCup) return []
  const start = calendar.seasonStart(league, season)
  const isOfSeason = ({ at }: Transfer) => at < start && at > start - 60 * day
  return Array.from({ length: squadSize }, (_, place) => {
    const arrival = lastTransfer(calendar, playerIdOf(teamId, place), now)
    const departure = arrival && lastTransfer(calendar, playerIdOf(arrival.fromId, place), now)
    return [arrival, departure]
  })
    .flat()
    .filter((transfer) => transfer !== undefined)
    .filter(isOfSeason)
    .sort((a, b) => b.at - a.at)
}
