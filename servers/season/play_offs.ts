import type { Pair } from './calendar.ts'
import { type Competition, placeOf } from './competition.ts'
import type { Names } from './names.ts'

/** Whoever has won so many matches of a series has won it. */
const winsNeeded = 4
export const seriesLength = 2 * winsNeeded - 1
/** A round of rest comes first: the day before a stage begins, everybody knows who plays in it. */
const stageLength = 1 + seriesLength

export const playOffStages = ['first', 'quarter', 'semi', 'final'] as const
export type PlayOffStage = (typeof playOffStages)[number]

export const playOffStageNames: Readonly<Record<PlayOffStage, Names>> = {
  first: ['首轮', '首輪', 'First round'],
  quarter: ['次轮', '次輪', 'Second round'],
  semi: ['半决赛', '半決賽', 'Semi-finals'],
  final: ['总决赛', '總決賽', 'Finals'],
}

/** Those with which a league ends its season, if any. */
export const stagesOf = ({ playOffTeams }: Competition): readonly PlayOffStage[] =>
  playOffTeams ? playOffStages.slice(-Math.log2(playOffTeams)) : []

export const playOffRounds = (league: Competition): number => stagesOf(league).length * stageLength

/** Which match of which series a round of the play-offs has; -1 while they rest. */
export const playOffRound = (league: Competition, round: number): { stage: PlayOffStage; match: number } => ({
  stage: stagesOf(league)[Math.floor(round / stageLength)]!,
  match: (round % stageLength) - 1,
})

/** Whether the better team of a series plays its matches at home, from the first to the last. */
export const isHomeOfBetter = [true, true, false, false, true, false, true]

export const isWon = (wins: Pair): boolean => Math.max(...wins) >= winsNeeded

export const conferenceNames: readonly Names[] = [
  ['东部', '東部', 'East'],
  ['西部', '西部', 'West'],
]

/** The table of each conference, or the one that there is. */
export function tablesOf<T extends { readonly teamId: number }>(
  { hasConferences, teamIds }: Competition,
  table: readonly T[],
): (readonly T[])[] {
  const isInFirst = ({ teamId }: T) => placeOf(teamId) < teamIds.length / 2
  return hasConferences ? [table.filter(isInFirst), table.filter((row) => !isInFirst(row))] : [table]
}

/** The best ones of each table in the order in which they meet. */
export function seeds(league: Competition, table: readonly { readonly teamId: number }[]): number[] {
  const tables = tablesOf(league, table)
  const places = drawOrder(league.playOffTeams! / tables.length)
  return tables.flatMap((rows) => places.map((place) => rows[place]!.teamId))
}

/** So that the first and the second can only meet at the end: 0, 7, 3, 4, 1, 6, 2, 5. */
const drawOrder = (length: number): number[] =>
  length === 1 ? [0] : drawOrder(length / 2).flatMap((place) => [place, length - 1 - place])
