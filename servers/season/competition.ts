import type { Names } from './names.ts'

/** A league, or a cup with sixteen teams: four groups, then a knock-out. */
export interface Competition {
  readonly id: number
  readonly shortName: Names
  readonly fullName: Names
  /** Missing for a competition between countries. */
  readonly countryId?: number
  /** A colour such as "#C0392B". Some feeds have none. */
  readonly color: string
  readonly isHot: boolean
  /** The competition is among the best of all. */
  readonly isTop: boolean
  /**
   * The data of this league are untidy, as in real feeds. Its teams have long and foreign names, its tables name the
   * league, and it has no colour.
   */
  readonly isUnkind: boolean
  readonly isCup: boolean
  readonly teamIds: readonly number[]
  /** The days from one round to the next. */
  readonly interval: number
  /** The number of days on which a round's matches are played. */
  readonly spread: number
  /** How many matches decide a tie in the knock-out. */
  readonly legs: 1 | 2
  /** The number of teams that reach the play-offs at the end of a league's season. */
  readonly playOffTeams?: 8 | 16
  /** The teams are split into two conferences, each with its own table. */
  readonly hasConferences?: boolean
}

/** A league that has been founded, but doesn't yet know when it begins. */
export type LeagueToCome = Pick<Competition, 'id' | 'shortName' | 'fullName' | 'countryId' | 'isCup'>

/** How many numbers are reserved for a competition's teams, and for a team's players. */
const teamsEach = 64
const playersEach = 32

export const teamIdOf = (competitionId: number, place: number): number => competitionId * teamsEach + place
export const homeCompetitionIdOf = (teamId: number): number => Math.floor(teamId / teamsEach)
export const placeOf = (teamId: number): number => teamId % teamsEach

export const playerIdOf = (teamId: number, place: number): number => teamId * playersEach + place
export const placeOfPlayer = (playerId: number): number => playerId % playersEach
export const teamIdOfPlayer = (playerId: number): number => Math.floor(playerId / playersEach)

const colors = ['#C0392B', '#1F618D', '#B9770E', '#117A65', '#6C3483', '#2E86C1', '#A04000', '#1E8449']

export const colorOf = (id: number): string => colors[id % colors.length]!
