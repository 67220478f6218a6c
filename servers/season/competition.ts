import type { Names } from './names.ts'

/** A league, or a cup of sixteen: four groups, then a knock-out. */
export interface Competition {
  readonly id: number
  readonly shortName: Names
  readonly fullName: Names
  /** Nothing for a competition between countries. */
  readonly countryId?: number
  /** Some feeds leave it empty. */
  readonly color: string
  readonly isHot: boolean
  /** Stands first in the lists. */
  readonly isTop: boolean
  /**
   * Not all feeds are tidy: this one's teams have long and foreign names, its tables name the league, and it has no
   * colour.
   */
  readonly isUnkind: boolean
  readonly isCup: boolean
  readonly teamIds: readonly number[]
  /** Days from one round to the next. */
  readonly interval: number
  /** On how many of them a round's matches are played. */
  readonly spread: number
  /** How many matches decide a tie of the knock-out. */
  readonly legs: 1 | 2
  /** How many teams of a league go on to play-offs, with which its season ends. */
  readonly playOffTeams?: 8 | 16
  /** Each half of its teams has a table of its own. */
  readonly hasConferences?: boolean
}

/** Has been founded, and nobody knows yet when it begins. */
export type LeagueToCome = Pick<Competition, 'id' | 'shortName' | 'fullName' | 'countryId' | 'isCup'>

/** Room for the numbers of a competition's teams and of a team's players. */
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
